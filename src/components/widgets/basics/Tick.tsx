/*
 * Draws a check box out of plain Views and offers it in two ways: as a bare drawing for a parent
 * that handles the press, and as a box that is pressable itself. Neither keeps any state;
 * `checked` comes from the caller, who has to change it after a press.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

export interface MarkProps {
  checked: boolean;
  disabled?: boolean;
  size?: number;
}

/** The drawing of a check box; what it stands in takes the press and has the role. */
export function Tick({ checked, disabled, size = 20, color: own }: MarkProps & { color?: string }) {
  // Disabled wins over the caller's own colour, so a disabled box that is checked is grey in every
  // case.
  const color = disabled ? colors.Grey : (own ?? colors.RoyalBlue);
  // Later styles win: a checked box takes `color` for border and ground even when disabled. The
  // check mark is a narrow View with only its right and bottom borders, turned by 45 degrees; at
  // size 20 it measures 6.4 by 11.6.
  return (
    <View
      style={[
        styles.box,
        { width: size, height: size },
        own !== undefined && !disabled && { borderColor: own },
        disabled && styles.disabled,
        checked && { borderColor: color, backgroundColor: color },
      ]}
    >
      {checked && <View style={[styles.check, { width: size * 0.32, height: size * 0.58 }]} />}
    </View>
  );
}

/**
 * Leaves out `size`, because TickBox fixes it at 24.
 */
interface TickBoxProps extends Omit<MarkProps, 'size'> {
  /** What a screen reader calls it. */
  label: string | undefined;
  color?: string;
  style: StyleProp<ViewStyle>;
  onPress: (() => void) | undefined;
}

/** A check box without a caption, which takes its own press. */
export const TickBox = ({ label, style, onPress, ...mark }: TickBoxProps) => (
  <Pressable
    style={style}
    disabled={mark.disabled}
    onPress={onPress}
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={mark.checked}
  >
    <Tick {...mark} size={24} />
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  disabled: { borderColor: colors.LightGray, backgroundColor: colors.LilyWhite },
  check: {
    marginTop: -2,
    borderColor: colors.White,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: '45deg' }],
  },
});
