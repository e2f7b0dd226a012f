import { TextField } from '../../TextField';
import type { ControlProps } from '../inputs';

export function TextControl({ field, title, value, write }: ControlProps<{ height?: number }>) {
  return (
    <TextField
      multiline
      placeholder={title}
      value={value ? String(value) : ''}
      onChangeText={write}
      style={field.height ? { minHeight: field.height } : undefined}
    />
  );
}
