import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { setAlertDialog } from '@/core/state/appState';
import { isBusy, liftOpeningCover, raiseCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { isQuiet, quietly } from '@/core/state/quiet';
import { fingerDown, fingerUp, useHeldPlace } from '@/core/state/secondPress';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { HttpClient } from './client';
import { changesSoFar, noteChange } from './outdated';
import { refuseOvertaken, sameBy } from './overtaken';
import { servicePath } from './path';
import { recordOf } from './recordOf';
import { accepted, type DoneWhen, save, saveInSteps, sendRecord } from './save';
import { dataOf, useLoad } from './useLoad';
import { listPage, type Page, usePages } from './usePages';
import { useSeen } from './useSeen';
import { wholeList } from './wholeList';

type Row = { id: number; state: string };

const useRecord = ({ id }: { id: number }) => useLoad(() => dataOf<string>(HttpClient.Get(`r/${id}`)), [id]);

const said = () => store.getState().appState.alertDialog?.Description;

beforeEach(() => {
  liftOpeningCover();
  store.dispatch(setAlertDialog(null));
});

describe('loading', () => {
  const load = (id: number) => renderHook(useRecord, { initialProps: { id } });

  test('a late answer for the former record is dropped, and its rows are gone at once', async () => {
    const slow = later<unknown>();
    fakeService({ 'r/1': slow.promise, 'r/2': { data: 'two' } });
    const { result, rerender } = load(1);
    rerender({ id: 2 });
    await waitFor(() => expect(result.current.data).toBe('two'));
    await act(async () => slow.settle({ data: 'one' }));
    expect(result.current.data).toBe('two');
    rerender({ id: 1 });
    expect(result.current).toMatchObject({ data: undefined, loading: true });
  });

  test('a reload that somebody has kept loads the record on view', async () => {
    fakeService({ 'r/1': { data: 'one' }, 'r/2': { data: 'two' } });
    const { result, rerender } = load(1);
    await waitFor(() => expect(result.current.data).toBe('one'));
    const { reload } = result.current;
    rerender({ id: 2 });
    await act(() => reload());
    expect(result.current.data).toBe('two');
  });

  test('a failed reload keeps the rows and ends the busy state', async () => {
    const { answers } = fakeService({ 'r/1': { data: 'one' } });
    const { result } = load(1);
    await waitFor(() => expect(result.current.data).toBe('one'));
    answers['r/1'] = new Refusal({ errorCode: 'X' });
    await act(() => result.current.reload());
    expect(result.current).toMatchObject({ data: 'one', loading: false, failure: expect.anything() });
  });

  test('a reading that nobody asked for covers nothing, says nothing and leaves what is the same', async () => {
    const rows = () => [{ id: 1, notes: ['a'] }];
    const { answers } = fakeService({ rows: { data: rows() } });
    const { result } = renderHook(() =>
      useLoad(() => dataOf<object[]>(HttpClient.Post('rows')), [], { overlay: true }),
    );
    await waitFor(() => expect(result.current.data).toEqual(rows()));
    const { data, round } = result.current;
    const wake = async (answer: unknown, loading = false) => {
      const slow = later<unknown>();
      answers.rows = slow.promise;
      act(() => quietly(() => void result.current.reload()));
      expect([result.current.loading, isBusy()]).toEqual([loading, false]);
      await act(async () => slow.settle(answer));
      return result.current;
    };
    const note = { messages: [{ messageType: 'INPUT', message: 'Devam edilsin mi?' }] };
    expect((await wake({ data: rows(), ...note })).data).toBe(data);
    // Whatever has been saved elsewhere meanwhile.
    noteChange();
    expect(await wake(undefined)).toMatchObject({ data, failure: expect.anything() });
    expect((await wake({ data: [{ id: 1, notes: [] }] })).data).toEqual([{ id: 1, notes: [] }]);
    expect([result.current.round, result.current.failure, said()]).toEqual([round, undefined, undefined]);
    await act(() => result.current.reload());
    expect(result.current.round).not.toBe(round);

    // Where nothing is on view, no tick of before may come back with the rows.
    const { round: last } = result.current;
    act(() => result.current.setData(undefined));
    await wake({ data: rows() }, true);
    expect(result.current.round).not.toBe(last);
  });

  test('a ticked row counts as seen as it stood at the tick, until somebody asks for the rows', async () => {
    const { answers } = fakeService({ rows: { data: [{ id: 1, state: 'open' }] } });
    const { result, rerender } = renderHook(
      ({ ids }: { ids: number[] }) => {
        const { data = [], round, reload } = useLoad(() => dataOf<Row[]>(HttpClient.Post('rows')), []);
        return {
          reload,
          seen: useSeen(
            data.filter(({ id }) => ids.includes(id)),
            round,
          ).map(({ state }) => state),
        };
      },
      { initialProps: { ids: [1] } },
    );
    await waitFor(() => expect(result.current.seen).toEqual(['open']));
    answers.rows = { data: [{ id: 1, state: 'given' }] };
    await act(() => quietly(() => result.current.reload()));
    expect(result.current.seen).toEqual(['open']);
    rerender({ ids: [] });
    rerender({ ids: [1] });
    expect(result.current.seen).toEqual(['given']);
    answers.rows = { data: [{ id: 1, state: 'stopped' }] };
    await act(() => result.current.reload());
    expect(result.current.seen).toEqual(['stopped']);
  });

  test('what a list has told is on view, and is read anew only when somebody, or the phone’s waking, asks', async () => {
    const { answers, sent } = fakeService({ 'r/1': { data: 'newest' } });
    const { result } = renderHook(() =>
      useLoad(() => dataOf<string>(HttpClient.Get('r/1')), [1], {
        onDemand: true,
        overlay: true,
        listed: 'listed',
      }),
    );
    expect([result.current.data, result.current.loading, sent.length]).toEqual(['listed', false, 0]);
    const answer = later<unknown>();
    answers['r/1'] = answer.promise;
    act(() => quietly(() => void result.current.reload()));
    expect([result.current.data, isBusy()]).toEqual(['listed', false]);
    await act(async () => answer.settle({ data: 'newest' }));
    expect(result.current.data).toBe('newest');
  });

  test('a record that somebody has deleted doesn’t stay on view', async () => {
    const { answers } = fakeService({ 'r/1': { data: { id: 1 } } });
    const { result } = renderHook(() => useLoad(() => recordOf(HttpClient.Get<object>('r/1')), []));
    await waitFor(() => expect(result.current.data).toEqual({ id: 1 }));
    answers['r/1'] = { data: null };
    await act(() => result.current.reload());
    expect(result.current).toMatchObject({ data: undefined, failure: expect.anything() });
  });

  test.each<[string, unknown]>([
    ['a change that went through', {}],
    ['a change whose answer got lost', undefined],
  ])(
    '%s outdates what was read before: it can’t be used, and a failed reload drops it',
    async (_case, saved) => {
      const slow = later<unknown>();
      const { answers } = fakeService({ 'r/1': { data: 'one' }, 'a/update': saved });
      const { result } = load(1);
      await waitFor(() => expect(result.current.data).toBe('one'));
      await act(async () => void (await save(() => HttpClient.Post('a/update'), { message: false })));
      answers['r/1'] = slow.promise;
      act(() => void result.current.reload());
      expect([result.current.data, result.current.outdated, isBusy()]).toEqual(['one', true, true]);
      await act(async () => slow.settle(new Refusal({ errorCode: 'X' })));
      expect(result.current).toMatchObject({ data: undefined, outdated: false, failure: expect.anything() });
      expect(isBusy()).toBe(false);
    },
  );
});

test.each([false, true])(
  'what is read anew takes a second press only on the screen in front: %s',
  async (inFront) => {
    fakeService({ 'r/1': { data: 'one' } });
    const navigation = { isFocused: () => inFront } as ContextType<typeof NavigationContext>;
    const { result } = renderHook(() => ({ record: useRecord({ id: 1 }), held: useHeldPlace() }), {
      wrapper: ({ children }: { children: ReactNode }) => (
        <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
      ),
    });
    await waitFor(() => expect(result.current.record.data).toBe('one'));
    noteChange();
    fingerDown({ x: 1, y: 2 });
    fingerUp();
    await act(() => result.current.record.reload());
    expect(result.current.held).toEqual(inFront ? { x: 1, y: 2 } : undefined);
  },
);

test('the rows that come where the button for more was take no second press', async () => {
  const loadPage = async (page: number): Promise<Page<string>> => ({ rows: [`row ${page}`], next: page + 1 });
  const { result } = renderHook(() => ({ list: usePages(loadPage, []), held: useHeldPlace() }));
  await waitFor(() => expect(result.current.list.rows).toEqual(['row 1']));
  fingerDown({ x: 3, y: 4 });
  fingerUp();
  await act(async () => result.current.list.loadNext?.());
  expect(result.current.held).toEqual({ x: 3, y: 4 });
});

test('a further page comes all the same when the phone wakes meanwhile, and is asked for as quietly', async () => {
  const asked: [number, boolean][] = [];
  const loadPage = async (page: number): Promise<Page<string>> => {
    asked.push([page, isQuiet()]);
    return { rows: [`row ${page}`], next: page + 1 };
  };
  const { result } = renderHook(() => usePages(loadPage, []));
  await waitFor(() => expect(result.current.rows).toEqual(['row 1']));
  const { round } = result.current;
  await act(async () => {
    void result.current.loadNext?.();
    quietly(() => void result.current.reload());
  });
  expect(result.current).toMatchObject({ rows: ['row 1', 'row 2'], round });
  expect(asked.slice(-2)).toEqual([
    [1, true],
    [2, true],
  ]);
  await act(async () => {
    quietly(() => void result.current.reload());
    void result.current.loadNext?.();
  });
  expect(result.current.rows).toHaveLength(3);
});

test('a refused load never reads as one without records', async () => {
  fakeService({ r: { success: false, data: null } });
  for (const load of [
    () => dataOf(HttpClient.Get('r')),
    () => listPage('r', {}, 1),
    () => wholeList('r', {}),
  ])
    await expect(load()).rejects.toThrow();
});

test('a reload that has overtaken another, and failed, is tried again in place of the rows', async () => {
  const slow = later<Page<string>>();
  const loadPage = jest
    .fn<Promise<Page<string>>, []>(async () => ({ rows: ['a'] }))
    .mockResolvedValueOnce({ rows: ['a'] })
    .mockReturnValueOnce(slow.promise)
    .mockRejectedValueOnce(new Error('lost'));
  const { result } = renderHook(() => usePages(loadPage, []));
  await waitFor(() => expect(result.current.rows).toEqual(['a']));
  act(() => void result.current.reload());
  await act(() => result.current.reload());
  await act(async () => slow.settle({ rows: ['a'] }));
  await act(() => result.current.retry());
  expect(result.current.rows).toEqual(['a']);
});

test.each([
  ['a row has gone', ['b', 'c', 'd', 'e'], ['b', 'c', 'd', 'e']],
  ['one has come', ['x', 'a', 'b', 'c', 'd', 'e'], ['x', 'a', 'b', 'c']],
])('no row of a list is missing or doubled after %s between two pages', async (_case, then, read) => {
  let now = ['a', 'b', 'c', 'd', 'e'];
  const loadPage = async (page: number) => ({
    rows: now.slice(2 * page - 2, 2 * page).map((id) => ({ id })),
    count: now.length,
    next: page + 1,
  });
  const { result } = renderHook(() => usePages(loadPage, []));
  const shown = () => result.current.rows.map(({ id }) => id);
  await waitFor(() => expect(shown()).toEqual(['a', 'b']));
  now = then;
  await act(async () => result.current.loadNext?.());
  expect(shown()).toEqual(read);
  // What was there comes again.
  await act(() => result.current.reload());
  expect(shown()).toEqual(read);
});

test('what loads on demand asks nothing by itself', async () => {
  const { sent } = fakeService({ 'r/1': { data: 'one' } });
  const { result } = renderHook(() => useLoad(() => dataOf(HttpClient.Get('r/1')), [], { onDemand: true }));
  await act(async () => undefined);
  expect([sent.length, result.current.loading]).toEqual([0, false]);
  await act(() => result.current.reload());
  expect(result.current.data).toBe('one');
});

describe('saving', () => {
  test('a second press sends nothing, and the screen stays covered until the save has ended', async () => {
    const slow = later<unknown>();
    const { sent } = fakeService({ 'a/create': slow.promise });
    const done = jest.fn();
    const first = save(() => HttpClient.Post('a/create'), { done });
    expect(await save(() => HttpClient.Post('a/create'))).toBe(false);
    raiseCover()();
    expect(isBusy()).toBe(true);
    slow.settle({ success: true });
    expect(await first).toBe(true);
    expect([sent.length, done.mock.calls.length, isBusy()]).toEqual([1, 1, false]);
  });

  test.each([
    ['success false', { success: false }],
    ['an error', new Refusal({ errorCode: 'X', errorMessage: 'Olmaz' })],
  ])('%s is a refusal', async (_case, answer) => {
    fakeService({ 'a/create': answer });
    const done = jest.fn();
    expect(await save(() => HttpClient.Post('a/create'), { done })).toBe(false);
    expect(done).not.toHaveBeenCalled();
    expect(store.getState().appState.alertDialog).not.toBeNull();
    expect(isBusy()).toBe(false);
  });

  test.each<[DoneWhen, unknown, unknown]>([
    ['status', '', { success: false }],
    ['success', { success: true }, { data: { id: 1 } }],
    ['data', { data: { id: 1 } }, { success: true, data: null }],
    ['body', {}, ''],
  ])('what counts as done by %s', async (doneWhen, yes, no) => {
    fakeService({ yes, no });
    expect(await save(() => HttpClient.Post('yes'), { doneWhen })).toBe(true);
    expect(await save(() => HttpClient.Post('no'), { doneWhen })).toBe(false);
  });

  const change = (path: string, part?: 'main') => async () =>
    HttpClient.Post('a/update', await recordOf(HttpClient.Post<{ main?: object }>(path), part));

  test.each([
    ['no answer', () => HttpClient.Post('silent'), /kaydedilmiş olabilir/],
    ['a web page', () => HttpClient.Post('page'), /kaydedilmiş olabilir/],
    ['a refusal', () => HttpClient.Post('refused'), /Olmaz/],
    ['no answer to the read before', change('silent'), /Beklenmeyen/],
    ['a read without a record', change('none'), /Kayıt bulunamadı/],
    ['a read without its id', change('nameless', 'main'), /Kayıt bulunamadı/],
    ['a path that leads elsewhere', () => HttpClient.Post(servicePath`a/${'..'}`), /Beklenmeyen/],
  ])(
    'the user is told of %s, and sees the list anew where only that can tell',
    async (_case, request, words) => {
      jest.spyOn(console, 'warn').mockImplementation(() => undefined);
      const { sent } = fakeService({
        page: '<!DOCTYPE html><title>Wi-Fi</title>',
        refused: new Refusal({ errorCode: 'X', errorMessage: 'Olmaz' }),
        none: { success: true, data: null },
        nameless: { data: { id: 1, main: { id: null } } },
      });
      const reload = jest.fn();
      expect(await save(request, { reload })).toBe(false);
      expect(said()).toMatch(words);
      expect(reload).toHaveBeenCalledTimes(String(words).includes('olabilir') ? 1 : 0);
      store.dispatch(setAlertDialog(null));
      await saveInSteps(async () => void (await accepted(request())));
      expect(said()).toMatch(words);
      expect(sent.filter(({ path }) => path.startsWith('a/'))).toEqual([]);
    },
  );

  test.each([
    ['fails', {}, /Beklenmeyen/],
    ['is refused', { list: new Refusal({ errorCode: 'X', errorMessage: 'Sistem yoğun' }) }, /Sistem yoğun/],
  ])('the warning of a lost answer outlasts the reload that %s after it', async (_case, answers, words) => {
    fakeService(answers);
    const reload = () => HttpClient.Get('list').catch(() => undefined);
    await save(() => HttpClient.Post('a/create'));
    await reload();
    expect(said()).toMatch(/kaydedilmiş olabilir/);
    store.dispatch(setAlertDialog(null));
    await reload();
    expect(said()).toMatch(words);
  });

  const BUSY = new Refusal({ errorCode: 'X', errorMessage: 'Sistem yoğun' });
  const RECORDED = 'İşlem kaydedildi, ancak liste okunamadı.';
  test.each([
    ['gets no answer', {}, undefined, RECORDED],
    ['is refused', {}, BUSY, `${RECORDED}\nSistem yoğun`],
    ['comes after the message of success', { message: true }, BUSY, 'Sistem yoğun'],
  ])(
    'what was recorded never reads as failed where the list after it %s',
    async (_case, steps, list, words) => {
      const { answers } = fakeService({ 'a/update': { success: true }, list, count: list });
      const read = (path = 'list') => HttpClient.Get(path).catch(() => undefined);
      const change = (reload?: () => unknown) =>
        save(() => HttpClient.Post('a/update'), { message: false, ...steps, reload });
      const next = async (ask: () => Promise<unknown>) => {
        store.dispatch(setAlertDialog(null));
        await ask();
        return said();
      };
      await change(() => Promise.all([read(), read('count')]));
      await act(async () => undefined);
      expect(said()).toBe(words);
      expect(await next(read)).not.toMatch(RECORDED);

      await change();
      expect(await next(() => quietly(read))).toBeUndefined();
      answers['a/update'] = BUSY;
      expect(await next(change)).toBe('Sistem yoğun');
      answers['a/update'] = { success: true };
      await change();
      jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 1000);
      expect(await next(read)).not.toMatch(RECORDED);
    },
  );

  test('a success outlasts the reload that fails after it', async () => {
    fakeService({ 'a/create': { success: true } });
    const done = () => notice('Başarılı', 'Kaydedildi', { IsSuccess: true });
    await save(() => HttpClient.Post('a/create'), { message: false, done });
    await HttpClient.Get('list').catch(() => undefined);
    expect(said()).toBe('Kaydedildi');
  });

  test('a colleague’s change ends the save and outdates what was read; another order is no change', async () => {
    const { sent } = fakeService({ 'a/delete': { success: true } });
    const isSame = sameBy((record: { drains: object[] }) => record);
    const seen = { drains: [{ id: 1, notes: ['x', 'y'] }, { id: 2 }] };
    const eraseUnlessChanged = (drains: object[]) =>
      save(async () => (isSame({ drains }, seen) ? HttpClient.Post('a/delete') : refuseOvertaken()));
    const before = changesSoFar();
    expect(await eraseUnlessChanged([{ id: 1, notes: ['x'] }, { id: 2 }])).toBe(false);
    expect(said()).toMatch(/^Kayıt bu arada değişmiş/);
    expect([sent.length, changesSoFar() - before]).toEqual([0, 1]);
    expect(await eraseUnlessChanged([{ id: 2 }, { id: 1, notes: ['y', 'x'] }])).toBe(true);
  });

  test('a record that has not loaded is neither changed nor created anew', async () => {
    const { sent } = fakeService({ 'a/create': { success: true }, 'a/update': { success: true } });
    const form = { create: 'a/create', update: 'a/update', body: { note: 'x' } };
    expect(await save(() => sendRecord({ ...form, editing: true, id: undefined }))).toBe(false);
    expect(sent).toEqual([]);
    await save(() => sendRecord({ ...form, editing: true, id: 4 }));
    await save(() => sendRecord({ ...form, editing: false, id: undefined }));
    expect(sent.map(({ path, body }) => [path, body])).toEqual([
      ['a/update', { note: 'x', id: 4 }],
      ['a/create', { note: 'x', id: null }],
    ]);
  });
});
