/*
 * Describes a visit and the filter over visits, and turns that filter into the body of a list
 * request. The filter starts out with a range of days and otherwise empty fields; fields left
 * empty add no criterion to the query. The remaining functions work on one visit: its display
 * name, whether it is recent, and the record that marks its exit.
 */
import { sinceOpened } from '@/components/engines/filters/period';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { DAY, formatDateTime, parseDate, today } from '@/core/records/dates';
import type { Inpatient } from '@/core/records/patient';
import type { Identity, Unit } from '@/core/records/person';
import {
  criterion,
  type FilterItem,
  type ListQuery,
  listBody,
  panel,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { loadedId } from '@/core/service/save';

export interface Visit {
  id: number;
  ziyaretciTipi?: number;
  tcNo?: string;
  adi?: string;
  soyadi?: string;
  telNo?: string;
  yakinlikDerecesi?: number;
  ziyaretTarihi?: string;
  /**
   * A value here means that the visitor has left; a visit without one can still get its exit.
   */
  cikisTarihi?: string | null;
  hasta?: { kimlik?: Identity };
  birimSevk?: { birim?: Unit; klinik?: Pick<Inpatient, 'yatak'> & { tanimlayiciFigur?: number | null } };
  aciklama?: string;
}

export interface VisitFilter {
  ziyaretciTipi?: number;
  tcNo: string;
  adi: string;
  soyadi: string;
  telNo: string;
  /** Days, "DD.MM.YYYY". */
  ziyaretTarihi1: string;
  ziyaretTarihi2: string;
  /**
   * The patient's full name, whereas `adi` and `soyadi` are the visitor's.
   */
  adiSoyadi: string;
  personel?: SearchRow;
}

export const todaysVisits = (opened: string): VisitFilter => ({
  tcNo: '',
  adi: '',
  soyadi: '',
  telNo: '',
  ziyaretTarihi1: sinceOpened(opened),
  ziyaretTarihi2: today(),
  adiSoyadi: '',
});

/**
 * An empty field gives false, which `visitQuery` drops. `KAYA` goes out as `%KAYA`, with the
 * wildcard in front.
 */
const text = (property: string, value: string) =>
  value !== '' && criterion(property, `%${value}`, { type: 'String', operator: 'LIKE', ...panel });
const day = (value: string, operator: FilterItem['operator']) =>
  criterion('ziyaretTarihi', value, { type: 'date', operator, ...panel });

export function visitQuery(filter: VisitFilter): ListQuery {
  const { ziyaretciTipi, personel } = filter;
  // The type is compared with undefined, so a type numbered 0 would still filter. The two days
  // become the first and last second of their range, which takes in both days whole.
  const entries = [
    ziyaretciTipi !== undefined &&
      criterion('ziyaretciTipi', ziyaretciTipi, {
        type: `${ZUVIK_ENUM}DanismaZiyaretciTipi`,
        isEnum: true,
        ...panel,
      }),
    text('tcNo', filter.tcNo),
    text('adi', filter.adi),
    text('soyadi', filter.soyadi),
    text('telNo', filter.telNo),
    day(`${filter.ziyaretTarihi1} 00:00:00`, '>='),
    day(`${filter.ziyaretTarihi2} 23:59:59`, '<='),
    text('hasta.kimlik.adiSoyadi', filter.adiSoyadi),
    personel && criterion('personel.id', personel.id, { isEnum: false, ...panel }),
  ].filter((entry): entry is FilterItem => Boolean(entry));
  // Numbering follows the dropping of empty fields, so the indexes have no gaps: with `adi` filled
  // in besides the two days, `adi` gets 1 and the days get 2 and 3.
  return listBody(
    entries.map((entry, at) => ({ ...entry, index: at + 1 })),
    sortBy('id'),
    100,
    { autoStores: 'tanimlayiciFigur' },
  );
}

export const visitorName = ({ adi = '', soyadi = '' }: Visit) => `${adi} ${soyadi}`;

const RECENT = 30 * DAY;

/** Who came in the last thirty days is marked. */
export function isRecent({ ziyaretTarihi }: Visit): boolean {
  // Without a date the visit isn't recent. A date ahead of the clock gives a negative difference
  // and does count as recent.
  const came = parseDate(ziyaretTarihi);
  return came !== undefined && Date.now() - came.getTime() <= RECENT;
}

/**
 * Just the id and the exit time are sent. The time is read at the call, so call this when the exit
 * is posted and not earlier.
 */
export const exitOf = ({ id }: Visit) => ({ id: loadedId(id), cikisTarihi: formatDateTime() });
