/*
 * Checks what LayerHost makes of layers written elsewhere in the tree: their order, their context,
 * their failures, and what can be reached beneath them. The later tests play a press in steps,
 * finger down, press, finger up, and then look for the view that holds the place. Much of what
 * they touch lives in modules, such as the patients, the finger and the held place, so it isn't
 * reset by rendering a new tree.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { StyleSheet, Text, type View } from 'react-native';
import { Provider } from 'react-redux';
import { openPatientOf, PatientStackContext, usePatientState } from '@/core/state/openPatient';
import { fingerDown, fingerUp, holdUnlessUnderFinger } from '@/core/state/secondPress';
import { store } from '@/core/state/store';
import { TextField } from '../inputs/TextField';
import { LoadFailure } from '../lists/LoadFailure';
import { useOneOpen } from '../lists/useOneOpen';
import { CustomBottomSheetNew, type SheetController } from './CustomBottomSheetNew';
import { BelowLayers, Layer, LayerHost } from './layers';

const Referral = () => <Text testID="referral">{usePatientState((state) => state.birimSevkId)}</Text>;

// LayerHost stands outside the tab's provider, so the 2 of ModulesTab can appear only if the layer
// carries along the context of the place it was written in.
test('a sheet shows the patient of the tab it was opened in', () => {
  openPatientOf('HomeTab').write({ birimSevkId: 1 });
  openPatientOf('ModulesTab').write({ birimSevkId: 2 });
  render(
    <Provider store={store}>
      <PatientStackContext.Provider value="ModulesTab">
        <Layer level="sheet">
          <Referral />
        </Layer>
      </PatientStackContext.Provider>
      <LayerHost />
    </Provider>,
  );
  expect(screen.getByTestId('referral')).toHaveTextContent('2');
});

/**
 * Lies outside React so that the test can mend the content between two renders; Content reads it
 * each time it is drawn.
 */
let broken = true;
const Content = () => {
  if (broken) throw new Error('broken');
  return <Text>content</Text>;
};

test('a layer that throws leaves the screen below, can be tried again and can be closed', () => {
  // React logs errors that a boundary has caught, which would only fill the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const onClose = jest.fn();
  render(
    <>
      <Text>screen</Text>
      <Layer level="dialog" onClose={onClose}>
        <Content />
      </Layer>
      <LayerHost />
    </>,
  );
  expect(screen.getByText('screen')).toBeTruthy();
  // The mock removes nothing, so the failed layer is still there and can be tried again below.
  fireEvent.press(screen.getByText('Kapat'));
  expect(onClose).toHaveBeenCalled();
  // Before the press, since trying again draws the content at once and would meet the same error.
  broken = false;
  fireEvent.press(screen.getByText('Tekrar Dene'));
  expect(screen.getByText('content')).toBeTruthy();
});

const typing = createRef<SheetController>();

test('a sheet that is opened again while it slides away begins anew', () => {
  render(
    <>
      <CustomBottomSheetNew sheetRef={typing} renderContent={() => <TextField placeholder="Not" />} />
      <LayerHost />
    </>,
  );
  // Looks the field up each time, because opening anew mounts another one.
  const note = () => screen.getByLabelText('Not');
  act(() => typing.current?.present());
  fireEvent.changeText(note(), 'Bir önceki hasta');
  // On a sheet that is already open this changes nothing. Only the close() further down makes the
  // next present() count as a new opening.
  act(() => typing.current?.present());
  expect(note().props.value).toBe('Bir önceki hasta');
  act(() => typing.current?.close());
  act(() => typing.current?.present());
  expect(note().props.value).toBe('');
});

/**
 * The dialog is written before the sheets on purpose: an order taken from the tree would put it
 * below them.
 */
function Screen() {
  const [sheet, setSheet] = useState(true);
  const [dialog, setDialog] = useState(true);
  return (
    <>
      <BelowLayers>
        <Text>screen</Text>
      </BelowLayers>
      {dialog && (
        <Layer level="dialog">
          <Text onPress={() => setDialog(false)}>dialog</Text>
        </Layer>
      )}
      {sheet && (
        <Layer level="sheet">
          <Text onPress={() => setSheet(false)}>first</Text>
        </Layer>
      )}
      <Layer level="sheet">
        <Text>second</Text>
      </Layer>
      <LayerHost />
    </>
  );
}

test('levels decide what lies on top, then the order of opening; a layer goes with its owner', () => {
  render(<Screen />);
  // By default also counts texts that are hidden from a screen reader; with false only those it
  // can reach are left.
  const texts = (includeHiddenElements = true) =>
    screen.getAllByText(/./, { includeHiddenElements }).map((node) => node.props.children);
  expect(texts()).toEqual(['screen', 'first', 'second', 'dialog']);
  fireEvent.press(screen.getByText('first', { includeHiddenElements: true }));
  expect(texts()).toEqual(['screen', 'second', 'dialog']);

  // Only what lies on top can be reached.
  expect(texts(false)).toEqual(['dialog']);
  fireEvent.press(screen.getByText('dialog'));
  expect(texts(false)).toEqual(['second']);
});

test('where a layer has come or gone under the finger, nothing takes a press for half a second', () => {
  jest.useFakeTimers();
  const held = () => screen.queryByTestId('held-place')?.props.style;
  render(<Screen />);
  fingerDown({ x: 100, y: 200 });
  // A finger alone holds nothing; something has to change under it first.
  expect(held()).toBeUndefined();
  fireEvent.press(screen.getByText('dialog'));
  fingerUp();
  // The square reaches 36 points to each side of the finger: 100 - 36 = 64, 200 - 36 = 164, and 72
  // across.
  expect(StyleSheet.flatten(held())).toMatchObject({ left: 64, top: 164, width: 72, height: 72 });
  // Together with the single millisecond below this pins the end to exactly 500.
  act(() => jest.advanceTimersByTime(499));
  expect(held()).toBeDefined();
  act(() => jest.advanceTimersByTime(1));
  expect(held()).toBeUndefined();

  // It has gone for another reason.
  fireEvent.press(screen.getByText('first', { includeHiddenElements: true }));
  // No finger was put down for this press and the earlier hold is over, so the layer goes without
  // one.
  expect(held()).toBeUndefined();
  jest.useRealTimers();
});

const List = ({ failed }: { failed: boolean }) => (
  <>
    {failed && <LoadFailure onRetry={jest.fn()} />}
    <LayerHost />
  </>
);

test('what has loaded at last takes no second press of the button that asked for it', () => {
  const { rerender } = render(<List failed />);
  fingerDown({ x: 5, y: 6 });
  fireEvent.press(screen.getByText('Tekrar Dene'));
  fingerUp();
  // The failure view goes only now, with the finger already up, as when an answer takes its time.
  rerender(<List failed={false} />);
  expect(screen.getByTestId('held-place')).toBeTruthy();
});

function Sections() {
  const { opening } = useOneOpen();
  return (
    <>
      <Text onPress={opening(1).toggle}>above</Text>
      <Text onPress={opening(2).toggle}>below</Text>
      <LayerHost />
    </>
  );
}

test('a section that moves up as it opens takes no second press, one that stays takes each', () => {
  render(<Sections />);
  const press = (text: string) => {
    fingerDown({ x: 300, y: 400 });
    fireEvent.press(screen.getByText(text));
    fingerUp();
    return StyleSheet.flatten(screen.queryByTestId('held-place')?.props.style)?.left;
  };
  // 264 is 300 - 36, a hold at this finger. An odd number of presses leaves "above" open, so that
  // opening "below" closes it and moves up. The place is compared, rather than its absence, as a
  // hold from an earlier test may not be over yet.
  for (const _ of ['open', 'closed', 'open']) expect(press('above')).not.toBe(264);
  expect(press('below')).toBe(264);
});

test('a button that has moved with what it has closed takes no second press, nor does what lies there now', () => {
  render(<LayerHost />);
  const pressAt = (x: number, top: number) => {
    fingerDown({ x, y: 120 });
    fingerUp();
    // Stands in for a button 390 wide and 50 high at the given top.
    const measureInWindow: View['measureInWindow'] = (tell) => tell(0, top, 390, 50);
    act(() => holdUnlessUnderFinger({ measureInWindow } as View));
    return StyleSheet.flatten(screen.queryByTestId('held-place')?.props.style)?.left;
  };
  // A button from 100 to 150 still lies under the finger at 120, so nothing is held. One from 400
  // to 450 has moved away, and the place is held at 250 - 36 = 214. The two x differ so that one
  // result can't pass for the other.
  expect(pressAt(200, 100)).not.toBe(164);
  expect(pressAt(250, 400)).toBe(214);
});
