/*
 * Exercises the sheet through a host form that supplies seven units, the first two of them applied
 * already. Each test ticks rows by their label and reads what `onApplied` was given, or what the
 * footer shows instead of the button. The sheet draws into `LayerHost`, so it has to be rendered
 * beside it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../layers/layers';
import { ServiceListBottomSheet } from './ServiceListBottomSheet';

const units = Array.from({ length: 7 }, (_, id) => ({ id, kodu: id, adi: 'Birim' }));
const onApplied = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  onApplied.mockClear();
});
afterEach(() => jest.useRealTimers());

const sheet = (opened: boolean, listType: 'Unit' | 'GrupAdi' = 'Unit') => (
  <>
    <ServiceListBottomSheet
      opened={opened}
      listType={listType}
      data={units}
      appliedItemList={units.slice(0, 2)}
      onApplied={onApplied}
      onSearch={jest.fn()}
    />
    <LayerHost />
  </>
);
const tick = (id: number) => fireEvent.press(screen.getByRole('checkbox', { name: `${id} - Birim` }));
const pickedIds = () => onApplied.mock.calls.map(([rows]) => rows.map(({ id }: { id: number }) => id));
/**
 * Gives undefined while no apply button is drawn, which is how the tests tell that the footer has
 * changed or is absent.
 */
const applyText = () => screen.queryByText(/^Uygula/)?.props.children[0];

test('picks count once they are applied; the form keeps its own until then', () => {
  render(sheet(true));
  expect(applyText()).toBe('Uygula (2 Seçim)');
  tick(0);
  fireEvent.press(screen.getByLabelText('Kapat'));
  act(() => jest.runAllTimers());
  expect(onApplied).not.toHaveBeenCalled();
  // Only a change of `opened` opens the sheet again, hence false before true. The unticked 0 is
  // back because the picks start anew from the applied rows.
  screen.rerender(sheet(false));
  screen.rerender(sheet(true));
  tick(4);
  fireEvent.press(screen.getByText(/^Uygula/));
  expect(pickedIds()).toEqual([[0, 1, 4]]);
});

test('a sixth unit is refused', () => {
  render(sheet(true));
  // Two units are applied, so 2, 3 and 4 fill the five places and 5 is the one refused.
  for (const id of [2, 3, 4, 5]) tick(id);
  expect(applyText()).toBeUndefined();
  expect(screen.getByText('En fazla 5 seçim yapabilirsiniz')).toBeTruthy();
  tick(0);
  fireEvent.press(screen.getByText(/^Uygula/));
  expect(pickedIds()).toEqual([[1, 2, 3, 4]]);
});

test('where one row is picked, a press hands it over', () => {
  render(sheet(true, 'GrupAdi'));
  expect(applyText()).toBeUndefined();
  fireEvent.press(screen.getAllByText('Birim')[3]!);
  expect(pickedIds()).toEqual([[3]]);
});
