/*
 * Fills in a hospital form on family meetings, then changes, deletes and reopens it. Both journeys
 * add their own record first and find it again by the name MURAT AKSOY, so no other record may
 * show that name.
 */
import type { Page } from 'playwright-core';
import { fill, gone, journey, press, pressRefused, remove, save, see } from './harness';
import { openPatient, seeAllOfForm } from './patient';

/** The records of meetings with the patient's family. */
async function openRecords(page: Page) {
  await openPatient(page, '24000002', 'hekim');
  await seeAllOfForm(page, 'Palyatif Bakım Aile Toplantısı Formu');
  await see(page, 'Tüm Gelişler');
}

async function addRecord(page: Page) {
  await press(page, 'Yeni Dinamik Form Ekle');
  await press(page, /^Toplantı Zamanı/);
  await press(page, 'Uygula');
  await press(page, /^Toplantıyı Yöneten Hekim/);
  await press(page, 'HAKAN ERDEM');
  await fill(page, 'Katılan Yakınları', 'Kızı');
  // Saved on purpose while the decisions are still empty, to meet the notice about required
  // fields. What was entered before has to outlast it, as only the decisions are filled in
  // afterwards.
  await press(page, 'Kaydet');
  await see(page, 'Zorunlu Alanlar');
  await press(page, 'Tamam');
  await fill(page, 'Alınan Kararlar', 'Evde bakım');
  await save(page);
}

journey('a form of the hospital is filled in, changed and deleted', async ({ page, service }) => {
  await openRecords(page);
  await gone(page, 'MURAT AKSOY');
  await addRecord(page);

  await press(page, 'MURAT AKSOY');
  await see(page, 'HAKAN ERDEM');
  await fill(page, 'Alınan Kararlar', 'Hastanede kalacak');
  await pressRefused(page, service, 'dynamicScreen/update');
  await save(page);

  await press(page, 'MURAT AKSOY');
  await see(page, 'Hastanede kalacak');
  await remove(page);
  await gone(page, 'MURAT AKSOY');
});

journey('a saved form can only be saved again once its answers are there', async ({ page, service }) => {
  await openRecords(page);
  await addRecord(page);
  // Here the refusal meets the opening of the record and not a save.
  await pressRefused(page, service, 'dynamicScreen/get/screenData', 'MURAT AKSOY');
  await see(page, 'Sil');
  // Without the loaded answers there is nothing to save over the record, so only deletion is
  // offered until the retry succeeds.
  await gone(page, 'Kaydet');
  await press(page, 'Tekrar Dene');
  await see(page, 'Evde bakım');
  await see(page, 'Kaydet');
});
