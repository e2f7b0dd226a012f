import { numberText, readNumber } from '@/core/records/numbers';
import { TextField } from '../../TextField';
import type { ControlProps } from '../inputs';

interface NumberOptions {
  keyboard?: 'numeric' | 'number-pad';
  /** Takes no text that is no number. */
  strict?: boolean;
  /** Sent as a number, and as 0 when nothing is typed; other fields send what was typed. */
  counted?: boolean;
  /** Takes the place of any higher number. */
  maximum?: number;
  /** False in narrow cells, which have no room for it. */
  clearIcon?: boolean;
}

/** Keeps what is typed as text; whether that is a number shows at once and counts when the form is sent. */
export function NumberControl({
  field,
  title,
  value,
  write,
  invalid,
  readOnly,
}: ControlProps<NumberOptions>) {
  const { strict, counted, maximum = Number.POSITIVE_INFINITY } = field;
  const take = (text: string) => {
    const read = readNumber(text);
    if (strict && read === undefined) return;
    // Some fields start with a zero that people type behind.
    write(Number(read) > maximum ? maximum : counted || value === 0 ? text.replace(/^0+(?=\d)/, '') : text);
  };
  return (
    <TextField
      name={field.key}
      errors={invalid ? { [field.key]: { type: 'number' } } : undefined}
      keyboardType={field.keyboard ?? 'numeric'}
      placeholder={title}
      clearIcon={field.clearIcon}
      value={numberText(value as number | string | null | undefined)}
      onChangeText={take}
      editable={!readOnly}
    />
  );
}
