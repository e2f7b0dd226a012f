/*
 * Follows blood, breast milk and antibiotics from the code or list to the request that is sent.
 * The journeys first provoke a refusal, an unusable answer or a colleague's change, then check
 * that the screen tells of it and that nothing outdated is sent or shown. Numbers are typed with a
 * decimal comma and checked in the request with a point. The blood journeys share the paths below,
 * and the second one reads ids from the service to act as a colleague.
 */
import {
  back,
  expectSent,
  fill,
  gone,
  journey,
  lastId,
  openModule,
  press,
  putAway,
  save,
  see,
  step,
  tick,
} from './harness';
import { openRecords } from './patient';

const NURSE_CARD = '00001';
/**
 * With a 2 appended, this is also the path on which the transfusion itself is saved at the end.
 */
const START = 'bloodcenter/transfusion/create/transfusion';
const BAG = 'bloodcenter/transfusion/get/bagInfo';
const MONITOR = 'bloodcenter/transfusion/create/transfusionMonitor';
const CHECK = 'bloodcenter/transfusion/getPatientProductAvailabilityCheck';

/**
 * Only the ids that a colleague's entry needs, out of the larger answer to BAG.
 */
type Bag = { talepDetayStok: { transfuzyon: { id: number; transfuzyonIzlemlist: { id: number }[] } } };

journey('blood of another patient is refused, the patient’s own is confirmed', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'Kan Ürünü Doğrulama');
  await fill(page, 'Hasta Barkodu*', '24000004');
  await fill(page, 'Kan Barkodu*', 'T0601002002');
  await fill(page, 'Personel TCK No', NURSE_CARD);
  const message = 'Ürün yarın sona eriyor.';
  // The notice comes in addition to the result of the check: both it and the refusal have to be
  // seen.
  service.next({
    path: CHECK,
    kind: 'messages',
    messages: [{ messageType: 'INFO', message }],
  });
  await press(page, 'Doğrula');
  await see(page, message);
  await see(page, 'Okutulan barkod bu hastaya ait değildir.');
  await press(page, 'Tekrar Dene');
  await step(page, 'read a bracelet while the browser is busy', async () => {
    // The first letter comes before any timer that the focus has started.
    await page.getByLabel('Hasta Barkodu*').evaluate((field: HTMLInputElement) => {
      // These three statements run in one go inside the page, so no timer can fire between the
      // focus and the first letter. The keyboard then adds the rest: "2" and "4000002" make the
      // bracelet 24000002.
      field.focus();
      field.dispatchEvent(new KeyboardEvent('keydown', { key: '2', bubbles: true }));
      document.execCommand('insertText', false, '2');
    });
    await page.keyboard.type('4000002');
  });
  await press(page, 'Doğrula');
  await see(page, 'Kan Ürünü Doğrulandı');
  await press(page, 'Tamam');
  await step(page, 'read the next bag before its field is chosen', async () => {
    await page.keyboard.type('T0601002003');
    await page.keyboard.press('Enter');
  });
  await press(page, 'Doğrula');
  await see(page, 'Bu alan zorunludur');
  // Two checks are right, the refused one and the confirmed one. A third would mean that a bag was
  // sent although the required field was reported empty.
  if (service.requests(CHECK).length > 2) throw new Error('the bag before was checked in its place');
});

journey('a bag is received, checked by two people, given and watched', async ({ page, service }) => {
  await openRecords(page, 'Kan Transfüzyon', '24000002');
  await fill(page, 'ISBT ÜNİTE NO', 'T0601002001');
  await tick(page, /T0601002001/);
  await press(page, 'Ürün Teslim Al');
  await fill(page, 'Çanta Sıcaklık', '4');
  await save(page);
  await press(page, 'Transfüzyon Formu');
  await see(page, 'Bileşen Özellikleri:');
  await step(page, 'tick all checks', async () => {
    // all() takes the boxes present at that moment without waiting, which is why the form's text
    // is awaited before this step. The pattern picks the boxes of both the first and the second
    // person.
    for (const box of await page.getByRole('checkbox', { name: /[12]\. Kişi$/ }).all()) await box.click();
  });
  await fill(page, '2.Kişi(Sağlık Çalışanı)', 'FATMA GÜLER');
  // An answer without data must count as a failure even though the service has replied; the same
  // button then works without anything being entered again.
  service.next({ path: START, kind: 'answer', body: { data: null } });
  await press(page, 'Transfuzyon Kontrol Kaydet');
  await see(page, 'İşlem gerçekleştirilemedi');
  await press(page, 'Tamam');
  await press(page, 'Transfuzyon Kontrol Kaydet');
  await press(page, 'Tamam');
  await press(page, 'Transfuzyon İzlem Listesi');
  await press(page, 'Yeni Kayıt');
  await press(page, 'Süre');
  await press(page, '15.dk');
  // The second character is the letter o, not a zero, so the form has to name the pulse field and
  // keep the entry from being saved.
  await fill(page, 'Nabız', '8o');
  await fill(page, 'Beden Isısı', '36,7');
  await press(page, 'Kaydet');
  await see(page, /Aşağıdaki alanları kontrol ediniz: \[Nabız/);
  await press(page, 'Ok');
  await fill(page, 'Nabız', '80');
  await save(page);
  await see(page, '36,7');
  expectSent(service, MONITOR, '"ates":36.7');

  await tick(page, /15\.dk/);
  await press(page, 'Düzenle');
  // With the correction form already open, a colleague sets the pulse of the same row to 96. Here
  // only the temperature is changed, so the update has to send 96 and 38.2; the 80 the form was
  // opened with would undo the colleague's entry.
  const { talepDetayStok } = (await service.colleague(`GET ${BAG}/${lastId(service, BAG)}`)) as Bag;
  const { id, transfuzyonIzlemlist } = talepDetayStok.transfuzyon;
  await service.colleague(MONITOR, {
    kanMerkeziTransfuzyon: { id },
    izlemList: [{ id: transfuzyonIzlemlist[0]?.id, nabiz: 96 }],
  });
  await fill(page, 'Beden Isısı', '38,2');
  await save(page, 'Güncelle');
  expectSent(service, MONITOR, '"nabiz":96', '"ates":38.2');
  await press(page, 'Geri');
  // The same box is pressed twice, on and then off, so the first save must send 1 and the second
  // 0: a reaction taken back is sent as such, not left out.
  for (const reaksiyon of [1, 0]) {
    await press(page, 'İstenmeyen Olay / Reaksiyon Var');
    await save(page, 'Transfüzyon Kaydet');
    expectSent(service, `${START}2`, `"reaksiyonGoruldu":${reaksiyon}`);
  }
  expectSent(service, `${START}2`, '"sonlandiranKullanici":{}', '"neden":""', '"tamamlandi":0');
});

journey('milk is given to its baby only, and the rest of it thrown away', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'Anne Sütü Doğrulama & Uygulama');
  await fill(page, 'Bebek Bileklik', '24000040');
  await fill(page, 'Süt Barkodu', '240000391');
  await fill(page, 'TC Kimlik No', NURSE_CARD);
  await press(page, 'Doğrula');
  await see(page, /Okutulan süt için bu bebeğe/);
  await press(page, 'Tamam');
  // This code begins with 24000040, the number on the bracelet; the refused one began with
  // 24000039.
  await fill(page, 'Süt Barkodu', '240000401');
  await press(page, 'Doğrula');
  await see(page, 'BEBEK ÇİFTÇİ');
  await fill(page, /Uygulanan Miktar/, '1');
  await fill(page, 'Açıklama', 'Kustu');
  await press(page, 'Uygula');
  await see(page, 'Geri Kalan Süt İmha Edilecek');
  // Cancelling leads back to the form with the note kept: only the amount is typed again, and the
  // request must still hold "Kustu".
  await press(page, 'İptal');
  await fill(page, /Uygulanan Miktar/, '12');
  await press(page, 'Uygula');
  await press(page, 'Tamam');
  await press(page, 'Ok');
  await see(page, 'Süt Barkodu');
  expectSent(service, 'medula/breastMilk', '"miktar":12', '"aciklama":"Kustu"', '"imhaUygula":"E"');

  service.next({ path: 'clinic/get/patientByTcknOrCode', kind: 'answer', body: { data: null } });
  await fill(page, 'Süt Barkodu', '240000401');
  await press(page, 'Doğrula');
  await see(page, 'Planlanan Uyg. Saati');
  // No patient was found this time, so the name from the feeding before mustn't stay beside the
  // new milk's plan.
  await gone(page, 'BEBEK ÇİFTÇİ');
});

journey('the specialist approves waiting antibiotics', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'EHU Onay', 'enfeksiyon');
  await press(page, /^Filtre/);
  await press(page, 'Stok Order Durumu: Onaylanmamış');
  await press(page, 'Onaylı');
  await press(page, 'Kapat');
  // What a colleague has refused while the phone was away isn't offered any more.
  await press(page, /İSMAİL DEMİRCİ/);
  await see(page, /^SEFTRİAKSON/);
  await putAway(page, async () => {
    // Repeats the application's own last request for details and refuses the whole list that comes
    // back, all while the application is away.
    const path = 'stock/list/ehuPatientDetails';
    const stokEhuOnayList = await service.colleague(path, service.requests(path).at(-1)?.body as object);
    await service.colleague('stock/update/ehuReject', { stokEhuOnayList });
  });
  await gone(page, /^SEFTRİAKSON/);
  await back(page);
  await press(page, /EMİNE KARATAŞ/);
  await press(page, 'MEROPENEM 1 G FLAKON');
  await tick(page, /MEROPENEM/);
  await press(page, 'Onayla');
  await fill(page, 'Lütfen EHU açıklaması giriniz.', 'Uygundur');
  await press(page, 'Tamam');
  await gone(page, 'EMİNE KARATAŞ');
  // No amount is typed in this journey, so the form has to supply the 3 by itself.
  expectSent(service, 'stock/update/ehuApproval', '"ehuOnayMiktar":3');
});
