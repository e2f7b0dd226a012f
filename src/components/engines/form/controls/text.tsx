import type { FieldProps } from '@/components/widgets/inputs/FieldFrame';
import { TextField } from '@/components/widgets/inputs/TextField';
import { type ControlProps, textOf } from '../inputs';

interface TextOptions extends Pick<FieldProps, 'keyboardType' | 'autoFocus' | 'maxLength'> {
  height?: number;
  oneLine?: boolean;
  /** Fewer letters can't be sent. */
  minLength?: number;
  /** As for a number of whole units, where other texts are taken, too. */
  whole?: boolean;
  /** False in narrow cells, which have no room for it. */
  clearIcon?: boolean;
}

export function TextControl({ field, title, value, write, invalid, readOnly }: ControlProps<TextOptions>) {
  return (
    <TextField
      name={field.key}
      errors={invalid ? { [field.key]: { type: 'minLength' } } : undefined}
      multiline={!field.oneLine}
      placeholder={title}
      clearIcon={field.clearIcon}
      keyboardType={field.keyboardType}
      autoFocus={field.autoFocus}
      maxLength={field.maxLength}
      value={textOf(value)}
      onChangeText={write}
      editable={!readOnly}
      style={field.height ? { minHeight: field.height } : undefined}
    />
  );
}
