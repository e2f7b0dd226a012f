import { useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import { numberText, readNumber } from '@/core/records/numbers';
import type { ControlProps } from '../inputs';

interface NumberOptions {
  keyboard?: 'numeric' | 'number-pad';
  /** Takes no text that is no number. */
  strict?: boolean;
  /** Sent as a number, and as 0 when nothing is typed; other fields send what was typed. */
  counted?: boolean;
  /** Holds whole units, such as millilitres or pieces: "1.500" has to be written as "1500". 'unknown': or as "1,500". */
  whole?: boolean | 'unknown';
  /** An emptied field holds 0, and shows it. */
  emptiesToZero?: boolean;
  /** Takes the place of any higher number. */
  maximum?: number;
  /** The least and the highest number from which the form can work something out; a stored one has to lie there, too. */
  range?: readonly [number, number];
  /** False in narrow cells, which have no room for it. */
  clearIcon?: boolean;
}

/** Keeps what is typed as text; whether that is a number shows at once and counts when the form is sent. */
export function NumberControl({
  field,
  title,
  value,
  stored,
  write,
  invalid,
  readOnly,
}: ControlProps<NumberOptions>) {
  const { strict, counted, emptiesToZero, maximum = Number.POSITIVE_INFINITY } = field;
  const [typed, setTyped] = useState<string>();
  const take = (text: string) => {
    const read = readNumber(text);
    if (strict && read === undefined) return;
    if (emptiesToZero && read === null) return write(0);
    if (Number(read) > maximum) return write(maximum);
    // Some fields start with a zero that people type behind.
    const kept = counted || value === 0 ? text.replace(/^0+(?=\d)/, '') : text;
    setTyped(kept);
    write(kept);
  };
  // Of whole units "1.500" is named as an error: written "1,500" it would be another number.
  const isTyped = typeof value === 'string' && (value === typed || (field.whole && value !== stored));
  return (
    <TextField
      name={field.key}
      errors={invalid ? { [field.key]: { type: 'number' } } : undefined}
      keyboardType={field.keyboard ?? 'numeric'}
      placeholder={title}
      clearIcon={field.clearIcon}
      value={isTyped ? value : numberText(value as number | string | null | undefined)}
      onChangeText={take}
      editable={!readOnly}
    />
  );
}
