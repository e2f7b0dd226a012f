/*
 * These journeys check that a screen keeps to its own patient while others are opened, lists
 * change and answers come late. They hold or replace the ward list and the patient panel at the
 * local service, act on the page in the meantime, then release the answer and look at whose name
 * and values are shown. The requests sent afterwards prove that the data went to the right visit.
 */
import type { Page } from 'playwright-core';
import {
  expectFields,
  expectSent,
  fill,
  gone,
  journey,
  lastSent,
  press,
  putAway,
  type Service,
  save,
  see,
  step,
} from './harness';
import { openPatient, openVisit, seeAll } from './patient';

const EMINE = '24000002';
const WARD = 'clinic/list/clinicRecords';
const PANEL = 'patientAssent/get/patientPanelInfoPost';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const openTab = (page: Page, name: string) => step(page, `open ${name}`, () => tab(page, name).click());

/** The phone wakes, and the list comes without its first patient while the finger lies on another one. */
async function pressWhileFirstLeaves(page: Page, service: Service, name: string) {
  // Repeats the page's last list request to get the present rows, so the page must have asked for
  // the ward list before this helper is called.
  const rows = (await service.colleague(WARD, lastSent(service, WARD))) as unknown[];
  service.next({ path: WARD, kind: 'answer', body: { success: true, data: rows.slice(1) } });
  const list = service.hold(WARD);
  await putAway(page, async () => undefined);
  await step(page, `press ${name} while the first patient leaves the list`, async () => {
    // Button down and button up are separate so that the list can change in between. The rows move
    // up under the resting pointer, and the release must not open whichever patient lies there
    // now.
    await page.getByText(name).hover();
    await page.mouse.down();
    list();
    await page.getByText('AHMET GÖKMEN').waitFor({ state: 'hidden' });
    await page.mouse.up();
  });
}

journey(
  'a record that loads slowly stays in its tab, and a form keeps its patient',
  async ({ page, service }) => {
    await openVisit(page, 'SUNA KIRAN', 'hekim');
    await seeAll(page, 'Vital Bulgular');
    await press(page, 'Yeni Ekle');
    await fill(page, 'Ateş', '39,4');

    await openTab(page, 'Anasayfa');
    await press(page, /^Birim (Seç|Değiştir)/);
    await fill(page, 'Birim Ara', 'cerrahi');
    await press(page, 'GENEL CERRAHİ KLİNİĞİ');
    await press(page, 'Sorgula (1 Seçim)');
    const list = service.hold(WARD);
    await press(page, 'Yatan 6');
    await step(page, 'reach for the other tab under the cover', async () => {
      await page.getByRole('progressbar', { name: 'Yükleniyor' }).last().waitFor();
      // A plain click would wait until the cover no longer catches it. The key and the dispatched
      // event reach the tab regardless, and the list must still be in front afterwards.
      await tab(page, 'Modüller').press('Enter');
      await tab(page, 'Modüller').dispatchEvent('click');
    });
    list();
    await see(page, 'AHMET GÖKMEN');
    await pressWhileFirstLeaves(page, service, 'CEMAL TUNÇ');
    const panel = service.hold(PANEL);
    await press(page, /CEMAL TUNÇ/);
    await see(page, 'Teşhis/Tedavi');
    await see(page, 'Uyarılar');

    await step(page, 'press Modüller twice', () => tab(page, 'Modüller').dblclick());
    await see(page, '39,4');
    // The other patient's panel arrives while the first one's form is in front. The typed 39,4
    // must still be saved for her, written with a point as 39.4.
    panel();
    await save(page);
    expectSent(service, 'polyclinic/uodate/poliklinikDetay', '"ates":"39.4"');
    await see(page, 'SUNA KIRAN');
  },
);

journey('a record keeps its patient when another was opened above it', async ({ page, service }) => {
  await openVisit(page, 'SUNA KIRAN', 'hekim');
  await press(page, 'Hizmet Listesi');
  await see(page, 'SUNA KIRAN');
  // Remembers the visit her panel was asked for; the laboratory request at the end must name the
  // same one, although another record was opened and closed in between.
  const { birimSevkId: hers } = lastSent(service, PANEL);
  await press(page, 'Radyoloji');
  await press(page, 'Sorgula');
  await press(page, 'FADİME ERGİN');
  await see(page, 'FADİME ERGİN');
  await press(page, 'Geri');
  // The wait begins before the press, as an answer that came sooner would be missed.
  const results = page.waitForResponse(/report.list.patientInfos/);
  await press(page, 'Laboratuvar');
  await see(page, 'SUNA KIRAN');
  await step(page, 'ask for her results', () => results);
  const [asked] = lastSent(service, 'report/list/patientInfos').json as unknown[];
  expectFields(asked, { value: hers });
});

journey(
  'a screen that throws takes only itself down',
  async ({ page, service }) => {
    // A text stands where the screen expects a list, so a list method called on it throws. The
    // answer serves one request, which lets the second opening succeed.
    const data = { hastaUyari: 'no list' };
    service.next({ path: PANEL, kind: 'answer', body: { success: true, data } });
    await openPatient(page, EMINE);
    await see(page, 'Tekrar Dene');
    await see(page, 'Modüller');
    await press(page, 'Geri');
    await press(page, 'Seç');
    await see(page, 'Teşhis/Tedavi');
    await see(page, 'EMİNE KARATAŞ');
    await gone(page, 'Tekrar Dene');
  },
  // React draws once more before it gives up, and tells of that, too.
  { throws: /is not a function|React error #520/ },
);
