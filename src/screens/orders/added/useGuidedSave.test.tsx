import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setLastMedicationGuideAnswer, setMedicationGuideVisible } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { useGuidedSave } from './useGuidedSave';

const CHECK = 'stock/update/checkStockMultipleInput/1';
const interaction = { messageType: 'INPUT', message: '{"data":[{"ilac":"VARFARİN"}]}' };
const question = JSON.stringify({
  messageType: 'GUIDE',
  inputKey: '{"key":"k"}',
  message: '{"data":[{"ilac":"VARFARİN"}]}',
});

const save = jest.fn();
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const { dispatch } = store;
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

/** As the guide does: it closes, and leaves a yes behind. */
const answer = (yes: boolean) =>
  act(async () => {
    dispatch(setMedicationGuideVisible(false));
    if (yes) dispatch(setLastMedicationGuideAnswer(true));
  });

async function start(reply: unknown) {
  const service = fakeService({ [CHECK]: reply });
  const hook = renderHook(() => useGuidedSave(save), { wrapper });
  await act(async () => {
    void hook.result.current.start([]);
    void hook.result.current.start([]);
  });
  return { service, ...hook };
}

beforeEach(() => {
  jest.useFakeTimers();
  save.mockClear();
  dispatch(setMedicationGuideVisible(false));
  dispatch(setLastMedicationGuideAnswer(null));
});
afterEach(() => jest.useRealTimers());

test('without findings it saves by itself after a while, once for two presses', async () => {
  const { service } = await start({ data: [] });
  await pass(5900);
  expect(save).not.toHaveBeenCalled();
  await pass(60_000);
  expect(save).toHaveBeenCalledTimes(1);
  expect(service.sent).toHaveLength(1);
});

test.each([
  ['beside an answer', { data: [], messages: [interaction] }],
  ['as a failure', new Refusal({ errorCode: 'CORE-00115', errorMessage: question })],
])('a question that comes %s is the user’s to answer', async (_, reply) => {
  const { result } = await start(reply);
  await answer(false);
  await pass(60_000);
  expect(save).not.toHaveBeenCalled();

  await act(async () => void result.current.start([]));
  await answer(true);
  await pass(60_000);
  expect(save).toHaveBeenCalledTimes(1);
  expect(store.getState().appState.lastMedicationGuideAnswer).toBeNull();
});

test('a question that comes late stops the saving, too', async () => {
  await start({ data: [] });
  await pass(3000);
  await act(async () => void dispatch(setMedicationGuideVisible(true)));
  await pass(60_000);
  expect(save).not.toHaveBeenCalled();
});

test('nothing is saved for findings, for a yes to another question, or once the screen is left', async () => {
  dispatch(setLastMedicationGuideAnswer(true));
  await start({ data: [{ ilac: 'VARFARİN' }] });
  await answer(true);
  const check = later();
  const { unmount } = await start(check.promise);
  unmount();
  await act(async () => check.settle({ data: [] }));
  await pass(60_000);
  expect(save).not.toHaveBeenCalled();
  expect(store.getState().appState.lastMedicationGuideAnswer).toBeNull();
});
