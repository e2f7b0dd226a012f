/*
 * Checks how a filter keeps what is edited apart from what the list uses, and how its dates follow
 * the day. One test presses its way through a small list with a real sheet; the midnight tests run
 * the hook alone on a fake clock. The last cases call `pickInPeriod` directly, without any
 * rendering.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type ReactNode, useRef } from 'react';
import { Text } from 'react-native';
import type { SheetController, SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LayerHost } from '@/components/widgets/layers/layers';
import { wholeToday } from '@/core/records/dates';
import { ChoiceFilter } from './ChoiceFilter';
import { FilterSheet } from './FilterSheet';
import { arrivals, pickInPeriod } from './period';
import { useFilter } from './useFilter';

const colours = [
  { id: 1, adi: 'Yeşil' },
  { id: 2, adi: 'Sarı' },
];

/**
 * Set on each render of `List`, so that a test can open the sheet from outside the tree. It is
 * only usable after `render`.
 */
let sheet: SheetRef;

/**
 * Prints the applied triage and the turn, while the sheet is drawn from the edited state; the text
 * therefore shows what the list would ask for, not what is being picked.
 */
function List() {
  const filter = useFilter(() => ({ triage: undefined as number | undefined }));
  sheet = useRef<SheetController>(null);
  return (
    <>
      <Text>{`liste ${filter.applied.triage ?? '-'}, ${filter.turn}`}</Text>
      {filter.inSheet(({ triage }) => (
        <FilterSheet sheetRef={sheet} onApply={filter.apply}>
          <ChoiceFilter
            caption="Triaj"
            header="Triaj Tipi"
            choices={colours}
            picked={triage}
            onPick={(picked) => filter.edit({ triage: picked })}
          />
        </FilterSheet>
      ))}
      <LayerHost />
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));

test('a pick counts once it is applied; a press on a filled entry takes it back', () => {
  render(<List />);
  act(() => sheet.current?.present());
  press('Triaj');
  press('Sarı');
  expect(screen.getByLabelText('Triaj: Sarı')).toBeTruthy();
  // The entry already shows the pick, but the list still has no triage and turn 0, because only
  // `apply` copies the edited state.
  expect(screen.getByText('liste -, 0')).toBeTruthy();
  press('Uygula');
  expect(screen.getByText('liste 2, 1')).toBeTruthy();

  act(() => sheet.current?.present());
  // The entry is filled now, so this press empties it instead of opening the choices. The turn
  // still rises to 2, as it counts every apply.
  press('Triaj: Sarı');
  press('Uygula');
  expect(screen.getByText('liste -, 2')).toBeTruthy();
});

describe('over midnight', () => {
  // Months count from 0, so this is 31 December, ten minutes before midnight. The clock must be
  // set before the hook renders, which remembers the day of its first render as the day of
  // opening.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 50) }));
  afterEach(() => jest.useRealTimers());
  // `inSheet` returns whatever its callback returns, so passing the edited state through JSON
  // brings it out without drawing a sheet.
  const read = (filter: { applied: object; inSheet: (draw: (edited: object) => string) => ReactNode }) => ({
    applied: filter.applied,
    edited: JSON.parse(String(filter.inSheet((edited) => JSON.stringify(edited)))),
  });
  // One hour leads from 23:50 to 00:50 on 1 January; 24 more lead to 2 January. `act` lets the
  // renders that the timers cause finish before the test reads on.
  const sleep = (hours: number) => act(() => jest.advanceTimersByTime(hours * 3_600_000));

  test('"today" is the present day; what the user has set stays', () => {
    const { result } = renderHook(() => useFilter(wholeToday));
    sleep(1);
    const newYear = { start: '01.01.2027 00:00:00', end: '01.01.2027 23:59:59' };
    expect(read(result.current)).toEqual({ applied: newYear, edited: newYear });

    act(() => result.current.edit({ start: '30.12.2026 08:00:00' }));
    act(() => result.current.apply());
    sleep(24);
    // Only the start was set by the user, so it stays, while the end is worked out anew at each
    // read.
    const since = { start: '30.12.2026 08:00:00', end: '02.01.2027 23:59:59' };
    expect(read(result.current)).toEqual({ applied: since, edited: since });
  });

  test('who came yesterday stays in a list that was open then, and is gone the day after', () => {
    const { result } = renderHook(() => useFilter(arrivals));
    // Opened on 31 December and read on 1 January, the list starts the day before the present one.
    // A day later the same rule gives 1 January.
    sleep(1);
    expect(result.current.applied).toEqual({ start: '31.12.2026 00:00:00', end: '01.01.2027 23:59:59' });
    sleep(24);
    expect(result.current.applied).toEqual({ start: '01.01.2027 00:00:00', end: '02.01.2027 23:59:59' });
  });

  test('a proposal follows the day, and counts once it is applied', () => {
    const { result } = renderHook(() => useFilter<{ start?: string }>(() => ({}), wholeToday));
    sleep(1);
    expect(result.current.applied).toEqual({});
    // Applying takes over the fact that the proposal counts, not its dates, so the start still
    // moves on to 2 January.
    act(() => result.current.apply());
    sleep(24);
    expect(result.current.applied.start).toBe('02.01.2027 00:00:00');
  });
});

const monday = { start: '04.01.2027 00:00:00', end: '04.01.2027 23:59:59' };

// A start at 10:00 on the 3rd is before the held end, so the end is not in the change. One on the
// 5th is past 23:59:59 on the 4th and pulls the end to the close of the 5th.
test.each([
  ['start', '03.01.2027 10:00:00', { start: '03.01.2027 10:00:00' }],
  ['start', '05.01.2027 10:00:00', { start: '05.01.2027 10:00:00', end: '05.01.2027 23:59:59' }],
  // The start was the present day: it stays with the end that was picked for it.
  ['end', '04.01.2027 12:00:00', { start: monday.start, end: '04.01.2027 12:00:00' }],
  ['end', '03.01.2027 12:00:00', { start: '03.01.2027 00:00:00', end: '03.01.2027 12:00:00' }],
] as const)('the %s %s changes a period to %j', (name, picked, change) => {
  expect(pickInPeriod(['start', 'end'], monday, name, picked)).toEqual(change);
});

// A text of ten characters has no time of day, so the end that goes along gets none either.
test('days stay days', () => {
  expect(pickInPeriod(['first', 'last'], { last: '04.01.2027' }, 'first', '05.01.2027')).toEqual({
    first: '05.01.2027',
    last: '05.01.2027',
  });
});
