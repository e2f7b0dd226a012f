import type { DateRange } from '@/components/engines/filters/DateRangeFilter';
import type { Staff } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type ListQuery, listBody, type SortOption } from '@/core/service/query';
import { recordOf } from '@/core/service/recordOf';
import { isFoundBy } from '@/core/texts';
import { applied, momentCriterion } from '../moments';

const emptyAtMinimum = true;

/** What is measured of an arriving person: record field, text key and the range that can be entered. */
export const vitals = [
  { field: 'ates', caption: 'Degree', minimumValue: 20, maximumValue: 50, step: 0.1 },
  { field: 'nabiz', caption: 'Pulse', minimumValue: 10, maximumValue: 300, step: 1 },
  {
    field: 'tansiyonBuyuk',
    caption: 'BigTension',
    minimumValue: 0,
    maximumValue: 300,
    step: 1,
    emptyAtMinimum,
  },
  {
    field: 'tansiyonKucuk',
    caption: 'SmallTension',
    minimumValue: 0,
    maximumValue: 200,
    step: 1,
    emptyAtMinimum,
  },
  { field: 'solunum', caption: 'Respiration', minimumValue: 0, maximumValue: 130, step: 1, emptyAtMinimum },
  {
    field: 'saturasyon',
    caption: 'Saturation',
    minimumValue: 50,
    maximumValue: 100,
    step: 1,
    typedMinimum: 1,
  },
] as const;

export type Vitals = Partial<Record<(typeof vitals)[number]['field'], number | null>>;

export interface Triage extends Vitals {
  id: number;
  tcKimlikNo?: string;
  adi?: string;
  soyadi?: string;
  tarih?: string;
  /** 1 male, 2 female */
  cinsiyet?: number;
  yas?: number;
  /** A key of `TriageTypeEnum`. */
  triaj?: number;
  personel?: Staff;
  sikayet?: string;
  agriSiddeti?: number;
}

export const loadTriage = (id: number) =>
  recordOf(HttpClient.Get<Triage>(servicePath`patientAssent/get/patientTriage?id=${id}`));

export interface TriageFilter extends DateRange {
  /** Only what the signed-in user has entered. */
  own: boolean;
  code: number;
}

const order = (label: string, property: string, direction: 'ASC' | 'DESC'): SortOption => ({
  key: label,
  label,
  value: { property, direction },
});

/** Ids grow with the time of arrival. */
export const triageSorts = [
  order('SortDateAscOnTop', 'id', 'ASC'),
  order('SortDateDescOnTop', 'id', 'DESC'),
  order('SortAlphabeticAsc', 'adi', 'ASC'),
  order('SortAlphabeticDesc', 'adi', 'DESC'),
] as const;

export const triageQuery = (
  { own, start, end, code }: TriageFilter,
  identityNumber: string,
  userId: number | undefined,
  sort: SortOption,
): ListQuery =>
  listBody(
    [
      ...(own ? [criterion('ekul.kullanici.id', userId, applied)] : []),
      momentCriterion('tarih', start, '>='),
      momentCriterion('tarih', end, '<='),
      criterion('triaj', code, { type: 'String', operator: 'LIKE', ...applied }),
      ...(identityNumber ? [criterion('tcKimlikNo', identityNumber, { type: 'String', ...applied })] : []),
    ],
    [sort.value],
    100,
  );

const isName = (text: string) => /\p{L}/u.test(text);

/**
 * The identity number that the list is asked for: a whole one counts at once and stays while it is being changed;
 * an empty field and a name end it.
 */
export function identityNumberOf(typed: string, former: string): string {
  if (/^\d{11}$/.test(typed)) return typed;
  return typed === '' || isName(typed) ? '' : former;
}

/** A typed name is looked for among the listed people. */
export const searchTriages = (rows: readonly Triage[], typed: string): readonly Triage[] =>
  isName(typed)
    ? rows.filter(({ adi = '', soyadi = '' }) => isFoundBy(`${adi} ${soyadi}`, typed.trim()))
    : rows;
