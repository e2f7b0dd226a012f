/*
 * Draws a pressable box around a `Label`, with the look that `type` picks from a table. Styles are
 * stacked so that later ones win: base box, corner radius, look, the caller's `style`, then the
 * pressed and disabled dimming. The label's props are gathered once, so the spoken name and the
 * visible text both follow an override in `labelAdditionalProps`.
 */
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label, type LabelProps } from './Label';

const { colors } = defaultTheme;

const blueText: TextStyle = { color: colors.NeonBlue, fontSize: 15 };
const leftText: TextStyle = { ...blueText, textAlign: 'left' };

/**
 * A look's box comes after the computed radius in the style stack, so the accordion keeps its 14
 * whatever `rounded` says. The text colour given here also tints the icons.
 */
const looks: Record<string, { box: ViewStyle; text: TextStyle }> = {
  primary: {
    box: { borderColor: colors.NeonBlue, backgroundColor: colors.NeonBlue },
    text: { color: colors.White, fontSize: 16 },
  },
  secondary: { box: { borderColor: colors.NeonBlue, backgroundColor: colors.White }, text: blueText },
  accordion: {
    box: { borderWidth: 0, backgroundColor: colors.HawkesBlue, borderRadius: 14 },
    text: leftText,
  },
  dateTime: { box: { borderColor: colors.RoyalBlue, backgroundColor: colors.White }, text: blueText },
  text: {
    box: {
      borderColor: colors.Gray72,
      backgroundColor: colors.White,
      paddingLeft: 15,
      justifyContent: 'flex-start',
    },
    text: leftText,
  },
  link: { box: { borderWidth: 0 }, text: { ...blueText, textDecorationLine: 'underline' } },
  delete: {
    box: { borderColor: colors.FormErrorRed, backgroundColor: colors.White },
    text: { color: colors.FormErrorRed, fontSize: 16 },
  },
};

/**
 * Types that are round unless `rounded` says otherwise. Their radius of 25 is half the height of
 * 50, which makes each end a half circle; other types get 10.
 */
const actions = ['primary', 'secondary', 'delete'];

export interface ButtonProps {
  /** primary, secondary, accordion, dateTime, text, link or delete; anything else leaves the look to `style`. */
  type?: string;
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** Buttons that do something have round ends; those that show a value or open something are boxes. */
  rounded?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textType?: LabelProps['type'];
  leftIcon?: LabelProps['leftIcon'];
  rightIcon?: LabelProps['rightIcon'];
  /**
   * Spread over the label's own props, so an `iconProps` here replaces the tint from the look as a
   * whole; the two aren't merged.
   */
  labelAdditionalProps?: LabelProps;
  /** Wins over everything else: `disabled` here blocks presses without dimming. */
  buttonAdditionalProps?: PressableProps;
  /** Caption on the top border. */
  title?: string;
}

export function Button({
  type = '',
  text,
  onPress,
  disabled = false,
  rounded = actions.includes(type),
  style,
  textStyle,
  textType = 'descriptionMedium',
  leftIcon,
  rightIcon,
  labelAdditionalProps,
  buttonAdditionalProps,
  title,
}: ButtonProps) {
  // The own-property check keeps a type such as "toString" from finding a member that every object
  // inherits. An unknown or empty type gives undefined, and the look is then skipped.
  const look = Object.hasOwn(looks, type) ? looks[type] : undefined;
  // The icons take the look's text colour, for example white on a primary button. Without a look
  // no fill is passed, and the caller has to bring one.
  const label: LabelProps = {
    text,
    leftIcon,
    rightIcon,
    type: textType,
    style: textStyle,
    numberOfLines: 2,
    iconProps: look && { fill: String(look.text.color) },
    ...labelAdditionalProps,
  };
  // Title and text are joined for the screen reader: "Date" and "Today" become "Date, Today", and
  // a missing part leaves no stray comma. A `style` inside `buttonAdditionalProps` would replace
  // the whole stack, height and dimming included. With a look, the text style comes from the look
  // and `textStyle`; without one, it comes from the gathered label props.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[title, label.text].filter(Boolean).join(', ')}
      onPress={onPress}
      disabled={disabled}
      style={({ pressed }) => [
        styles.box,
        { borderRadius: rounded ? 25 : 10 },
        look?.box,
        style,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
      {...buttonAdditionalProps}
    >
      {title ? (
        <View style={styles.caption} pointerEvents="none">
          <Label text={title} style={styles.captionText} />
        </View>
      ) : null}
      <Label
        {...label}
        containerStyle={[styles.label, label.containerStyle]}
        style={[styles.text, look ? [look.text, textStyle] : label.style]}
      />
    </Pressable>
  );
}

/**
 * Two lines of 22 take 44 of the 48 left inside the borders. The caption is lifted by 10 to
 * straddle the top border, and its white ground covers the line behind the words.
 */
const styles = StyleSheet.create({
  box: {
    height: 50,
    borderWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1 },
  /** Lets two lines fit into the button's height. */
  text: { lineHeight: 22, textAlign: 'center' },
  caption: { position: 'absolute', top: -10, left: 10, paddingHorizontal: 1, backgroundColor: colors.White },
  captionText: { color: colors.Black, fontSize: 12, textAlign: 'left' },
});
