import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';

/**
 * What the record holds for these fields: a form then sends its own part of the record and no other. A question that it
 * doesn't answer starts at `preset`, or open.
 */
export function answersTo(fields: readonly FormItemDescriptor[], record: Inputs, preset?: 0): Inputs {
  const blank: Partial<Record<FormItemDescriptor['kind'], unknown>> = { check: 0, text: '' };
  return Object.fromEntries(
    fields.filter(({ key }) => key).map(({ key, kind }) => [key, record[key] ?? blank[kind] ?? preset]),
  );
}
