import type { Browser, Locator, Page } from 'playwright-core';

const SLOWED = 4;
/** Whatever follows a press has ended by then: answers, late lines, the screen's slide. */
const SETTLED = 1500;

interface TraceEvent {
  name: string;
  tid: number;
  /** Microseconds that the thread has worked, without those in which the machine did something else. */
  tdur?: number;
  args?: { name?: string };
}

/** Milliseconds of the longest task that the page runs after the action. */
export async function longestStall(browser: Browser, page: Page, action: () => Promise<void>) {
  const devTools = await page.context().newCDPSession(page);
  await page.waitForTimeout(SETTLED / 3);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await browser.startTracing(page, { categories: ['toplevel'] });
  await action();
  await page.waitForTimeout(SETTLED);
  const trace = await browser.stopTracing();
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const events: TraceEvent[] = JSON.parse(trace.toString()).traceEvents;
  const pages = events.filter(({ args }) => args?.name === 'CrRendererMain').map(({ tid }) => tid);
  const tasks = events.filter(({ tid }) => pages.includes(tid));
  return tasks.reduce((longest, { tdur = 0 }) => Math.max(longest, tdur), 0) / 1000;
}

/** The same of a press. Looking for its target takes the page's own time, and so is done before. */
export async function pressAt(browser: Browser, page: Page, target: Locator) {
  await target.filter({ visible: true }).last().hover();
  return longestStall(browser, page, async () => {
    await page.mouse.down();
    await page.mouse.up();
  });
}
