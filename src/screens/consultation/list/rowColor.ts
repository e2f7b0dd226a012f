import type { PolyclinicListItem } from './visits';

/** The service leaves out what it has nothing to say of; null is something said. */
const isGiven = (row: PolyclinicListItem, field: 'randevu' | 'oncelik') => field in row && row[field] !== '';

const APPOINTMENT = '#DFFF00';
const EMERGENCY = '#2E2EFE';

/** What a patient's row is marked with, from the strongest rule down. */
const rules: readonly [color: string, applies: (row: PolyclinicListItem) => boolean][] = [
  ['#40E0D0', ({ pelkEkRandevu }) => pelkEkRandevu === 1],
  [APPOINTMENT, (row) => isGiven(row, 'randevu') && row.randevu !== 0],
  [APPOINTMENT, ({ randevuTipi }) => randevuTipi === 10 || randevuTipi === 11],
  ['#F4A460', ({ muayeneTipi }) => muayeneTipi === 6],
  ['#C2AD00', ({ muayeneTipi }) => muayeneTipi === 4],
  ['#843179', (row) => isGiven(row, 'oncelik')],
  [
    '#FA8072',
    ({ odemeTuruId, hastaGelisSinifTuru }) =>
      odemeTuruId === 2 || hastaGelisSinifTuru === 2 || hastaGelisSinifTuru === 5,
  ],
  [EMERGENCY, ({ randevuTipi, randevu }) => randevuTipi === 6 || (randevuTipi === 9 && randevu === 0)],
  ['#990033', ({ vakaTuru }) => vakaTuru === 5],
  [EMERGENCY, ({ poliklinikAcilHastaNakilId = 0 }) => poliklinikAcilHastaNakilId > 0],
];

/** None for a patient of whom nothing special is to be told. */
export const getColorText = (row: PolyclinicListItem): string | undefined =>
  rules.find(([, applies]) => applies(row))?.[0];

const WARNED_CASES: readonly unknown[] = [3, 16, 28];

/** Of the case type's line. */
export const isWarnedCase = ({ vakaTuru }: PolyclinicListItem) => WARNED_CASES.includes(vakaTuru);
