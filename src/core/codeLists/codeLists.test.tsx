/*
 * Exercises the loading, keeping and renewal of code lists against a fake service and the device's
 * real storage keys. Most tests first fill storage with `onDevice`, give `fakeService` its answers
 * by path, then call `load` or render `useCodeLists`, and compare the lists, the requests in
 * `sent` and what storage holds afterwards. `old` stands for what the device had and `new_` for
 * what the service sends, so the result shows which source was used. Steps within a test build on
 * each other through storage, memory and `answers`, so their order matters.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { signOut } from '@/core/session/signOut';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { type CodeListRequest, forgetFormerOrganisation, useCodeLists, wayToAskAgain, withCoreKind } from '.';
import { type CodeLists, type Keep, loadCodeLists } from './loadCodeLists';

const DAY = 86_400_000;
const old = [{ id: 1, adi: 'Eski' }];
const new_ = [{ id: 2, adi: 'Yeni' }];
const answer = { data: new_ };

/**
 * A negative time gives a stamp in the future, as the row with `-DAY` needs.
 */
const ago = (time: number) => new Date(Date.now() - time).toISOString();

/**
 * Strings are written as they are, because a stamp is read back as a bare ISO date; everything
 * else is stored as JSON, as lists are.
 */
async function onDevice(items: Record<string, unknown>) {
  await AsyncStorage.clear();
  for (const [key, value] of Object.entries(items))
    await AsyncStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value));
}

/**
 * Merges the deliveries as a form would. A list that fails is never delivered, so its name is
 * absent from the result.
 */
async function load(requests: CodeListRequest[], keep: Keep = 'week') {
  let lists: CodeLists = {};
  await loadCodeLists(requests, keep, (arrived) => {
    lists = { ...lists, ...arrived };
  });
  return lists;
}

const stampAge = async (stamp = 'lastdatepatient') =>
  Date.now() - Date.parse((await AsyncStorage.getItem(stamp)) ?? '');

// The limit lies between the first two rows: 691,200,000 ms less 3,600,000 ms is 7 days and 23
// hours, still fresh, while the full 691,200,000 ms is stale.
test.each([
  ['7 days and 23 hours', 8 * DAY - 3_600_000, false],
  ['8 days', 8 * DAY, true],
  ['from a clock that was fast', -DAY, true],
])('lists of %s', async (_case, age, renewed) => {
  await onDevice({ lastdatepatient: ago(age), A: old, B: old });
  const { sent } = fakeService({ 'system/list/enumByType/A': answer, 'system/list/enumByType/B': answer });
  expect(await load(['A', 'B'])).toEqual(renewed ? { A: new_, B: new_ } : { A: old, B: old });
  expect(sent).toHaveLength(renewed ? 2 : 0);
  expect((await stampAge()) < 1000).toBe(renewed);
});

test('a failed renewal is tried again: alone, or with all others when none came through', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const { answers, sent } = fakeService({ 'system/list/enumByType/A': new Refusal({}) });
  await onDevice({ lastdatepatient: ago(9 * DAY), A: old });
  // The stale `old` is not handed over as a substitute, and it is removed from the device.
  expect(await load(['A'])).toEqual({});
  // One list missing and one failed: nothing came through, so the stamp keeps its 9 days and the
  // next load renews again.
  expect(await stampAge()).toBeGreaterThan(8 * DAY);

  answers['system/list/enumByType/B'] = answer;
  // One failure out of two is enough for a new period. A must be gone from storage by then, or its
  // old content would pass as fresh.
  expect(await load(['A', 'B'])).toEqual({ B: new_ });
  expect(await stampAge()).toBeLessThan(1000);

  answers['system/list/enumByType/A'] = answer;
  // Emptied in place, because the fake service goes on recording into this same array.
  sent.length = 0;
  expect(await load(['A', 'B'])).toEqual({ A: new_, B: new_ });
  expect(sent.map(({ path }) => path)).toEqual(['system/list/enumByType/A']);
});

test('each list comes from its own path and is kept under the name it is asked for by', async () => {
  await onDevice({});
  const types = {
    data: [
      { id: 5, adi: 'Normal' },
      { id: 6, adi: 'Kontrol' },
    ],
  };
  // Four paths serve five requests: both forms of VarYok ask the same path but are kept under two
  // names.
  const { sent } = fakeService({
    'system/list/enumByTypeCoreTag/VarYok': answer,
    'system/list/skrsEnumByType/OgrenimDurumu': answer,
    'system/list/enumByType/MuayeneTipi': types,
    'system/list/birim': answer,
  });
  const lists = await load([
    'enumByTypeCoreTag/VarYok',
    withCoreKind('VarYok'),
    { name: 'OgrenimDurumu', kind: 'skrsEnumByType' },
    'muayeneTipi1',
    'musahadeBirimi',
  ]);
  // Id 6 is filtered out on the device, after the answer has come.
  expect(lists.muayeneTipi1).toEqual([{ id: 5, adi: 'Normal' }]);
  expect(sent.find(({ path }) => path === 'system/list/birim')?.body).toEqual({
    filter: [
      {
        index: 1,
        property: 'musahadeBirimi',
        filterType: 'kriterPanel',
        value: 1,
        type: 'tr.com.kavrel.core.common.enums.EvetHayir',
        isEnum: true,
        operator: '=',
      },
    ],
  });
  // Five lists and the stamp, which exists now although none was placed on the device.
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual(
    [...Object.keys(lists), 'lastdatepatient'].sort(),
  );
});

test('a list may be kept for ever, until the sign-out, or not at all', async () => {
  await onDevice({ lastdatepatient: ago(100 * DAY), A: old });
  const { answers } = fakeService({ 'system/list/enumByType/A': answer });
  // "ever" has no stamp of its own, so the 100 days are not even looked at.
  expect(await load(['A'], 'ever')).toEqual({ A: old });
  expect(await load(['A'], 'never')).toEqual({ A: new_ });
  expect(await load(['A'], 'session')).toEqual({ A: new_ });
  // With the answer gone, only the copy in memory can still supply the list.
  delete answers['system/list/enumByType/A'];
  expect(await load(['A'], 'session')).toEqual({ A: new_ });
  signOut();
  expect(await load(['A'], 'session')).toEqual({});
  // Neither "never" nor "session" has written to the device, so the first list is still there.
  expect(await AsyncStorage.getItem('A')).toBe(JSON.stringify(old));
});

test('a form fills list by list, and is uncovered when the last one has failed or the form has closed', async () => {
  liftOpeningCover();
  // No stamp is placed, yet A is expected from the device: a missing stamp counts as fresh.
  await onDevice({ A: old });
  const slow = later<unknown>();
  fakeService({ 'system/list/enumByType/B': slow.promise });
  const open = () => renderHook(() => useCodeLists(['A', 'B'], { overlay: true }));
  const { result } = open();
  expect(result.current).toEqual({ A: [], B: [] });
  // Gives the storage read time to finish, while B hangs on `slow` until it is settled below.
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  expect(result.current).toEqual({ A: old, B: [] });
  expect(isBusy()).toBe(true);
  await act(async () => slow.settle(new Refusal({})));
  expect(isBusy()).toBe(false);

  // The cover goes up in the effect of the first drawing; closing at once leaves the lifting to
  // the effect's cleanup.
  const { unmount } = open();
  expect(isBusy()).toBe(true);
  unmount();
  expect(isBusy()).toBe(false);
});

test('lists that have failed together come together when one of them is asked for again', async () => {
  await onDevice({});
  const { answers, sent } = fakeService({ 'system/list/enumByType/A': answer });
  const { result } = renderHook(() => useCodeLists(['A', 'B', 'C']));
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  const { A, B, C } = result.current;
  // A failed list is an empty array that also carries a way to ask again, so `toEqual([])` alone
  // can't tell it from one still coming.
  expect([A, B, C].map((list) => wayToAskAgain(list) !== undefined)).toEqual([false, true, true]);

  answers['system/list/enumByType/B'] = answer;
  await act(async () => wayToAskAgain(B)?.());
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  expect(result.current).toEqual({ A: new_, B: new_, C: [] });
  // Three requests at first, then B and C again after the one press on B.
  expect(sent).toHaveLength(5);
  expect(wayToAskAgain(result.current.C)).toBeDefined();
});

test('signing in to another organisation leaves nothing of the former one', async () => {
  // The stored key begins with "@", though `forgetFormerOrganisation` names it without.
  await onDevice({ musahadeBirimi: old, A: old, '@parametreValueList': [{ alan: 'K', deger: 'EVET' }] });
  await forgetFormerOrganisation();
  expect(await AsyncStorage.getAllKeys()).toEqual(['A']);
});
