import { type FilterItem, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { listPage } from '@/core/service/usePages';
import { isFoundBy } from '@/core/texts';

/** A patient with imaging orders in one unit. */
export interface RadiologyPatientItem {
  hastaGelisId?: number;
  birimSevkId?: number;
  hastaAdiSoyAdi?: string;
  hastaGeliskodu?: number | string;
  yas?: number | string;
  yapanBirimAdi?: string;
  hastaTuru?: string;
  oncelikOrder?: number;
  covidTaniAdet?: number;
  siraNo?: number | string | null;
  protokolNo?: number | string | null;
}

/** With which a patient of the radiology list is opened. */
export interface RadiologyDetailParams {
  hastaGelisId: number;
  birimSevkId: number;
  data: RadiologyPatientItem;
  /** What the list is narrowed to. */
  filter: { startDate: string; endDate: string; yapanBirimId?: number };
}

/** By their ids, which stand for the days of referral: a row has no day. */
export const loadPatients = (
  filter: readonly FilterItem[],
  page: number,
  direction?: SortOrder['direction'],
) =>
  listPage<RadiologyPatientItem>(
    'radiology/list/radiologyPatients',
    listBody([...filter], sortBy('id', direction), 100),
    page,
  );

export const byProcessNumber = (patients: readonly RadiologyPatientItem[]) =>
  [...patients].sort((a, b) => Number(a.hastaGeliskodu ?? 0) - Number(b.hastaGeliskodu ?? 0));

/** By a part of the name or of the process number. */
export const isSearched = (
  { hastaAdiSoyAdi = '', hastaGeliskodu = '' }: RadiologyPatientItem,
  text: string,
) => text === '' || String(hastaGeliskodu).includes(text.trim()) || isFoundBy(hastaAdiSoyAdi, text);

/** A kind of patient comes before others only in its own place of the order. */
const priorities: Readonly<Record<string, readonly [order: number, name: string]>> = {
  ACIL_YATAN: [1, 'Acil yatan'],
  ACIL: [2, 'Acil'],
  ONCELIKLI: [3, 'Öncelikli'],
  YATAN: [4, 'Yatan'],
};

export function priorityOf({ hastaTuru = '', oncelikOrder }: RadiologyPatientItem): string | undefined {
  const [order, name] = priorities[hastaTuru] ?? [];
  return order === oncelikOrder ? name : undefined;
}
