import { Children, isValidElement, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const WIDE = 900;
/** Of a card that hasn't been measured yet. */
const LOW = 150;

/**
 * Cards one below the other, in a wide window in two columns. When a tablet is turned they move and stay the same: what is
 * typed, ticked or loaded in a card that is drawn anew would be gone.
 */
export function CardColumns({ children }: { children: ReactNode }) {
  const isWide = useWindowDimensions().width >= WIDE;
  const cards = useMemo(() => Children.toArray(children).filter(isValidElement), [children]);
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  const feet: [number, number] = [0, 0];
  const placed = cards.map((card, index) => {
    const key = String(card.key);
    const column = index % 2 === 0 ? 0 : 1;
    const top = feet[column];
    feet[column] += heights[key] ?? LOW;
    return (
      <View
        key={key}
        onLayout={({ nativeEvent: { layout } }) =>
          setHeights((now) => (now[key] === layout.height ? now : { ...now, [key]: layout.height }))
        }
        style={isWide && [styles.card, column === 0 ? styles.left : styles.right, { top }]}
      >
        {card}
      </View>
    );
  });
  return <View style={isWide && { height: Math.max(...feet) }}>{placed}</View>;
}

const styles = StyleSheet.create({
  card: { position: 'absolute' },
  left: { left: 0, right: '50%', paddingRight: 8 },
  right: { left: '50%', right: 0, paddingLeft: 8 },
});
