/*
 * Checks how a keyboard-aware `Container` scrolls when the keyboard opens and closes. Nothing is
 * really laid out here, so the positions of the form, the scroll area and the focused input are
 * mocked, and keyboard events are emitted by hand. The expected numbers follow from those
 * positions.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { Container } from './Container';

type Measured = (x: number, y: number, width: number, height: number) => void;

/**
 * Answers at once, so that nested measurements are finished before the next expectation.
 */
const lyingAt = (y: number, height: number) => ({
  measureInWindow: (tell: Measured) => tell(0, y, 360, height),
});

const keyboard = (event: 'keyboardDidShow' | 'keyboardDidHide', screenY: number) =>
  act(() =>
    DeviceEventEmitter.emit(event, {
      endCoordinates: { screenX: 0, screenY, width: 360, height: 740 - screenY },
    }),
  );

test('a form ends above the keyboard with its focused field in view, and is as before afterwards', () => {
  // In a window of 740 the form lies between a header of 80 and the tab bar; the keyboard will begin at 440.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(lyingAt(80, 600).measureInWindow as never);
  // Already the height with the keyboard open, 80 to 440, since the mock does not shrink with the
  // padding.
  jest.spyOn(ScrollView.prototype, 'getNativeScrollRef').mockReturnValue(lyingAt(80, 360) as never);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(lyingAt(500, 50) as never);
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  render(<Container useKeyboardAware extraScrollHeight={20} />);
  const covered = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { y: 35 } } });

  keyboard('keyboardDidShow', 440);
  // The form's lower edge at 680 less the keyboard's upper edge at 440.
  expect(covered()).toBe(240);
  // The field ends at 550, which is 110 below the area's edge at 440; with the extra 20 that makes
  // 130.
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 35 + 130 });

  // A new line in a note moves the page by that line, wherever in it the cursor stands.
  const page = screen.UNSAFE_getByType(ScrollView);
  fireEvent(page, 'contentSizeChange', 360, 900);
  fireEvent.scroll(page, { nativeEvent: { contentOffset: { y: 165 } } });
  // The mocked field still lies 130 too low, but the page moves no further than the content grew,
  // 922 - 900 = 22.
  fireEvent(page, 'contentSizeChange', 360, 922);
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 165 + 22 });

  keyboard('keyboardDidHide', 740);
  expect(covered()).toBe(0);
  // The offset from before the first move was kept through the later ones.
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 35 });
});

test.each([
  ['above the keyboard stays where it is', 300, undefined],
  ['under the keyboard comes into sight', 600, { y: 35 + 180 }],
])('a line of a note taller than the window that lies %s', (_case, pageY, moved) => {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(lyingAt(80, 600).measureInWindow as never);
  jest.spyOn(ScrollView.prototype, 'getNativeScrollRef').mockReturnValue(lyingAt(80, 360) as never);
  // Reaches from -200 to 1800, beyond both edges of the area, so the last touch decides: 600 - 440
  // + 20 = 180, while 300 gives -120 and no scrolling.
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(lyingAt(-200, 2000) as never);
  // The first row expects no call at all, so calls recorded earlier must not count.
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  render(<Container useKeyboardAware extraScrollHeight={20} />);
  const page = screen.UNSAFE_getByType(ScrollView);
  fireEvent.scroll(page, { nativeEvent: { contentOffset: { y: 35 } } });
  page.props.onTouchEnd({ nativeEvent: { pageY } });

  keyboard('keyboardDidShow', 440);
  expect(scrollTo.mock.lastCall?.[0]).toEqual(moved);
  keyboard('keyboardDidHide', 740);
});
