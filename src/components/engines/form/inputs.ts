import type { SearchKind } from '@/components/widgets/pickers/searchKinds';
import { type Id, idOf, idsOf, includesId, isEmpty, isSameId } from '@/core/records/values';

export { type Id, idOf, idsOf, includesId, isEmpty };

/** What a form holds: one flat record under the service's own names. */
export type Inputs = Record<string, unknown>;

export interface Choice {
  id: Id;
  adi: string;
}

/** What every field can say of itself. */
interface FieldBase {
  /** The input that the field shows and writes. */
  key: string;
  /** Text key or finished text; so is `heading`. */
  title?: string;
  /** A caption above the field, for the group that starts with it. */
  heading?: string;
  /** Stands below the field in small type. */
  hint?: string;
  required?: boolean;
  /** While false, the field is no part of the form. */
  visible?: (inputs: Inputs) => boolean;
}

/** What a control gets. It knows its field and its value, and no screen. */
export interface ControlProps<Options = object> {
  field: FieldBase & Options;
  title: string;
  value: unknown;
  /** The value that the field came with. */
  stored: unknown;
  /** Writes the field's own input. */
  write: (value: unknown) => void;
  /** Empty, unless `readsOthers` in FormFields.tsx names the field. */
  inputs: Inputs;
  /** Writes several inputs at once. */
  change: (patch: Inputs) => void;
  choices: readonly Choice[];
  /** The value can't be sent as it is: drawn as an error. */
  invalid: boolean;
  /** Nothing is written; controls that look as if they took something say so. */
  readOnly?: boolean;
}

export interface SearchOptions {
  search: SearchKind;
  /** The input that keeps the picked record's name, so that it shows again on another page. */
  name: string;
}

/** What a pick makes of the held value. */
export type WriteRule = (held: unknown, picked: Id) => unknown;

/** A held value in a field for text. */
export const textOf = (value: unknown) => (isEmpty(value) || Number.isNaN(value) ? '' : String(value));

/** Marks are 1 and 0, which the service also sends as text. */
export const isTicked = (value: unknown) => Boolean(idOf(value)) && idOf(value) !== '0';

/** Takes the picked id out of the list, or puts it at the end. */
export const toggle: WriteRule = (held, picked) => {
  const ids = idsOf(held);
  const others = ids.filter((id) => !isSameId(id, picked));
  return others.length < ids.length ? others : [...ids, picked];
};

/**
 * For findings of which one, `id`, says that there is nothing to report: it takes the place of all others, and a second
 * press empties the list. The others drop it only if it `yields`.
 */
export const alone =
  (id: Id, { yields = false } = {}): WriteRule =>
  (held, picked) => {
    if (isSameId(picked, id)) return includesId(held, id) ? [] : [picked];
    const next = idsOf(toggle(held, picked));
    return yields && includesId(next, picked) ? next.filter((other) => !isSameId(other, id)) : next;
  };

export const replace: WriteRule = (_held, picked) => picked;

/** For single choices that the service keeps as a list. */
export const only: WriteRule = (_held, picked) => [picked];

/** A second press takes the choice back; what the service then wants differs by form. */
export const replaceOr =
  (cleared: unknown): WriteRule =>
  (held, picked) =>
    String(idOf(held)) === String(picked) ? cleared : picked;

type Condition = (inputs: Inputs) => boolean;

// For fields that depend on others: `visible: isSet('adliVaka')`, `visible: holds('aliskanliklarList', 3)`.

/** Ticked or filled in; for a list, not empty. A code, which can be 0, is asked for by `holds`. */
export const isSet =
  (key: string): Condition =>
  ({ [key]: value }) =>
    Array.isArray(value) ? value.length > 0 : isTicked(value);

export const holds =
  (key: string, id: Id): Condition =>
  (inputs) =>
    includesId(inputs[key], id);

export const all =
  (...conditions: Condition[]): Condition =>
  (inputs) =>
    conditions.every((isMet) => isMet(inputs));

export const any =
  (...conditions: Condition[]): Condition =>
  (inputs) =>
    conditions.some((isMet) => isMet(inputs));
