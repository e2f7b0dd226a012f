import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, Text } from 'react-native';
import { Layer, LayerHost } from '@/components/widgets/layers/layers';
import { CardColumns } from './CardColumns';

function Card() {
  const [open, setOpen] = useState(false);
  const [ticks, setTicks] = useState(0);
  return (
    <>
      <Text onPress={() => setOpen(!open)}>card</Text>
      {open && (
        <Layer level="sheet">
          <Text onPress={() => setTicks(ticks + 1)}>{`${ticks} ticked`}</Text>
        </Layer>
      )}
    </>
  );
}

test('what is ticked in a sheet that a card has opened stays when the tablet is turned', () => {
  const turn = (width: number, height: number) =>
    act(() => Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } }));
  turn(1280, 800);
  render(
    <>
      <CardColumns>
        <Card />
      </CardColumns>
      <LayerHost />
    </>,
  );
  fireEvent.press(screen.getByText('card'));
  fireEvent.press(screen.getByText('0 ticked'));
  turn(800, 1280);
  expect(screen.getByText('1 ticked')).toBeTruthy();
});
