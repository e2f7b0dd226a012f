import type { Page } from 'playwright-core';
import { fill, gone, journey, press, pressRefused, see, signIn } from './harness';

async function chooseWard(page: Page) {
  await signIn(page);
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'cerrahi');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sorgula (1 Seçim)');
  await see(page, 'Birim Değiştir');
}

journey('from the ward’s count to a patient’s record', async ({ page, service }) => {
  await chooseWard(page);
  await press(page, 'Yatan 6');
  await see(page, 'AHMET GÖKMEN');
  await fill(page, 'Adı veya T.C Kimlik No İle Ara', 'tunç');
  await gone(page, 'AHMET GÖKMEN');
  await press(page, /CEMAL TUNÇ/);
  await see(page, 'Hasta Bilgileri');
  await see(page, 'CEMAL TUNÇ');
  if (service.requests('administration/add/kullaniciLog/formViewLog').length !== 1)
    throw new Error('the hospital was not told whose record was opened');
});

journey('a list that fails says so and loads on request', async ({ page, service }) => {
  await chooseWard(page);
  await pressRefused(page, service, 'clinic/list/clinicRecords', 'Yatan 6');
  await press(page, 'Tekrar Dene');
  await see(page, 'AHMET GÖKMEN');
});

journey('only the beds show when a slow list of patients comes after them', async ({ page, service }) => {
  await chooseWard(page);
  service.next({ path: 'clinic/list/clinicRecords', kind: 'delay', ms: 1500 });
  await press(page, 'Yatan 6');
  await page.waitForTimeout(300);
  // The overlay takes presses, but the list must not rely on it.
  await page.getByRole('button', { name: 'Boş Yatak 4' }).last().dispatchEvent('click');
  await see(page, /^Yatak Kodu/);
  await page.waitForTimeout(1800);
  await see(page, /^Yatak Kodu/);
  await gone(page, 'AHMET GÖKMEN');
});

journey('a patient is found by process and identity number, but not an earlier stay', async ({ page }) => {
  await signIn(page);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '24000002');
  await see(page, '(1) Bulunan Sonuclar');
  await fill(page, 'Hasta Ara', '10000000146');
  await press(page, 'TCKN');
  await see(page, '(1) Bulunan Sonuclar');
  await press(page, /EMİNE KARATAŞ/);
  await see(page, 'Hasta Bilgileri');
  await see(page, 'EMİNE KARATAŞ');
});

journey('a read announcement leaves the unread ones', async ({ page, service }) => {
  await signIn(page);
  await press(page, 'Duyurular');
  await press(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
  await press(page, 'Okudum, Anladım');
  await gone(page, 'Duyuru Detay');
  await press(page, 'Okunanlar');
  await see(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
  const pages = service.requests('interactive/list/announcementReadRecords').length;
  await press(page, 'Daha Fazla Yükle');
  await gone(page, 'Daha Fazla Yükle');
  if (service.requests('interactive/list/announcementReadRecords').length !== pages + 1)
    throw new Error('a page was asked for more than once');
});

journey('the modules follow the user’s rights, and one row asks for a speciality', async ({ page }) => {
  await signIn(page, 'hekim');
  await press(page, 'Modüller');
  await press(page, 'Klinik');
  await press(page, 'EHU Onay');
  await see(page, 'Sadece Enfeksiyon Hastalıkları Uzmanları işlem yapabilir.');
});
