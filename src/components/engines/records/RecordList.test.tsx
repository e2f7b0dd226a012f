/*
 * Renders the list against a fake service and checks which rows survive a reload. Each test sets
 * the answer for one path, shows the list, then swaps that answer before a press or a simulated
 * return triggers the next request. All renders share one store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/state/store';
import { comeBack } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import { RecordList, type RecordListDef } from './RecordList';

// Jest hoists this above the imports, so the factory has to `require` the fake itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

const WOUNDS = 'medical/list/wounds';
const wounds: RecordListDef<{ id: number }> = {
  path: WOUNDS,
  limit: 2,
  columns: { No: ({ id }) => `Yara ${id}` },
  onRow: () => ['KataterDetail'],
};

const show = (list: typeof wounds) =>
  render(
    <Provider store={store}>
      <RecordList
        list={list}
        route={{ key: 'BuBirim', title: 'Bu Birim' }}
        requestInfo={{ property: 'birimSevk.id', value: 7 }}
      />
    </Provider>,
  );

test.each([
  ['an answer without rows', { success: true, data: null }, false, 'Sonuç Bulunamadı', 'Sonuç Bulunamadı'],
  ['one that leaves the rows', { success: true, data: null }, true, 'Sonuç Bulunamadı', 'Yara 3'],
  ['a refused load', { success: false, data: null }, false, 'Tekrar Dene', 'Yara 3'],
])('%s, at first and after rows', async (_case, answer, keepsRows, atFirst, afterRows) => {
  const { answers } = fakeService({ [WOUNDS]: answer });
  show({ ...wounds, keepsRows, empty: 'Sonuç Bulunamadı' });
  await screen.findByText(atFirst);
  // A row arrives first, then the case's own answer again, so the same answer is met with rows on
  // screen.
  for (const next of [{ data: [{ id: 3 }] }, answer]) {
    answers[WOUNDS] = next;
    await comeBack();
  }
  screen.getByText(afterRows);
  // Old rows say that they are old.
  expect(screen.queryAllByText('Tekrar Dene')).toHaveLength(answer.success ? 0 : 1);
});

test('older records are a press away, and stay when the user comes back to the list', async () => {
  const { sent, answers } = fakeService({ [WOUNDS]: { data: [{ id: 3 }, { id: 2 }] } });
  show(wounds);
  const pressForMore = () => act(async () => fireEvent.press(screen.getByText('Daha fazla')));
  // Lets the first load finish; `getByText` does not wait for the button.
  await act(async () => undefined);

  answers[WOUNDS] = new Refusal({ errorMessage: 'Zaman aşımı' });
  await pressForMore();
  screen.getByText('Yara 2');
  answers[WOUNDS] = { data: [{ id: 3 }, { id: 2 }, { id: 1 }] };
  await pressForMore();
  screen.getByText('Yara 1');
  expect(screen.queryByText('Daha fazla')).toBeNull();

  await comeBack();
  // The refused press asked for 4 and so did its repeat, not 6; coming back keeps 4, or record 1
  // would drop out.
  expect(sent.map(({ body }) => (body as { limit: number }).limit)).toEqual([2, 4, 4, 4]);
});

test('a row that is being pressed stays its record’s when a newer one comes', async () => {
  const { answers } = fakeService({ [WOUNDS]: { data: [{ id: 2 }, { id: 1 }] } });
  show(wounds);
  const pressed = await screen.findByText('Yara 1');
  answers[WOUNDS] = { data: [{ id: 3 }, { id: 2 }, { id: 1 }] };
  await comeBack();
  // With rows reused by position, the second would now read "Yara 2".
  expect(pressed).toHaveTextContent('Yara 1');
});
