/*
 * Draws one pressable row of a list: a figure on the left, text lines that take the free width,
 * and a pill on the right. The row keeps no state, and its outer `Pressable` is the one place that
 * handles a press; the pill is a `Label` that only looks like a button. Leaving out `icon` or
 * `buttonText` doesn't remove that part but brings its default.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';

const { colors } = defaultTheme;

interface AvatarItemProps {
  /**
   * Its label is drawn even without a value, while the labels of `subtitle` and `info` are left
   * out when they are empty.
   */
  title?: string;
  subtitle?: string;
  info?: string;
  /** "" draws no button. */
  buttonText?: string;
  /** The whole row takes the press. */
  buttonOnPress?: () => void;
  /** Takes the place of the usual figure; "" shows nothing there. */
  icon?: ReactNode;
  /** A long list gives all its rows one height. */
  style?: StyleProp<ViewStyle>;
}

/** A person in a list: a figure, up to three lines, and what a press does. */
export function AvatarItem({
  title,
  subtitle,
  info,
  buttonText,
  buttonOnPress,
  icon,
  style,
}: AvatarItemProps) {
  // The order of styles matters: `style` can override the row's own look, and the pressed opacity
  // comes last so that it shows over both. A row without `buttonText` gets a grey "◌", one with
  // "Call" gets a blue "Call" in the same pill.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={buttonOnPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      {icon === undefined ? <Avatar /> : icon || null}
      <View style={styles.lines}>
        <Label text={title} type="LabelLabel5Liste" />
        {subtitle ? <Label text={subtitle} type="smallMedium" style={styles.subtitle} /> : null}
        {info ? <Label text={info} type="HeadingHeading2" numberOfLines={1} /> : null}
      </View>
      {buttonText !== '' && (
        <Label
          text={buttonText ?? '◌'}
          type="smallMedium"
          style={buttonText === undefined ? styles.emptyText : styles.buttonText}
          containerStyle={[styles.button, buttonText === undefined && styles.emptyButton]}
        />
      )}
    </Pressable>
  );
}

const Avatar = () => (
  <View style={styles.avatar}>
    <Icons.Profile width={22} height={22} fill={colors.NeonBlue} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 0.5,
    borderColor: colors.LightGray,
  },
  pressed: { opacity: 0.7 },
  avatar: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
  lines: { flex: 1, gap: 2 },
  subtitle: { color: colors.NeonBlue },
  button: { paddingHorizontal: 16, paddingVertical: 7, borderRadius: 17, backgroundColor: colors.LightBlue },
  buttonText: { color: colors.NeonBlue },
  emptyButton: { backgroundColor: colors.LilyWhite },
  emptyText: { color: colors.Grey },
});
