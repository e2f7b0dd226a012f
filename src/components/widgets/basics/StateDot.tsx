/*
 * Lays the `on` style over a red base and reads out the matching word of `meaning`, index 0 for
 * true and 1 for false, so that the state doesn't rest on colour alone.
 */
import { StyleSheet, View } from 'react-native';

interface StateDotProps {
  on: boolean;
  /** What the two colours say. */
  meaning: readonly [on: string, off: string];
}

/** Green or red. */
export const StateDot = ({ on, meaning }: StateDotProps) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={meaning[on ? 0 : 1]}
    style={[styles.dot, on && styles.on]}
  />
);

const styles = StyleSheet.create({
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: '#e22122' },
  on: { backgroundColor: '#7fd53e' },
});
