import type { Page } from 'playwright-core';
import { fill, openModule, press, signIn, step } from './harness';

/** Signs in and opens the record of an inpatient by the process number. */
export async function openPatient(page: Page, processNumber: string, user?: string) {
  await signIn(page, user);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', processNumber);
  await press(page, 'Seç');
}

/** Signs in and opens the record of a patient whom the polyclinics or the emergency unit see today. */
export async function openVisit(page: Page, name: string, user?: string) {
  await openModule(page, 'Poliklinik', 'Poliklinik Listesi', user);
  await fill(page, 'Adı', name.split(' ')[0] ?? name);
  await press(page, 'Sorgula');
  await press(page, name);
}

/** Opens all records of a card, by its title or a part of it. */
export const seeAll = (page: Page, card: string | RegExp) =>
  step(page, `all of ${card}`, () =>
    page
      .getByRole('group', { name: card })
      .filter({ visible: true })
      .getByRole('button', { name: 'Tümünü Gör' })
      .click(),
  );

/** The same of one of the hospital's own forms. They are many, and a card is drawn once it comes near the screen. */
export async function seeAllOfForm(page: Page, form: string) {
  await press(page, 'Dinamik Form');
  await step(page, `scroll to ${form}`, async () => {
    await page.mouse.move(200, 500);
    while ((await page.getByRole('group', { name: form }).count()) === 0) await page.mouse.wheel(0, 400);
  });
  await seeAll(page, form);
}

/** Searches the nursing cards for one, and opens all its records; signs in first when a patient is named. */
export async function openRecords(page: Page, card: string, processNumber?: string) {
  if (processNumber) await openPatient(page, processNumber);
  await fill(page, 'Form Ara', card);
  await seeAll(page, card);
}

/** Opens the first record of a list, which is its newest. */
export const pressNewest = (page: Page) =>
  step(page, 'press the newest record', () =>
    page
      .getByText(/^\d\d\.\d\d\.\d{4}( \d\d:\d\d(:\d\d)?)?$/)
      .filter({ visible: true })
      .first()
      .click(),
  );
