/*
 * Draws the held value as a position on a row of equally wide cells, numbered from 0 up to one
 * less than `cells`. It only shows: nothing here writes to the form or reacts to a press.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';
import type { ControlProps } from '../inputs';

/** A band of numbered cells, of which the one with the value is marked. */
export function BarControl({ field, value }: ControlProps<{ cells: number }>) {
  return (
    <View style={styles.band}>
      {Array.from({ length: field.cells }, (_, cell) => {
        // Compared as text, so 3 and "3" both mark the fourth cell. A missing value becomes an
        // empty text and marks none, not cell 0.
        const marked = String(value ?? '') === String(cell);
        return (
          <View key={cell} style={[styles.cell, marked && styles.marked]}>
            {marked && <Label text={String(cell)} type="normalBold" style={styles.number} />}
          </View>
        );
      })}
    </View>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    height: 40,
    marginVertical: 4,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.LilyWhite,
  },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  marked: { backgroundColor: colors.NeonBlue },
  number: { color: colors.White },
});
