/*
 * Measures how long the page stalls when a list or a form holds far more than the service sends. A
 * fresh page is led up to the decisive press with answers of their usual size. Only then is a
 * route set that fills the wanted answer with copies, and the press or letter that follows is
 * traced. The route has to stand before the press that asks for the data, or the small answer
 * would be measured.
 */
import type { Browser, Locator, Page } from 'playwright-core';
import { fill, openModule, press, see, signIn } from '../../e2e/harness';
import { openPatient, seeAllOfForm } from '../../e2e/patient';
import { longestStall, pressAt } from './stalls';
import { newPage } from './turns';

interface Row {
  id: number;
  childs?: Row[];
}

let lastId = 1_000_000;
/**
 * The new id is written last, so it replaces the copied one. Childs are copied before that: a row
 * with two of them gives them 1000001 and 1000002, and takes 1000003 itself. A row without childs
 * gets no such key.
 */
const copyOf = ({ childs, ...row }: Row): Row => ({
  ...row,
  ...(childs && { childs: childs.map(copyOf) }),
  id: ++lastId,
});

/** As many rows as there are to be, copies under ids of their own. */
const grown = <Grown extends Row>(rows: readonly Grown[], count: number) =>
  Array.from({ length: count }, (_, index) => copyOf(rows[index % rows.length] as Grown) as Grown);

/** From now on the answers of this path hold more. */
const grow = <Data>(page: Page, path: string, more: (data: Data) => Data) =>
  page.route(
    ({ pathname }) => pathname.includes(path),
    async (route) => {
      // The service still answers the request; status and headers are kept, and of the body only
      // `data` changes.
      const response = await route.fetch();
      const body = await response.json();
      await route.fulfill({ response, json: { ...body, data: more(body.data) } });
    },
  );

interface GrowingList {
  path: string;
  /** Goes to where one press shows the list, and tells what to press. */
  reach(page: Page): Promise<Locator>;
}

const lists: Record<string, GrowingList> = {
  'vital findings': {
    path: 'nurse/list/nurseObservations',
    async reach(page) {
      await openPatient(page, '24000002');
      await fill(page, 'Form Ara', 'Vital Bulgular');
      return page.getByRole('group', { name: 'Vital Bulgular' }).getByRole('button', { name: 'Tümünü Gör' });
    },
  },
  'planned doses': {
    path: 'stock/list/eorderPracticesSorted',
    async reach(page) {
      await openPatient(page, '24000002');
      await press(page, 'Order');
      return page.getByText('İlaç Uygulama', { exact: true });
    },
  },
  'antibiotics that wait for approval': {
    path: 'stock/list/ehuPatients',
    async reach(page) {
      await signIn(page, 'enfeksiyon');
      await page.getByRole('tab', { name: 'Modüller' }).click();
      await press(page, 'Klinik');
      return page.getByText('EHU Onay', { exact: true });
    },
  },
  'deliveries of the pharmacy': {
    path: 'stock/list/orderStockGroupNoDeliveries',
    async reach(page) {
      await openModule(page, 'Eczane', 'Eorder teslim süreçleri', 'eczaci');
      const picks = ['Depo', 'ANA ECZANE DEPOSU', 'Yatak Birim', 'İÇ HASTALIKLARI KLİNİĞİ', 'Kapat'];
      for (const name of ['Filtre', ...picks]) await press(page, name);
      return page.getByText('Sorgula', { exact: true });
    },
  },
};

export const LISTS = Object.keys(lists);

/** Opens each list with so many rows. */
export async function openLists(browser: Browser, url: string, rows: number) {
  const stalls: Record<string, number> = {};
  for (const [name, { path, reach }] of Object.entries(lists)) {
    const page = await newPage(browser);
    await page.goto(url);
    const target = await reach(page);
    // Rows are repeated in turn: of 3 rows, the fourth copy is made from the first again. The list
    // must hold at least one row, as there is nothing to copy otherwise.
    await grow(page, path, (data: Row[]) => grown(data, rows));
    stalls[name] = await pressAt(browser, page, target);
    await page.context().close();
  }
  return stalls;
}

interface Screen {
  dinamikEkranAlanList: (Row & { alan: string; tur: number })[];
}

/** From here on the kinds of field that ask nothing. */
const SECTION = 10;

/** Types a letter in the midst of a text, into a form of so many fields, which the service defines. */
export async function typeLetter(browser: Browser, url: string, count: number) {
  const page = await newPage(browser);
  await page.goto(url);
  await openPatient(page, '24000002', 'hekim');
  await seeAllOfForm(page, 'Palyatif Bakım Aile Toplantısı Formu');
  await see(page, 'Tüm Gelişler');
  await grow(page, 'dynamicScreen/get/screen/', (screen: Screen) => {
    const { dinamikEkranAlanList: fields } = screen;
    // Only fields that ask something count towards `count`. With 12 of them and a count of 20, 8
    // copies are added; if there are more than `count` already, the negative length gives no
    // copies. Each copy is named after its new id, so that no two share an `alan`.
    const asked = fields.filter(({ tur }) => tur < SECTION);
    const more = grown(asked, count - asked.length).map((field) => ({ ...field, alan: `alan${field.id}` }));
    return { ...screen, dinamikEkranAlanList: [...fields, ...more] };
  });
  await press(page, 'Yeni Dinamik Form Ekle');
  await page.locator('[aria-busy="true"]').waitFor({ state: 'detached' });
  await page.getByLabel('Katılan Yakınları').first().pressSequentially('Kızı ve torunl');
  // The text before it is typed untraced, so the stall is that of one letter in a field already in
  // use.
  const letter = await longestStall(browser, page, () => page.keyboard.press('a'));
  await page.context().close();
  return { letter };
}
