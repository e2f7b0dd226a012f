import { numberText, readNumber } from '@/core/records/numbers';
import { TextField } from '../../TextField';
import type { ControlProps } from '../inputs';

interface NumberOptions {
  keyboard?: 'numeric' | 'number-pad';
  /** Takes no text that is no number. */
  strict?: boolean;
  /** False in narrow cells, which have no room for it. */
  clearIcon?: boolean;
}

/** Keeps what is typed as text; whether that is a number shows at once and counts when the form is sent. */
export function NumberControl({ field, title, value, write, invalid }: ControlProps<NumberOptions>) {
  return (
    <TextField
      name={field.key}
      errors={invalid ? { [field.key]: { type: 'number' } } : undefined}
      keyboardType={field.keyboard ?? 'numeric'}
      placeholder={title}
      clearIcon={field.clearIcon}
      value={typeof value === 'number' ? numberText(value) : ((value as string | null) ?? '')}
      onChangeText={(text) => {
        if (!field.strict || readNumber(text) !== undefined) write(text);
      }}
    />
  );
}
