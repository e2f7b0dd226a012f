/*
 * Drives the parts of the application that surround its screens: the barcode scanner, Back, the
 * keyboard inside sheets and the viewer for attachments. A journey gets a page and, where it must
 * steer the answers, the local service. Answers are queued with `service.next` or held with
 * `service.hold` before the press that asks for them, because a request that is already out can no
 * longer be steered. The journeys then act by visible text or by role, and wait for what the next
 * screen shows before they go on.
 */
import { asked, back, fill, gone, journey, press, see, signIn, step } from './harness';
import { openRecords } from './patient';

/** A page that a fax has scanned, black all over. */
const SCAN = `%PDF-1.4
1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 64 64] /Resources <</XObject <</P 5 0 R>>>> /Contents 4 0 R>> endobj
4 0 obj <</Length 24>> stream
64 0 0 64 0 0 cm   /P Do
endstream endobj
5 0 obj <</Type /XObject /Subtype /Image /Width 64 /Height 64 /ColorSpace /DeviceGray /BitsPerComponent 1
  /Decode [1 0] /Filter [/ASCIIHexDecode /CCITTFaxDecode] /DecodeParms [null <</K -1 /Columns 64 /Rows 64>>] /Length 23>> stream
FFFFFFFFFFFFFFFF001001>
endstream endobj
trailer <</Root 1 0 R>>`;

/**
 * Holding the answer and counting the requests must name the same path, or the busy state below
 * would never be the one that is tested.
 */
const DOSES = 'stock/list/eorderPracticesSorted';

journey('a scanned bracelet leads to the search, and back to the dashboard', async ({ page }) => {
  await signIn(page);
  await press(page, 'Barkod Okuma');
  await fill(page, 'Barkod', '1029384');
  await press(page, 'Tamam');
  await see(page, 'Hasta Arama');
  // What stands in a field is its value and no text of the page, so it is read from the input
  // itself.
  if ((await page.getByLabel('Hasta Ara', { exact: true }).inputValue()) !== '1029384') {
    throw new Error('the code is not in the search');
  }
  await press(page, 'Geri');
  await see(page, 'Bugün Hangi Birimdesin?');
});

journey('a session that ends while the scanner is open leads to the sign-in', async ({ page, service }) => {
  const path = 'interactive/list/announcementReadRecords';
  // The answer that ends the session is queued and held before the sign-in. It can then arrive
  // only when `answer()` is called, with the scanner open and a code typed.
  service.next({ path, kind: 'error', errorCode: 'CORE-00012' });
  const answer = service.hold(path);
  await signIn(page);
  await press(page, 'Barkod Okuma');
  await fill(page, 'Barkod', '1029384');
  answer();
  await see(page, 'Kullanıcı süreniz doldu. Tekrar giriş yapınız.');
  await press(page, 'Tamam');
  await see(page, 'Sisteme girmek için son bir adım kaldı!');
});

journey(
  'Back closes an open sheet or leaves one screen, and none while the application is busy',
  async ({ page, service }) => {
    await signIn(page);
    // Nothing lies behind the first screen.
    await back(page);
    await press(page, 'El hijyeni eğitimi');
    await see(page, 'Duyuru Detay');
    await back(page);
    await gone(page, 'Duyuru Detay');
    await press(page, 'Profil');
    await press(page, 'Son 5 Giriş Listesi');
    await see(page, 'Son 5 Girişiniz');
    await back(page);
    await gone(page, 'Son 5 Girişiniz');
    await see(page, 'Çıkış');
    await back(page);
    await press(page, 'TCKN - İşlem No (KLİNİK)');
    await fill(page, 'Hasta Ara', '24000002');
    await press(page, /EMİNE KARATAŞ/);
    await press(page, 'Order');
    // Held from before the press, so that the list surely is still loading when Back is pressed.
    const answer = service.hold(DOSES);
    await press(page, 'İlaç Uygulama');
    // First for all kinds of stock, then for drugs.
    await asked(service, DOSES, 2);
    await page.getByRole('progressbar', { name: 'Yükleniyor' }).waitFor();
    await back(page);
    // Had the Back during loading left the screen, the doses couldn't appear now. The same Back
    // does leave once they are there.
    answer();
    await see(page, /PANTOPRAZOL/);
    await back(page);
    await gone(page, /PANTOPRAZOL/);
    await see(page, 'Penisilin alerjisi var');
    await back(page);
    await see(page, 'Hasta Arama');
    await back(page);
    await see(page, 'Bugün Hangi Birimdesin?');
  },
);

journey('a keyboard stays within an open sheet, and then goes on where it was', async ({ page }) => {
  const opener = page.getByRole('button', { name: /^Tarih, / });
  await openRecords(page, 'Vital Bulgular', '24000002');
  await press(page, 'Yeni Vital Bulgu Ekle');
  await opener.press('Enter');
  await see(page, 'Tarih Seç');
  await step(page, 'go once around', async () => {
    // Sixty presses are meant to pass the end of the sheet and come round, so one press that
    // escapes is enough to fail.
    for (let key = 0; key < 60; key++) {
      // Focus has left when it rests on an element outside a `combobox`. The body counts as still
      // inside, since focus may rest there between the last element and the first.
      await page.keyboard.press('Tab');
      const left = await page.evaluate(
        () => document.activeElement !== document.body && !document.activeElement?.closest('[role=combobox]'),
      );
      if (left) throw new Error('the keyboard has left the sheet');
    }
  });
  await page.getByRole('button', { name: 'Uygula' }).press('Enter');
  // Both locators must match one element: the date button has to be the focused one, not merely
  // visible.
  await step(page, 'back to the date', () => page.locator(':focus').and(opener).waitFor());
});

journey('the space bar ticks and chooses, and Escape closes a sheet', async ({ page }) => {
  await signIn(page);
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'cerrahi');
  await page.getByRole('checkbox', { name: 'GENEL CERRAHİ KLİNİĞİ' }).press(' ');
  await press(page, 'Sorgula (1 Seçim)');
  await press(page, 'Yatan 6');
  await press(page, 'Listele');
  await page.getByRole('radio', { name: 'Oda No' }).press(' ');
  // Escape comes only after the choice has taken effect, so a sheet that closes can't hide a space
  // bar that did nothing.
  await page.getByRole('radio', { name: 'Oda No', checked: true }).waitFor();
  await page.keyboard.press('Escape');
  await gone(page, 'Alfabetik (Z-A)');
  await see(page, 'AHMET GÖKMEN');
});

journey('an attachment shows what has been scanned', async ({ page, service }) => {
  // The service sends a file as base64 text within JSON, so the PDF is encoded the same way here.
  const ek = { id: 1, ek: Buffer.from(SCAN).toString('base64'), ekAdi: 'Tarama' };
  service.next({
    path: 'interactive/get/announcementReadRecord',
    kind: 'answer',
    body: { data: { interaktifDuyuru: { duyuru: 'Ekte' }, interaktifDuyuruEkList: [ek] } },
  });
  await signIn(page);
  await press(page, /^Yeni nöbet çizelgesi/);
  await press(page, 'Ek Listesi');
  await press(page, 'Tarama');
  await page.frameLocator('iframe[title="PDF"]').getByRole('img').waitFor();
  // Frame 0 is the page itself and frame 1 the viewer, which is why the image in the iframe is
  // awaited first.
  await step(page, 'the page is black', () =>
    page.frames()[1]!.waitForFunction(() => {
      // The pixel in the middle is read as red, green, blue and alpha. An untouched canvas gives
      // `0,0,0,0`, so only the alpha of 255 tells painted black from nothing painted. Without a
      // canvas the result is undefined and the wait goes on.
      const sheet = document.querySelector('canvas');
      const middle = sheet?.getContext('2d')?.getImageData(sheet.width / 2, sheet.height / 2, 1, 1);
      return middle?.data.join() === '0,0,0,255';
    }),
  );
});
