import type { Page } from 'playwright-core';
import { createClock } from '../local-service/engine/clock';
import { buildHospital } from '../local-service/hospital';
import { fill, gone, journey, openHere, press, type Service, see, signIn, step } from './harness';

const { visits } = buildHospital(createClock());

/** Opens one of today's patients in the modules tab, as the polyclinic's list does. */
async function openVisit(page: Page, name: string) {
  const visit = visits.find(({ birimSevk }) => birimSevk.hastaGelis.hasta.kimlik.adiSoyadi === name);
  if (!visit) throw new Error(`nobody is called ${name}`);
  const { id: birimSevkId, hastaGelis } = visit.birimSevk;
  await press(page, 'Modüller');
  await see(page, 'Hasta Geliş');
  await openHere(page, 'PatientDetailPoliklinik', {
    birimSevkId,
    hastaGelisId: hastaGelis.id,
    hastaGelisKodu: hastaGelis.kodu,
    step: 2,
  });
  await see(page, name);
}

const pickDiagnosis = async (page: Page, text: string, name: RegExp) => {
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', text);
  await step(page, `tick ${name}`, () => page.getByRole('checkbox', { name }).click());
  await press(page, /^Uygula/);
};

const tick = (page: Page, name: string) =>
  step(page, `tick ${name}`, () =>
    page.getByRole('checkbox', { name, exact: true }).filter({ visible: true }).click(),
  );

const lastBody = (service: Service, path: string) =>
  JSON.stringify(service.requests(path).at(-1)?.body ?? null);

function expectIn(body: string, ...parts: string[]) {
  for (const part of parts) if (!body.includes(part)) throw new Error(`${part} is missing in ${body}`);
}

journey(
  'a physician accepts an emergency patient; a refused change is neither lost nor shown as kept',
  async ({ page, service }) => {
    await signIn(page, 'acil');
    await openVisit(page, 'BEKİR YAMAN');
    await press(page, 'Kabul');
    await press(page, 'Kaydet');
    await see(page, 'Lütfen Tanı giriniz');
    await pickDiagnosis(page, 'miyokard', /^I21/);
    await fill(page, 'Şikayet', 'Göğsüne "bıçak saplanmış" gibi');
    await press(page, 'Kaydet');
    await see(page, 'Kayıt işlemi başarılı.');
    await see(page, 'Dinamik Form');
    expectIn(lastBody(service, 'polyclinic/add/record'), '"hastaTani":{"tani":{"id":', '"taniTipi":2');

    await press(page, 'Düzenle');
    await fill(page, 'Hikaye', 'Yarım saattir sürüyor.');
    service.next({ path: 'polyclinic/update/record', kind: 'error', errorMessage: 'Kayıt kilitli' });
    await press(page, 'Kaydet');
    await see(page, 'Kayıt kilitli');
    await press(page, 'Tamam');
    await press(page, 'İptal');
    await gone(page, 'Yarım saattir sürüyor.');
    await see(page, 'Göğsüne "bıçak saplanmış" gibi');

    await press(page, 'Kabul İptal');
    await press(page, 'Evet');
    await see(page, 'İşlemi başarılı.');
    await gone(page, 'Dinamik Form');
    await see(page, 'Kabul');
  },
);

journey('an emergency patient is observed and then admitted to a ward', async ({ page, service }) => {
  await signIn(page, 'acil');
  await openVisit(page, 'ENES KOÇ');
  await press(page, 'Acil');
  await press(page, 'Düzenle');
  await press(page, /^Müşahede Alındı:/);
  await press(page, 'Evet');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen Müşahede Sebebi Giriniz!');
  await press(page, 'Tamam');
  await press(page, /^Müşahede Sebebi:/);
  await press(page, 'Takip');
  await press(page, /^Doktor:/);
  await fill(page, 'Doktor Ara', 'aksoy');
  await press(page, 'MURAT AKSOY');
  await press(page, /^Müşahede Birim:/);
  await press(page, 'ACİL MÜŞAHEDE');
  await press(page, /^Müşahede Yatak/);
  await press(page, /^Birim: ACİL MÜŞAHEDE/);
  await press(page, 'Kaydet');
  await see(page, 'Kayıt işlemi başarılı.');
  await see(page, /^Oda : /);
  expectIn(lastBody(service, 'polyclinic/update/record'), '"musahadeyeAlindi":1', '"gunubirlik":1');

  await press(page, 'Yatış');
  await press(page, 'Düzenle');
  await tick(page, 'Yatış:');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen tahmini yatış nedenini giriniz.');
  await press(page, 'Tamam');
  await press(page, /^Yatış Nedeni/);
  await press(page, 'Tıbbi tedavi');
  await fill(page, 'Tahmini yatış süresi(Gün):', '3');
  await press(page, /^Yatış Verilen Birim:/);
  await fill(page, 'Yatış Verilen Birim', 'ortopedi');
  await press(page, 'ORTOPEDİ KLİNİĞİ');
  await press(page, 'Kaydet');
  await see(page, 'ENES KOÇ hastasının ORTOPEDİ KLİNİĞİ birimine yatış verilmesini onaylıyor musunuz?');
  await press(page, 'Evet');
  await see(page, 'Düzenle');
  expectIn(lastBody(service, 'polyclinic/update/record'), '"yatis":1', '"yatisSuresi":"3"');

  await press(page, 'Acil');
  await press(page, 'Düzenle');
  await see(page, 'Yatış isteği bulunmaktadır. Mobil uygulamadan müşahede işlemi yapılamaz.');
});
