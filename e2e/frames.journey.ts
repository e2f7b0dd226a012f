/*
 * Checks that the tabs of a record follow a swipe and that records can be used on small or
 * sideways screens. The first journey goes through the tabs by touch alone, so each swipe starts
 * from the tab that the one before has reached.
 */
import type { Page } from 'playwright-core';
import { journey, press, see, step, swipe } from './harness';
import { openPatient, openRecords, pressNewest } from './patient';

const seeTab = (page: Page, name: string) =>
  step(page, `tab ${name} is chosen`, () => page.getByRole('tab', { name, selected: true }).waitFor());

/**
 * The height is kept inside the window: 800 pixels give 560, while 600 give 480. Going from 300 to
 * 60 leads to the next tab, the reverse to the one before.
 */
const swipePane = (page: Page, from: number, to: number) =>
  swipe(page, from, to, Math.min(560, (page.viewportSize()?.height ?? 0) * 0.8));

journey('a swipe changes the tab of a record and of its scopes, up to the last one', async ({ page }) => {
  await openPatient(page, '24000002');
  await seeTab(page, 'Formlar');
  await see(page, 'Penisilin alerjisi var');
  await see(page, 'Hemşirelik Hizmetleri');
  await swipePane(page, 300, 60);
  await step(page, 'another tab', () =>
    page.getByRole('tab', { name: 'Formlar', selected: false }).waitFor(),
  );
  await swipePane(page, 60, 300);
  await openRecords(page, 'Vital Bulgular');
  await seeTab(page, 'Bu Birim');
  await swipePane(page, 300, 60);
  await seeTab(page, 'Bu Geliş');
  await swipePane(page, 300, 60);
  // One swipe more than there are tabs. The last tab has to stay, and a single swipe back must
  // already leave it.
  await swipePane(page, 300, 60);
  await seeTab(page, 'Tüm Gelişler');
  await swipePane(page, 60, 300);
  await seeTab(page, 'Bu Geliş');
});

// One journey is registered for each entry, so a failure names the phone it happened on.
for (const [phone, size] of Object.entries({
  'a small phone': { width: 360, height: 600 },
  'a phone held sideways': { width: 740, height: 360 },
}))
  journey(`records and their buttons are within reach on ${phone}`, async ({ page }) => {
    await page.setViewportSize(size);
    // Loaded anew so that the app starts with the changed size.
    await page.reload();
    await openRecords(page, 'Vital Bulgular', '24000002');
    await press(page, 'Tümünü Gör');
    await pressNewest(page);
    await see(page, 'Sonuç Detay');
    await press(page, 'Geri');
    await press(page, 'Yeni Vital Bulgu Ekle');
    await press(page, 'Alarm');
    await press(page, 'Kapat');
  });
