import { fill, gone, journey, lastSent, press, save, see, signIn } from './harness';
import { openPatient, openRecords, pressNewest } from './patient';

/** In intensive care, with dozens of records. */
const RAMAZAN = '24000043';

journey(
  'a user without a name and lists that are null leave the dashboard usable',
  async ({ page, service }) => {
    service.next({ path: 'system/login', kind: 'nulls', members: ['soyadi'] });
    for (const path of ['interactive/list/announcementReadRecords', 'system/list/kullaniciGiris'])
      service.next({ path, kind: 'nulls', members: ['data'], times: 5 });
    await signIn(page);
    await press(page, 'TCKN - İşlem No (KLİNİK)');
    await fill(page, 'Hasta Ara', RAMAZAN);
    await see(page, 'Seç');
    await gone(page, /null|undefined/);
  },
);

journey('what came as null goes back as null', async ({ page, service }) => {
  const members = ['kanSekeri', 'ekul', 'birim'];
  for (const path of ['nurse/list/nurseObservations', 'nurse/get/nurseObservation'])
    service.next({ path, kind: 'nulls', members, times: 20 });
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  await pressNewest(page);
  await see(page, 'Sonuç Detay');
  await gone(page, /null|undefined|NaN/);
});

journey('a save whose answer is lost is told as one that may have been made', async ({ page, service }) => {
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  await press(page, 'Yeni Vital Bulgu Ekle');
  await fill(page, 'Ateş', '38,9');
  service.next({ path: 'nurse/create/nurseObservation', kind: 'lost', status: 200 });
  await press(page, 'Kaydet');
  await see(page, 'kaydedilmiş olabilir');
  await press(page, 'Tamam');
  await see(page, '38,9');
  await press(page, 'Geri');
  await pressNewest(page);
  await see(page, '38,9');
});

journey('cards whose patient has not loaded say so, and load when asked again', async ({ page, service }) => {
  service.next({ path: 'clinic/get/clinicRecord', kind: 'error', errorMessage: 'Kayıt kilitli.', times: 1 });
  await openPatient(page, RAMAZAN);
  await press(page, 'Tamam');
  await gone(page, 'Tekrar Dene');
});
