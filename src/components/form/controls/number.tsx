import { numberText } from '@/core/records/numbers';
import { TextField } from '../../TextField';
import type { ControlProps } from '../inputs';

/** Keeps what is typed as text; whether that is a number shows at once and counts when the form is sent. */
export function NumberControl({
  field,
  title,
  value,
  write,
  invalid,
}: ControlProps<{ keyboard?: 'numeric' | 'number-pad' }>) {
  return (
    <TextField
      name={field.key}
      errors={invalid ? { [field.key]: { type: 'number' } } : undefined}
      keyboardType={field.keyboard ?? 'numeric'}
      placeholder={title}
      value={typeof value === 'number' ? numberText(value) : ((value as string | null) ?? '')}
      onChangeText={write}
    />
  );
}
