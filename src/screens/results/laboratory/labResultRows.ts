import { formatDate } from '@/core/records/dates';
import type { EnumItem } from '@/core/records/person';
import { byAlphabet } from '@/core/texts';

/** One test of one tube as the service sends it. */
export interface TubeTest {
  tetkik?: EnumItem;
  sonuc?: string | null;
  /** As reported, where that differs. */
  sonucByRapor?: string | null;
  minDeger?: string | null;
  maxDeger?: string | null;
  unite?: string;
  sonucTarihi?: string;
  sonucIsaret?: number | null;
  sonucIsaretByRapor?: { id?: number | null } | null;
  lisHastaTup?: { lisTup?: EnumItem };
}

export interface LabResultRecord {
  lisHastaTupTetkik?: TubeTest;
  oncekiSonucList?: TubeTest[] | null;
}

/** The colours of a value above its reference range, below it, and within. */
export const renk = { kirmizi: 'RedLid', mavi: 'BlueLid', default: 'DefaultLid' } as const;
export type Range = (typeof renk)[keyof typeof renk];

/** One result as the screens show it. */
export interface LabResultRow {
  baslik: string;
  sonuc: string;
  referans: string;
  unite: string;
  tarih: string;
  /** Day and time: several results of a day are common. */
  zaman?: string;
  seviye: number | null | undefined;
  tupAdi: string;
  renk: Range;
  oncekiSonucList: LabResultRow[];
}

/** The number that a laboratory text begins with: "5,2 H" is 5.2; "<0,5" and "Negatif" are none. */
export function leadingNumber(text: string | number | null | undefined): number | undefined {
  const number = Number.parseFloat(String(text ?? '').replace(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}

/** The service's level codes: slightly or far, up or down. */
export const seviye = [
  { key: 'MediumLevelVector', range: renk.default },
  { key: 'LowLevelArrowDown', range: renk.mavi },
  { key: 'LowLevelArrowUp', range: renk.kirmizi },
  { key: 'HighLevelArrowUp', range: renk.kirmizi },
  { key: 'HighLevelArrowDown', range: renk.mavi },
] as const;

/** Stand before the least and the most that a device can measure: "<0,01", "≥ 350". */
const LESS_THAN = /^\s*(<=?|≤)/;
const MORE_THAN = /^\s*(>=?|≥)/;
/** "5-10" cells in a field, "1/640": no single number. */
const SPAN = /^\s*[\d.,]+\s*[-–/:]\s*\d/;

/**
 * A number without the bound that it would cross counts as within. What a word means only the laboratory knows, and so it is
 * with all that has no bounds.
 */
function rangeOf(value: string, { minDeger, maxDeger }: TubeTest, level: LabResultRow['seviye']): Range {
  const number = leadingNumber(value.replace(LESS_THAN, '').replace(MORE_THAN, ''));
  const min = leadingNumber(minDeger);
  const max = leadingNumber(maxDeger);
  if (number === undefined || (min === undefined && max === undefined))
    return seviye[level ?? -1]?.range ?? renk.default;
  const lowest = min ?? Number.NEGATIVE_INFINITY;
  const highest = max ?? Number.POSITIVE_INFINITY;
  if (LESS_THAN.test(value)) return number <= lowest ? renk.mavi : renk.default;
  if (MORE_THAN.test(value)) return number >= highest ? renk.kirmizi : renk.default;
  if (number > highest) return renk.kirmizi;
  if (number < lowest) return renk.mavi;
  return SPAN.test(value) ? (seviye[level ?? -1]?.range ?? renk.default) : renk.default;
}

function rowOf(test: TubeTest, earlier: TubeTest[] = []): LabResultRow {
  const { tetkik, minDeger, maxDeger, unite, sonucTarihi, lisHastaTup } = test;
  const sonuc = String(test.sonucByRapor ?? test.sonuc ?? '');
  const level = test.sonucIsaretByRapor?.id ?? test.sonucIsaret;
  return {
    baslik: tetkik?.adi ?? '',
    sonuc,
    referans: `${minDeger ?? ''} - ${maxDeger ?? ''}`,
    unite: unite ?? '',
    tarih: formatDate(sonucTarihi) ?? '',
    zaman: sonucTarihi,
    seviye: level,
    tupAdi: lisHastaTup?.lisTup?.adi ?? '',
    renk: rangeOf(sonuc, test, level),
    oncekiSonucList: earlier.map((former) => rowOf(former)),
  };
}

/** By tube, and within a tube by test. */
export const labResultRows = (records: readonly LabResultRecord[]): LabResultRow[] =>
  records
    .map(({ lisHastaTupTetkik = {}, oncekiSonucList }) => rowOf(lisHastaTupTetkik, oncekiSonucList ?? []))
    .sort((a, b) => byAlphabet(a.tupAdi, b.tupAdi) || byAlphabet(a.baslik, b.baslik));
