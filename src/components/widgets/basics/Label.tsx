/*
 * Lays out one line of optional icon, text and optional icon, and makes the whole row pressable
 * when there is an `onPress`. The text's look is merged from the base style, the named type and
 * the caller's `style`, in that order, and only then does `withFace` turn the resulting weight
 * into a font family.
 */
import type { ComponentType, ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { numberText } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import type { IconProps } from '@/core/theme/icons/drawing';
import { type LabelType, typeStyle, withFace } from './typography';

export type { IconProps };
export type IconComponent = ComponentType<IconProps>;

export interface LabelProps {
  text?: string | number | null;
  /** A name that the table lacks shows the common text style. */
  type?: LabelType | (string & {});
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  leftIcon?: IconComponent;
  rightIcon?: IconComponent;
  iconSize?: number;
  /**
   * Spread after `iconSize`, so a width or height given here wins over it.
   */
  iconProps?: IconProps;
  numberOfLines?: number;
  /**
   * Replaces null and the empty string, but the number 0 as well; DetailRow passes '0' as a string
   * for that reason.
   */
  emptyTextPlaceholder?: string;
  onPress?: () => void;
  /** Of the text alone. */
  onLayout?: TextProps['onLayout'];
  children?: ReactNode;
}

/** The one text element: every caption, value, title and cell. */
export function Label({
  text,
  type = 'normal',
  style,
  containerStyle,
  leftIcon: LeftIcon,
  rightIcon: RightIcon,
  iconSize = 18,
  iconProps,
  numberOfLines,
  emptyTextPlaceholder,
  onPress,
  onLayout,
  children,
}: LabelProps) {
  const icon = (Icon: IconComponent) => (
    <View style={styles.icon}>
      <Icon width={iconSize} height={iconSize} {...iconProps} />
    </View>
  );
  // The last `|| text` brings back a 0 that has no placeholder: 0 with '-' shows '-', while 0
  // alone stays a number and goes through `numberText`.
  const shown = text || emptyTextPlaceholder || text;
  const content = (
    <>
      {LeftIcon && icon(LeftIcon)}
      <Text
        style={withFace(styles.text, typeStyle(type), style)}
        numberOfLines={numberOfLines}
        onLayout={onLayout}
      >
        {typeof shown === 'number' ? numberText(shown) : shown}
        {children}
      </Text>
      {RightIcon && icon(RightIcon)}
    </>
  );
  // Without `onPress` the row is a plain View, so that a Pressable around it, such as Button's,
  // gets the touch.
  return onPress ? (
    <Pressable style={[styles.row, containerStyle]} onPress={onPress} hitSlop={8} accessibilityRole="button">
      {content}
    </Pressable>
  ) : (
    <View style={[styles.row, containerStyle]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  icon: { marginHorizontal: 5 },
  text: {
    color: defaultTheme.colors.Black,
    textAlign: 'left',
    flexShrink: 1,
    // A browser would let a word that is longer than its line run out of it.
    minWidth: 0,
    includeFontPadding: false,
  },
});
