/*
 * Drives the observation screens of one patient and checks what they show as well as how often the
 * service was asked. All three journeys open the same patient and add to the same records, so they
 * look at the newest record or at a difference, not at a fixed total. Requests are counted where
 * the screen can't tell, such as for a double entry or a report opened from memory.
 */
import { fill, gone, journey, press, pressRefused, putAway, save, see, step } from './harness';
import { openRecords, pressNewest } from './patient';

const CREATE = 'nurse/create/nurseObservation';
const REPORT = 'nurse/get/getHemsireTakipveIzlemRaporPDF';
/** In intensive care, with dozens of records. */
const RAMAZAN = '24000043';

const expectRequests = (found: unknown[], count: number) => {
  if (found.length !== count) throw new Error(`${found.length} requests instead of ${count}`);
};

journey('a vital finding is entered once, corrected and deleted', async ({ page, service }) => {
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  await press(page, 'Yeni Vital Bulgu Ekle');
  await fill(page, 'Ateş', '38,9');
  await fill(page, 'Cvp Değeri', '0');
  // The answer is held until both presses are made. Without that the first save might be finished
  // before the second press, and the count of 1 would prove nothing.
  const answer = service.hold(CREATE);
  await step(page, 'save with two presses', () => page.getByRole('button', { name: 'Kaydet' }).dblclick());
  answer();
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');
  expectRequests(service.requests(CREATE), 1);

  await pressNewest(page);
  await see(page, '38,9');
  await press(page, 'Düzenle');
  await fill(page, 'Nabız', '320');
  await press(page, 'Kaydet');
  await press(page, 'Ok');
  await see(page, 'En fazla 300 olabilir');
  await fill(page, 'Nabız', '28');
  await save(page);
  await pressNewest(page);
  await see(page, '28 Bpm');
  // A zero is a measured value: it must stay visible and not pass for an empty field.
  await step(page, 'see the pressure', () => page.getByLabel('Cvp Değeri, 0').waitFor());
  await see(page, '38,9');

  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Yeni Vital Bulgu Ekle');
  await pressNewest(page);
  await see(page, 'Sonuç Detay');
  await gone(page, '28 Bpm');
});

journey('a refused observation can be sent again, and a new report follows it', async ({ page, service }) => {
  const openReport = async () => {
    await press(page, 'Tüm Takip ve İzlem Raporu Görüntüle');
    await gone(page, 'Yeni Gözlem Formu Ekle');
    await press(page, 'Geri');
    await see(page, 'Yeni Gözlem Formu Ekle');
  };
  await openRecords(page, 'Hemşire Gözlem', RAMAZAN);
  await openReport();
  await openReport();
  // Two openings cost one request. The counts run on through the journey, hence 2 and 3 further
  // down; the third request is due because a new record has made the kept report outdated.
  expectRequests(service.requests(REPORT), 1);
  await putAway(page, async () => undefined);
  await openReport();
  expectRequests(service.requests(REPORT), 2);

  await press(page, 'Yeni Gözlem Formu Ekle');
  await fill(page, 'Kilogram', '71,5');
  await pressRefused(page, service, CREATE);
  await see(page, '71,5');
  await save(page);

  await pressNewest(page);
  await see(page, '0 Bpm - 71,5 Kg');
  await press(page, 'Geri');
  await openReport();
  expectRequests(service.requests(REPORT), 3);
});

journey('the daily fluid balance counts every record', async ({ page }) => {
  const totals = () =>
    step(page, 'read the totals', async () => {
      // allInnerTexts doesn't wait, so the unit has to be on screen before the numbers are read.
      await page.getByText('ML').filter({ visible: true }).first().waitFor();
      const boxes = await page
        .getByText(/^-?\d+$/)
        .filter({ visible: true })
        .allInnerTexts();
      return boxes.slice(-3).map(Number);
    });
  await openRecords(page, 'Sıvı Takip', RAMAZAN);
  await press(page, 'Günlük Sıvı Takip Değerleri Görüntüle');
  const [taken = 0, given = 0] = await totals();
  await press(page, 'Geri');

  await press(page, 'Yeni Sıvı Takip Formu Ekle');
  await fill(page, 'Aldığı Sıvı', '12,5');
  await fill(page, 'Çıkardığı Sıvı', '2000');
  await press(page, 'Kaydet');
  await see(page, 'Aldığı ve çıkardığı sıvıyı tam sayı olarak giriniz.');
  await press(page, 'Tamam');
  await fill(page, 'Aldığı Sıvı', '12');
  await press(page, 'Kaydet');
  await see(page, 'Sıvı Takip Formu Başarıyla Kaydedildi');
  await press(page, 'Tamam');
  await press(page, 'Günlük Sıvı Takip Değerleri Görüntüle');
  await see(page, '-1988');
  const after = await totals();
  // The new record adds 12 and 2000 and so lowers the balance by 1988. With 100 and 50 before,
  // 112, 2050 and -1938 are expected.
  const expected = [taken + 12, given + 2000, taken - given - 1988];
  if (after.join() !== expected.join()) throw new Error(`${after.join()} instead of ${expected.join()}`);
});
