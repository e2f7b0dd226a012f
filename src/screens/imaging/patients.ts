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

export const loadPatients = (filter: readonly FilterItem[], page: number) =>
  listPage<RadiologyPatientItem>(
    'radiology/list/radiologyPatients',
    listBody([...filter], sortBy('id'), 100),
    page,
  );

/** The service lists these patients by id, the earliest first; a row has no day, so that order stands for it. */
export function inOrder(patients: readonly RadiologyPatientItem[], { property, direction }: SortOrder) {
  const keyOf = ({ hastaGeliskodu }: RadiologyPatientItem) =>
    property === 'sevkTarihi' ? 0 : Number(hastaGeliskodu ?? 0);
  const sign = direction === 'DESC' ? -1 : 1;
  const byId = direction === 'DESC' ? [...patients].reverse() : [...patients];
  return byId.sort((a, b) => sign * (keyOf(a) - keyOf(b)));
}

/** By a part of the name or of the process number. */
export const isSearched = (
  { hastaAdiSoyAdi = '', hastaGeliskodu = '' }: RadiologyPatientItem,
  text: string,
) => text === '' || String(hastaGeliskodu).includes(text) || isFoundBy(hastaAdiSoyAdi, text);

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
