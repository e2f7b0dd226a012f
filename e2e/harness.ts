import { isDeepStrictEqual } from 'node:util';
import type { Locator, Page } from 'playwright-core';
import { PASSWORD } from '../local-service/areas/session';
import type { Order, Received } from '../local-service/engine/control';

/**
 * Journeys: what a nurse or physician does, done in a real browser against the local hospital service.
 *
 *   e2e/<area>.journey.ts      found by its name; `journey(name, steps)` for each journey
 *   e2e/patient.ts             steps that open a patient and one kind of record
 *   npm test -- journeys       runs all, several side by side
 *   npm test -- journeys vital runs those whose file or name holds "vital"
 *   SHOTS=1 npm test -- journeys vital
 *                              runs them at phone and at tablet size, with a picture after each step in dist/shots/
 *   WINDOW=740x360 npm test -- journeys vital
 *                              gives the phone another size; with SHOTS=1 only its pictures are taken
 *   LATE=300 npm test -- journeys vital
 *                              makes every answer up to 300 ms late, by chance: brings a race to light
 *   ZONE=Etc/GMT+2 npm test -- journeys vital
 *                              moves phone and service to another time zone: brings to light what hangs on the hour
 *   WEB=/tmp/mine npm test -- journeys vital
 *                              uses the web application built there, and builds nothing
 *
 * Each journey has a browser and a service with fresh data to itself. It fails when a step does, when the page
 * reports an error (uncaught, or caught by a boundary),
 * and when it asks a path that nothing answers; a picture of that moment is then in
 * dist/journeys/. There is no second try.
 *
 * A step ends when the page has drawn all that it asked for. A user who is quicker than the service is therefore
 * never met by chance: the journey says so, with `service.hold`.
 *
 * A colleague's entry in between, here to the glucose result that the page has read last:
 *   await service.colleague('medical/set/glukoHizmet', { id: lastId(service, 'medical/get/glukoHizmetById'), ekBilgi: 'TOK' })
 */

export interface Service {
  url: string;
  /** Orders a refusal, question, delay … for the next request of a path. */
  next(order: Order): void;
  /** Answers no request of a path until the returned function is called: a late answer that no clock decides. */
  hold(path: string): () => void;
  /** What the application has sent so far, to paths that begin so. */
  requests(path?: string): Received[];
  /**
   * What another nurse saves meanwhile. Fields that aren't sent stay; a method other than POST stands before the path
   * ("GET medical/get/AgizBakim/5"). Gives the answer's `data`.
   */
  colleague(path: string, body?: object): Promise<unknown>;
  /** Ends all sessions, as the service does after a while. */
  expire(): void;
  /** Back to the starting data. */
  reset(): void;
}

export const LONGEST_STEP = 20_000;

/** For the page: functions handed over to run there call this helper of the compiler. */
export const NAMES = 'globalThis.__name = (named) => named';

interface Journey {
  name: string;
  steps(tools: { page: Page; service: Service }): Promise<void>;
  /** Runs at tablet size instead of phone size. */
  tablet?: boolean;
  /** The error that this journey makes a screen throw. */
  throws?: RegExp;
}

export const journeys: Journey[] = [];

export function journey(
  name: string,
  steps: Journey['steps'],
  options: Pick<Journey, 'tablet' | 'throws'> = {},
) {
  journeys.push({ name, steps, ...options });
}

/** Hears of every step that a page has gone through. */
export const afterStep = new WeakMap<Page, (step: string) => Promise<void>>();

/** Names a step, for the message when it fails and for the pictures. */
export async function step<T>(page: Page, name: string, action: () => Promise<T>): Promise<T> {
  try {
    const result = await action();
    await afterStep.get(page)?.(name);
    return result;
  } catch (error) {
    throw new Error(`${name}: ${error instanceof Error ? error.message : error}`);
  }
}

type Name = string | RegExp;

/** Screens below stay in the page, hidden; of what is visible, the last lies on top. */
const last = (locator: Locator) => locator.filter({ visible: true }).last();

/** The same, once no form is still drawing its lower lines: one of them may bear the same name. */
export function top(locator: Locator) {
  const page = locator.page();
  return last(page.locator('body', { hasNot: page.locator('[aria-busy="true"]') }).locator(locator));
}

/** Presses a button, tab, row or whatever else bears this name or text. */
export const press = (page: Page, name: Name) =>
  step(page, `press ${name}`, () =>
    top(page.getByRole('button', { name, exact: true }).or(page.getByText(name, { exact: true }))).click(),
  );

/** Ticks a check box, or takes the tick out. */
export const tick = (page: Page, name: Name) =>
  step(page, `tick ${name}`, () => top(page.getByRole('checkbox', { name, exact: true })).click());

/** Types into the field of this label, in place of what it holds. */
export const fill = (page: Page, label: Name, text: string) =>
  step(page, `fill ${label}`, () => top(page.getByLabel(label, { exact: true })).fill(text));

/** A finger drawn sideways, by default across the middle of the window. */
export const swipe = (page: Page, from: number, to: number, y = (page.viewportSize()?.height ?? 0) / 2) =>
  step(page, 'swipe', async () => {
    const touch = await page.context().newCDPSession(page);
    const move = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: x === undefined ? [] : [{ x, y }],
      });
    await move('touchStart', from);
    for (const part of [0.2, 0.4, 0.6, 0.8, 1]) await move('touchMove', from + (to - from) * part);
    await move('touchEnd');
    await touch.detach();
  });

/** The browser's Back button; ends when the page has heard of it. */
export const back = (page: Page) =>
  step(page, 'back', () =>
    page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          addEventListener('popstate', () => resolve(), { once: true });
          history.back();
        }),
    ),
  );

/** The phone is put away, and taken out again once something else has happened. */
export const putAway = (page: Page, meanwhile: () => Promise<unknown>) =>
  step(page, 'put the phone away', async () => {
    const turn = (state: DocumentVisibilityState) =>
      page.evaluate((now) => {
        Object.defineProperty(document, 'visibilityState', { configurable: true, value: now });
        document.dispatchEvent(new Event('visibilitychange'));
      }, state);
    await turn('hidden');
    await meanwhile();
    await turn('visible');
  });

/** A text on the screen, be it in a field. */
const shown = (page: Page, text: Name) =>
  typeof text === 'string'
    ? page.getByText(text).or(page.locator(`input[value*=${JSON.stringify(text)}]`))
    : page.getByText(text);

/** Waits until the text is there. */
export const see = (page: Page, text: Name) =>
  step(page, `see ${text}`, () => top(shown(page, text)).waitFor());

/** Waits until the text is nowhere to be seen. */
export const gone = (page: Page, text: Name) =>
  step(page, `gone ${text}`, () => last(shown(page, text)).waitFor({ state: 'hidden' }));

/** Signs in, as the nurse unless told otherwise; "npm start" and local-service/areas/session.ts name the others. */
export const signIn = (page: Page, user = 'hemsire') =>
  step(page, `sign in ${user}`, async () => {
    await page.getByLabel('ZUVIK Kullanıcı Adı').fill(user);
    await page.getByLabel('Şifre', { exact: true }).fill(PASSWORD);
    // The organisation chooses itself once the service has named it.
    await page.getByRole('button', { name: 'Organizasyon (Default Şehir Hastanesi),' }).waitFor();
    await page.getByRole('button', { name: 'İlerle' }).click();
    await page.getByRole('tab').first().waitFor();
  });

/** Signs in and opens an entry of the modules tab. */
export async function openModule(page: Page, module: string, entry: string, user?: string) {
  await signIn(page, user);
  await step(page, 'open the modules', () => page.getByRole('tab', { name: 'Modüller' }).click());
  await press(page, module);
  await press(page, entry);
}

/** Saves, and closes the message that it went well. */
export async function save(page: Page, button = 'Kaydet') {
  await press(page, button);
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');
}

/** Tries to save what the service refuses once, and closes the service's message. */
export async function pressRefused(page: Page, service: Service, path: string, button = 'Kaydet') {
  const errorMessage = 'Kayıt kilitli.';
  service.next({ path, kind: 'error', errorMessage });
  await press(page, button);
  await see(page, errorMessage);
  await press(page, 'Tamam');
}

/** Deletes the record on view, and closes the message that it went well. */
export async function remove(page: Page) {
  await press(page, 'Sil');
  await press(page, 'Evet');
  await press(page, 'Tamam');
}

/** Waits until the service has received so many requests of a path. */
export async function asked(service: Service, path: string, times = 1) {
  const end = Date.now() + LONGEST_STEP;
  while (service.requests(path).length < times) {
    if (Date.now() > end) throw new Error(`${path} was asked less than ${times} times`);
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
}

/** The newest body that went to a path. */
export const lastSent = (service: Service, path: string) =>
  (service.requests(path).at(-1)?.body ?? {}) as Record<string, unknown>;

/** The id at the end of the newest path that begins so: the record which the page has read last. */
export const lastId = (service: Service, path: string) =>
  Number(service.requests(path).at(-1)?.path.split('/').at(-1));

const asSent = (value: unknown) => (value === undefined ? value : JSON.parse(JSON.stringify(value)));

/** Compares some fields of a record that was sent; undefined: the field is not sent at all. */
export function expectFields(record: unknown, expected: Record<string, unknown>) {
  const sent = (record ?? {}) as Record<string, unknown>;
  for (const [field, value] of Object.entries(expected))
    if (!isDeepStrictEqual(sent[field], asSent(value)))
      throw new Error(`sent ${field} ${JSON.stringify(sent[field])} in ${JSON.stringify(sent)}`);
}

/** Looks for pieces of JSON in the newest body that went to a path. */
export function expectSent(service: Service, path: string, ...parts: string[]) {
  const body = JSON.stringify(lastSent(service, path));
  for (const part of parts) if (!body.includes(part)) throw new Error(`${part} is missing in ${body}`);
}
