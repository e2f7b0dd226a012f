import type { Field } from '@/components/form/fields';
import type { Inputs } from '@/components/form/inputs';

/** A card that nobody ticked says so; a question that nobody answered has no answer. */
const blank: Partial<Record<Field['kind'], unknown>> = { check: 0, text: '' };

/** What the record holds for these fields: a form then sends its own part of the record and no other. */
export const answersTo = (fields: readonly Field[], record: Inputs): Inputs =>
  Object.fromEntries(
    fields.filter(({ key }) => key).map(({ key, kind }) => [key, record[key] ?? blank[kind]]),
  );
