/*
 * Walks the tasks of a first shift with what the README gives for them, so a changed code or row
 * name there shows up here as a failing journey. A row is looked up by its task and split into a
 * user and codes, which are then typed into fields by position. The order of the codes in a row
 * therefore has to match the order of the fields in the journey.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { fill, journey, openModule, press, see, signIn, step, tick } from './harness';
import { openPatient, openRecords } from './patient';

/** The README's table "A first shift" is walked with the users and codes that stand in it. */
const README = readFileSync(join(__dirname, '../README.md'), 'utf8').split('\n');

/**
 * The name has to fill its cell exactly, with one space on each side. Of the texts between
 * backquotes the first is the user and the rest are codes: `a`, `b`, `c` gives the user a and the
 * codes b and c.
 */
function job(name: string) {
  const row = README.find((line) => line.startsWith(`| ${name} |`)) ?? '';
  const [user = '', ...codes] = [...row.matchAll(/`(.+?)`/g)].map(([, code = '']) => code);
  return { user, codes };
}

/**
 * Codes beyond the last label are ignored. A call with one label and codes.slice(2) thus types
 * just the third code.
 */
async function fillAll(page: Page, labels: (string | RegExp)[], codes: string[]) {
  for (const [place, label] of labels.entries()) await fill(page, label, codes[place] ?? '');
}

journey('first shift: a ward, its patients and their records', async ({ page }) => {
  const { user, codes } = job("a ward's patients");
  await signIn(page, user);
  await press(page, 'Birim Seç');
  await fillAll(page, ['Birim Ara'], codes);
  await press(page, 'İÇ HASTALIKLARI KLİNİĞİ');
  await press(page, 'Sorgula (1 Seçim)');
  await press(page, /^Yatan \d+$/);
  await press(page, /EMİNE KARATAŞ/);
  await see(page, 'Teşhis/Tedavi');
  await openRecords(page, 'Vital');
  await press(page, 'Yeni Vital Bulgu Ekle');
  await fill(page, 'Nabız', '84');
  // Four returns lead back to where the patient search is offered. The pulse is left unsaved.
  for (let open = 4; open > 0; open--) await press(page, 'Geri');

  await press(page, 'TCKN - İşlem No (KLİNİK)');
  for (const processNumber of job('one patient').codes) {
    // The row of the search before stays until this one has answered.
    const found = page.waitForResponse(/patientByTcknOrCode/);
    // Typing sets off the search, so the wait for its answer is set up before. The step below then
    // waits until the whole answer has arrived.
    await fill(page, 'Hasta Ara', processNumber);
    await step(page, 'wait for the search', async () => (await found).finished());
    await press(page, 'Seç');
    await see(page, 'Teşhis/Tedavi');
    // The number on the opened record shows that the row chosen was not that of the previous
    // search.
    await see(page, processNumber);
    await press(page, 'Geri');
  }
});

journey('first shift: a dose at the bedside', async ({ page }) => {
  const { user, codes } = job('a dose at the bedside');
  await openModule(page, 'Klinik', 'Tedavi Doğrulama & Uygulama', user);
  await fillAll(page, ['TC Kimlik No'], codes);
  // Enter goes to the field filled last, so it has to come before the next field is filled.
  await step(page, 'press Enter', () => page.keyboard.press('Enter'));
  await fillAll(page, ['İşlem No'], codes.slice(1));
  await press(page, 'Sorgula');
  await fillAll(page, ['Poşet Barkodu'], codes.slice(2));
  await see(page, /ASETİLSALİSİLİK/);
  await fillAll(page, ['İlaç / Karışım Barkodu ile Doğrula'], codes.slice(3));
  await press(page, /ASETİLSALİSİLİK/);
  await see(page, 'ELİF YILDIRIM');
  await press(page, 'UYGULA');
  await see(page, 'İlaç Etkileşim Rehberi');
});

journey('first shift: blood, sample, nutrition and milk fit their patients', async ({ page }) => {
  // The staff field has a different label on the various screens; the pattern covers them all.
  const STAFF = /^(Personel TCK No|TC Kimlik No|Personel Kart No)/;
  // The staff code is typed last, so it has to come last in the README row too.
  const check = async (name: string, fields: string[], confirmed: string) => {
    await fillAll(page, [...fields, STAFF], job(name).codes);
    await press(page, 'Doğrula');
    await see(page, confirmed);
  };
  // Closes the confirmation of the previous check first, so it can only follow a check that
  // succeeded.
  const turnTo = async (entry: string) => {
    await press(page, 'Tamam');
    await press(page, 'Geri');
    await press(page, entry);
  };
  // The user of the blood row does all four checks; the other rows lend their codes only.
  await openModule(page, 'Klinik', 'Kan Ürünü Doğrulama', job('blood').user);
  await check('blood', ['Hasta Barkodu*', 'Kan Barkodu*'], 'Kan Ürünü Doğrulandı');
  await turnTo('Laboratuvar Numune Doğrula');
  await check('sample', ['Hasta Bileklik', 'Tüp Barkodu'], 'Doğrulama başarılı.');
  await turnTo('TPN Order Doğrula');
  await check('nutrition', ['Hasta Bileklik', 'TPN Barkod'], 'Tpn Order Doğrulandı');
  await turnTo('Anne Sütü Doğrulama & Uygulama');
  await check('milk', ['Bebek Bileklik', 'Süt Barkodu'], 'Planlanan Uyg. Saati');
});

journey('first shift: an order meets an allergy', async ({ page }) => {
  const { user, codes } = job('an order, results');
  // The first code opens the patient and the second is the search text for the drug.
  await openPatient(page, codes[0] ?? '', user);
  for (const name of ['Order', 'E-Order', 'Order Ekle', 'İlaç ve Malzeme']) await press(page, name);
  await fillAll(page, ['İlaç/Sarf Ara'], codes.slice(1));
  await tick(page, /^AMOKSİSİLİN/);
  await see(page, /^Hasta Anamnezinde Penisilin/);
});
