import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setAlertDialog } from '@/core/state/appState';
import { isBusy, liftOpeningCover, raiseCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { HttpClient } from './client';
import { save, sendRecord } from './save';
import { dataOf, useLoad } from './useLoad';

const useRecord = ({ id }: { id: number }) => useLoad(() => dataOf<string>(HttpClient.Get(`r/${id}`)), [id]);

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

  test('a failed reload keeps the rows and ends the busy state', async () => {
    const { answers } = fakeService({ 'r/1': { data: 'one' } });
    const { result } = load(1);
    await waitFor(() => expect(result.current.data).toBe('one'));
    answers['r/1'] = new Refusal({ errorCode: 'X' });
    await act(() => result.current.reload());
    expect(result.current).toMatchObject({ data: 'one', loading: false, failure: expect.anything() });
  });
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
