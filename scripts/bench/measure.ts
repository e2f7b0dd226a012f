/*
 * Runs the chosen groups of measurements in one browser and prints most results as a ratio of two
 * cases from the same run, so that the speed of the machine weighs less. Timed groups pass their
 * cases to `byTurns`, which gives medians in the order of the cases, and `report` divides the
 * first by the second: whatever comes second is the base. The group of waits counts answers
 * instead and needs no repetition. Services that a group starts stay open until all groups are
 * done.
 */
import { type Browser, chromium } from 'playwright-core';
import { fill, press, see, signIn } from '../../e2e/harness';
import { startLocalService } from '../../local-service/server';
import { LISTS, openLists, typeLetter } from './growth';
import { dailyPresses, LIST, PRESSES } from './presses';
import { byTurns, newPage, report } from './turns';
import { countWaits } from './waits';

/** Milliseconds from opening the page, with nothing cached, until its first field can be typed in. */
async function start(browser: Browser, url: string) {
  const page = await newPage(browser);
  // Added before `goto`, so that it runs ahead of the page's own scripts and looks once a frame
  // from the beginning. The time of a mark counts from the start of the navigation, so it is the
  // result as it stands.
  await page.addInitScript(() => {
    const look = () => {
      const field = document.querySelector('input');
      const { x = 0, y = 0, width = 0, height = 0 } = field?.getBoundingClientRect() ?? {};
      // Usable: nothing lies over it.
      if (field && document.elementFromPoint(x + width / 2, y + height / 2) === field)
        performance.mark('usable');
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await page.goto(url);
  // Gives undefined until the mark exists, which keeps the wait going.
  const time = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime);
  const field = (await time.jsonValue()) as number;
  await page.context().close();
  return { field };
}

/** A ward's list of patients: time until rows show, longest frame while scrolling, memory at its end. */
async function wardList(browser: Browser, url: string) {
  const page = await newPage(browser);
  await page.goto(url);
  await signIn(page);
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'cerrahi');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sorgula (1 Seçim)');
  await see(page, 'Birim Değiştir');
  // The page itself notes the moment of the click, in the capture phase and so before its own
  // handlers lower down. Both ends of the time then come from the page's clock, without the time
  // spent on finding the button.
  await page.evaluate(() =>
    addEventListener('click', () => performance.mark('pressed'), { capture: true, once: true }),
  );
  await press(page, /^Yatan \d+/);
  const row = page.getByRole('button', { name: /Yattığı Gün/ }).first();
  await row.waitFor();
  const rows = await page.evaluate(
    () => performance.now() - (performance.getEntriesByName('pressed')[0]?.startTime ?? 0),
  );

  // The wheel scrolls what lies under the mouse, so the mouse has to be over the list first.
  await row.hover();
  // Not awaited here, since it must watch while the loop below scrolls. It runs for 3 seconds; 50
  // turns with pauses of 50 ms take at least 2.5 of them.
  const frames = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const from = performance.now();
        let last = from;
        let longest = 0;
        const next = (now: number) => {
          // Frames at 16, 33 and 133 ms after the start give gaps of 16, 17 and 100, so 100 is
          // kept.
          longest = Math.max(longest, now - last);
          last = now;
          if (now - from < 3000) requestAnimationFrame(next);
          else resolve(longest);
        };
        requestAnimationFrame(next);
      }),
  );
  for (let turn = 0; turn < 50; turn++) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  const frame = await frames;

  const devTools = await page.context().newCDPSession(page);
  // Without this, memory that is no longer in use would count, too, by chance more or less of it.
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await page.context().close();
  return { rows, frame, memory: usedSize / 1e6 };
}

/** The ward in question holds about two of fifteen patients. */
const hospitalFor = (rows: number) => Math.round(rows * 7.5);

interface Bench {
  browser: Browser;
  /** The folder of the built application. */
  web: string;
  /** Builds scripts/bench/<name>.tsx, and gives its folder. */
  buildSmall(name: string): Promise<string>;
  /** Starts a hospital service for as long as the bench runs. */
  serve: typeof startLocalService;
}

export const groups: Record<string, (bench: Bench) => Promise<void>> = {
  async start({ browser, web, buildSmall, serve }) {
    // The order matters: the medians below are taken apart by position, with the real application
    // first.
    const folders = [web, await buildSmall('toolkit'), await buildSmall('empty')];
    const services = await Promise.all(folders.map((folder) => serve({ web: folder })));
    const opening = await byTurns(9, services, ({ url }) => start(browser, url));
    const [field = 0, kitField = 0, bareField = 0] = opening('field');
    console.log('\nOpening the page to a usable sign-in field, times');
    report('an empty application that has loaded the same libraries', 'ms', [field, kitField]);
    report('an empty application of the renderer alone', 'ms', [field, bareField]);
  },

  async ward({ browser, web, serve }) {
    // For wards of 2000 and 40 patients the hospitals hold 15000 and 300.
    const services = await Promise.all([2000, 40].map((rows) => serve({ web, patients: hospitalFor(rows) })));
    const list = await byTurns(3, services, ({ url }) => wardList(browser, url));
    console.log('\nA ward of 2000 patients, times one of 40');
    report('until the list shows', 'ms', list('rows'));
    report('longest frame while scrolling', 'ms', list('frame'));
    report('memory', 'MB', list('memory'));
  },

  async presses({ browser, web, serve }) {
    // There is one case only, so each name has a single median. The base is the median of LIST,
    // added behind it below; the line of LIST itself therefore reads 1.00.
    const taken = await byTurns(5, [await serve({ web })], ({ url }) => dailyPresses(browser, url));
    const [list = 0] = taken(LIST);
    console.log('\nLongest stall after a press, processor slowed four times; times that of opening a list');
    for (const name of PRESSES) report(name, 'ms', [...taken(name), list]);
  },

  async growth({ browser, web, serve }) {
    const { url } = await serve({ web });
    // One service is enough for both sizes, as the additional rows are put into the answers on
    // their way to the page.
    const opened = await byTurns(5, [200, 20], (rows) => openLists(browser, url, rows));
    console.log('\nLongest stall on opening a list of 200 rows, times one of 20');
    for (const name of LISTS) report(name, 'ms', opened(name));
    const typed = await byTurns(5, [300, 20], (fields) => typeLetter(browser, url, fields));
    console.log('\nLongest stall on typing into a form of 300 fields, times one of 20');
    report('a letter', 'ms', typed('letter'));
  },

  async waits({ browser, web, serve }) {
    const waits = await countWaits(browser, await serve({ web }));
    console.log('\nAnswers in a row that a job waits for, and the fewest that it can do with');
    for (const { job, count, fewest } of waits) console.log(`  ${count}  ${fewest}  ${job}`);
  },
};

export async function measure(
  names: readonly string[],
  built: Pick<Bench, 'web' | 'buildSmall'>,
  executablePath: string,
) {
  const browser = await chromium.launch({ executablePath });
  const services: Awaited<ReturnType<typeof startLocalService>>[] = [];
  // Remembers each service, so that a group needn't close what it starts.
  const serve: Bench['serve'] = async (options) => {
    const service = await startLocalService(options);
    services.push(service);
    return service;
  };
  // One group after another, so that they don't slow each other down.
  for (const name of names) await groups[name]?.({ ...built, browser, serve });
  await browser.close();
  await Promise.all(services.map((service) => service.close()));
}
