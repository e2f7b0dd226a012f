import { numberText, readNumber } from '@/core/records/numbers';

/** An amount for its field: as it was typed, or as a Turkish reader writes what the service sent. */
export const shownAmount = (value: number | string | null | undefined): string =>
  typeof value === 'number' ? numberText(value) : (value ?? '');

/** The amount as the service reads it: "2,5" goes out as "2.5". Nothing when it can't be read as a number. */
export function sentAmount(typed: string): string | undefined {
  const value = readNumber(typed);
  return value === undefined ? undefined : String(value ?? '');
}
