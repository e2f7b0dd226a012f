/*
 * Counts how many rounds of answers a job needs before its result can be used. Each entry of
 * `days` works on a fresh page and the starting data, and wraps the jobs that matter in `count`;
 * the steps around them are answered as usual. `count` holds answers back, lets them go a round at
 * a time and adds one for each round in which something was waiting. Requests sent together thus
 * cost one, and a request that needs the answer to another costs one more.
 */
import type { Browser, Locator, Page } from 'playwright-core';
import { afterStep, fill, LONGEST_STEP, openModule, press, see, signIn, tick, top } from '../../e2e/harness';
import { openPatient, seeAll } from '../../e2e/patient';
import { COUNT_REQUESTS, quiet } from '../../e2e/quiet';
import type { Control } from '../../local-service/engine/control';
import type { startLocalService } from '../../local-service/server';
import { newPage } from './turns';

/** The fewest answers in a row that each job can do with. */
const FEWEST = {
  'show the ward list': 1,
  'open a patient from it': 0,
  'show the doses, from the second time on': 1,
  'save vital findings': 1,
  'bedside: enter the patient': 1,
  'bedside: read the bag, from the second time on': 1,
  'bedside: read a drug': 4,
  'bedside: give it': 4,
  'tick a drug to order': 3,
  'open a visit': 1,
};

type Job = keyof typeof FEWEST;
type Hospital = Awaited<ReturnType<typeof startLocalService>>;
/** Does a job, from its press until `result` can be used. */
type Count = (job: Job, act: () => Promise<unknown>, result: Locator) => Promise<void>;

const ADULT = '24000002';

/**
 * Each day starts at the sign-in and may rely on nothing that another day did. Jobs within a day
 * do depend on the steps before them.
 */
const days: ((page: Page, count: Count, control: Control) => Promise<void>)[] = [
  async (page, count) => {
    await signIn(page);
    await press(page, 'Birim Seç');
    await fill(page, 'Birim Ara', 'cerrahi');
    await press(page, 'GENEL CERRAHİ KLİNİĞİ');
    await press(page, 'Sorgula (1 Seçim)');
    await see(page, 'Birim Değiştir');
    const patient = page.getByText(/CEMAL TUNÇ/);
    await count('show the ward list', () => press(page, /^Yatan \d/), patient);
    await count('open a patient from it', () => press(page, /CEMAL TUNÇ/), page.getByLabel('Form Ara'));
  },
  async (page, count) => {
    await openPatient(page, ADULT);
    await fill(page, 'Form Ara', 'Vital Bulgular');
    await seeAll(page, 'Vital Bulgular');
    await press(page, 'Yeni Vital Bulgu Ekle');
    await fill(page, 'Nabız', '84');
    await count('save vital findings', () => press(page, 'Kaydet'), page.getByText('İşlem Başarılı'));
    await press(page, 'Tamam');
    await press(page, 'Geri');
    await press(page, 'Order');
    await press(page, 'İlaç Uygulama');
    // The doses have now been opened once, uncounted, so the press counted below is the second.
    await press(page, 'Geri');
    const dose = page.getByText(/PANTOPRAZOL/);
    await count('show the doses, from the second time on', () => press(page, 'İlaç Uygulama'), dose);
  },
  async (page, count, control) => {
    await openModule(page, 'Klinik', 'Tedavi Doğrulama & Uygulama');
    await fill(page, 'TC Kimlik No', '00001');
    await page.keyboard.press('Enter');
    await fill(page, 'İşlem No', ADULT);
    const bag = page.getByLabel('Poşet Barkodu');
    await count('bedside: enter the patient', () => press(page, 'Sorgula'), bag);
    // Another bag is read first, so that the counted reading is not the first one on this page.
    await fill(page, 'Poşet Barkodu', `${ADULT}X2`);
    const drug = /^ASETİLSALİSİLİK/;
    const read = () => fill(page, 'Poşet Barkodu', `${ADULT}X1`);
    await count('bedside: read the bag, from the second time on', read, page.getByText(drug));
    const check = () => fill(page, 'İlaç / Karışım Barkodu ile Doğrula', '8695400000211');
    await count('bedside: read a drug', check, page.getByLabel(drug));
    await press(page, drug);
    // The question about an interaction waits for the user.
    control.next({ path: 'stock/get/eOrderTreatmentApplyCheck', kind: 'answer', body: { success: true } });
    await count('bedside: give it', () => press(page, 'UYGULA'), page.getByText('Uygulama işlemi başarılı'));
  },
  async (page, count) => {
    await openPatient(page, ADULT, 'hekim');
    await press(page, 'Order');
    await press(page, 'E-Order');
    await press(page, 'Order Ekle');
    await press(page, 'İlaç ve Malzeme');
    await fill(page, 'İlaç/Sarf Ara', 'metoklo');
    await count('tick a drug to order', () => tick(page, /^METOKLOPRAMİD/), page.getByLabel('Periyot'));
  },
  async (page, count) => {
    await openModule(page, 'Poliklinik', 'Poliklinik Listesi', 'acil');
    await fill(page, 'Adı', 'BEKİR');
    await press(page, 'Sorgula');
    await count('open a visit', () => press(page, 'BEKİR YAMAN'), page.getByText('Kabul', { exact: true }));
  },
];

/**
 * How many answers in a row each job waits for. No clock counts them: the service answers nothing before the page has
 * nothing else left to do, and then all that has been asked at once.
 */
export async function countWaits(browser: Browser, { url, service }: Hospital) {
  const { control, reset } = service;
  const waits = {} as Record<Job, number>;
  for (const work of days) {
    // Some jobs save or give something, so the data must be set back before the next day.
    reset();
    const page = await newPage(browser);
    await page.addInitScript(COUNT_REQUESTS);
    // Set before the first step, so that steps on this page can wait for it to come to rest.
    afterStep.set(page, () => quiet(page, control));
    // A result may be visible while a progress indicator still lies over the screen. The corner
    // point tells: if what is on top there belongs to a progressbar, the result can't be used yet.
    const isCovered = () =>
      page.evaluate(() => Boolean(document.elementFromPoint(1, 1)?.closest('[role="progressbar"]')));
    await page.goto(url);
    const count: Count = async (job, act, result) => {
      const end = Date.now() + LONGEST_STEP;
      // Has to be in place before the press, or the first answers could slip through uncounted.
      let answer = control.hold('');
      await act();
      waits[job] = 0;
      // Say a job asks for A, and for B once A is there. The first turn finds A held, counts 1 and
      // lets it go; after the rest the second finds B and counts 2; then the result shows and the
      // loop ends. A result that is there at once leaves 0.
      for (; !(await top(result).isVisible()) || (await isCovered()); await quiet(page, control)) {
        if (Date.now() > end) throw new Error(`${job}: ${result} never comes`);
        // A turn in which nothing is held back, as when the page is still drawing, is not counted.
        if (control.keptBack > 0) waits[job]++;
        const answerThese = answer;
        // The new hold is taken before the old one is let go. In the other order, a request sent
        // in reply to these answers could be answered in between, and its wait would be missed.
        answer = control.hold('');
        answerThese();
      }
      // Lets go what the last hold still keeps, since the uncounted steps that follow need their
      // answers.
      answer();
      await quiet(page, control);
    };
    await work(page, count, control);
    await page.context().close();
  }
  return Object.entries(waits).map(([job, count]) => ({ job, count, fewest: FEWEST[job as Job] }));
}
