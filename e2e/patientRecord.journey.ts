/*
 * Drives the patient record in a real page against a local service that can be told how to answer.
 * The journeys sign in through the helpers of './patient', act by the labels on the screen, and
 * compare what is shown, and at times what was requested, with what should be. An answer that is
 * to fail, lag or hold nulls is arranged with service.next before the action that asks for it.
 * Otherwise the ordinary answer would already have been given. The patients' constants join a name
 * to a warning text, which serves as the sign that a record has loaded.
 */
import type { Page } from 'playwright-core';
import {
  back,
  expectFields,
  fill,
  gone,
  journey,
  lastSent,
  press,
  pressRefused,
  save,
  see,
  step,
} from './harness';
import { openPatient, openRecords, openVisit, seeAllOfForm } from './patient';

/**
 * The texts must match the service's data to the letter. The second patient has no number because
 * she is opened by name from the polyclinic list, not by process number.
 */
const EMINE = { name: 'EMİNE KARATAŞ', number: '24000002', warning: 'Penisilin alerjisi var' };
const PERIHAN = { name: 'PERİHAN ASLAN', warning: 'Kan sulandırıcı kullanıyor' };
const HASAN = { name: 'HASAN YÜKSEL', number: '24000003', warning: 'Düşme riski yüksek' };

const PANEL = 'patientAssent/get/patientPanelInfoPost';

/**
 * Screens left behind may stay in the document, hence the filter before the first tab list is
 * taken. allInnerTexts reads at once without waiting, so a caller must first see something of the
 * loaded record.
 */
const tabTitles = (page: Page) =>
  page.getByRole('tablist').filter({ visible: true }).first().getByRole('tab').allInnerTexts();

/**
 * Compares the leading titles alone, in order: with four expected and six found, the last two are
 * ignored. Fewer found than expected fails, because the joined texts then differ.
 */
const expectStart = (found: string[], expected: string[]) => {
  if (found.slice(0, expected.length).join() !== expected.join()) throw new Error(`found ${found.join()}`);
};

journey('a nurse finds a form of her patient and sees its newest records', async ({ page, service }) => {
  await openPatient(page, EMINE.number);
  await see(page, EMINE.name);
  await see(page, '(1)Uyarılar');
  await see(page, EMINE.warning);
  // Exactly one request passes, so none at all fails as well. The warning was seen just before, so
  // the panel's answer has been drawn by the time of the count.
  if (service.requests(PANEL).length !== 1) throw new Error('the patient was loaded twice');
  expectStart(await tabTitles(page), ['Formlar', 'Order', 'Hizmet', 'Teşhis/Tedavi']);

  await press(page, 'Tümünü Gör');
  await see(page, 'E11 Tip 2 diyabet');
  await press(page, 'Kapat');

  // Set before the search, because typing the card's name is what makes it ask for its list.
  service.next({
    path: 'medical/list/glukoHizmetList',
    kind: 'error',
    errorMessage: 'Servis yanıt vermiyor',
  });
  await fill(page, 'Form Ara', 'glukometre');
  await see(page, 'Servis yanıt vermiyor');
  await press(page, 'Tamam');
  // A list that could not be read must not pass for an empty one: after the error is closed, the
  // card may offer a retry but not claim that there are no records.
  await gone(page, 'Hastaya ait girilmiş kayıt bulunamadı.');
  await press(page, 'Tekrar Dene');
  await press(page, /^\d\d\.\d\d\.\d{4} \d\d:\d\d:\d\d$/);
  await see(page, 'Kan Şekeri Alınma Durumu');
});

journey(
  'a patient’s refused photo is sent again and shown; one that is removed is gone from every screen',
  async ({ page, service }) => {
    await openPatient(page, EMINE.number);
    await press(page, 'Hasta Resim İşlemleri');
    await press(page, 'Yeni Hasta Resmi Ekle');
    await press(page, 'Fotoğraf çek');
    // After the refusal the same button is pressed again without taking another photo, so the
    // screen must have kept the first one.
    await pressRefused(page, service, 'administration/update/photoByIdentity', 'Yükle');
    await press(page, 'Yükle');
    await gone(page, 'Tekrar');
    await press(page, 'Hasta Resim İşlemleri');
    await press(page, 'Hasta Resmini Gör');
    await press(page, 'Kapat');
    // Goes on to another screen without signing in again, as no number is given. The photo is
    // removed there, and the check after going back is that the earlier screen has learned of it.
    await openRecords(page, 'Vital Bulgular');
    await press(page, 'Hasta Resim İşlemleri');
    await press(page, 'Mevcut Hasta Resmini Kaldır');
    await press(page, 'Evet');
    await back(page);
    await press(page, 'Hasta Resim İşlemleri');
    await see(page, 'Yeni Hasta Resmi Ekle');
    await gone(page, 'Hasta Resmini Gör');
  },
);

journey('a physician starts on the results', async ({ page }) => {
  await openPatient(page, HASAN.number, 'hekim');
  await see(page, HASAN.warning);
  // The same four titles as the nurse gets, in another order: the user decides which tab comes
  // first.
  expectStart(await tabTitles(page), ['Hizmet', 'Teşhis/Tedavi', 'Formlar', 'Order']);
  await see(page, 'Hızlı Erişim');
  await see(page, 'Onaylandı');
  await press(page, 'Teşhis/Tedavi');
  await see(page, 'Kalp yetmezliği');
});

/**
 * The name that should be there is awaited first, since an absence on a page not yet drawn would
 * prove nothing.
 */
const seeOnly = async (page: Page, shown: { name: string }, hidden: { name: string }) => {
  await see(page, shown.name);
  await gone(page, hidden.name);
};

journey('each tab keeps its own patient, however slow the service is', async ({ page, service }) => {
  await openPatient(page, EMINE.number);
  await see(page, EMINE.warning);
  // The id is the last part of the path, as '17' in 'clinic/get/clinicRecord/17'. Were there no
  // such request, this would be undefined and the comparison at the end would fail.
  const referral = service.requests('clinic/get/clinicRecord/')[0]?.path.split('/').at(-1);

  await press(page, 'Modüller');
  await press(page, 'Poliklinik');
  await press(page, 'Poliklinik Listesi');
  await fill(page, 'Adı', 'Perihan');
  await press(page, 'Sorgula');
  // The second patient's panel comes 1.5 seconds late, which leaves time for data of the first to
  // show up in the wrong tab.
  service.next({ path: 'patientAssent/get/patientPanelInfoPost/', kind: 'delay', ms: 1500 });
  await press(page, PERIHAN.name);
  await see(page, PERIHAN.warning);
  await seeOnly(page, PERIHAN, EMINE);

  await press(page, 'Anasayfa');
  await seeOnly(page, EMINE, PERIHAN);
  await step(page, 'open a group of Home', () => page.getByText('Hemşirelik Hizmetleri').first().click());
  await see(page, 'Glukometre Sonuç Giriş');
  const asked = service.requests('medical/list/glukoHizmetList/').map(({ path }) => path.split('/').at(-1));
  // The length is tested too, because some() is false for an empty list and no request at all
  // would pass. Each id asked for must be the first patient's, though the second was opened later.
  if (asked.length === 0 || asked.some((id) => id !== referral)) throw new Error(`asked for ${asked}`);
});

journey('a record that loads only in part says so', async ({ page, service }) => {
  // The clinic record alone fails. The panel is a separate request, so the warning must still
  // appear, and the retry must bring in what the clinic record lacked.
  service.next({ path: 'clinic/get/clinicRecord/', kind: 'error', errorMessage: 'Klinik kaydı okunamadı' });
  await openPatient(page, EMINE.number);
  await see(page, 'Tekrar Dene');
  await see(page, 'Klinik kaydı okunamadı');
  await press(page, 'Tamam');
  await see(page, EMINE.warning);
  await press(page, 'Tekrar Dene');
  await gone(page, 'Beklenmeyen bir hata oluştu.');
  await see(page, /106-2/);
});

journey('a patient without sex, age and note has cards and forms all the same', async ({ page, service }) => {
  service.next({ path: PANEL, kind: 'nulls', members: ['cinsiyet', 'yas'] });
  service.next({
    path: 'clinic/get/clinicRecord/',
    kind: 'nulls',
    members: ['birimSevkDoktorNotlar'],
    times: 9,
  });
  await openRecords(page, 'Basınç Kayıt Formu', EMINE.number);
  await press(page, 'Yeni Form Ekle');
  await fill(page, 'Ebat En', '2,5');
  await press(page, 'BASI RESİM');
  await press(page, 'Kapat');
  await see(page, '2,5');
  await press(page, 'Geri');
  await press(page, 'Geri');

  await press(page, 'Teşhis/Tedavi');
  await see(page, 'E11');
  await gone(page, 'Tekrar Dene');

  await seeAllOfForm(page, 'Sosyal Hizmet Görüşme Formu');
  await press(page, 'Yeni Dinamik Form Ekle');
  await see(page, EMINE.number);
  // The pattern is not anchored, so it also finds either word inside a longer text, as in 'Yaş:
  // null'.
  await gone(page, /null|undefined/);
});

journey('a polyclinic patient’s fall risk is listed without the panel', async ({ page, service }) => {
  service.next({ path: PANEL, kind: 'error', errorMessage: 'Panel okunamadı', times: 2 });
  await openVisit(page, PERIHAN.name);
  await press(page, 'Tamam');
  await press(page, 'Formlar');
  await fill(page, 'Form Ara', 'Eğitim Formu');
  await step(page, 'the card that needs the panel says so', () =>
    page.getByRole('group').getByText('Tekrar Dene').waitFor(),
  );
  await fill(page, 'Form Ara', 'Düşme Risk');
  await see(page, 'Hastaya ait girilmiş düşme kaydı bulunamadı.');
});

journey(
  'an antibiotic course of an earlier stay stays there when it is changed',
  async ({ page, service }) => {
    const course = { id: 987_654, birimSevk: { id: 41 }, stok: { id: 3, adi: 'ESKİ İLAÇ' } };
    const data = [{ ...course, baslangicTarihi: '01.02.2024 08:00:00' }];
    await openRecords(page, 'Antibiyotik Takip', EMINE.number);
    await see(page, 'Yeni Antibiyotik Takip Formu');
    // Arranged after the card has drawn its own rows, so that the made-up course arrives with the
    // list of all stays. Its update is answered here too.
    service.next({ path: 'medical/list/AntibiyotikTakip', kind: 'answer', body: { data }, times: 9 });
    service.next({ path: 'medical/update/AntibiyotikTakip', kind: 'answer', body: { success: true } });
    await press(page, 'Tüm Gelişler');
    await press(page, 'ESKİ İLAÇ');
    await press(page, 'Düzenle');
    await save(page, 'Güncelle');
    // The stay sent must be 41, the course's own, and not the one that is open. The drug goes back
    // as its id without the name it was read with.
    expectFields(lastSent(service, 'medical/update/AntibiyotikTakip'), { ...course, stok: { id: 3 } });
  },
);
