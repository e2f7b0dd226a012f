import { type ReactNode, type Ref, useState } from 'react';
import {
  type KeyboardTypeOptions,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { IconComponent } from '../basics/Label';
import { withFace } from '../basics/typography';
import { takesCodes } from '../layers/focus';
import { CoveredInput, type CoveredInputProps } from './CoveredInput';
import { type OnEntry, useEntry } from './useEntry';

const { colors } = defaultTheme;

/** What both kinds of text field take and hand on to the drawing. */
export interface FieldProps
  extends Omit<
    CoveredInputProps,
    | 'ref'
    | 'value'
    | 'style'
    | 'onBlur'
    | 'onEndEditing'
    | 'returnKeyType'
    | 'keyboardType'
    | 'selectionColor'
    | 'staysOnReturn'
  > {
  /** The caption: inside the box while it is empty, on its border otherwise. */
  placeholder?: string;
  /** Takes the place of the caption. */
  label?: string;
  /** Stands in an empty read-only field, whose caption then stays on the border. */
  prompt?: string;
  keyboardType?: KeyboardTypeOptions;
  disabled?: boolean;
  /** For a masked text that may be somebody else's: there is no way to show it. */
  neverShown?: boolean;
  /** For a field that codes are read into; without it, a code that comes behind another takes its place. */
  onEntry?: OnEntry;
  /** Code after code is read here: neither a hand reader's return key nor a message takes the focus for good. */
  codesFollow?: boolean;
  /** Called when a read-only field is pressed. */
  onPress?: () => void;
  leftIcon?: IconComponent;
  rightIcon?: IconComponent;
  righIconPress?: () => void;
  outlineColor?: string;
  style?: StyleProp<TextStyle>;
}

interface FrameProps extends Omit<FieldProps, 'outlineColor'> {
  text: string;
  labelColor: string;
  color: string;
  outlineColor: string;
  errorMessage?: string;
  hasError: boolean;
  clearable: boolean;
  onClear: () => void;
  onLeave: () => void;
  inputRef?: Ref<TextInput>;
}

const textKeys = [
  'color',
  'fontFamily',
  'fontSize',
  'fontWeight',
  'letterSpacing',
  'lineHeight',
  'textAlign',
];

/** Callers give one style; its text part belongs to the text, the rest to the box. */
function splitStyle(style: StyleProp<TextStyle>): [ViewStyle, TextStyle] {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const isText = ([key]: [string, unknown]) => textKeys.includes(key);
  return [
    Object.fromEntries(entries.filter((entry) => !isText(entry))),
    Object.fromEntries(entries.filter(isText)),
  ];
}

/** In the browser a press beside a text would otherwise take the focus from it before it counts. */
export const keepFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

function Slot({
  icon: Icon,
  fill,
  label,
  onPress,
}: {
  icon: IconComponent;
  fill?: string;
  label?: string;
  onPress?: () => void;
}) {
  const drawing = <Icon width={20} height={20} fill={fill} />;
  return onPress ? (
    <Pressable
      style={styles.slot}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={label}
      {...keepFocus}
    >
      {drawing}
    </Pressable>
  ) : (
    <View style={styles.slot} pointerEvents="none">
      {drawing}
    </View>
  );
}

/** Draws the outlined box with its floating caption. A read-only field is text in that box, so that it grows with it. */
export function FieldFrame({
  text,
  placeholder,
  label = placeholder,
  prompt,
  labelColor,
  color,
  outlineColor,
  errorMessage,
  hasError,
  clearable,
  onClear,
  onLeave,
  onFocus,
  onChangeText,
  onEntry = (entry, isRead) => isRead && entry !== text && onChangeText?.(entry),
  codesFollow = false,
  onPress,
  editable = true,
  disabled = false,
  multiline,
  secureTextEntry = false,
  neverShown = false,
  leftIcon,
  rightIcon,
  righIconPress,
  style,
  inputRef,
  accessibilityLabel,
  testID,
  ...input
}: FrameProps) {
  const isScanned = rightIcon === Icons.Barcode;
  const { hear, endsCode } = useEntry(text, onEntry);
  const [focused, setFocused] = useState(false);
  const [passwordShown, setPasswordShown] = useState(false);
  if (neverShown && passwordShown) setPasswordShown(false);
  const masked = secureTextEntry && !passwordShown;
  const shown = masked ? '•'.repeat(text.length) : text;
  const [boxStyle, textStyle] = splitStyle(style);
  const canType = editable && !disabled;
  const floating = focused || text !== '' || prompt !== undefined;
  const caption = focused && errorMessage ? errorMessage : label;
  const name = accessibilityLabel ?? label;
  const outline = hasError ? colors.FormErrorRed : focused ? colors.NeonBlue : outlineColor;
  const typed = withFace(styles.text, textStyle, { color });

  let rightSlot: ReactNode = null;
  if (secureTextEntry && !neverShown) {
    rightSlot = (
      <Slot
        icon={Icons.PasswordVisible}
        fill={passwordShown ? colors.NeonBlue : colors.Silver}
        label={passwordShown ? 'Şifreyi gizle' : 'Şifreyi göster'}
        onPress={() => setPasswordShown(!passwordShown)}
      />
    );
  } else if (rightIcon) {
    // A field that is typed in and its scanner must not bear the same name.
    const iconName = isScanned ? t('BarcodeRead') : name;
    rightSlot = <Slot icon={rightIcon} label={iconName} onPress={righIconPress} />;
  } else if (clearable && canType) {
    rightSlot = <Slot icon={Icons.Close} fill={colors.Grey} label="Temizle" onPress={onClear} />;
  }

  // A button inside a button is out of a screen reader's reach.
  const twoButtons = !editable && Boolean(onPress && righIconPress);
  const content = (
    <>
      {leftIcon && <Slot icon={leftIcon} />}
      {editable ? (
        <CoveredInput
          ref={codesFollow ? takesCodes : inputRef}
          accessibilityRole="text"
          accessibilityLabel={name}
          accessibilityHint={errorMessage}
          testID={testID}
          multiline={multiline}
          {...input}
          {...{ 'aria-invalid': hasError }}
          value={text}
          editable={canType}
          secureTextEntry={masked}
          selectionColor="gray"
          onChangeText={(next) => {
            onChangeText?.(next);
            if (isScanned) hear(next);
          }}
          staysOnReturn={codesFollow ? endsCode : undefined}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => {
            setFocused(false);
            onLeave();
          }}
          style={[typed, styles.input, leftIcon && styles.besideIcon, multiline && styles.lines]}
        />
      ) : (
        <Text style={[typed, styles.readOnly, leftIcon && styles.besideIcon, !shown && styles.prompt]}>
          {shown || prompt}
        </Text>
      )}
      {!twoButtons && rightSlot}
      {caption ? (
        <View
          pointerEvents="none"
          style={[
            styles.caption,
            floating
              ? [styles.floating, { backgroundColor: boxStyle.backgroundColor ?? colors.AliceBlue }]
              : [styles.resting, { left: leftIcon ? 44 : 14, right: rightSlot && !twoButtons ? 44 : 14 }],
          ]}
        >
          <Text
            numberOfLines={floating ? 1 : 2}
            style={withFace(floating ? styles.smallCaption : styles.bigCaption, {
              color: hasError ? colors.FormErrorRed : focused ? colors.NeonBlue : labelColor,
            })}
          >
            {caption}
          </Text>
        </View>
      ) : null}
    </>
  );

  const box = [
    styles.box,
    { borderColor: outline },
    focused && { boxShadow: `0 0 0 1px ${outline}` },
    boxStyle,
    disabled && styles.disabled,
  ];
  if (editable) return <View style={box}>{content}</View>;

  const spoken = [name, shown].filter(Boolean).join(', ');
  const button = (
    <Pressable
      style={twoButtons ? styles.besideButton : box}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={spoken}
      testID={testID}
    >
      {content}
    </Pressable>
  );
  if (twoButtons)
    return (
      <View style={box}>
        {button}
        {rightSlot}
      </View>
    );
  return onPress ? (
    button
  ) : (
    // Read as one, unless that would put a button inside it out of reach.
    <View
      style={box}
      role="group"
      accessible={!righIconPress && !secureTextEntry}
      accessibilityLabel={spoken}
    >
      {content}
    </View>
  );
}

/** A phone's field grows with its lines by itself. */
const growsInBrowser = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : undefined;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginTop: 9,
    marginBottom: 3,
    borderWidth: 1,
    borderRadius: 15,
    backgroundColor: colors.AliceBlue,
  },
  disabled: { opacity: 0.5 },
  text: { fontSize: 16, includeFontPadding: false },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 14,
    paddingVertical: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  lines: { paddingTop: 16, paddingBottom: 12, textAlignVertical: 'top', ...growsInBrowser },
  readOnly: { flex: 1, paddingHorizontal: 14, paddingVertical: 12 },
  prompt: { color: colors.DimGray },
  /** Where the resting caption begins, too. */
  besideIcon: { paddingLeft: 0 },
  besideButton: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  slot: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  caption: { position: 'absolute' },
  resting: { top: 0, height: 54, justifyContent: 'center' },
  floating: { top: -9, left: 10, maxWidth: '90%', paddingHorizontal: 4, borderRadius: 4 },
  smallCaption: { fontSize: 12, lineHeight: 16 },
  bigCaption: { fontSize: 15, lineHeight: 20 },
});
