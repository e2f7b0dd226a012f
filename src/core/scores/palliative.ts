import { readNumber } from '@/core/records/numbers';

type ChosenId = number | string | null | undefined;

/** Points by the chosen entry of a code list; -1 when none of its entries is chosen. */
const pointsOf = (table: Readonly<Record<number, number>>) => (id: ChosenId) =>
  table[readNumber(id) ?? Number.NaN] ?? -1;

const performance = pointsOf({ 6: 2.5, 7: 2.5, 8: 2.5, 9: 4, 10: 4, 11: 4 });

export function parametrePuanHesapla(id: ChosenId): number {
  const value = readNumber(id);
  return typeof value === 'number' && value <= 5 ? 0 : performance(id);
}

export const oralAlimPuanHesapla = pointsOf({ 1: 2.5, 2: 1, 3: 0 });
export const odemPuanHesapla = pointsOf({ 1: 1, 2: 0 });
export const istirahatDispnesiPuanHesapla = pointsOf({ 1: 3.5, 2: 0 });
export const deliryumPuanHesapla = pointsOf({ 1: 4, 2: 0 });
