import type { Page } from 'playwright-core';
import { fill, press, signIn } from '../../e2e/harness';

export interface ListFigures {
  /** Milliseconds from the press on the ward's count to rows that can be pressed. */
  open: number;
  /** Milliseconds of the slower frames while scrolling: one in twenty takes longer. */
  frame: number;
  /** Megabytes that the page holds at the end of the list. */
  memory: number;
}

/** Opens the list of all wards and scrolls through it, as a user does. */
export async function measureWardList(page: Page): Promise<ListFigures> {
  await signIn(page);
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'KLİNİĞİ');
  const units = page.getByRole('checkbox').filter({ visible: true });
  await units.first().waitFor();
  for (const unit of (await units.all()).slice(0, 10)) await unit.click();
  await press(page, /^Sorgula/);
  await page.getByText('Birim Değiştir').waitFor();

  const open = await page.evaluate(async () => {
    const started = performance.now();
    const cards = [...document.querySelectorAll<HTMLElement>('[aria-label^="Yatan "]')];
    cards.at(-1)?.click();
    const uncovered = () =>
      [...document.querySelectorAll('[role="button"], button')].some((button) => {
        const { x, y, width, height } = button.getBoundingClientRect();
        const top = document.elementFromPoint(x + width / 2, y + height / 2);
        return button.textContent?.endsWith('Seç') && top !== null && button.contains(top);
      });
    while (!uncovered()) await new Promise(requestAnimationFrame);
    return performance.now() - started;
  });

  await page.mouse.move(200, 600);
  const frames = page.evaluate(async () => {
    const times: number[] = [];
    let before = await new Promise<number>(requestAnimationFrame);
    const end = before + 3000;
    while (before < end) {
      const now = await new Promise<number>(requestAnimationFrame);
      times.push(now - before);
      before = now;
    }
    return times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)] ?? 0;
  });
  for (let turn = 0; turn < 60; turn++) {
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(40);
  }
  const frame = await frames;

  const browser = await page.context().newCDPSession(page);
  await browser.send('HeapProfiler.collectGarbage');
  const { usedSize } = await browser.send('Runtime.getHeapUsage');
  return { open, frame, memory: usedSize / 1_000_000 };
}
