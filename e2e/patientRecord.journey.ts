import type { Page } from 'playwright-core';
import { fill, gone, journey, press, see, step } from './harness';
import { openPatient } from './patient';

const EMINE = { name: 'EMİNE KARATAŞ', number: '24000002', warning: 'Penisilin alerjisi var' };
const PERIHAN = { name: 'PERİHAN ASLAN', warning: 'Kan sulandırıcı kullanıyor' };
const HASAN = { name: 'HASAN YÜKSEL', number: '24000003', warning: 'Düşme riski yüksek' };

const tabTitles = (page: Page) =>
  page.getByRole('tablist').filter({ visible: true }).first().getByRole('tab').allInnerTexts();

const expectStart = (found: string[], expected: string[]) => {
  if (found.slice(0, expected.length).join() !== expected.join()) throw new Error(`found ${found.join()}`);
};

journey('a nurse finds a form of her patient and sees its newest records', async ({ page, service }) => {
  await openPatient(page, EMINE.number);
  await see(page, EMINE.name);
  await see(page, '(1)Uyarılar');
  await see(page, EMINE.warning);
  expectStart(await tabTitles(page), ['Formlar', 'Order', 'Hizmet', 'Teşhis/Tedavi']);

  await press(page, 'Tümünü Gör');
  await see(page, 'E11 Tip 2 diyabet');
  await press(page, 'Kapat');

  service.next({
    path: 'medical/list/glukoHizmetList',
    kind: 'error',
    errorMessage: 'Servis yanıt vermiyor',
  });
  await fill(page, 'Form Ara', 'glukometre');
  await see(page, 'Servis yanıt vermiyor');
  await press(page, 'Tamam');
  await gone(page, 'Hastaya ait girilmiş kayıt bulunamadı.');
  await press(page, 'Tekrar Dene');
  await press(page, /^\d\d\.\d\d\.\d{4} \d\d:\d\d:\d\d$/);
  await see(page, 'Kan Şekeri Alınma Durumu');
});

journey('a physician starts on the results', async ({ page }) => {
  await openPatient(page, HASAN.number, 'hekim');
  await see(page, HASAN.warning);
  expectStart(await tabTitles(page), ['Hizmet', 'Teşhis/Tedavi', 'Formlar', 'Order']);
  await see(page, 'Hızlı Erişim');
  await see(page, 'Onaylandı');
  await press(page, 'Teşhis/Tedavi');
  await see(page, 'Kalp yetmezliği');
});

const seeOnly = async (page: Page, shown: { name: string }, hidden: { name: string }) => {
  await see(page, shown.name);
  await gone(page, hidden.name);
};

journey('each tab keeps its own patient, however slow the service is', async ({ page, service }) => {
  await openPatient(page, EMINE.number);
  await see(page, EMINE.warning);
  const referral = service.requests('clinic/get/clinicRecord/')[0]?.path.split('/').at(-1);

  await press(page, 'Modüller');
  await press(page, 'Poliklinik');
  await press(page, 'Poliklinik Listesi');
  await fill(page, 'Adı', 'Perihan');
  await press(page, 'Sorgula');
  service.next({ path: 'patientAssent/get/patientPanelInfoPost/', kind: 'delay', ms: 1500 });
  await press(page, PERIHAN.name);
  await see(page, PERIHAN.warning);
  await seeOnly(page, PERIHAN, EMINE);

  await press(page, 'Anasayfa');
  await seeOnly(page, EMINE, PERIHAN);
  await step(page, 'open a group of Home', () => page.getByText('Hemşirelik Hizmetleri').first().click());
  await see(page, 'Glukometre Sonuç Giriş');
  const asked = service.requests('medical/list/glukoHizmetList/').map(({ path }) => path.split('/').at(-1));
  if (asked.length === 0 || asked.some((id) => id !== referral)) throw new Error(`asked for ${asked}`);
});

journey('a record that loads only in part says so', async ({ page, service }) => {
  // The opener asks, and the record asks again.
  service.next({
    path: 'clinic/get/clinicRecord/',
    kind: 'error',
    errorMessage: 'Klinik kaydı okunamadı',
    times: 2,
  });
  await openPatient(page, EMINE.number);
  await see(page, 'Tekrar Dene');
  await see(page, 'Klinik kaydı okunamadı');
  await press(page, 'Tamam');
  await see(page, EMINE.warning);
  await press(page, 'Tekrar Dene');
  await gone(page, 'Beklenmeyen bir hata oluştu.');
  await see(page, /106-2/);
});
