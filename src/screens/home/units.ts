import type { Unit } from '@/core/records/person';

/** A unit as the unit search returns it. */
export type UnitItem = Unit & { id: number };

/** One unit as picked in a filter, or the units of the dashboard. */
export type ChosenUnit = UnitItem | UnitItem[] | undefined;

export const unitList = (unit: ChosenUnit): UnitItem[] =>
  Array.isArray(unit) ? unit : unit?.id === undefined ? [] : [unit];

export const unitIds = (unit: ChosenUnit): number[] => unitList(unit).map(({ id }) => id);
