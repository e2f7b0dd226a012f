/*
 * Takes a physician through the acceptance lists of radiology and nuclear medicine: cancelling an
 * acceptance, filling in a form, and reading lists with gaps in their data. Orders to the service
 * come before the presses that use them up, and several checks rest on how many requests a path
 * gets.
 */
import { fill, gone, journey, openModule, press, save, see, step } from './harness';

journey('an accepted examination goes back to those that wait, with a reason', async ({ page, service }) => {
  await openModule(page, 'Görüntüleme', 'Görüntüleme Kabul & Rapor', 'hekim');
  await press(page, 'İşlem Durumu: Kabul Bekliyor');
  await press(page, 'İşlem Durumu');
  await press(page, 'Kabul Edildi');
  await press(page, 'Sorgula');
  // Finds a button whose whole name is two words in capitals, such as "GÖNÜL SARI". `\p{Lu}` is
  // needed for letters like Ö and İ, which A-Z leaves out.
  await step(page, 'open the first patient', () =>
    page
      .getByRole('button', { name: /^\p{Lu}+ \p{Lu}+$/u })
      .first()
      .click(),
  );
  await press(page, /^İşlem Adı/);
  await see(page, 'İsteyen Birim Adı:');
  await press(page, /^İşlem Adı/);

  const accepted = page.getByRole('img', { name: 'Evet' });
  const waiting = page.getByRole('img', { name: 'Hayır' });
  // Counted before anything is cancelled, as the mark to compare with at the end. The locators
  // themselves are looked up anew at each use.
  const before = await waiting.count();
  // Used twice, and a click on a box that is still ticked would take the tick out: the refused
  // attempt must leave none behind. The divs around the whole list match the filters as well; in
  // document order they come first, so `last()` gives the innermost one, a single row.
  const cancel = async () => {
    await step(page, 'tick an accepted order', () =>
      page
        .locator('div')
        .filter({ has: accepted })
        .filter({ has: page.getByRole('checkbox') })
        .last()
        .getByRole('checkbox')
        .click(),
    );
    await press(page, 'Kabul İptal');
    await press(page, 'Cihaz arızası');
  };
  service.next({ path: 'radiology/set/orderKabulIptal', kind: 'error', errorMessage: 'Kayıt kilitli' });
  await cancel();
  await see(page, 'Kabul İptal İşlemi Yapılamadı');
  await press(page, 'Tamam');
  await press(page, 'Tamam');
  await cancel();
  await see(page, 'Kabul İptal İşlemi Yapıldı');
  await press(page, 'Tamam');
  // `nth` counts from 0. With 3 waiting before, `nth(3)` is the fourth, which exists only once the
  // cancelled order has joined them.
  await step(page, 'the order waits again', () => waiting.nth(before).waitFor());
});

journey('nuclear medicine keeps a form of its own', async ({ page, service }) => {
  const PANEL = 'patientAssent/get/patientPanelInfoPost';
  await openModule(page, 'Nükleer Tıp', 'Nükleer Tıp Kabul & Rapor', 'hekim');
  await press(page, 'Sorgula');
  // Opening a patient asks this path twice, so both answers of the first opening lack sex and
  // blood group. The line then reads like "54/-/-", and the second opening gets full answers.
  service.next({ path: PANEL, kind: 'nulls', members: ['cinsiyet', 'kanGrubuAdi'], times: 2 });
  await press(page, 'GÖNÜL SARI');
  await see(page, /^\d+\/-\/-$/);
  await press(page, 'Geri');
  // Opened anew, the patient is asked for anew.
  await press(page, 'GÖNÜL SARI');
  await see(page, /^\d+\/Kadın\//);
  await see(page, /\d\d:\d\d:\d\d$/);
  await press(page, 'Tümünü Gör');
  await see(page, 'Sonuç Listesi');
  await press(page, 'Yeni Dinamik Form Ekle');
  await see(page, 'GÖNÜL SARI');
  await press(page, /^Radyofarmasötik/);
  await press(page, 'I-131');
  await fill(page, 'Doz (MBq)', '370');
  await press(page, /^Uygulama Zamanı/);
  await press(page, 'Uygula');
  await save(page);
  // Saving leads back past the patient's results to the list, where another patient is in view
  // again.
  await gone(page, 'Sonuç Listesi');
  await see(page, 'MURAT AKSOY');
  // Two openings with two requests each make 4; a fifth would come from the way back.
  if (service.requests(PANEL).length !== 4) throw new Error('the return from the form asked for the patient');
});

journey(
  'the imaging lists bear nameless rows, codes as texts and rows without a day',
  async ({ page, service }) => {
    const answer = (path: string, data: object[], times = 1) =>
      service.next({ path, kind: 'answer', body: { success: true, data }, times });
    // The id comes as text, and the state must still be found and named in the filter.
    answer('system/list/radiologyEnumByType/RisOrderIslemDurum', [{ id: '2', adi: 'Bekliyor' }]);
    answer('system/list/radiologyUnitTemplates', [{ adi: 'Şablon', birim: null }]);
    // The rows hold nothing but a name, and the first not even that, so each other field is
    // missing when they are drawn and searched.
    const rows = [null, 'İLK HASTA', 'SON HASTA'].map((hastaAdiSoyAdi) => ({ hastaAdiSoyAdi }));
    answer('radiology/list/radiologyPatients', rows, 3);
    await openModule(page, 'Görüntüleme', 'Görüntüleme Kabul & Rapor', 'hekim');
    await see(page, 'İşlem Durumu: Bekliyor');
    await press(page, 'Sorgula');
    await see(page, 'SON HASTA');
    // JavaScript's plain `toLowerCase` turns "İ" into an i with a separate dot, in which "ilk" is
    // not found. The search has to fold Turkish letters, and to get past the row without a name.
    await fill(page, 'İşlem No - Adı Soyadı', 'ilk');
    await gone(page, 'SON HASTA');
    await see(page, 'İLK HASTA');

    await press(page, 'Geri');
    await press(page, 'Nükleer Tıp');
    await press(page, 'Nükleer Tıp Kabul & Rapor');
    await press(page, 'Sorgula');
    // Needs one element that holds both names in this order, so the rows must stand together
    // although they have no day to be grouped by.
    await see(page, /İLK HASTA.*SON HASTA/);
  },
);
