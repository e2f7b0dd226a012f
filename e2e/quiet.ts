import type { Page } from 'playwright-core';
import type { Control } from '../local-service/engine/control';
import { LONGEST_STEP } from './harness';

declare const requests: { begun: number; ended: number };

/** For the page: counts what the application asks. */
export const COUNT_REQUESTS = `{
  globalThis.requests = { begun: 0, ended: 0 };
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    requests.begun++;
    this.addEventListener('loadend', () => requests.ended++);
    send.call(this, body);
  };
}`;

/** How many requests are unanswered once the page has nothing left to draw. */
const openRequests = (page: Page) =>
  page.evaluate(async () => {
    const events = () => requests.begun + requests.ended;
    for (let seen = -1; seen !== events(); ) {
      seen = events();
      await new Promise(requestAnimationFrame);
      // Runs after all other work. An idle callback would, too, but a headless page may never call it.
      await scheduler.postTask(() => undefined, { priority: 'background' });
    }
    return requests.begun - requests.ended;
  });

/** A browser keeps no more open to one address; what else is asked waits in it. */
const CONNECTIONS = 6;

/** Waits until the page has drawn every answer but those that the journey keeps back. */
export async function quiet(page: Page, control: Control) {
  const end = Date.now() + LONGEST_STEP;
  while (Math.min(await openRequests(page), CONNECTIONS) > control.keptBack)
    if (Date.now() > end) throw new Error('the application never stops asking');
}
