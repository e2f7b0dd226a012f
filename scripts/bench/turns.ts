/*
 * Repeats measurements, prints their ratios and opens the pages they run in.
 */
import type { Browser, Page } from 'playwright-core';
import { NAMES } from '../../e2e/harness';

/**
 * Sorts a copy. Of 9 numbers it takes the fifth, of an even count the upper of the middle two.
 */
const median = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] as number;

/**
 * Measures several cases by turns, so that whatever else the machine does weighs on all alike. The first round only
 * warms up.
 */
export async function byTurns<Case, T extends Record<string, number>>(
  rounds: number,
  cases: readonly Case[],
  measureOne: (which: Case) => Promise<T>,
) {
  const taken = cases.map((): T[] => []);
  // Runs once more than `rounds`, as round 0 is not kept: 5 rounds measure each case 6 times.
  for (let round = 0; round <= rounds; round++) {
    for (const [index, which] of cases.entries()) {
      const result = await measureOne(which);
      if (round > 0) taken[index]?.push(result);
    }
  }
  return (of: keyof T) => taken.map((results) => median(results.map((result) => result[of])));
}

export function report(what: string, unit: string, [value = 0, base = 0]: number[]) {
  const figures = `${value.toFixed(0)} ${unit} against ${base.toFixed(0)} ${unit}`;
  // 300 ms against 120 ms prints as 2.50.
  console.log(`  ${(value / base).toFixed(2).padStart(5)}  ${what} (${figures})`);
}

export async function newPage(browser: Browser): Promise<Page> {
  // A context of its own starts without the cache and storage of earlier pages.
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'tr-TR',
    geolocation: { latitude: 39.93, longitude: 32.86 },
    permissions: ['geolocation'],
  });
  await context.addInitScript(NAMES);
  return context.newPage();
}
