/*
 * Runs `wholeList` with a limit of 2 against a faked service, and compares both the rows it
 * returns and the requests it sends. The cases reach the different ends of its loop: the count, a
 * short or empty page, no list, a repeated page and a refusal.
 */
import { fakeService, Refusal, type SentRequest } from '@/testing/fakeService';
import { wholeList } from './wholeList';

const PATH = 'clinic/list/doses';
const load = () => wholeList<number>(PATH, { limit: 2 });

test.each([true, false])(
  'a list is asked for to its end, whether it is counted (%s) or not',
  async (isCounted) => {
    const rows = [1, 2, 3, 4, 5];
    const { sent } = fakeService({
      [PATH]: ({ body }: SentRequest) => {
        const { start, limit } = body as { start: number; limit: number };
        // Uncounted, the third page ends the list, because it holds one row and 1 < 2; counted, 5
        // rows reach the count of 5.
        return { data: rows.slice(start, start + limit), count: isCounted ? rows.length : undefined };
      },
    });
    expect(await load()).toEqual(rows);
    expect(sent.map(({ body }) => body)).toEqual([
      { limit: 2, page: 1, start: 0 },
      { limit: 2, page: 2, start: 2 },
      { limit: 2, page: 3, start: 4 },
    ]);
  },
);

test.each([
  ['that fills no page', { data: [1] }, [1]],
  ['that is empty', { data: [], count: 3 }, []],
  ['that isn’t there', { data: null, count: 3 }, undefined],
])('a list %s ends with its first answer', async (_, answer, rows) => {
  const { sent } = fakeService({ [PATH]: answer });
  expect(await load()).toEqual(rows);
  expect(sent).toHaveLength(1);
});

test('a path that sends the same rows for each page is asked no longer, though a row has changed meanwhile', async () => {
  let state = 0;
  const { answers } = fakeService({ [PATH]: { data: [1, 2] } });
  expect(await load()).toEqual([1, 2]);
  // The second answer starts with state 2, yet its id 1 equals that of the first row held, so the
  // page is dropped whole.
  answers[PATH] = () => ({ data: [{ id: 1, state: ++state }, { id: 2 }] });
  expect(await load()).toEqual([{ id: 1, state: 1 }, { id: 2 }]);
});

test('half a list is none', async () => {
  // Two rows of a counted three make the loop ask for page 2, whose refusal rejects the whole
  // call.
  const page = ({ body }: SentRequest) =>
    (body as { page: number }).page === 1 ? { data: [1, 2], count: 3 } : new Refusal({ errorCode: 'X' });
  fakeService({ [PATH]: page });
  await expect(load()).rejects.toThrow();
});
