/*
 * Two journeys through the diet and the diagnoses of a clinic record, which are saved over the
 * same path. In the first a colleague changes the record behind the open screen; then a diet is
 * saved through a refusal and a lost answer, and the bodies sent are compared. The second starts
 * without a diet, is stopped for the missing name, and then files one of two chosen diagnoses.
 */
import type { Page } from 'playwright-core';
import { fill, journey, lastId, lastSent, press, pressRefused, putAway, save, see } from './harness';
import { openPatient, seeAll } from './patient';

async function openTreatment(page: Page, processNumber: string) {
  await openPatient(page, processNumber);
  await press(page, 'Teşhis/Tedavi');
}

journey('a diet is changed once the service takes it', async ({ page, service }) => {
  await openTreatment(page, '24000002');
  await press(page, 'Diyabetik diyet');
  // The colleague reads the record that the app has loaded, so the diet has to be open before its
  // id can be asked for.
  const path = `clinic/get/clinicRecord/${lastId(service, 'clinic/get/clinicRecord')}`;
  const { klinik } = (await service.colleague(`GET ${path}`)) as { klinik: object };
  // Each change sends the whole record as it was first read, with just the given fields replaced.
  // A field set by an earlier change goes back to its first value unless it is given again.
  const change = (fields: object) =>
    service.colleague('clinic/update/clinicRecord', { klinik: { ...klinik, ...fields } });
  const note = (diyetAciklama: string) => change({ diyetAciklama });
  await putAway(page, () => note('Gece aç kalacak'));
  await see(page, 'Gece aç kalacak');
  // This note comes while the app is in front, so the form has to open with the newest text and
  // not with what the screen showed.
  await note('Sabah aç kalacak');
  await press(page, 'Değiştir');
  await see(page, 'Sabah aç kalacak');

  // The patient is to eat nothing any more: no menu of the old diet is laid over that.
  await press(page, 'Ara Öğün 1');
  await press(page, 'Tuzsuz menü');
  const diets = (await service.colleague('system/list/diyetTanimList')) as { id: number; adi: string }[];
  await change({ diyet: diets.find(({ adi }) => adi === 'Oral stop'), diyetAciklama: 'Ameliyat olacak' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
  await press(page, 'Tamam');
  for (const newest of ['Oral stop', 'Ameliyat olacak']) await see(page, newest);

  await press(page, 'Diyet Adı');
  await fill(page, 'Arama', 'TUZSUZ');
  await press(page, 'Tuzsuz diyet');
  await see(page, 'Tuzsuz menü');
  await fill(page, 'Diyet Açıklama Giriniz', 'Az az, sık sık');
  // The checkbox is picked by its place: it has to stay the first one on the form, as the check at
  // the end looks for the companion's breakfast.
  await page.getByRole('checkbox').first().click();

  await pressRefused(page, service, 'clinic/update/clinicRecord');
  await see(page, 'Az az, sık sık');
  // The diet of a change whose answer got lost is the user's own.
  service.next({ path: 'clinic/update/clinicRecord', kind: 'lost' });
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await save(page);

  // Opened again it shows what was saved, and saving it untouched changes nothing.
  await press(page, 'Tuzsuz diyet');
  await see(page, 'Az az, sık sık');
  await press(page, 'Değiştir');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  // The names follow the order of sending: the refused save, the one whose answer is lost, the
  // repeated one, and the untouched one after reopening. The save that was stopped by the
  // colleague's change must not have sent anything, or the names would shift.
  const [refused, lost, saved, again] = service
    .requests('clinic/update/clinicRecord')
    .map(({ body }) => JSON.stringify(body));
  // The bodies are compared as text, so one set entry means four equal bodies. If the last request
  // were missing, its undefined would make two entries and fail too.
  if (new Set([refused, lost, saved, again]).size > 1)
    throw new Error(`the diet changed by itself: ${saved} ${again}`);
  if (!saved?.includes('"sabahRefakatciDiyet":1')) throw new Error('the companion gets no breakfast');
});

journey('a patient without a diet gets one, and diagnoses', async ({ page, service }) => {
  await openTreatment(page, '24000039');
  await see(page, 'Hastaya ait girilmiş bir diyet bulunamadı.');
  // The button is found by its place, as the first one after the message in document order.
  // Another button put between them would take the click.
  await page
    .locator('xpath=//*[contains(text(), "diyet bulunamadı")]/following::*[@role="button"][1]')
    .click();
  await press(page, 'Değiştir');
  await fill(page, 'Diyet Açıklama Giriniz', 'Gece aç kalacak');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen diyet adını seçiniz.');
  await press(page, 'Tamam');
  await press(page, 'Diyet Adı');
  await press(page, 'Yumuşak diyet');
  await save(page);
  await see(page, 'Yumuşak diyet');

  await seeAll(page, /^Tanı$/);
  await press(page, 'Yeni Tanı Ekle');
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', 'hiper');
  await press(page, 'E05 - Hipertiroidi');
  await press(page, 'E78 - Hiperlipidemi');
  await press(page, 'Uygula (2 Seçim)');
  await see(page, '(2) Seçilen Tanılar');
  await press(page, 'Kesin Tanı, E78 - Hiperlipidemi');
  await press(page, 'Ön Tanı');
  await press(page, 'E05 - Hipertiroidi, kaldır');
  await press(page, 'Kaydet');
  await see(page, 'Tanı Listesi');
  // The diet was saved over the same path before, so the last request has to be read and not the
  // first.
  const body = lastSent(service, 'clinic/update/clinicRecord') as {
    hastaTaniInfoList: { hastaTani: { taniTipi: number } }[];
  };
  // One diagnosis must be left, with the type 1 that was chosen for it. If the removed one were
  // still sent, the joined text would hold a comma, as in "1,1", and fail.
  if (body.hastaTaniInfoList.map(({ hastaTani }) => hastaTani.taniTipi).join() !== '1')
    throw new Error(JSON.stringify(body));
});
