/*
 * Follows a physician through a ward's consultation and a visit to the polyclinic. Names and
 * numbers come from hospital data built here, not from the screen, so they have to agree with what
 * the service holds. Answers are held back or spoilt to see what a screen shows before its
 * header's panel has come, and requests are counted to see that nothing is read more often than
 * needed.
 */
import type { Page } from 'playwright-core';
import { createClock } from '../local-service/engine/clock';
import { type Admission, buildHospital } from '../local-service/hospital';
import {
  fill,
  gone,
  journey,
  lastId,
  openModule,
  press,
  pressRefused,
  putAway,
  type Service,
  see,
  tick,
} from './harness';
import { seeAll } from './patient';

const { consultations } = buildHospital(createClock());
/**
 * Only referrals not yet accepted. The two picked below go by their place in this list, so it
 * needs at least four entries, and a change of their order in the hospital's data changes the
 * patients.
 */
const waiting = consultations.filter(({ birimSevk }) => !birimSevk.kabul);
const asked = waiting[0]?.birimSevk.hastaGelis as Admission;
/** Since yesterday. */
const forgotten = waiting[3]?.birimSevk.hastaGelis as Admission;

/** The filter opens by itself. A scanned number may go on after its digits. */
async function openByNumber(page: Page, { kodu, hasta }: Admission) {
  await fill(page, 'İşlem No', `${kodu}-2`);
  await press(page, 'Sorgula');
  await press(page, hasta.kimlik.adiSoyadi);
}

/**
 * Both counts run from the start of the journey, so a check compares the number before an action
 * with the one after it.
 */
const visitsRead = (service: Service) => service.requests('polyclinic/get/record').length;
const listRequests = (service: Service) => service.requests('polyclinic/list/records').length;

journey('a ward’s question is answered, and a refused answer is kept', async ({ page, service }) => {
  await openModule(page, 'Poliklinik', 'Konsültasyon Listesi', 'hekim');
  // While the panel is held back, the header must already show the name and the number of the
  // admission; the identity number is looked for only after the release.
  const panel = service.hold('patientAssent/get/patientPanelInfoPost');
  await openByNumber(page, forgotten);
  await see(page, forgotten.hasta.kimlik.adiSoyadi);
  await see(page, String(forgotten.kodu));
  panel();
  await see(page, forgotten.hasta.kimlik.tcKimlikNo);
  await press(page, 'Kabul');
  await see(page, 'HIMSS standartları gereği 12 saati geçen konsültasyonlar kabul edilemez!');
  await press(page, 'Tamam');
  await press(page, 'Geri');
  // A referral without its mark has both tabs before its acceptance.
  service.next({ path: 'polyclinic/get/record', kind: 'nulls', members: ['kabul'], times: 2 });
  await openByNumber(page, asked);
  await press(page, 'Kabul');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen sonuç açıklama giriniz');
  await fill(page, 'Sonuç Açıklama', 'Bazal insülin 4 ünite artırıldı.');
  await press(page, 'Tanı Ekle');
  // The blank at the end mustn't keep the search from finding E11.
  await fill(page, 'Tanı Ara', 'diyabet ');
  await tick(page, /^E11/);
  await press(page, /^Uygula/);
  await press(page, 'Hizmet');
  await seeAll(page, 'Konsültasyon');
  await press(page, 'Geri');
  // Leaves the form for another tab and comes back to the modules. The unsaved answer must outlast
  // this as well as the refusal that follows.
  for (const name of ['Anasayfa', 'Modüller']) await page.getByRole('tab', { name }).click();
  await pressRefused(page, service, 'polyclinic/add/record');
  await press(page, 'Kaydet');
  await see(page, 'Kayıt işlemi başarılı.');
  const id = lastId(service, 'polyclinic/get/record');
  const corrected = { sonucAciklama: 'Bazal insülin 8 ünite azaltıldı.' };
  await putAway(page, () =>
    service.colleague('polyclinic/update/record', { birimSevk: { id }, konsultasyon: corrected }),
  );
  await see(page, corrected.sonucAciklama);
  await press(page, 'Hizmet');
  // The ward's results, none of which the consultation has asked for.
  await see(page, /^\d+ \/ \d+$/);
});

journey('a physician finds a patient of the polyclinic and examines her', async ({ page, service }) => {
  await openModule(page, 'Poliklinik', 'Poliklinik Listesi', 'hekim');
  await press(page, 'Sorgula');
  await see(page, /^Hastaları listelemek için/);
  await press(page, /^Filtre/);
  await press(page, 'Birim');
  await fill(page, 'Birim Ara', 'dahiliye');
  await press(page, 'DAHİLİYE POLİKLİNİĞİ');
  await press(page, 'Sorgula');
  await see(page, 'Toplam : 4');
  await see(page, 'Muayene Edilen : 3');
  const before = listRequests(service);
  await fill(page, 'Ad Soyad ile Ara', 'su');
  // Typed right after "su", so both entries together may cost only one request: the count goes
  // from 1 to 2, not to 3. The other patient's disappearance is awaited first, as the list has
  // been renewed by then.
  await fill(page, 'Ad Soyad ile Ara', 'suna');
  await gone(page, 'ADEM YOLCU');
  if (before !== 1 || listRequests(service) !== 2) throw new Error('the list was asked too often');

  // What is opened before the panel has come shows it, too.
  const panel = service.hold('patientAssent/get/patientPanelInfoPost');
  await press(page, 'SUNA KIRAN');
  await press(page, 'Laboratuvar');
  panel();
  await see(page, /^62\//);
  await press(page, 'Geri');
  await press(page, 'Geri');
  // Without the panel, the header still says whose record it is.
  service.next({ path: 'patientAssent/get/patientPanelInfoPost', kind: 'success-false' });
  const reads = visitsRead(service);
  await press(page, 'SUNA KIRAN');
  await see(page, 'DOKTOR NOTLARI:');
  // Opening the visit has to read it exactly once; the notes are awaited before counting, so that
  // the reading is over.
  if (visitsRead(service) !== reads + 1) throw new Error('the visit was read twice');
  await see(page, 'SUNA KIRAN');
  await press(page, 'Tekrar Dene');
  await gone(page, 'Tekrar Dene');
  await press(page, 'Geri');
  // The list comes back as it was left, still narrowed to "suna", and the filter doesn't open by
  // itself again.
  await see(page, 'Toplam : 1');
  await gone(page, 'Sorgula');
});
