/*
 * Checks that a very long chart is split into few, narrow drawings and that these follow the
 * scroll position.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import Svg, { Text } from 'react-native-svg';
import { TrendChart } from './TrendChart';

test('a year of results is drawn in pieces that a phone can paint, and only near the screen', () => {
  const points = Array.from({ length: 1000 }, (_, index) => ({ label: '', text: `${index}.`, value: 7 }));
  render(<TrendChart points={points} form="line" />);
  const strip = screen.UNSAFE_getByType(ScrollView);
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 320 } } });
  const sizes = () => screen.UNSAFE_getAllByType(Svg).map(({ props }) => Number(props.width));
  const isDrawn = (text: string) =>
    screen.UNSAFE_getAllByType(Text).some(({ props }) => props.children === text);

  // Before any scrolling the strip counts as being at its end, so the last point is drawn and the
  // first is not.
  expect([isDrawn('999.'), isDrawn('0.')]).toEqual([true, false]);
  // 40,000 / 640 gives piece 62, so pieces 61 to 64 are drawn; point 500 is centred at 40,040.
  fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: 40_000 } } });
  expect([isDrawn('999.'), isDrawn('500.'), isDrawn('0.')]).toEqual([false, true, false]);
  expect(Math.max(...sizes())).toBeLessThan(1000);
  expect(sizes().length).toBeLessThan(8);
});
