/*
 * Binds a text field to react-hook-form. The controller supplies the value, and every change goes
 * to the form first and then to the caller's `onChangeText`. Typing and clearing share that one
 * route, while the box itself is drawn by `FieldFrame`.
 */
import {
  type Control,
  type FieldErrors,
  type FieldPath,
  type FieldValues,
  get,
  type RegisterOptions,
  useController,
} from 'react-hook-form';
import { defaultTheme } from '@/core/theme';
import { FieldFrame, type FieldProps } from './FieldFrame';

const { colors } = defaultTheme;

export interface FormTextFieldProps<Values extends FieldValues> extends FieldProps {
  control: Control<Values>;
  name: FieldPath<Values>;
  rules?: RegisterOptions<Values, FieldPath<Values>>;
  errors?: FieldErrors<Values>;
  /** Gets the form's value. */
  onBlur?: (text: string) => void;
}

export function FormTextField<Values extends FieldValues>({
  control,
  name,
  rules,
  errors,
  onChangeText,
  onBlur,
  outlineColor,
  ...props
}: FormTextFieldProps<Values>) {
  const { field } = useController({ control, name, rules });
  // A missing or null form value shows as an empty text, while the number 0 becomes '0' and counts
  // as filled.
  const text = String(field.value ?? '');
  // `get` follows a path, so an error nested under a name such as 'items.0.title' is found, too.
  const error = get(errors, name) as { message?: string } | undefined;
  const change = (next: string) => {
    field.onChange(next);
    onChangeText?.(next);
  };
  return (
    <FieldFrame
      {...props}
      text={text}
      inputRef={field.ref}
      accessibilityLabel={props.accessibilityLabel ?? props.label ?? props.placeholder ?? name}
      outlineColor={outlineColor ?? (text ? colors.NeonBlue : colors.Silver)}
      labelColor={colors.Grey}
      color={text ? colors.NeonBlue : colors.Black}
      hasError={error !== undefined}
      errorMessage={error?.message}
      clearable
      onClear={() => change('')}
      onChangeText={change}
      onLeave={() => {
        onBlur?.(text);
        field.onBlur();
      }}
    />
  );
}
