import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { signOut } from '@/core/session/signOut';
import { noGuide, setAlertDialog } from '@/core/state/appState';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { sendCheck } from '@/core/treatment/guide';
import { TREATMENT_CHECK as CHECK, dropQuestion } from '@/core/treatment/question';
import { fakeService, later } from '@/testing/fakeService';
import { ANSWER_HEADER, asking, questions } from '@/testing/interactions';
import { MedicationGuideBottomSheet } from './MedicationGuideBottomSheet';

jest.mock('@/core/device/webPage', () => ({ WebPage: () => null }));

const service = fakeService({});
/** By the name of its check: what each question was answered. */
let replies: [string, boolean][];

async function check(name: string, reply: unknown, path = CHECK) {
  service.answers[path] = reply;
  await act(async () => {
    const { question } = await sendCheck(path, { name });
    void question?.confirmed.then((yes) => replies.push([name, yes !== undefined]));
  });
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));
const close = async () => {
  await act(async () => fireEvent.press(screen.getByLabelText('Kapat')));
  await pass(1000);
};
const sent = () =>
  service.sent.map(({ headers, body }) => [(body as { name?: string }).name, headers[ANSWER_HEADER]]);

beforeEach(() => {
  jest.useFakeTimers();
  replies = [];
  service.sent.length = 0;
  dropQuestion();
  liftOpeningCover();
  render(
    <Provider store={store}>
      <MedicationGuideBottomSheet />
      <LayerHost />
    </Provider>,
  );
});

afterEach(() => jest.useRealTimers());

test('a yes repeats the check with the answer, once and under a cover; the next question has its own time', async () => {
  const repeated = later<unknown>();
  await check('A', asking(questions.asFailure, repeated.promise));
  screen.getByText('İlaç Etkileşimi');

  const no = screen.getByText('Hayır');
  await act(async () => {
    fireEvent.press(screen.getByText('Evet'));
    fireEvent.press(no);
  });
  expect(isBusy()).toBe(true);
  await act(async () => repeated.settle({ success: true }));
  expect(isBusy()).toBe(false);

  await pass(10_000);
  await check('B', asking(questions.besideAnswer));
  await pass(23_900);
  expect(replies).toEqual([['A', true]]);
  await pass(200);
  expect(replies.at(-1)).toEqual(['B', false]);
  expect(sent()).toEqual([
    ['A', undefined],
    ['A', '1'],
    ['B', undefined],
    ['B', '0'],
  ]);
});

test('the close button answers a list; a page that is put away is a no before the next check, which shows it again', async () => {
  await check('list', asking(questions.asFailure));
  await close();
  await check('page', asking(questions.asPage));
  await close();
  expect(replies).toEqual([['list', false]]);
  expect(screen.queryByText('Evet')).toBeNull();

  await check('next', asking(questions.asPage));
  await press('Evet');
  expect(replies.slice(1)).toEqual([
    ['page', false],
    ['next', true],
  ]);
  expect(sent().slice(3)).toEqual([
    ['page', '0'],
    ['next', undefined],
    ['next', '1'],
  ]);
});

test.each([
  ['that held a dose back', questions.asFailure, CHECK, false, true],
  ['that its user has put away', questions.asPage, CHECK, true, false],
  ['beside what was recorded', questions.besideAnswer, 'stock/update/eorder', false, false],
  ['beside the answer of a check', questions.besideAnswer, 'stock/update/checkStockInput/1', false, true],
])(
  'an unanswered question is told of where it held something back unseen: one %s',
  async (_, question, path, putAway, told) => {
    store.dispatch(setAlertDialog(null));
    await check('A', asking(question), path);
    if (putAway) await close();
    await pass(24_000);
    expect(store.getState().appState.alertDialog !== null).toBe(told);
  },
);

test('a late question of another request takes the guide, and the yes to it confirms no dose', async () => {
  const slow = later<unknown>();
  service.answers.other = slow.promise;
  void sendCheck('other', { name: 'other' });
  await check('dose', asking(questions.asFailure));
  await act(async () => slow.settle(questions.besideAnswer));
  await press('Evet');
  expect(replies).toEqual([['dose', false]]);
  expect(sent().at(-1)).toEqual([undefined, '1']);
});

test('a message without a text asks nothing', async () => {
  await check('A', { success: true, messages: [{ messageType: 'INPUT', message: '' }] });
  expect(screen.queryByText('Evet')).toBeNull();
});

test('a question ends with the sign-out, and nothing is sent for it later', async () => {
  await check('A', asking(questions.asPage));
  await close();
  await act(async () => signOut());
  await pass(30_000);
  expect([replies, service.sent.length]).toEqual([[['A', false]], 1]);
  expect(store.getState().appState).toMatchObject(noGuide);
});
