import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';

/** In the scored lists an entry's id is its points; an item without a choice counts 0. */
export const pointsOf = (inputs: Inputs, key: string): number => {
  const chosen = inputs[key];
  return chosen === null || chosen === undefined || chosen === '' ? 0 : Number(chosen) || 0;
};

export const sumOf = (inputs: Inputs, items: readonly FormItemDescriptor[]): number =>
  items.reduce((sum, { key }) => sum + pointsOf(inputs, key), 0);
