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

/** Stands before the most that a device can measure: ">350", "≥ 350". */
const MORE_THAN = /^\s*(>=?|≥)/;

/** A value without a number, or without the bound it would cross, counts as within. */
export function rangeOf(value: unknown, min: unknown, max: unknown): Range {
  const text = String(value ?? '');
  const measured = text.replace(MORE_THAN, '');
  const [number, lowest, highest] = [measured, min, max].map((one) => leadingNumber(one as string));
  if (number === undefined) return renk.default;
  if (measured !== text) return highest !== undefined && number >= highest ? renk.kirmizi : renk.default;
  if (highest !== undefined && number > highest) return renk.kirmizi;
  return lowest !== undefined && number < lowest ? renk.mavi : renk.default;
}

function rowOf(test: TubeTest, earlier: TubeTest[] = []): LabResultRow {
  const { tetkik, minDeger, maxDeger, unite, sonucTarihi, lisHastaTup } = test;
  const sonuc = String(test.sonucByRapor ?? test.sonuc ?? '');
  return {
    baslik: tetkik?.adi ?? '',
    sonuc,
    referans: `${minDeger ?? ''} - ${maxDeger ?? ''}`,
    unite: unite ?? '',
    tarih: formatDate(sonucTarihi) ?? '',
    zaman: sonucTarihi,
    seviye: test.sonucIsaretByRapor?.id ?? test.sonucIsaret,
    tupAdi: lisHastaTup?.lisTup?.adi ?? '',
    renk: rangeOf(sonuc, minDeger, maxDeger),
    oncekiSonucList: earlier.map((former) => rowOf(former)),
  };
}

/** By tube, and within a tube by test. */
export const labResultRows = (records: readonly LabResultRecord[]): LabResultRow[] =>
  records
    .map(({ lisHastaTupTetkik = {}, oncekiSonucList }) => rowOf(lisHastaTupTetkik, oncekiSonucList ?? []))
    .sort((a, b) => byAlphabet(a.tupAdi, b.tupAdi) || byAlphabet(a.baslik, b.baslik));
