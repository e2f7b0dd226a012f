/*
 * Tests when a guided save goes out, what delays it and what stops it, with fake timers and a fake
 * service. The helper start renders the hook and presses twice at once, so each test begins with a
 * double press. After that the tests move time with pass, answer questions, and look at the save
 * mock, the sent requests and the dialog in the store. The tests share that store, so a question
 * left open has to be dropped before the next one.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { HttpClient } from '@/core/service/client';
import { beginSave, endSave, liftOpeningCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { dropQuestion, TREATMENT_CHECK } from '@/core/treatment/question';
import { fakeService, later } from '@/testing/fakeService';
import { ANSWER_HEADER, answer, questions } from '@/testing/interactions';
import { useGuidedSave } from './useGuidedSave';

const CHECK = 'stock/update/checkStockMultipleInput/1';

const noLines = async () => [];
/**
 * Posts through the client, so the tests can also see the save's place among the requests and its
 * headers.
 */
const save = jest.fn(() => void HttpClient.Post('save'));
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
/**
 * Runs inside act, so that promises and renders set off by the timers are done before the next
 * expectation.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

/**
 * Another request raises a question of its own and gets a yes, which must not count for the guided
 * save.
 */
const confirmOther = async () => {
  await act(async () => void (await HttpClient.Post('other')));
  await answer(true);
};

/**
 * The reply is what the check answers. It may be a promise, which keeps the check open until the
 * test settles it.
 */
async function start(reply: unknown) {
  const service = fakeService({
    [CHECK]: reply,
    [TREATMENT_CHECK]: {},
    save: {},
    other: questions.besideAnswer,
  });
  const hook = renderHook(() => useGuidedSave(save), { wrapper });
  await act(async () => {
    void hook.result.current.start(noLines);
    void hook.result.current.start(noLines);
  });
  return { service, ...hook };
}

beforeEach(() => {
  jest.useFakeTimers();
  save.mockClear();
  dropQuestion();
  liftOpeningCover();
});
afterEach(() => jest.useRealTimers());

// Nothing is saved after 5.9 seconds, and exactly one save follows within the next minute. The
// check, too, is sent once for both presses.
test('without findings it saves by itself after a while, once for two presses', async () => {
  const { service } = await start({ data: [] });
  await pass(5900);
  expect(save).not.toHaveBeenCalled();
  await pass(60_000);
  expect(save).toHaveBeenCalledTimes(1);
  expect(service.sent.map(({ path }) => path)).toEqual([CHECK, 'save']);
});

test('after a sleep nothing is saved, and the user can press again', async () => {
  const { result } = await start({ data: [] });
  // Moves the clock by 30 hours without firing a timer, as when a device sleeps. The wait then
  // ends far too late by the clock, and the save must be given up with a message.
  jest.setSystemTime(Date.now() + 30 * 3_600_000);
  await pass(7000);
  expect(save).not.toHaveBeenCalled();
  expect(store.getState().appState.alertDialog).toMatchObject({ Description: 'İşlem gerçekleştirilemedi' });
  await act(async () => void result.current.start(noLines));
  await pass(7000);
  expect(save).toHaveBeenCalledTimes(1);
});

test('a save that runs in the other tab is waited for', async () => {
  await start({ data: [] });
  act(() => void beginSave());
  await pass(7000);
  expect(save).not.toHaveBeenCalled();
  // The 7 seconds are already over, so only the running save was holding this one back. It must
  // follow at once, with no more time passing.
  act(endSave);
  expect(save).toHaveBeenCalledTimes(1);
});

// Runs for each kind of question in the fixtures. Neither a no to its own question nor a yes to
// another request's may save, even a minute later.
test.each(Object.entries(questions))('only the yes to its own question saves: %s', async (_, reply) => {
  const { result, service } = await start(reply);
  await answer(false);
  await confirmOther();
  await pass(60_000);
  expect(save).not.toHaveBeenCalled();

  // The first of these two questions is put away.
  await act(async () => void result.current.start(noLines));
  await act(async () => void result.current.start(noLines));
  // Two presses came before this, but a single yes must lead to a single save, whose request
  // carries the answer in its header.
  await answer(true);
  await pass(60_000);
  expect(save).toHaveBeenCalledTimes(1);
  expect(service.sent.at(-1)).toMatchObject({ path: 'save', headers: { [ANSWER_HEADER]: '1' } });
});

test('another’s question only delays the save', async () => {
  await start({ data: [] });
  await act(async () => void (await HttpClient.Post('other')));
  await pass(7000);
  expect(save).not.toHaveBeenCalled();
  // Even a no releases the save: it waits for the other question to be gone, whatever the answer.
  await answer(false);
  expect(save).toHaveBeenCalledTimes(1);
});

test('findings save nothing, and say so; nor does a yes once the screen is left', async () => {
  await start({ data: [{ ilac: 'VARFARİN' }] });
  expect(store.getState().appState.alertDialog).toMatchObject({ Description: 'İşlem gerçekleştirilemedi' });
  // The second half leaves the screen while the check is still open, so its question arrives after
  // the unmount and the yes must have no effect.
  const check = later();
  const { unmount } = await start(check.promise);
  unmount();
  await act(async () => check.settle(questions.besideAnswer));
  await answer(true);
  await pass(60_000);
  expect(save).not.toHaveBeenCalled();
});
