/*
 * Offers one component for two kinds of text field and picks by `control`: with it the form holds
 * the value, without it the caller or a local state does. The plain kind turns its value, errors
 * and callbacks into what `FieldFrame` draws.
 */
import { type ReactElement, type Ref, useState } from 'react';
import type { FieldErrors, FieldValues } from 'react-hook-form';
import type { TextInput } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { FieldFrame, type FieldProps } from './FieldFrame';
import { FormTextField, type FormTextFieldProps } from './FormTextField';

const { colors } = defaultTheme;

interface PlainTextFieldProps extends FieldProps {
  control?: undefined;
  name?: string;
  errors?: FieldErrors;
  value?: string | number | null;
  clearIcon?: boolean;
  onClear?: () => void;
  /** Gets the text last typed, which is empty while nothing was typed. */
  onBlur?: (text: string) => void;
  onEndEditing?: (event: { nativeEvent: { text: string } }) => void;
  textColor?: string;
  /** For a screen that moves the focus here. */
  inputRef?: Ref<TextInput>;
}

/**
 * `control?: undefined` in the plain props lets the check of `control` tell the two kinds apart.
 */
type TextFieldProps<Values extends FieldValues> = PlainTextFieldProps | FormTextFieldProps<Values>;

/** The one text field: plain, with its value held by the screen, or bound to a form by `control`. */
export function TextField<Values extends FieldValues>(props: FormTextFieldProps<Values>): ReactElement;
export function TextField(props: PlainTextFieldProps): ReactElement;
export function TextField<Values extends FieldValues>(props: TextFieldProps<Values>) {
  return props.control ? <FormTextField {...props} /> : <PlainTextField {...props} />;
}

function PlainTextField({
  name,
  errors,
  clearIcon = true,
  onClear,
  onChangeText,
  onBlur,
  onEndEditing,
  outlineColor = colors.Silver,
  textColor,
  ...props
}: PlainTextFieldProps) {
  const [typed, setTyped] = useState('');
  // The mere presence of `value` decides: passing `value={undefined}` shows an empty field, not
  // the local text. Without the prop the field keeps its own text.
  const text = 'value' in props ? String(props.value ?? '') : typed;
  const error = name ? errors?.[name] : undefined;
  const filledColor = textColor || text ? colors.NeonBlue : undefined;
  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
  };
  return (
    <FieldFrame
      {...props}
      text={text}
      accessibilityLabel={props.accessibilityLabel ?? (props.label || props.placeholder || name)}
      outlineColor={outlineColor}
      labelColor={filledColor ?? colors.Grey}
      color={filledColor ?? colors.Black}
      hasError={error !== undefined}
      errorMessage={error?.message?.toString()}
      clearable={clearIcon}
      onClear={() => {
        // Clearing empties the local text, then calls `onClear` and last `onChangeText` with '',
        // so a caller that passes both hears twice.
        setTyped('');
        onClear?.();
        onChangeText?.('');
      }}
      onChangeText={change}
      onLeave={() => {
        // The two callbacks can differ: with a given value of '12' and nothing typed, `onBlur`
        // gets '' and `onEndEditing` gets '12'.
        onBlur?.(typed);
        onEndEditing?.({ nativeEvent: { text } });
      }}
    />
  );
}
