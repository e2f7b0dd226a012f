import { type Browser, chromium, type Page } from 'playwright-core';
import { NAMES } from '../../e2e/harness';
import { startLocalService } from '../../local-service/server';
import { type ListFigures, measureWardList } from './wardList';

const RUNS = 9;

const median = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] as number;

async function openPage(browser: Browser, url: string): Promise<Page> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'tr-TR',
    geolocation: { latitude: 39.93, longitude: 32.86 },
    permissions: ['geolocation'],
  });
  await context.addInitScript(NAMES);
  const page = await context.newPage();
  await page.addInitScript(() => {
    // Usable: the first field is there and nothing lies over it.
    const look = () => {
      const field = document.querySelector('input');
      const { x = 0, y = 0, width = 0, height = 0 } = field?.getBoundingClientRect() ?? {};
      const usable = field && document.elementFromPoint(x + width / 2, y + height / 2) === field;
      if (usable) performance.mark('usable');
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await page.goto(url);
  return page;
}

/** Milliseconds from opening the page, with nothing cached, until its first field can be typed in. */
async function timeToField(browser: Browser, url: string): Promise<number> {
  const page = await openPage(browser, url);
  const time = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime);
  const milliseconds = (await time.jsonValue()) as number;
  await page.context().close();
  return milliseconds;
}

async function compareStart(browser: Browser, web: string, empty: string) {
  const ours = await startLocalService({ web });
  const theirs = await startLocalService({ web: empty });
  const times = { ours: [] as number[], empty: [] as number[] };
  for (let run = 0; run <= RUNS; run++) {
    const pair = {
      ours: await timeToField(browser, ours.url),
      empty: await timeToField(browser, theirs.url),
    };
    // The first pair only warms up the machine.
    if (run === 0) continue;
    times.ours.push(pair.ours);
    times.empty.push(pair.empty);
  }
  await Promise.all([ours.close(), theirs.close()]);
  report(
    'opening to a usable sign-in field',
    'ms',
    median(times.ours),
    median(times.empty),
    'an empty application',
  );
}

const PATIENTS = 2000;

async function wardList(browser: Browser, web: string, patients?: number): Promise<ListFigures> {
  const hospital = await startLocalService({ web, patients });
  const runs: ListFigures[] = [];
  for (let run = 0; run < 3; run++) {
    const page = await openPage(browser, hospital.url);
    runs.push(await measureWardList(page));
    await page.context().close();
  }
  await hospital.close();
  const of = (figure: keyof ListFigures) => median(runs.map((run) => run[figure]));
  return { open: of('open'), frame: of('frame'), memory: of('memory') };
}

async function compareWardLists(browser: Browser, web: string) {
  const usual = await wardList(browser, web);
  const long = await wardList(browser, web, PATIENTS);
  const against = 'the list of an ordinary day';
  report(`opening the list of ${PATIENTS} patients`, 'ms', long.open, usual.open, against);
  report('a slow frame while scrolling it', 'ms', long.frame, usual.frame, against);
  report('memory at its end', 'MB', long.memory, usual.memory, against);
}

function report(what: string, unit: string, value: number, base: number, against: string) {
  const ratio = (value / base).toFixed(2);
  console.log(
    `${what}: ${ratio} times ${against} (${value.toFixed(0)} ${unit} against ${base.toFixed(0)} ${unit})`,
  );
}

export async function measure(web: string, empty: string, executablePath: string) {
  const browser = await chromium.launch({ executablePath });
  await compareStart(browser, web, empty);
  await compareWardLists(browser, web);
  await browser.close();
}
