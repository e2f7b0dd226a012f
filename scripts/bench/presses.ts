/*
 * Leads one page through a nurse's round and records the longest stall of each step named in
 * PRESSES. The steps build on each other: a timed press needs the screen that the steps before it
 * have left, and untimed ones lead there. Changing their order changes what is pressed for the
 * first time.
 */
import type { Browser, Locator } from 'playwright-core';
import { fill, press, see, signIn } from '../../e2e/harness';
import { longestStall, pressAt } from './stalls';
import { newPage } from './turns';

export const LIST = 'open the list of vital findings';

export const PRESSES = [
  'open a patient',
  LIST,
  'open the form of the vital findings',
  'type a digit',
  'save',
  'change a tab',
  'open the longest form, the admission assessment',
  'turn its page',
] as const;

type Press = (typeof PRESSES)[number];

/** What a nurse presses all day, each for the first time since she has signed in. */
export async function dailyPresses(browser: Browser, url: string) {
  const page = await newPage(browser);
  // Empty at first in spite of its type: a name added to PRESSES needs a step below that fills it.
  const stalls = {} as Record<Press, number>;
  const text = (name: string) => page.getByText(name, { exact: true });
  const allOf = (card: string) =>
    page.getByRole('group', { name: card }).getByRole('button', { name: 'Tümünü Gör' });

  // Waits for the result outside the measurement, so that the next step finds its screen.
  const timed = async (name: Press, target: Locator, result: string) => {
    stalls[name] = await pressAt(browser, page, target);
    await see(page, result);
  };

  await page.goto(url);
  await signIn(page);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '24000002');
  await timed('open a patient', text('Seç'), 'Form Ara');

  await fill(page, 'Form Ara', 'Vital Bulgular');
  await timed(LIST, allOf('Vital Bulgular'), 'Yeni Vital Bulgu Ekle');
  await timed('open the form of the vital findings', text('Yeni Vital Bulgu Ekle'), 'Cvp Değeri');
  await fill(page, 'Nabız', '8');
  // The field holds an 8 already, so this makes it 84. The key goes to whatever has the focus,
  // which must still be that field.
  stalls['type a digit'] = await longestStall(browser, page, () => page.keyboard.press('4'));
  await timed('save', text('Kaydet'), 'İşlem Başarılı');
  await press(page, 'Tamam');
  await press(page, 'Geri');

  await timed('change a tab', text('Hasta Tanılama'), 'Tümünü Gör');
  await allOf('Hasta Tanılama').filter({ visible: true }).click();
  await timed(
    'open the longest form, the admission assessment',
    text('Yeni Tanılama Formu Ekle'),
    'Sayfa 1/8',
  );
  await timed('turn its page', text('İlerle'), 'Sayfa 2/8');

  await page.context().close();
  return stalls;
}
