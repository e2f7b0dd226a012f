import { sliderFlaw } from '@/components/widgets/inputs/SliderComponent';
import { INPUT_VALIDATORS } from '@/core/codes';
import { numberFlaw, readNumber, thousandsFlaw, withPoint } from '@/core/records/numbers';
import { isSame } from '@/core/records/values';
import { filterMembers, mapMembers } from '@/core/service/nulls';
import { ask } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { rangeOf } from './controls/slider';
import { type FormItemDescriptor, shownFields } from './fields';
import { type Inputs, idOf, idsOf, includesId, isEmpty } from './inputs';

const { required, minLength } = INPUT_VALIDATORS;

type NumberField = Extract<FormItemDescriptor, { kind: 'number' }>;

function typedFlaw({ whole, range }: NumberField, typed: string | number): string | undefined {
  const flaw = whole && thousandsFlaw(typed);
  const other = whole === 'unknown' ? ` ya da ${String(typed).trim().replace('.', ',')}` : '';
  return numberFlaw(typed, range?.[0], range?.[1]) ?? (flaw ? flaw + other : undefined);
}

/**
 * What keeps a field from being sent, in words for the user. Number fields hold what was typed, be it a number or not.
 * A value that is as it was `stored` has no flaw, unless the field names a range.
 */
export function flawOf(field: FormItemDescriptor, inputs: Inputs, stored: Inputs = {}): string | undefined {
  const value = inputs[field.key];
  if (isEmpty(value)) return field.required ? required.required.message : undefined;
  const isRanged = field.kind === 'number' && field.range !== undefined;
  if (value === stored[field.key] && !isRanged) return undefined;
  if (field.kind === 'number') return typedFlaw(field, value as string | number);
  if (field.kind === 'slider' && typeof value === 'string') return sliderFlaw(value, rangeOf(field));
  if (field.kind === 'text' && String(value).length < (field.minLength ?? 0))
    return minLength(field.minLength ?? 0).minLength.message;
  return field.kind === 'text' && field.whole ? thousandsFlaw(String(value)) : undefined;
}

export const openFields = (fields: readonly FormItemDescriptor[], inputs: Inputs, stored?: Inputs) =>
  fields.filter((field) => flawOf(field, inputs, stored) !== undefined);

/** Whether the form can be sent; the user is told of the fields that keep it from being sent. */
export function isInOrder(fields: readonly FormItemDescriptor[], inputs: Inputs, stored?: Inputs): boolean {
  const open = openFields(fields, inputs, stored);
  if (open.length === 0) return true;
  const titles = open.map(({ title = '' }) => `${t(title)},`).join('');
  ask('Uyarı', `Aşağıdaki alanları kontrol ediniz: [${titles}]`, [{ text: 'Ok', type: 'Cancel' }]);
  return false;
}

/** The inputs that belong to a field, with what each holds once it is emptied. What is worked out is worked out anew. */
function inputsOf(field: FormItemDescriptor, held: unknown): Inputs {
  const { key } = field;
  const isList = Array.isArray(held);
  switch (field.kind) {
    case 'check':
    case 'tick':
      return { [key]: isList ? [] : 0 };
    case 'checks':
      return Object.fromEntries(field.inputs.map((name) => [name, field.holdsId ? undefined : 0]));
    case 'pick':
      return {
        [key]: field.several || isList ? [] : null,
        ...Object.fromEntries(Object.values(field.explained ?? {}).map((name) => [name, ''])),
      };
    case 'text':
    case 'number':
    case 'slider':
      return { [key]: '' };
    case 'search':
      return { [key]: null, [field.name]: '' };
    case 'date':
    case 'time':
    case 'question':
    case 'lookup':
    case 'faces':
    case 'value':
      return { [key]: null };
    case 'label':
    case 'guide':
    case 'bar':
    case 'gap':
      return {};
  }
}

/** Words that belong to a choice show only while it is held. */
const isUnexplained = (field: FormItemDescriptor, inputs: Inputs, name: string) =>
  field.kind === 'pick' &&
  Object.entries(field.explained ?? {}).some(
    ([id, key]) => key === name && !includesId(inputs[field.key], id),
  );

/** A form's fields, as they are asked for with what it holds. */
type Asked = (inputs: Inputs) => readonly FormItemDescriptor[];

const shownInputs = (asked: Asked, inputs: Inputs) =>
  new Set(
    shownFields(asked(inputs), inputs).flatMap((field) =>
      Object.keys(inputsOf(field, undefined)).filter((name) => !isUnexplained(field, inputs, name)),
    ),
  );

/**
 * What the user has taken back is taken back: choices that a second press has taken out, and inputs that only the user's own
 * change has hidden, are empty, as a `blank` record has them. The form itself keeps what is hidden, so that a second change of
 * mind brings it back. What was hidden in the record as it was `stored`, and is as it was, stays.
 */
export function withoutTakenBack(
  asked: Asked,
  inputs: Inputs,
  stored: Inputs = {},
  blank: Inputs = {},
): Inputs {
  const shown = shownInputs(asked, inputs);
  const wereShown = shownInputs(asked, stored);
  const sent = { ...inputs };
  for (const field of [...asked(stored), ...asked(inputs)])
    for (const [key, empty] of Object.entries(inputsOf(field, inputs[field.key]))) {
      const none = isEmpty(blank[key]) || blank[key] === 0 ? (blank[key] ?? empty) : empty;
      if (!shown.has(key)) {
        if (wereShown.has(key) || !isSame(inputs[key], stored[key])) sent[key] = none;
      } else if (field.kind === 'pick' && inputs[key] === null) {
        sent[key] = isEmpty(stored[key]) ? stored[key] : none;
      }
    }
  return sent;
}

/** A number that nobody has changed goes back as it came; so does one that was mistyped and then hidden. */
function sentNumber(field: FormItemDescriptor, value: unknown, stored: unknown): unknown {
  if (field.kind !== 'number' && field.kind !== 'slider') return value;
  const counted = field.kind === 'number' && field.counted;
  if (value === stored) return counted && value === '' ? 0 : value;
  if (typeof value !== 'string') return counted ? (value ?? 0) : value;
  if (field.kind === 'slider' || typedFlaw(field, value)) return sentNumber(field, stored, stored);
  return counted ? (readNumber(value) ?? 0) : withPoint(value);
}

/** The inputs with their numbers as the service reads them, and all else as it is. */
export function withSentNumbers(
  fields: readonly FormItemDescriptor[],
  inputs: Inputs,
  stored: Inputs = {},
): Inputs {
  const sent = { ...inputs };
  for (const field of fields) {
    const { key } = field;
    if (key in sent) sent[key] = sentNumber(field, sent[key], stored[key]);
  }
  return sent;
}

function sentValue(field: FormItemDescriptor | undefined, value: unknown) {
  if (!field) return value;
  if (Array.isArray(value)) return idsOf(value);
  if (field.kind === 'pick') return idOf(value);
  return field.kind === 'search' && value ? { id: idOf(value) } : value;
}

/**
 * The body for the service: codes and listed records as ids, searched records as `{ id }`, numbers with a point. What no
 * field holds goes as it is; inputs whose name ends in "Exclude" are for the screen alone.
 */
export function sentInputs(fields: readonly FormItemDescriptor[], inputs: Inputs, stored?: Inputs): Inputs {
  const byKey = new Map(fields.map((field) => [field.key, field]));
  const sent = withSentNumbers(fields, inputs, stored);
  return filterMembers(
    mapMembers(sent, (value, key) => sentValue(byKey.get(key), value)),
    (key) => !key.endsWith('Exclude'),
  );
}
