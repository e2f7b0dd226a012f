/*
 * Runs the end-to-end journeys in one shared Chromium and counts which passed. The journey files
 * are loaded first, and those that match the wanted text form a queue from which several workers
 * draw. Each run gets a local service and a browser context of its own, so that parallel runs
 * share no data. A run ends with its last step, with an error thrown in the page or when its time
 * is up, whichever comes first. Environment variables set the window, the time zone, the delay of
 * the service and whether pictures are taken.
 */
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { type Browser, chromium, type Page } from 'playwright-core';
import { startLocalService } from '../local-service/server';
import { afterStep, journeys, LONGEST_STEP, NAMES, type Service } from './harness';
import { COUNT_REQUESTS, quiet } from './quiet';

/**
 * WINDOW=360x640 changes the phone's size, and '360' alone keeps the height of 844. The tablet's
 * size is fixed.
 */
const [width = 390, height = 844] = process.env.WINDOW?.split('x').map(Number) ?? [];
const SIZES = { phone: { width, height }, tablet: { width: 1280, height: 800 } };
/**
 * Half the cores, but at least one worker: 8 cores give 4, a single core gives 1.
 */
const SIDE_BY_SIDE = Math.max(1, Math.floor(availableParallelism() / 2));
/** A moving test picture, for which nobody has to give leave. */
const CAMERA = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
/** The service keeps the time of its phones: far from here it would have another day in the evening. */
const TIME_ZONE = process.env.ZONE ?? 'Europe/Istanbul';
// Sets the zone for this process as well, in which the local service runs, so that it agrees with
// the browser context on what day it is.
process.env.TZ = TIME_ZONE;
const LONGEST_JOURNEY = 120_000;

const FAILURES = 'dist/journeys';
const SHOTS = 'dist/shots';

type Size = keyof typeof SIZES;
type Run = (typeof journeys)[number] & { size: Size };

/** Small letters, the Turkish ı counted as an i. */
const folded = (text: string) => text.toLocaleLowerCase('tr').replaceAll('ı', 'i');

/**
 * Runs of other characters become one hyphen, and Turkish letters stay: 'Hasta Aç Mı' gives
 * 'hasta-aç-mi'.
 */
const fileName = (text: string) =>
  folded(text)
    .replace(/[^\p{L}\d]+/gu, '-')
    .slice(0, 60);

const collect = (wanted: string): Run[] => {
  const found: Run[] = [];
  for (const file of readdirSync(__dirname).sort()) {
    if (!file.endsWith('.journey.ts')) continue;
    // Loading a file puts its journeys into this shared array, so it is emptied in place for the
    // next one. Node runs a required file once per process; a second collect would therefore find
    // nothing.
    journeys.length = 0;
    require(join(__dirname, file));
    for (const journey of journeys) {
      if (!folded(`${file} ${journey.name}`).includes(folded(wanted))) continue;
      const sizes: Size[] =
        process.env.SHOTS && !process.env.WINDOW
          ? ['phone', 'tablet']
          : [journey.tablet ? 'tablet' : 'phone'];
      for (const size of sizes) found.push({ ...journey, size });
    }
  }
  return found;
};

function shotTaker(page: Page, { name, size }: Run) {
  const folder = join(SHOTS, process.env.WINDOW ?? '', fileName(name));
  mkdirSync(folder, { recursive: true });
  let count = 0;
  return async (step: string) => {
    await page.waitForTimeout(500);
    const number = String(++count).padStart(2, '0');
    await page.screenshot({ path: join(folder, `${size}-${number}-${fileName(step)}.png`) });
  };
}

/** Goes through one journey; says what went wrong, or nothing. */
async function go(run: Run, browser: Browser, web: string): Promise<string[]> {
  // Gathered during the run, but told only when the journey fails: a passed run returns an empty
  // list whatever the console said.
  const errors: string[] = [];
  const hospital = await startLocalService({ web, note: (text) => errors.push(`local service: ${text}`) });
  const context = await browser.newContext({
    baseURL: hospital.url,
    viewport: SIZES[run.size],
    hasTouch: true,
    locale: 'tr-TR',
    timezoneId: TIME_ZONE,
    geolocation: { latitude: 39.93, longitude: 32.86 },
    permissions: ['geolocation'],
  });
  await context.addInitScript(NAMES);
  await context.addInitScript(COUNT_REQUESTS);
  context.setDefaultTimeout(LONGEST_STEP);
  const page = await context.newPage();
  // This promise can only reject. The timer is released from Node's count, so it doesn't keep the
  // process alive after the last journey.
  const crash = new Promise<never>((_, reject) => {
    page.on('pageerror', (error) => {
      if (!run.throws?.test(error.message))
        reject(new Error(`thrown in the page: ${error.stack ?? error.message}`));
    });
    setTimeout(() => reject(new Error('the journey takes too long')), LONGEST_JOURNEY).unref();
  });
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`console: ${message.text()}`);
  });

  const { control, reset, expireSessions, colleague } = hospital.service;
  control.lateness = Number(process.env.LATE ?? 0);
  const takeShot = process.env.SHOTS ? shotTaker(page, run) : undefined;
  // Called after a step of this page. The page has to come to rest first, or the picture would
  // show a half-loaded screen.
  afterStep.set(page, async (step) => {
    await quiet(page, control);
    await takeShot?.(step);
  });
  const service: Service = {
    url: hospital.url,
    next: (order) => control.next(order),
    hold: (path) => control.hold(path),
    // Paths match by their beginning: 'medical/create' finds all creations below it, and no
    // argument finds every request.
    requests: (path = '') => control.received.filter((request) => request.path.startsWith(path)),
    colleague,
    expire: expireSessions,
    reset,
  };
  const picture = join(FAILURES, `${fileName(run.name)}.png`);
  // A picture from an earlier failure would otherwise remain beside a journey that now passes.
  rmSync(picture, { force: true });
  try {
    const steps = async () => {
      await page.goto('/');
      // Not before the site is found and the start's cover is gone.
      await page.getByLabel('ZUVIK Kullanıcı Adı').click({ trial: true });
      await run.steps({ page, service });
    };
    await Promise.race([steps(), crash]);
    // Even if the steps went through, a request the local service couldn't answer makes the
    // journey fail.
    if (hospital.service.unanswered > 0) throw new Error('the local service has no answer to a request');
    return [];
  } catch (error) {
    // If the page can't be pictured any more, that must not hide the reason for the failure.
    await page.screenshot({ path: picture }).catch(() => undefined);
    const reason = stripVTControlCharacters(error instanceof Error ? error.message : String(error)).trim();
    return [reason, ...errors, `picture: ${picture}`];
  } finally {
    await context.close();
    await hospital.close();
  }
}

/** Runs the journeys whose file or name holds `wanted`, and counts them. */
export async function runJourneys(wanted: string, web: string, executablePath: string) {
  mkdirSync(FAILURES, { recursive: true });
  const waiting = collect(wanted);
  if (waiting.length === 0) console.log(`  No journey's file or name holds "${wanted}".`);
  const browser = await chromium.launch({ executablePath, args: CAMERA });
  const tell = async (run: Run) => {
    const started = Date.now();
    const problems = await go(run, browser, web);
    const size = process.env.SHOTS ? ` (${run.size})` : '';
    const seconds = ((Date.now() - started) / 1000).toFixed(1);
    console.log(`  ${problems.length === 0 ? '✓' : '✗'} ${run.name}${size}, ${seconds} s`);
    for (const problem of problems) console.log(`      ${problem.replaceAll('\n', '\n      ')}`);
    return problems.length === 0;
  };

  const result = { passed: 0, failed: 0 };
  const work = async () => {
    // Taking a run from the queue isn't interrupted by other workers, so no run is done twice. A
    // worker that finds the queue empty ends.
    for (let run = waiting.shift(); run; run = waiting.shift())
      result[(await tell(run)) ? 'passed' : 'failed']++;
  };
  await Promise.all(Array.from({ length: SIDE_BY_SIDE }, work));
  await browser.close();
  return result;
}
