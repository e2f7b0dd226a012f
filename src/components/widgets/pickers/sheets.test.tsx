/*
 * Tests sheets stacked in the layer host, and the date picker that opens in such a sheet. Both are
 * driven as a screen would do it: a ref presents the sheet, and the content appears in the
 * LayerHost rendered beside it. Timers are faked, so closing can be run to its end without waiting
 * and the present moment can be set.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { CustomBottomSheetNew, type SheetController } from '../layers/CustomBottomSheetNew';
import { LayerHost } from '../layers/layers';
import { DatePicker } from './DatePicker';

jest.useFakeTimers();
/**
 * Runs every timer still pending, so that a sheet on its way out is really gone before anything is
 * checked.
 */
const closeFully = () => act(() => jest.runAllTimers());

const sheetRef = () => createRef<SheetController>();
const present = (ref: ReturnType<typeof sheetRef>) => act(() => ref.current?.present());

test('a later sheet lies over an earlier one, which shows again; closing is told once', () => {
  const [first, second] = [sheetRef(), sheetRef()];
  const onClose = jest.fn();
  // The count shows whether an open sheet draws its content anew when its parent renders again.
  const sheets = (count: number) => (
    <>
      <CustomBottomSheetNew sheetRef={second} renderContent={() => <Text>ikinci</Text>} onClose={onClose} />
      <CustomBottomSheetNew sheetRef={first} renderContent={() => <Text>birinci {count}</Text>} />
      <LayerHost />
    </>
  );
  render(sheets(1));
  // Content is drawn only once its sheet has been presented.
  expect(screen.queryByText(/birinci/)).toBeNull();
  present(first);
  present(second);
  // The lower sheet is hidden from queries while it is covered, so hidden elements have to be
  // asked for. The order found is the order of presenting, not the order in the JSX, where the
  // second sheet comes first.
  const texts = screen.getAllByText(/i/, { includeHiddenElements: true });
  expect(texts.map((node) => node.props.children)).toEqual([['birinci ', 1], 'ikinci']);
  // Closes the sheet twice in a row, by both ways, before any timer has run; onClose must still be
  // called only once.
  act(() => {
    second.current?.close();
    second.current?.dismiss();
  });
  closeFully();
  expect(onClose).toHaveBeenCalledTimes(1);
  screen.rerender(sheets(2));
  expect(screen.getAllByText(/i/)).toHaveLength(1);
  expect(screen.getByText('birinci 2')).toBeTruthy();
});

describe('picking a moment', () => {
  // Opens the picker, runs the steps and applies. The result lists the arguments of every onPick
  // call, so one pick reads as [['...']] and a second call would show.
  const pick = (props: Partial<Parameters<typeof DatePicker>[0]>, steps: () => void) => {
    const ref = sheetRef();
    const onPick = jest.fn();
    render(
      <>
        <DatePicker sheetRef={ref} onPick={onPick} {...props} />
        <LayerHost />
      </>,
    );
    present(ref);
    steps();
    fireEvent.press(screen.getByRole('button', { name: 'Uygula' }));
    return onPick.mock.calls;
  };
  const day = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  test('a day keeps the time and its seconds', () => {
    expect(pick({ value: '31.01.2024 14:35:10' }, () => day('1 Ocak 2024'))).toEqual([
      ['01.01.2024 14:35:10'],
    ]);
  });

  test('a month starts under its weekday, and leap years have their day', () => {
    // Going on from 31 January must lead to February. Merely raising the month of such a date
    // would give 31 February, which a JavaScript Date turns into 2 March.
    const steps = () => {
      fireEvent.press(screen.getByLabelText('Sonraki ay'));
      day('29 Şubat 2024');
    };
    expect(pick({ mode: 'date', value: '31.01.2024' }, steps)).toEqual([['29.02.2024']]);
  });

  test('nothing before the earliest moment can be picked', () => {
    const steps = () => {
      expect(screen.getByRole('button', { name: '9 Mart 2024' })).toBeDisabled();
      fireEvent.changeText(screen.getByLabelText('Saat'), '3');
    };
    // The same hour gives two results: 03:00 is allowed on 12 March, but on 10 March it lies
    // before the minimum and becomes 08:00.
    const limits = { value: '12.03.2024 10:00:00', minimum: '10.03.2024 08:00:00' };
    expect(pick(limits, steps)).toEqual([['12.03.2024 03:00:00']]);
    // The first picker has to go, or the next one would add a second button with the same name.
    screen.unmount();
    expect(pick({ ...limits, value: '10.03.2024 10:00:00' }, steps)).toEqual([['10.03.2024 08:00:00']]);
  });

  test('without a value it opens at the present minute, however long ago it was drawn', () => {
    jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 50, 10) });
    const ref = sheetRef();
    const onPick = jest.fn();
    const { unmount } = render(
      <>
        <DatePicker sheetRef={ref} onPick={onPick} />
        <LayerHost />
      </>,
    );
    // An hour and a half passes between drawing and opening, over the turn of the year. The pick
    // must follow the later time, with its 5 seconds set to zero.
    jest.setSystemTime(new Date(2027, 0, 1, 1, 20, 5));
    present(ref);
    fireEvent.press(screen.getByRole('button', { name: 'Uygula' }));
    expect(onPick).toHaveBeenCalledWith('01.01.2027 01:20:00');
    unmount();
    jest.useRealTimers();
  });

  test('minutes keep to their step', () => {
    // With a step of 15, 44 goes down to 30 and not to the nearer 45. The mode "time" still hands
    // over the date as well.
    const steps = () => fireEvent.changeText(screen.getByLabelText('Dakika'), '44');
    expect(pick({ mode: 'time', value: '12.03.2024 10:00:00', minuteStep: 15 }, steps)).toEqual([
      ['12.03.2024 10:30:00'],
    ]);
  });
});
