/*
 * Shows a form field's value in a text box and passes each edit straight to `write`, with no
 * checks or trimming.
 */
import { TextField } from '../../TextField';
import type { ControlProps } from '../inputs';

interface TextOptions {
  height?: number;
  oneLine?: boolean;
  /** False in narrow cells, which have no room for it. */
  clearIcon?: boolean;
}

/**
 * A falsy value, such as null or the number 0, shows as an empty box, while the text "0" stays
 * visible.
 */
export function TextControl({ field, title, value, write }: ControlProps<TextOptions>) {
  return (
    <TextField
      multiline={!field.oneLine}
      placeholder={title}
      clearIcon={field.clearIcon}
      value={value ? String(value) : ''}
      onChangeText={write}
      style={field.height ? { minHeight: field.height } : undefined}
    />
  );
}
