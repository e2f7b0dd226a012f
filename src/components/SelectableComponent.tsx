/*
 * Draws a box whose state belongs to the caller: a press reports the opposite of `isSelected`, and
 * nothing changes until that comes back as a prop. The same box serves as a check box or as a
 * plain button, which differ in their look and in what assistive technology announces.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';
import { Tick } from './Tick';

const { colors } = defaultTheme;

export interface SelectableComponentProps {
  title?: string;
  /** Shows a check box; without it the box looks chosen. */
  isSelectable?: boolean;
  isSelected?: boolean;
  /**
   * Called in both forms. A plain button whose `isSelected` stays false therefore reports true on
   * each press.
   */
  onSelectionChange?: (selected: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A titled box that is switched on and off by a press. */
export function SelectableComponent({
  title,
  isSelectable = false,
  isSelected = false,
  onSelectionChange,
  containerStyle,
  labelStyle,
}: SelectableComponentProps) {
  // A plain button has no unselected look, so it is highlighted even while `isSelected` is false.
  // The tick and `aria-checked` go by `isSelected` itself.
  const looksChosen = isSelected || !isSelectable;
  return (
    <Pressable
      accessibilityRole={isSelectable ? 'checkbox' : 'button'}
      accessibilityLabel={title}
      aria-checked={isSelectable ? isSelected : undefined}
      onPress={() => onSelectionChange?.(!isSelected)}
      style={[styles.box, isSelectable && styles.row, looksChosen && styles.chosen, containerStyle]}
    >
      <Label
        text={title}
        type="medium"
        containerStyle={styles.title}
        style={[looksChosen && { color: colors.RoyalBlue }, labelStyle]}
      />
      {isSelectable && <Tick checked={isSelected} />}
    </Pressable>
  );
}

/**
 * The title's 85% leaves the rest of the row to the tick; `chosen` is applied after `box` so that
 * its colours win.
 */
const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    justifyContent: 'center',
    minWidth: 150,
    height: 60,
    marginVertical: 5,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: 12 },
  chosen: { borderColor: colors.NeonBlue, backgroundColor: colors.Solitude50 },
  title: { width: '85%', paddingLeft: 10 },
});
