import type { DateRange } from '@/components/engines/filters/DateRangeFilter';
import { arrivals } from '@/components/engines/filters/period';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { parseDate, today } from '@/core/records/dates';
import type { PolyclinicRow } from '@/core/records/polyclinic';
import { isEmpty } from '@/core/records/values';
import {
  asked,
  CORE_ENUM,
  criterion,
  type FilterItem,
  type SortOrder,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';

/** A referral to a polyclinic, as its lists show it. */
export interface PolyclinicListItem extends PolyclinicRow {
  id: number;
  birimSevkId?: number;
  hastaGelisId: number;
  hastaGelisKodu?: number | string;
  hastaAdiSoyadi?: string;
  hastaYasi?: number | string;
  siraNo?: number | string;
  /** There is none before the acceptance. */
  poliklinikId?: number | null;
  muayeneTipi?: number | string | null;
  vakaTuru?: number;
  sevkTarihi?: string;
  birimAdi?: string;
  personelAdiSoyadi?: string;
  konsultasyonIsteyenBirim?: string;
  pelkEkRandevu?: number;
  randevu?: number | string | null;
  randevuTipi?: number;
  oncelik?: number | string | null;
  odemeTuruId?: number;
  hastaGelisSinifTuru?: number;
  poliklinikAcilHastaNakilId?: number;
}

export interface VisitFilter extends DateRange {
  /** The patient's name, as it is typed above the list. */
  name: string;
  identityNumber: string;
  processNumber: string;
  firstName: string;
  surname: string;
  /** Empty for both. */
  accepted: '' | '1' | '0';
  unit?: SearchRow;
  doctor?: SearchRow;
  assistant?: SearchRow;
  observation?: number;
  observationUnit?: number;
  triage?: number;
  examinationType?: number;
}

export const todaysVisits = (opened = today()): VisitFilter => ({
  ...arrivals(opened),
  name: '',
  identityNumber: '',
  processNumber: '',
  firstName: '',
  surname: '',
  accepted: '',
});

const CONSULTATION = 6;
const SHORTEST_NAME = 3;

/** A search for one or two letters would find nearly everybody. */
export const isSearchable = (name: string) => name === '' || name.length >= SHORTEST_NAME;

const numbers = ['identityNumber', 'processNumber'] as const;
const names = ['name', 'firstName', 'surname'] as const;

/** What is entered last counts: it empties these others. */
const replaced: Partial<Record<keyof VisitFilter, readonly (keyof VisitFilter)[]>> = {
  identityNumber: ['processNumber', ...names],
  processNumber: ['identityNumber', ...names],
  name: numbers,
  firstName: ['name', ...numbers],
  surname: ['name', ...numbers],
  unit: numbers,
  doctor: numbers,
  assistant: numbers,
  observation: numbers,
  observationUnit: numbers,
  triage: numbers,
  accepted: numbers,
  examinationType: numbers,
};

/** What changes in the filter when this is entered. */
export function entered(change: Partial<VisitFilter>): Partial<VisitFilter> {
  const set = Object.keys(change).filter((name) => !isEmpty(change[name as keyof VisitFilter]));
  const others = set.flatMap((name) => replaced[name as keyof VisitFilter] ?? []);
  return { ...Object.fromEntries(others.map((name) => [name, ''])), ...change };
}

type Entry = FilterItem | false;

const text = (property: string, value: string, extras: Partial<FilterItem> = {}): Entry =>
  value !== '' && asked(property, value, { type: 'String', operator: 'LIKE', ...extras });

const searched = { filterType: 'filterBar', isEnum: false, index: 6 };

const ofStaff = ({ doctor, assistant }: VisitFilter): Entry[] => [
  doctor !== undefined && asked('personelId', doctor.id),
  assistant !== undefined && asked('poliklinik.asistan.id', assistant.id),
];
const ofUnit = ({ unit }: VisitFilter): Entry => unit !== undefined && asked('birimId', unit.id);
const ofAcceptance = ({ accepted }: VisitFilter): Entry =>
  accepted !== '' && asked('kabul', accepted, { type: `${CORE_ENUM}VarYok`, isEnum: true });
const ofIdentity = ({ identityNumber }: VisitFilter, extras = {}): Entry =>
  identityNumber !== '' && asked('hastaTcKimlikNo', identityNumber, { type: 'string', ...extras });
const ofName = ({ name }: VisitFilter): Entry =>
  name.length >= SHORTEST_NAME && text('hastaAdiSoyadi', `%${name}`, searched);

const moment = (value: string, operator: FilterItem['operator'], extras: Partial<FilterItem>) =>
  asked('sevkTarihi', value, { type: 'date', operator, ...extras });

/** A number finds its patient on whichever day. */
function consultationCriteria(filter: VisitFilter): Entry[] {
  const { identityNumber, processNumber, start, end } = filter;
  const isoOf = (value: string) => ({ date: parseDate(value)?.toISOString() });
  const period = [moment(start, '>=', isoOf(start)), moment(end, '<=', isoOf(end))];
  return [
    ofAcceptance(filter),
    asked('muayeneTipi', CONSULTATION, { type: 'String', operator: 'LIKE' }),
    ofUnit(filter),
    ...ofStaff(filter),
    ofIdentity(filter),
    // A text without leading digits becomes null, which no patient has.
    processNumber !== '' && asked('hastaGelisKodu', Number.parseInt(processNumber, 10)),
    ...(identityNumber || processNumber ? [] : period),
    ofName(filter),
  ];
}

/** Codes of the observation states. */
const OBSERVED = 1;
const OBSERVED_BEFORE = 2;
const NOT_OBSERVED = 3;
const OBSERVED_LONG = 4;

function ofObservation({ observation, start, end }: VisitFilter): Entry[] {
  const isPresent = observation === OBSERVED || observation === OBSERVED_LONG;
  return [
    (isPresent || observation === OBSERVED_BEFORE || observation === NOT_OBSERVED) &&
      asked('poliklinik.musahadeyeAlindi', observation === NOT_OBSERVED ? null : 1, {
        type: `${CORE_ENUM}EvetHayir`,
        isEnum: true,
        index: 1,
      }),
    (isPresent || observation === NOT_OBSERVED) &&
      asked('poliklinik.musahadeCikisTarihi', null, { type: 'date', isEnum: true, index: 2 }),
    observation === OBSERVED_LONG && asked('musahadeDurum', OBSERVED_LONG, { type: 'int', index: 3 }),
    // Whoever is under observation now may have come days ago.
    !isPresent && moment(start, '>=', { index: 2 }),
    !isPresent && moment(end, '<=', { index: 3 }),
  ];
}

/** The process number counts before the identity number, and either before all else but the name. */
function polyclinicCriteria(filter: VisitFilter): Entry[] {
  const { processNumber, identityNumber, observationUnit, examinationType, triage } = filter;
  if (processNumber) return [asked('hastaGelisKodu', processNumber, { index: 1 }), ofName(filter)];
  if (identityNumber) return [ofIdentity(filter, { index: 5 }), ofName(filter)];
  const [observed = false, ...stay] = ofObservation(filter);
  return [
    observationUnit !== undefined && asked('pol.musahadeBirim.id', observationUnit),
    observed,
    ofUnit(filter),
    ...ofStaff(filter),
    ofAcceptance(filter),
    examinationType !== undefined &&
      asked('muayeneTipi', examinationType, { type: 'String', operator: 'LIKE' }),
    ...stay,
    triage !== undefined &&
      asked('triaj', triage, { type: `${ZUVIK_ENUM}TriajKodu`, isEnum: true, index: 3 }),
    ofName(filter),
    text('hastaAdi', filter.firstName && `%${filter.firstName}`, searched),
    text('hastaSoyadi', filter.surname && `%${filter.surname}%`, { index: 7 }),
  ];
}

/** Examined by the polyclinic itself, and not in dialysis, a ward or a consultation. */
const EXAMINATIONS = [1, 2, 3, 7, 8];

const isExamination = ({ muayeneTipi }: PolyclinicListItem) =>
  muayeneTipi === undefined || EXAMINATIONS.includes(Number(muayeneTipi));

/** The consultations asked of the polyclinics (1), the polyclinics' own patients (2), one admission's consultations (4). */
export type Step = 1 | 2 | 4;

export interface VisitList {
  path: string;
  /** Nothing while the list has too little to go by. */
  criteria: (filter: VisitFilter, admissionId?: number) => FilterItem[] | undefined;
  limit: number;
  /** A page that lacks a row is the last one. */
  fullPages?: boolean;
  sort?: SortOrder[];
  shows: (row: PolyclinicListItem) => boolean;
  /** For a list whose rows are not referrals themselves. */
  referralOf?: (row: ConsultationItem) => PolyclinicListItem;
}

/** A consultation holds its referral; its own id would open somebody else's. */
export interface ConsultationItem extends PolyclinicListItem {
  birimSevk?: {
    id: number;
    sevkTarihi?: string;
    birim?: { adi?: string };
    poliklinik?: { id?: number; kabulTarihi?: string };
    hastaGelis?: { id: number };
  };
}

function referralOf({ birimSevk, ...row }: ConsultationItem): PolyclinicListItem {
  if (!birimSevk) return row;
  const { id, sevkTarihi, birim, poliklinik, hastaGelis } = birimSevk;
  return {
    id,
    sevkTarihi,
    birimAdi: birim?.adi,
    kabul: poliklinik?.kabulTarihi ? 1 : 0,
    poliklinikId: poliklinik?.id,
    hastaGelisId: hastaGelis?.id ?? row.hastaGelisId,
  };
}

/** A filter that names no more than what is `always` there would bring everybody. */
function narrowing(entries: Entry[], always: string[]): FilterItem[] | undefined {
  const active = entries.filter((entry): entry is FilterItem => entry !== false);
  return active.some(({ property }) => !always.includes(property)) ? active : undefined;
}

export const visitLists: Readonly<Record<Step, VisitList>> = {
  1: {
    path: 'polyclinic/list/records',
    criteria: (filter) => narrowing(consultationCriteria(filter), ['sevkTarihi', 'muayeneTipi']),
    limit: 5,
    fullPages: true,
    shows: () => true,
  },
  2: {
    path: 'polyclinic/list/records',
    criteria: (filter) => narrowing(polyclinicCriteria(filter), ['sevkTarihi']),
    limit: 10,
    sort: sortBy('baslangicSaati'),
    shows: isExamination,
  },
  4: {
    path: 'patient/list/patientConsultations',
    criteria: (_filter, admissionId) =>
      admissionId === undefined
        ? undefined
        : [criterion('birimSevk.hastaGelis.id', admissionId, { index: 1 })],
    limit: 5,
    fullPages: true,
    sort: sortBy('id'),
    referralOf,
    shows: isExamination,
  },
};
