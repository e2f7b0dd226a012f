/*
 * These journeys ask for services, examinations and consultations as staff do, and then look for
 * the request where it should turn up. A service is picked in a list, applied to the form,
 * completed with the details it demands and saved. Refusals queued on the way show that the
 * selection and the typed details stay for a second attempt. The bodies sent are checked for
 * doubled rows and for numbers typed with a comma.
 */
import type { Page } from 'playwright-core';
import {
  expectSent,
  fill,
  gone,
  journey,
  openModule,
  press,
  pressRefused,
  save,
  see,
  step,
  tick,
  top,
} from './harness';
import { openPatient, openVisit, seeAll } from './patient';

const HASAN = '24000003';

async function openRecord(page: Page, shortcut: string) {
  await openPatient(page, HASAN, 'hekim');
  // The cards below bear the same names as texts.
  await step(page, `shortcut ${shortcut}`, () =>
    page.getByRole('button', { name: shortcut, exact: true }).filter({ visible: true }).last().click(),
  );
}

journey('a drained abscess is asked for with its incision, once', async ({ page, service }) => {
  await openRecord(page, 'Hizmet Listesi');
  await press(page, 'TOPLU PANEL');
  await press(page, /^Grup Adı/);
  await press(page, 'SERVİS İŞLEMLERİ');
  await press(page, /^Panel Adı/);
  await press(page, 'Girişimler');
  await press(page, /^Hizmet Listesi/);
  await tick(page, /Apse/);
  // The refused 'Uygula' must not lose the service picked, since the form is saved with it right
  // after.
  await pressRefused(page, service, 'medical/add/patientService', 'Uygula (1 Seçim)');
  // The save checks it again, and shows what is asked for.
  await press(page, 'Kaydet');
  await see(page, '(610010) Lütfen Kesi Seçiniz');
  await press(page, 'Kesi:');
  await press(page, 'Tek kesi');
  await press(page, 'Kaydet');
  await see(page, '(610010) Lütfen Kesi Bilgilerini Seçiniz');
  // With the kind of incision chosen, its number and length become mandatory, as the second
  // message has just shown.
  await fill(page, 'Kesi Sayısı', '1');
  await fill(page, 'Kesi Boyu (cm)', '2,5');
  await pressRefused(page, service, 'medical/create/patientServices');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  await press(page, 'Ok');
  await see(page, '610010 Apse boşaltılması');
  // 'Tek kesi' has the value 0, which must not be taken for 'nothing chosen'.
  expectSent(service, 'medical/create/patientServices', '"kesi":0');
  // Collects the lengths per request. The refused save and its repetition each hold one row, and
  // '2,5' has become the number 2.5; a row added twice would show as [2.5,2.5].
  const sizes = service
    .requests('medical/create/patientServices')
    .map(({ body }) => (body as { kesiBoyut: number }[]).map(({ kesiBoyut }) => kesiBoyut));
  if (JSON.stringify(sizes) !== '[[2.5],[2.5]]') throw new Error(`sent ${JSON.stringify(sizes)}`);
});

journey(
  'a physician asks psychiatry for an opinion, and the psychiatrist finds the request',
  async ({ page, service }) => {
    await openRecord(page, 'Konsultasyon');
    await press(page, 'Yeni Konsültasyon Ekle');
    await fill(page, 'İstem Sebebi', 'Gece');
    // Measured before the unit picker opens, because the picker then lies over the button.
    const below = await top(page.getByRole('button', { name: 'Kaydet' })).boundingBox();
    await press(page, 'Birim');
    await fill(page, 'Birim Ara', 'pol');
    await see(page, 'PSİKİYATRİ POLİKLİNİĞİ');
    await step(page, 'tap twice on the unit that lies over the save', async () => {
      // The first tap picks the unit and closes the picker; the second falls where 'Kaydet' lies
      // beneath. It must not send the consultation, which the count of requests below confirms.
      if (below) await page.mouse.dblclick(below.x + below.width / 2, below.y + 10);
    });
    await gone(page, 'Birim Ara');
    if (service.requests('medical/create').length > 0) throw new Error('the consultation was sent');

    // The first press takes the pick back.
    await press(page, /^Birim, /);
    await press(page, 'Birim');
    await fill(page, 'Birim Ara', 'psik');
    await press(page, 'PSİKİYATRİ POLİKLİNİĞİ');
    await gone(page, 'Birim Ara');
    // Typing a letter and removing it leaves a field that was touched and is empty, and so brings
    // up the message.
    await fill(page, 'İstem Sebebi', 'G');
    await fill(page, 'İstem Sebebi', '');
    await see(page, 'Bu alan zorunludur');
    await fill(page, 'İstem Sebebi', 'Gece uykusuzluk ve ajitasyon');
    await save(page);
    await see(page, 'RUH SAĞLIĞI VE HASTALIKLARI');

    // The reload ends the physician's screens; the list is then opened as the psychiatrist, who
    // must find the request by the patient's number.
    await page.reload();
    await openModule(page, 'Poliklinik', 'Konsültasyon Listesi', 'psikiyatri');
    await fill(page, 'İşlem No', HASAN);
    await press(page, 'Sorgula');
    await press(page, 'PSİKİYATRİ POLİKLİNİĞİ');
    await see(page, 'Gece uykusuzluk ve ajitasyon');
  },
);

journey('an examination is asked for with its reason, and stands in the list', async ({ page }) => {
  await openVisit(page, 'ENES KOÇ', 'acil');
  await press(page, 'Hizmet');
  await seeAll(page, 'Radyoloji');
  // Not there beforehand, so finding it at the end proves that the new request was listed.
  await gone(page, /Beyin MR/);
  await press(page, 'Yeni İstem Ekle');
  await press(page, /^Hizmet Listesi/);
  await tick(page, /Beyin MR/);
  await press(page, /^Uygula/);
  // The picker must have closed before 'Kaydet' is pressed. The pattern leaves out the end of the
  // name, which carries the number of choices, as in 'Uygula (1 Seçim)'.
  await gone(page, /^Uygula/);
  await press(page, 'Kaydet');
  await see(page, 'Bu alan zorunludur');
  // The field for the reason bears the name of the examination, and without a reason the save is
  // refused.
  await fill(page, /Beyin MR/, 'Düşme sonrası kusma');
  await save(page);
  await see(page, /Beyin MR/);
});

journey('a blood test is asked for among others, and its result found', async ({ page }) => {
  await openRecord(page, 'Hizmet Listesi');
  await press(page, 'TOPLU GİRİŞ');
  await press(page, /^Hizmet Listesi/);
  await fill(page, 'Ara', 'Potasyum');
  await tick(page, /Potasyum/);
  await press(page, /^Uygula/);
  await gone(page, /^Uygula/);
  await press(page, 'Kaydet');
  await press(page, 'Ok');
  // The result is looked up from the list that follows the save, without opening the record again.
  await press(page, 'Laboratuvar');
  await press(page, '1 / 1');
  await see(page, 'Potasyum (K)');
});
