import type { Page } from 'playwright-core';
import { createClock } from '../local-service/engine/clock';
import { type Admission, buildHospital } from '../local-service/hospital';
import { fill, gone, journey, press, type Service, see, signIn, step } from './harness';

const { consultations } = buildHospital(createClock());
const waiting = consultations.filter(({ birimSevk }) => !birimSevk.kabul);
const asked = waiting[0]?.birimSevk.hastaGelis as Admission;
/** Since yesterday. */
const forgotten = waiting[3]?.birimSevk.hastaGelis as Admission;

async function openList(page: Page, entry: string) {
  await signIn(page, 'hekim');
  await press(page, 'Modüller');
  await press(page, 'Poliklinik');
  await press(page, entry);
}

/** The filter opens by itself. */
async function openByNumber(page: Page, { kodu, hasta }: Admission) {
  await fill(page, 'İşlem No', String(kodu));
  await press(page, 'Sorgula');
  await press(page, hasta.kimlik.adiSoyadi);
}

const listRequests = (service: Service) => service.requests('polyclinic/list/records').length;

journey('a ward’s question is answered, and a refused answer is kept', async ({ page, service }) => {
  await openList(page, 'Konsültasyon Listesi');
  await openByNumber(page, forgotten);
  await press(page, 'Kabul');
  await see(page, 'HIMSS standartları gereği 12 saati geçen konsültasyonlar kabul edilemez!');
  await press(page, 'Tamam');
  await press(page, 'Geri');
  await openByNumber(page, asked);
  await press(page, 'Kabul');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen sonuç açıklama giriniz');
  await fill(page, 'Sonuç Açıklama', 'Bazal insülin 4 ünite artırıldı.');
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', 'diyabet');
  await step(page, 'tick E11', () => page.getByRole('checkbox', { name: /^E11/ }).click());
  await press(page, /^Uygula/);
  service.next({ path: 'polyclinic/add/record', kind: 'error', errorMessage: 'Kayıt kilitli' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt kilitli');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await see(page, 'Kayıt işlemi başarılı.');
  await press(page, 'Hizmet');
  await see(page, 'Laboratuvar');
});

journey('a physician finds a patient of the polyclinic and examines her', async ({ page, service }) => {
  await openList(page, 'Poliklinik Listesi');
  await press(page, 'Sorgula');
  await press(page, /^Filtre/);
  await press(page, 'Birim');
  await fill(page, 'Birim Ara', 'dahiliye');
  await press(page, 'DAHİLİYE POLİKLİNİĞİ');
  await press(page, 'Sorgula');
  await see(page, 'Toplam : 4');
  await see(page, 'Muayene Edilen : 3');
  const before = listRequests(service);
  await fill(page, 'Ad Soyad ile Ara', 'su');
  await fill(page, 'Ad Soyad ile Ara', 'suna');
  await gone(page, 'ADEM YOLCU');
  if (before !== 1 || listRequests(service) !== 2) throw new Error('the list was asked too often');

  await press(page, 'SUNA KIRAN');
  await see(page, 'DOKTOR NOTLARI:');
  await press(page, 'Geri');
  await see(page, 'Toplam : 1');
  await gone(page, 'Sorgula');
});
