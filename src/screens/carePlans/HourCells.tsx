/*
 * Draws planned hours as small cells that wrap into two columns.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

/**
 * The hour is also the React key, so it must not occur twice among the cells.
 */
interface HourCell {
  hour: string;
  stage: string;
  /** Of the stage's text. */
  color?: string;
  /**
   * Comes after the cell's own style and so overrides it.
   */
  style?: StyleProp<ViewStyle>;
}

/** Hours of the day in two columns, each with the stage that an intervention then has. */
export const HourCells = ({ cells }: { cells: readonly HourCell[] }) => (
  <View style={styles.cells}>
    {cells.map(({ hour, stage, color, style }) => (
      <View key={hour} style={[styles.cell, style]}>
        <Label text={hour} type="smallBold" />
        <Label text={stage} type="smallMedium" style={color ? { color } : undefined} />
      </View>
    ))}
  </View>
);

const { colors } = defaultTheme;

/**
 * Two cells take 96% of a row, which leaves room for the gap of 8 from a width of 200 upwards;
 * below that they wrap into one column.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 8,
    width: '48%',
    minHeight: 44,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: colors.AliceBlue,
  },
});
