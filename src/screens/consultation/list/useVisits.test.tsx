/*
 * Runs the paging hook without a screen and checks which rows it gathers and which pages it asks
 * for. The two lists differ: step 1 gets pages of five consultations, while step 2 drops
 * consultations and fills the gap from the next page.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeService, Refusal } from '@/testing/fakeService';
import { useVisits } from './useVisits';
import { todaysVisits, visitLists } from './visits';

const LIST = 'polyclinic/list/records';
const rowsFrom = (first: number, count: number, muayeneTipi = 1) =>
  Array.from({ length: count }, (_, at) => ({ id: first + at, muayeneTipi }));

// Two pages of five reach the count of 10, and a further page is still on offer.
test('every consultation that is counted can be reached', async () => {
  const { sent } = fakeService({
    [LIST]: ({ body }: { body: unknown }) => ({
      data: rowsFrom((body as { start: number }).start + 1, 5, 6),
      count: 10,
    }),
  });
  const filter = { ...todaysVisits(), unit: { id: 7 } };
  const { result } = renderHook(() => useVisits(visitLists[1], filter, 0));
  // Lets the first request, sent on mounting, be answered before the next one.
  await act(async () => undefined);
  await act(async () => result.current.loadNext?.());
  expect(result.current.found?.rows).toHaveLength(10);
  // The count needn't be that of all rows.
  expect(result.current.loadNext).toBeDefined();
  expect(sent).toHaveLength(2);
});

test('pages that hold consultations are filled up; a failed page is asked for again', async () => {
  // Page 1 keeps 8 of its 10 rows, so page 2 is fetched at once and makes 18. The 4 rows of page 3
  // make 22 and, being fewer than ten, end the list.
  const pages: Record<number, unknown[]> = {
    1: [...rowsFrom(1, 8), ...rowsFrom(9, 2, 6)],
    2: rowsFrom(11, 10),
    3: rowsFrom(21, 4),
  };
  const { sent, answers } = fakeService({
    [LIST]: ({ body }: { body: unknown }) => ({ data: pages[(body as { page: number }).page] }),
  });
  const filter = { ...todaysVisits(), unit: { id: 7 } };
  const { result } = renderHook(() => useVisits(visitLists[2], filter, 0));
  await act(async () => undefined);
  expect(result.current.found?.rows).toHaveLength(18);

  // Kept to be put back after the refusal.
  const answering = answers[LIST];
  answers[LIST] = new Refusal({ errorMessage: 'Servis meşgul' });
  await act(async () => result.current.loadNext?.());
  expect(result.current.found?.rows).toHaveLength(18);
  expect(result.current.failure).toBeDefined();
  answers[LIST] = answering;
  await act(async () => result.current.loadNext?.());
  expect(result.current.found?.rows).toHaveLength(22);
  expect(result.current.loadNext).toBeUndefined();
  // The repeated 20 is the failed page, asked for again rather than skipped.
  expect(sent.map(({ body }) => (body as { start: number }).start)).toEqual([0, 10, 20, 20]);
});
