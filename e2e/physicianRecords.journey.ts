import type { Page } from 'playwright-core';
import { createClock } from '../local-service/engine/clock';
import { buildHospital } from '../local-service/hospital';
import { fill, gone, journey, openHere, press, type Service, see, signIn, step } from './harness';

const { visits } = buildHospital(createClock());

/** A patient of general surgery, with the physician's records on view. */
async function openInpatient(page: Page) {
  await signIn(page, 'hekim');
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '10000000900');
  await press(page, 'TCKN');
  await press(page, /AHMET GÖKMEN/);
  await press(page, /^Teşhis/);
  await see(page, 'Klinik İzlem');
}

/** Opens an accepted patient of today in the modules tab, as the polyclinic's list does. */
async function openVisit(page: Page) {
  const visit = visits.find(({ birimSevk }) => birimSevk.kabul);
  if (!visit) throw new Error('nobody has been accepted today');
  const { id: birimSevkId, hastaGelis } = visit.birimSevk;
  await signIn(page, 'hekim');
  await press(page, 'Modüller');
  await see(page, 'Hasta Geliş');
  await openHere(page, 'PatientDetailPoliklinik', {
    birimSevkId,
    hastaGelisId: hastaGelis.id,
    hastaGelisKodu: hastaGelis.kodu,
    step: 2,
  });
  await see(page, hastaGelis.hasta.kimlik.adiSoyadi);
}

const write = (page: Page, text: string) => step(page, `write ${text}`, () => page.keyboard.type(text));

function expectSent(service: Service, path: string, ...parts: string[]) {
  const body = JSON.stringify(service.requests(path).at(-1)?.body ?? null);
  for (const part of parts) if (!body.includes(part)) throw new Error(`${part} is missing in ${body}`);
}

journey('a visit note keeps its bold words and lists, also when it is changed', async ({ page, service }) => {
  const editor = page.frameLocator('iframe[title="Metin düzenleyici"]').locator('body');
  await openInpatient(page);
  await openHere(page, 'ClinicalVisitList');
  await press(page, 'Yeni Klinik Not Ekle');
  await step(page, 'enter the text', () => editor.click());
  await write(page, 'Ateşi ');
  await press(page, 'Kalın');
  await write(page, 'düştü');
  service.next({ path: 'clinic/create/clinicVisit', kind: 'error', errorMessage: 'Kayıt kilitli' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt kilitli');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await see(page, 'Klinik Not Listesi');
  expectSent(service, 'clinic/create/clinicVisit', 'Ateşi <b>düştü</b>');

  await press(page, /^\d\d\.\d\d\.\d{4}$/);
  await press(page, 'Düzenle');
  await step(page, 'go to the end', () => editor.press('Control+End'));
  await press(page, 'Madde işaretli liste');
  await press(page, 'Kaydet');
  await see(page, 'Klinik Not Listesi');
  expectSent(service, 'clinic/update/clinicVisit', '<ul>');
});

const find = async (page: Page, field: string, text: string, found: string | RegExp) => {
  await press(page, new RegExp(`^${field}`));
  await fill(page, field, text);
  await press(page, found);
};

journey('the last check before a surgery is entered, changed and deleted', async ({ page, service }) => {
  await openInpatient(page);
  await openHere(page, 'PhysicianPreoperativeFormList');
  await press(page, 'Yeni Ekle');
  await find(page, 'Uygulanacak Cerrahi İşlem', 'apen', 'APENDEKTOMİ');
  await press(page, 'RADYOLOJİK');
  await press(page, 'Seviye');
  await fill(page, 'Açıklama', 'L4');
  await press(page, 'Genel');
  await find(page, 'Cerrah', 'tolga', /^TOLGA ÇETİNKAYA/);
  await press(page, 'Kaydet');
  await see(page, 'Tüm Gelişler');
  expectSent(
    service,
    'surgery/create/lastCheckBeforeSurgery',
    '"hastaCerrahiBolgeList":[2]',
    '"operasyonBilgileri":6',
    '"operasyonBilgileriSeviyeAciklama":"L4"',
  );

  await press(page, 'MURAT AKSOY');
  await see(page, 'APENDEKTOMİ');
  await press(page, 'FİZİK MUAYENE');
  await press(page, 'Düzenle');
  await see(page, 'Tüm Gelişler');
  expectSent(service, 'surgery/update/lastCheckBeforeSurgery', '"hastaCerrahiBolgeList":[1]');

  await press(page, 'MURAT AKSOY');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Tüm Gelişler');
  await gone(page, 'MURAT AKSOY');
});

journey('an evaluation before anaesthesia outlives a refused save', async ({ page, service }) => {
  const create = 'medical/create/anesteziOncesiDegerlendirme';
  await openInpatient(page);
  await openHere(page, 'PreAnesthesiaEvaluationList');
  await press(page, 'Yeni Form');
  await fill(page, 'Kilo', '72,5');
  await press(page, /^Solunum/);
  await press(page, 'KOAH');
  await press(page, 'Diğer');
  await press(page, 'Kapat');
  await fill(page, 'Solunum Açıklama', 'Tek akciğer');
  service.next({ path: create, kind: 'error', errorMessage: 'Kayıt kilitli' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt kilitli');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await see(page, 'Kayıt İşlemi Başarılı');
  await press(page, 'Tamam');
  expectSent(service, create, '"kilo":"72.5"', '"solunumList":[3,5]', 'Tek akciğer', 'HGB');

  await step(page, 'open the newest', () =>
    page
      .getByText(/^\d\d\.\d\d\.\d{4}$/)
      .filter({ visible: true })
      .first()
      .click(),
  );
  await see(page, 'KOAH, Diğer');
  await press(page, 'Değiştir');
  await see(page, '72,5');
});

journey('diagnoses and measurements are added to a visit and taken out', async ({ page, service }) => {
  await openVisit(page);
  await openHere(page, 'DiagnosisListPoliclinic');
  await press(page, 'Yeni Tanı Ekle');
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', 'anemi');
  await step(page, 'tick', () => page.getByRole('checkbox', { name: /^D50/ }).click());
  await press(page, /^Uygula/);
  await press(page, 'Kaydet');
  await press(page, 'D50');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Tanı Listesi');
  await gone(page, 'D50');

  await openHere(page, 'Other3');
  await press(page, 'Yeni Ekle');
  await fill(page, 'Ateş', '38,x');
  await press(page, 'Kaydet');
  await see(page, '[Ateş,]');
  await press(page, 'Ok');
  await fill(page, 'Ateş', '38,4');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await see(page, 'Yeni Ekle');
  expectSent(service, 'polyclinic/uodate/poliklinikDetay', '"ates":"38.4"', '"nabiz":""');
});
