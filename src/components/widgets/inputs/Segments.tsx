/*
 * Draws a row of tabs from a map of keys to captions and reports the key that is pressed. It holds
 * no state: the highlight moves only when the caller passes the new key back as `selected`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from '../basics/Label';

const { colors } = defaultTheme;

interface SegmentsProps<Key extends string> {
  /** Key -> caption, from left to right. */
  segments: Record<Key, string>;
  /**
   * A key that is not in `segments` leaves every tab unchosen.
   */
  selected: Key;
  onSelect: (key: Key) => void;
}

/** A row of parts of which one is chosen. */
export function Segments<Key extends string>({ segments, selected, onSelect }: SegmentsProps<Key>) {
  // The order is that of `Object.keys`: keys in the order they were written, except that
  // whole-number keys come first and ascending, so { b, 2, 1 } is drawn as 1, 2, b.
  return (
    <View style={styles.row} accessibilityRole="tablist">
      {(Object.keys(segments) as Key[]).map((key) => {
        const chosen = key === selected;
        return (
          <Pressable
            key={key}
            style={[styles.segment, chosen && styles.chosen]}
            onPress={() => !chosen && onSelect(key)}
            accessibilityRole="tab"
            aria-selected={chosen}
            accessibilityLabel={segments[key]}
          >
            <Label
              text={segments[key]}
              type="smallMedium"
              numberOfLines={1}
              style={{ color: chosen ? colors.White : colors.NeonBlue }}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginVertical: 8 },
  segment: {
    // A longer caption gets more of the row.
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.NeonBlue,
  },
  chosen: { backgroundColor: colors.NeonBlue },
});
