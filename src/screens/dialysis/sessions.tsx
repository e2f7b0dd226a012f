/*
 * Describes the dialysis session list: the row and parameter types, the filter lines with the
 * criteria they make, and the request for one page. The filter draws `filterLines`, while
 * `criteriaLines` turns the applied values into the criteria given to `loadSessions`.
 */
import {
  acceptanceLine,
  inquiredPeriod,
  patientNumberLines,
  searchLine,
} from '@/components/engines/filters/inquiryLines';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { staffName } from '@/core/records/person';
import { asked, type FilterItem, listBody, type SortOption } from '@/core/service/query';
import { listPage } from '@/core/service/usePages';

/** A patient's appointment for a dialysis session, or the session itself. */
export interface DialysisSessionItem {
  /** The referral to the dialysis unit. */
  id?: number;
  hastaGelisId?: number;
  birimId?: number;
  hastaGelisKodu?: number | string;
  kabul?: boolean | number;
  hastaAdiSoyadi?: string;
  sevkTarihi?: string;
  seansRandevu?: { seans?: { sonlandi?: boolean | number } | null } | null;
}

/** With which a patient of the list is opened. */
export interface DialysisDetailParams {
  hastaGelisId: number;
  birimSevkId: number;
  klinikId: number;
  hastaGelisKodu: number | string;
  data: DialysisSessionItem;
}

const accepted = acceptanceLine();

const lines = {
  unit: searchLine({
    searchType: 'cons_polyclinic_dialysis',
    texts: ['Birim', 'SelectUnit', 'SearchUnit'],
    // `IN` takes a list, so unit 12 is sent as [12].
    criterion: ({ id }) => asked('birimId', [id], { operator: 'IN' }),
  }),
  doctor: searchLine({
    searchType: 'dialysis_doctor',
    texts: ['Doctor', 'SelectDoctor', 'SearchDoctor'],
    nameOf: staffName,
    // The doctor search depends on the unit chosen in the line above, and gets 0 while there is
    // none.
    context: ({ unit }) => ({ birimSevkId: (unit as SearchRow | undefined)?.id ?? 0 }),
    criterion: ({ id }) => asked('personelId', id),
  }),
  ...patientNumberLines,
  ...inquiredPeriod('sevkTarihi'),
};

/** Drawn last, the acceptance is sent first. */
export const filterLines = { ...lines, accepted };
/**
 * The same lines as above: keys keep the order they are added in, and that order is the whole
 * difference.
 */
export const criteriaLines = { accepted, ...lines };

export const loadSessions = (filter: readonly FilterItem[], { value }: SortOption, page: number) =>
  listPage<DialysisSessionItem>(
    'dialysis/list/sessionAppointmentAcceptances',
    listBody([...filter], [value], 100),
    page,
  );
