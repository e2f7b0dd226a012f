/*
 * Draws a pressable row and leaves all state to the caller: a press only calls `onPress`, and the
 * tick changes when a new `checked` comes in.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';
import { Tick } from '../basics/Tick';

interface PickRowProps {
  text: string | undefined;
  onPress: () => void;
  /** With a check box; the whole row takes the press. */
  checked?: boolean;
  arrow?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One found record: check box, text and arrow, as the kind of record has them. */
export function PickRow({ text, onPress, checked, arrow = false, style, textStyle }: PickRowProps) {
  // `checked` left out and `checked` false differ: without it the row is a plain button with no
  // box, with false it is an empty check box, also for screen readers.
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole={checked === undefined ? 'button' : 'checkbox'}
      aria-checked={checked}
      accessibilityLabel={text}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      {checked !== undefined && <Tick checked={checked} />}
      <Label text={text} type="smallMedium" style={textStyle} containerStyle={styles.text} />
      {arrow && <Icons.IndicatorRight width={20} height={20} fill={defaultTheme.colors.Grey} />}
    </Pressable>
  );
}

/**
 * The text takes the free width, which pushes the arrow to the right end, and shrinks when it is
 * long.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingVertical: 6 },
  pressed: { opacity: 0.7 },
  text: { flexGrow: 1, flexShrink: 1 },
});
