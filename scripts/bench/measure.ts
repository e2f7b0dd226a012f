import { type Browser, chromium, type Page } from 'playwright-core';
import { fill, NAMES, press, see, signIn } from '../../e2e/harness';
import { startLocalService } from '../../local-service/server';

const median = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] as number;

/**
 * Measures several addresses by turns, so that whatever else the machine does weighs on all alike. The first round
 * only warms up.
 */
async function byTurns<T extends Record<string, number>>(
  rounds: number,
  services: { url: string }[],
  measureOne: (url: string) => Promise<T>,
) {
  const taken = services.map((): T[] => []);
  for (let round = 0; round <= rounds; round++) {
    for (const [index, { url }] of services.entries()) {
      const result = await measureOne(url);
      if (round > 0) taken[index]?.push(result);
    }
  }
  return (of: keyof T) => taken.map((results) => median(results.map((result) => result[of])));
}

function report(what: string, unit: string, [value = 0, base = 0]: number[]) {
  const figures = `${value.toFixed(0)} ${unit} against ${base.toFixed(0)} ${unit}`;
  console.log(`  ${(value / base).toFixed(2).padStart(5)}  ${what} (${figures})`);
}

async function newPage(browser: Browser): Promise<Page> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'tr-TR',
    geolocation: { latitude: 39.93, longitude: 32.86 },
    permissions: ['geolocation'],
  });
  await context.addInitScript(NAMES);
  return context.newPage();
}

/** Milliseconds from opening the page, with nothing cached, until its first field can be typed in. */
async function start(browser: Browser, url: string) {
  const page = await newPage(browser);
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
  await page.evaluate(() =>
    addEventListener('click', () => performance.mark('pressed'), { capture: true, once: true }),
  );
  await press(page, /^Yatan \d+/);
  const row = page.getByRole('button', { name: /Yattığı Gün/ }).first();
  await row.waitFor();
  const rows = await page.evaluate(
    () => performance.now() - (performance.getEntriesByName('pressed')[0]?.startTime ?? 0),
  );

  await row.hover();
  const frames = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const from = performance.now();
        let last = from;
        let longest = 0;
        const next = (now: number) => {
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
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await page.context().close();
  return { rows, frame, memory: usedSize / 1e6 };
}

/** The ward in question holds about two of fifteen patients. */
const hospitalFor = (rows: number) => Math.round(rows * 7.5);

export async function measure(
  { web, empty, toolkit }: Record<'web' | 'empty' | 'toolkit', string>,
  executablePath: string,
) {
  const browser = await chromium.launch({ executablePath });
  const services = await Promise.all([
    startLocalService({ web }),
    startLocalService({ web: toolkit }),
    startLocalService({ web: empty }),
    startLocalService({ web, patients: hospitalFor(2000) }),
    startLocalService({ web, patients: hospitalFor(40) }),
  ]);
  const [ours, kit, bare, large, small] = services;

  const opening = await byTurns(9, [ours, kit, bare], (url) => start(browser, url));
  const [field = 0, kitField = 0, bareField = 0] = opening('field');
  console.log('\nOpening the page to a usable sign-in field, times');
  report('an empty application that has loaded the same libraries', 'ms', [field, kitField]);
  report('an empty application of the renderer alone', 'ms', [field, bareField]);

  const list = await byTurns(3, [large, small], (url) => wardList(browser, url));
  console.log('\nA ward of 2000 patients, times one of 40');
  report('until the list shows', 'ms', list('rows'));
  report('longest frame while scrolling', 'ms', list('frame'));
  report('memory', 'MB', list('memory'));

  await browser.close();
  await Promise.all(services.map((service) => service.close()));
}
