import { fill, journey, press, see, signIn } from './harness';

journey('a scanned bracelet leads to the search, and back to the dashboard', async ({ page }) => {
  await signIn(page);
  await press(page, 'Barkod Okuma');
  await fill(page, 'Barkod', '1029384');
  await press(page, 'Tamam');
  await see(page, 'Hasta Arama');
  if ((await page.getByLabel('Hasta Ara', { exact: true }).inputValue()) !== '1029384') {
    throw new Error('the code is not in the search');
  }
  await press(page, 'Geri');
  await see(page, 'Bugün Hangi Birimdesin?');
});

journey('a session that ends while the scanner is open leads to the sign-in', async ({ page, service }) => {
  const path = 'interactive/list/announcementReadRecords';
  service.next({ path, kind: 'error', errorCode: 'CORE-00012', ms: 2000 });
  await signIn(page);
  await press(page, 'Barkod Okuma');
  await see(page, 'Kullanıcı süreniz doldu. Tekrar giriş yapınız.');
  await press(page, 'Tamam');
  await see(page, 'Sisteme girmek için son bir adım kaldı!');
});

journey('Back leaves one screen, and none while the application is busy', async ({ page, service }) => {
  await signIn(page);
  await press(page, 'Profil');
  await see(page, 'Çıkış');
  await page.goBack();
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '24000002');
  service.next({ path: 'patientAssent/get/patientPanelInfoPost', kind: 'delay', ms: 1500 });
  await press(page, /EMİNE KARATAŞ/);
  await page.getByRole('progressbar', { name: 'Yükleniyor' }).waitFor();
  await page.goBack();
  await see(page, 'Penisilin alerjisi var');
  await page.goBack();
  await see(page, 'Hasta Arama');
  await page.goBack();
  await see(page, 'Bugün Hangi Birimdesin?');
});
