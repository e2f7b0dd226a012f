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
