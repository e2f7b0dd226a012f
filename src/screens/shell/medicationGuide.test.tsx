import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/layers/layers';
import {
  setLastMedicationGuideAnswer,
  setMedicationData,
  setMedicationGuideData,
  setMedicationGuideSendApply,
  setMedicationGuideVisible,
  setMedicationPostData,
} from '@/core/state/appState';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { MedicationGuideBottomSheet } from './MedicationGuideBottomSheet';

jest.mock('@/core/device/webPage', () => ({ WebPage: () => null }));

const CHECK = 'stock/get/eOrderTreatmentApplyCheck';
const service = fakeService({ [CHECK]: { success: true, data: null } });
const { dispatch } = store;

/** As the service client does when an answer brings a question. */
const ask = (question: { list?: object[]; page?: string }) =>
  act(async () => {
    if (question.list) dispatch(setMedicationGuideData(question.list));
    dispatch(setMedicationData(question.page ?? ''));
    dispatch(setMedicationGuideVisible(true));
  });

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));
const answers = () =>
  service.sent.map(({ headers, body }) => [headers['answer-vademecumetkilesimwarning'], body]);
const outcome = () => {
  const { lastMedicationGuideAnswer, medicationGuideSendApply } = store.getState().appState;
  return [lastMedicationGuideAnswer, medicationGuideSendApply];
};

beforeEach(() => {
  jest.useFakeTimers();
  service.sent.length = 0;
  service.answers[CHECK] = { success: true, data: null };
  dispatch(setMedicationGuideVisible(false));
  dispatch(setMedicationGuideData([]));
  dispatch(setMedicationPostData(''));
  dispatch(setLastMedicationGuideAnswer(null));
  dispatch(setMedicationGuideSendApply(false));
  render(
    <Provider store={store}>
      <MedicationGuideBottomSheet />
      <LayerHost />
    </Provider>,
  );
});

afterEach(() => jest.useRealTimers());

test('a yes repeats the check with the answer, once; its time is over with it', async () => {
  const check = later<unknown>();
  service.answers[CHECK] = check.promise;
  dispatch(setMedicationPostData('{"orderId":4}'));
  await ask({ list: [{ ilac: 'VARFARİN', etkilesimTuru: 2 }] });
  expect(screen.getByText('İlaç Etkileşimi')).toBeTruthy();

  const no = screen.getByText('Hayır');
  await act(async () => {
    fireEvent.press(screen.getByText('Evet'));
    fireEvent.press(no);
  });
  expect(outcome()).toEqual([true, false]);
  await act(async () => check.settle({ success: true }));
  expect(outcome()).toEqual([true, true]);

  await pass(10_000);
  await ask({ list: [{ ilac: 'ASPİRİN' }] });
  await pass(23_900);
  expect(answers()).toEqual([['1', { orderId: 4 }]]);
  await pass(200);
  expect(answers()).toEqual([
    ['1', { orderId: 4 }],
    ['0', { orderId: 4 }],
  ]);
});

test.each([
  ['fails', new Refusal({ errorCode: 'CORE-00010', errorMessage: 'Olmaz' })],
  ['is refused', { success: false }],
  [
    'raises a further question',
    { success: true, messages: [{ messageType: 'INPUT', message: '{"data":[{"ilac":"DİGOKSİN"}]}' }] },
  ],
])('a yes whose repeated check %s lets nobody go on, and its answer is not left behind', async (_, reply) => {
  service.answers[CHECK] = reply;
  await ask({ list: [{}] });
  await press('Evet');
  expect(outcome()).toEqual([true, false]);

  service.answers[CHECK] = { success: true };
  await ask({ list: [{}] });
  await press('Hayır');
  expect(outcome()).toEqual([true, false]);
  expect(answers()).toEqual([
    ['1', {}],
    ['0', {}],
  ]);
});

test('the close button answers a list; a page waits for the end of its time, and shows what is asked meanwhile', async () => {
  await ask({ page: '<!DOCTYPE html PUBLIC><p>Uyarı</p>' });
  await act(async () => fireEvent.press(screen.getByLabelText('Kapat')));
  await pass(1000);
  expect(answers()).toEqual([]);
  expect(screen.queryByText('Evet')).toBeNull();

  await ask({ list: [{ ilac: 'VARFARİN' }] });
  expect(screen.getByText('VARFARİN')).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByLabelText('Kapat')));
  await pass(1000);
  expect(answers()).toEqual([['0', {}]]);
});
