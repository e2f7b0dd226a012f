import type { Page } from 'playwright-core';
import { fill, gone, journey, press, see, signIn } from './harness';

/** The records of meetings with the patient's family. */
async function openRecords(page: Page) {
  await signIn(page, 'hekim');
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '10000000146');
  await press(page, 'TCKN');
  await press(page, /EMİNE KARATAŞ/);
  await press(page, 'Dinamik Form');
  const card = page.locator('div').filter({ hasText: /^Palyatif Bakım Aile Toplantısı Formu.*Tümünü Gör/ });
  await card.last().getByText('Tümünü Gör').click();
  await see(page, 'Tüm Gelişler');
}

async function addRecord(page: Page) {
  await press(page, 'Yeni Dinamik Form Ekle');
  await press(page, /^Toplantı Zamanı/);
  await press(page, 'Uygula');
  await press(page, /^Toplantıyı Yöneten Hekim/);
  await press(page, 'HAKAN ERDEM');
  await fill(page, 'Katılan Yakınları', 'Kızı');
  await press(page, 'Kaydet');
  await see(page, 'Zorunlu Alanlar');
  await press(page, 'Tamam');
  await fill(page, 'Alınan Kararlar', 'Evde bakım');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');
}

journey('a form of the hospital is filled in, changed and deleted', async ({ page, service }) => {
  await openRecords(page);
  await gone(page, 'MURAT AKSOY');
  await addRecord(page);

  await press(page, 'MURAT AKSOY');
  await see(page, 'HAKAN ERDEM');
  await fill(page, 'Alınan Kararlar', 'Hastanede kalacak');
  service.next({ path: 'dynamicScreen/update', kind: 'error', errorMessage: 'Kayıt kilitli' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt kilitli');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');

  await press(page, 'MURAT AKSOY');
  await see(page, 'Hastanede kalacak');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await press(page, 'Tamam');
  await gone(page, 'MURAT AKSOY');
});

journey('a saved form can only be saved again once its answers are there', async ({ page, service }) => {
  await openRecords(page);
  await addRecord(page);
  service.next({
    path: 'dynamicScreen/get/screenData',
    kind: 'error',
    errorMessage: 'Servis yanıt vermiyor',
  });
  await press(page, 'MURAT AKSOY');
  await see(page, 'Servis yanıt vermiyor');
  await press(page, 'Tamam');
  await see(page, 'Sil');
  await gone(page, 'Kaydet');
  await press(page, 'Tekrar Dene');
  await see(page, 'Evde bakım');
  await see(page, 'Kaydet');
});
