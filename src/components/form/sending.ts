import { INPUT_VALIDATORS } from '@/core/codes';
import { readNumber } from '@/core/records/numbers';
import { nullsOf } from '@/core/service/nulls';
import { ask, notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import type { Field } from './fields';
import { type Inputs, idOf, idsOf } from './inputs';
import type { HeldForm } from './useFormState';

export const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

const { required, minLength } = INPUT_VALIDATORS;

/** What keeps a field from being sent, in words for the user. Number fields hold what was typed, be it a number or not. */
export function flawOf(field: Field, inputs: Inputs): string | undefined {
  const value = inputs[field.key];
  if (isEmpty(value)) return field.required ? required.required.message : undefined;
  if (field.kind === 'number' && readNumber(value as string | number) === undefined)
    return 'Sayı olarak okunamıyor';
  if (field.kind === 'text' && String(value).length < (field.minLength ?? 0))
    return minLength(field.minLength ?? 0).minLength.message;
  return undefined;
}

export const openFields = (fields: readonly Field[], inputs: Inputs) =>
  fields.filter((field) => flawOf(field, inputs) !== undefined);

/** Whether the form can be sent; the user is told of the fields that keep it from being sent. */
export function isInOrder(fields: readonly Field[], inputs: Inputs): boolean {
  const open = openFields(fields, inputs);
  if (open.length === 0) return true;
  const titles = open.map(({ title = '' }) => `${t(title)},`).join('');
  ask('Uyarı', `Aşağıdaki alanları kontrol ediniz: [${titles}]`, [{ text: 'Ok', type: 'Cancel' }]);
  return false;
}

/**
 * Whether the user has answered or typed anything besides the inputs `beside`; the user is told if not. What was
 * taken back is 0, too, but questions and scored choices have 0 as an answer.
 */
export function isAnswered(
  fields: readonly Field[],
  { inputs, touched }: HeldForm,
  beside: readonly string[],
): boolean {
  const takesZero = (field: Field) => field.kind === 'question' || (field.kind === 'pick' && !field.rule);
  const zeros = new Set(fields.filter(takesZero).map(({ key }) => key));
  const answered = [...touched].some(
    (key) => !beside.includes(key) && !isEmpty(inputs[key]) && (inputs[key] !== 0 || zeros.has(key)),
  );
  if (!answered) notice('Uyarı', 'Lütfen en az bir alan doldurunuz.');
  return answered;
}

function sentValue(field: Field | undefined, value: unknown) {
  if (Array.isArray(value)) return idsOf(value);
  if (field?.kind === 'pick') return idOf(value);
  if (field?.kind === 'search' && value) return { id: idOf(value) };
  if (field?.kind !== 'number') return value;
  if (field.counted) return readNumber(value as string | number | null) ?? 0;
  return typeof value === 'string' ? value.trim().replace(',', '.') : value;
}

/**
 * The body for the service: codes and listed records as ids, searched records as `{ id }`, numbers with a point.
 * Inputs whose name ends in "Exclude" are for the screen alone.
 */
export function sentInputs(fields: readonly Field[], inputs: Inputs): Inputs {
  const byKey = new Map(fields.map((field) => [field.key, field]));
  const sent = Object.fromEntries(
    Object.entries(inputs)
      .filter(([key]) => !key.endsWith('Exclude'))
      .map(([key, value]) => [key, sentValue(byKey.get(key), value)]),
  );
  return { ...nullsOf(inputs), ...sent };
}
