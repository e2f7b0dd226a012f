import { useState } from 'react';
import {
  type GestureResponderEvent,
  PixelRatio,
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

/** Each type's box; a browser lets a caller change its single corners only where it is a registered style. */
const boxes = StyleSheet.create({
  primary: { borderColor: colors.NeonBlue, backgroundColor: colors.NeonBlue },
  secondary: { borderColor: colors.NeonBlue, backgroundColor: colors.White },
  accordion: { borderWidth: 0, backgroundColor: colors.HawkesBlue, borderRadius: 14 },
  dateTime: { borderColor: colors.RoyalBlue, backgroundColor: colors.White },
  text: {
    borderColor: colors.Gray72,
    backgroundColor: colors.White,
    paddingLeft: 15,
    justifyContent: 'flex-start',
  },
  link: { borderWidth: 0, minWidth: 44 },
  delete: { borderColor: colors.FormErrorRed, backgroundColor: colors.White },
});
type Look = keyof typeof boxes;

const texts: Record<Look, TextStyle> = {
  primary: { color: colors.White, fontSize: 16 },
  secondary: blueText,
  accordion: leftText,
  dateTime: blueText,
  text: leftText,
  link: { ...blueText, textDecorationLine: 'underline' },
  delete: { color: colors.FormErrorRed },
};

const isLook = (type: string): type is Look => Object.hasOwn(boxes, type);

const LINE = 22;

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
  labelAdditionalProps?: LabelProps;
  /** Wins over everything else: `disabled` here blocks presses without dimming. */
  buttonAdditionalProps?: PressableProps;
  /** Caption on the top border. */
  title?: string;
}

/** Blocks a button and leaves it fainter than `disabled` does. */
export const fadedUnless = (enabled: boolean): ButtonProps => ({
  style: !enabled && styles.faded,
  buttonAdditionalProps: { disabled: !enabled },
});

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
  const look = isLook(type) ? type : undefined;
  const label: LabelProps = {
    text,
    leftIcon,
    rightIcon,
    type: textType,
    style: textStyle,
    numberOfLines: 2,
    iconProps: look && { fill: String(texts[look].color) },
    ...labelAdditionalProps,
  };
  // Two full-sized lines would reach the round ends. Once smaller, a caption stays so, even if it then fits one line.
  const [wrapped, setWrapped] = useState<LabelProps['text']>(null);
  const isWrapped = rounded && wrapped === label.text;
  const mayWrap = rounded && String(label.text).includes(' ');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[title, label.text].filter(Boolean).join(', ')}
      onPress={onPress}
      disabled={disabled}
      style={({ pressed }) => [
        styles.box,
        rounded && styles.rounded,
        look && boxes[look],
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
        style={[
          styles.text,
          look && texts[look],
          isWrapped && styles.smaller,
          look ? textStyle : label.style,
        ]}
        onLayout={
          mayWrap
            ? ({ nativeEvent }) =>
                nativeEvent.layout.height > 1.5 * LINE * PixelRatio.getFontScale() && setWrapped(label.text)
            : undefined
        }
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 50,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
  },
  rounded: { borderRadius: 25 },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
  faded: { opacity: 0.3 },
  label: { flexShrink: 1 },
  /** Lets two lines fit into the button's least height. */
  text: { lineHeight: LINE, textAlign: 'center' },
  smaller: { fontSize: 13, lineHeight: 17 },
  caption: { position: 'absolute', top: -10, left: 10, paddingHorizontal: 1, backgroundColor: colors.White },
  captionText: { color: colors.Black, fontSize: 12, textAlign: 'left' },
});
