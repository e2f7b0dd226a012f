import { dateOf } from '../engine/clock';
import type { Admission } from '../hospital';

/** From so many years of age on: centimetres and kilograms. */
const growth: [years: number, boy: number, kilo: number][] = [
  [0, 50, 3.1],
  [0.5, 69, 8.3],
  [1, 76, 10],
  [2, 88, 12.5],
  [3, 96, 14.5],
  [4, 104, 16.5],
  [5, 112, 19.5],
  [7, 122, 23],
  [9, 134, 29],
  [12, 150, 41],
  [14, 163, 52],
  [16, 171, 61],
];

/** A patient's height and weight, the same in every record. */
export function sizeOf({ hasta, muracaatTarihi, yas }: Admission) {
  if (yas >= 18) {
    const boy = (hasta.kimlik.cinsiyet.id === 1 ? 167 : 155) + ((hasta.id * 7) % 16);
    return { boy, kilo: Math.round((21 + ((hasta.id * 5) % 11)) * (boy / 100) ** 2) };
  }
  const lived = dateOf(muracaatTarihi).getTime() - dateOf(hasta.kimlik.dogumTarihi).getTime();
  const years = yas || lived / (365 * 86_400_000);
  const [, boy, kilo] = growth.findLast(([from]) => years >= from) ?? [0, 50, 3.1];
  return { boy, kilo };
}
