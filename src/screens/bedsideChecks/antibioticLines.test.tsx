/*
 * Tests how antibiotic orders are approved and approvals cancelled in MedicineList, how daysOf
 * counts treatment days and which dates EhuOnayList asks for. open renders the list against a fake
 * service and returns a function that reads the stock requests sent so far; tick and press then
 * play the user. The shown lines and the newest ones are given apart, so a test can let the data
 * change behind the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { LayerHost } from '@/components/widgets/layers/layers';
import { store } from '@/core/state/store';
import { wakeUp } from '@/testing/fakeScreen';
import { fakeService } from '@/testing/fakeService';
import { EhuOnayList } from './EhuOnayList';
import { daysOf, MedicineList } from './MedicineList';

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// require stands inside the factory because Jest moves the mock above the imports, where an
// imported fakeScreen would not be bound yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

/**
 * The quantity falls back to the id, so a body shows at once whose quantity it carries.
 */
const line = (id: number, state: number, adi: string, miktar = id) => ({
  id,
  ehuOnay: { id: state, adi: '' },
  eorderPlan: { eorder: { stok: { adi }, miktar } },
});
const lines = [line(1, 0, 'A'), line(2, 1, 'B'), line(3, 0, 'C'), line(4, 2, 'D')];

const tick = (name: string) => act(async () => fireEvent.press(screen.getByLabelText(`${name}, seç`)));
/**
 * LayerHost comes after the list in the tree, so the last match is the one in a layer when both
 * bear the text.
 */
const press = (text: string) =>
  act(async () => void fireEvent.press(screen.getAllByText(text).at(-1) as ReactTestInstance));

function open(newest = lines) {
  const { sent } = fakeService({
    'system/list/enumByType/StokIlacAntibiyotikTuru': { data: [] },
    'stock/update/ehuApproval': { success: true },
    'stock/update/ehuReject': { success: true },
  });
  render(
    <Provider store={store}>
      <MedicineList data={lines} newest={async () => newest} reload={() => undefined} />
      <LayerHost />
    </Provider>,
  );
  // Filters anew at each call, so a test can ask before and after a step.
  return () => sent.filter(({ path }) => path.startsWith('stock/')).map(({ body }) => body);
}

test('lines of one state are decided on together, each with its own quantity', async () => {
  const sent = open();
  expect(screen.queryByLabelText('D, seç')).toBeNull();
  // B is in state 1, A and C in state 0. Ticked as C, B, A, only 3 and 1 go out, in the order of
  // ticking.
  for (const name of ['C', 'B', 'A']) await tick(name);
  await press('Onayla');
  await press('Tamam');
  const decision = { onayAciklama: '', bitisTarihi: null };
  expect(sent()).toEqual([
    {
      stokEhuOnayList: [
        { id: 3, ...decision, ehuOnayMiktar: 3 },
        { id: 1, ...decision, ehuOnayMiktar: 1 },
      ],
    },
  ]);
});

test('what a colleague has decided meanwhile stays', async () => {
  // The list still shows A in state 0, while the newest data has it in state 2.
  const sent = open([line(1, 2, 'A')]);
  await tick('A');
  await press('Onayla');
  await press('Tamam');
  expect(sent()).toEqual([]);
});

test('what was written about one line isn’t sent with the next', async () => {
  const sent = open();
  await tick('A');
  await press('Onayla');
  await act(async () =>
    fireEvent.changeText(screen.getByLabelText('Lütfen EHU açıklaması giriniz.'), 'Üç gün'),
  );
  await act(async () => fireEvent.press(screen.getByLabelText('Kapat')));
  // A is still ticked from before, so this press unticks it and only C, id 3, goes out.
  for (const name of ['A', 'C']) await tick(name);
  await press('Onayla');
  await press('Tamam');
  expect(sent()).toMatchObject([{ stokEhuOnayList: [{ id: 3, onayAciklama: '' }] }]);
});

test('an approval is cancelled with a reason of nine letters', async () => {
  const sent = open();
  await tick('B');
  await press('Onay İptal');
  const reason = screen.getByLabelText('Lütfen EHU onay iptal açıklaması giriniz.');
  // Eight characters with the space, one too few; the next try has nine.
  await act(async () => fireEvent.changeText(reason, 'Üreme yo'));
  await press('Tamam');
  expect(sent()).toEqual([]);
  await act(async () => fireEvent.changeText(reason, 'Üreme yok'));
  await press('Tamam');
  expect(sent()).toEqual([{ stokEhuOnayList: [{ id: 2, iptalAciklama: 'Üreme yok' }] }]);
});

// From 08:00 on the 1st to 13:00 on the 4th are three days and five hours, counted as 3; twelve
// hours or a missing end give undefined.
test.each([
  ['04.02.2024 13:00:00', 3],
  ['01.02.2024 20:00:00', undefined],
  [undefined, undefined],
])('a treatment from 01.02.2024 08:00 to %s takes %s days', (bitisTarihi, days) =>
  expect(daysOf({ id: 1, eorderTarih: '01.02.2024 08:00:00', bitisTarihi })).toBe(days),
);

test('antibiotics that wait for approval stay in the open list after midnight', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 20, 23, 55) });
  const { sent } = fakeService({ 'stock/list/ehuPatients': { data: [] } });
  render(
    <Provider store={store}>
      <EhuOnayList />
    </Provider>,
  );
  // Ten minutes move the clock from 23:55 to 00:05 on the 21st. The range must still begin on the
  // 20th and take in the new day.
  await act(async () => void (await jest.advanceTimersByTimeAsync(600_000)));
  await wakeUp();
  jest.useRealTimers();
  expect(JSON.stringify(sent.at(-1)?.body)).toMatch(/20\.12\.2026 00:00:00.*21\.12\.2026 23:59:59/);
});
