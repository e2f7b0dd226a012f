/*
 * Turns the window between wide and narrow and checks that each card keeps its own count, which
 * would be back at 0 in a card mounted anew.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, Text } from 'react-native';
import { CardColumns } from './CardColumns';

function Card({ name }: { name: string }) {
  const [ticks, setTicks] = useState(0);
  return <Text onPress={() => setTicks(ticks + 1)}>{`${name}: ${ticks} ticked`}</Text>;
}

test('what is done in a card stays however the tablet is turned', () => {
  const turn = (width: number, height: number) =>
    act(() => Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } }));
  // 1280 is above the 900 from which `CardColumns` sets two columns and 800 is below it, so each
  // turn in the loop crosses that limit.
  turn(1280, 800);
  render(
    <CardColumns>
      <Card name="one" />
      {false}
      <Card name="two" />
    </CardColumns>,
  );
  for (const name of ['one', 'two']) fireEvent.press(screen.getByText(`${name}: 0 ticked`));
  for (const [width, height] of [
    [800, 1280],
    [1280, 800],
  ] as const) {
    turn(width, height);
    for (const name of ['one', 'two']) expect(screen.getByText(`${name}: 1 ticked`)).toBeTruthy();
  }
});
