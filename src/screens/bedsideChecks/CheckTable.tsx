/*
 * Draws a heading and a row for each check, with its caption, a finding if there is one, and a
 * checkbox for person 1 and person 2. It keeps no state: the ticks come in through ticked, and a
 * press only hands the box to onTick. A new tick therefore shows once the caller passes a changed
 * ticked.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Tick } from '@/components/widgets/basics/Tick';
import { defaultTheme } from '@/core/theme';
import { boxOf, type CheckRow } from './preTransfusion';

const { colors } = defaultTheme;

interface CheckTableProps {
  heading: string;
  /**
   * Each key must be unique within the table, as React tells the rows apart by it.
   */
  rows: readonly CheckRow[];
  ticked: readonly string[];
  /** Without it the table is there to read. */
  onTick?: (box: string) => void;
}

/** Checks that two people confirm, each with a box of their own. */
export const CheckTable = ({ heading, rows, ticked, onTick }: CheckTableProps) => (
  <>
    <ListHeader text={heading} />
    {rows.map((row) => (
      <View key={row.key} style={styles.row}>
        <Label text={row.caption} type="smallMedium" containerStyle={styles.caption} />
        {row.finding && (
          <View style={styles.finding}>
            <Label text={row.finding} type="smallMedium" />
          </View>
        )}
        {([1, 2] as const).map((person) => {
          // The same text is looked up in ticked and handed to onTick, so the caller has to store
          // it unchanged or the box stays empty. Two rows make four such boxes.
          const box = boxOf(row, person);
          const checked = ticked.includes(box);
          return (
            <Pressable
              key={person}
              style={styles.box}
              disabled={!onTick}
              onPress={() => onTick?.(box)}
              accessibilityRole="checkbox"
              accessibilityLabel={`${row.caption}, ${person}. Kişi`}
              aria-checked={checked}
            >
              <Label text={`${person}. Kişi`} type="HeadingHeading5" />
              <Tick checked={checked} disabled={!onTick} size={24} />
            </Pressable>
          );
        })}
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.Solitude50,
  },
  caption: { flex: 1, paddingVertical: 8 },
  finding: {
    minWidth: 56,
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 6,
    borderRadius: 6,
    backgroundColor: colors.LightBlue,
  },
  box: { minWidth: 48, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
