import type { DateRange } from '@/components/filters/DateRangeFilter';
import type { SearchRow } from '@/components/searchKinds';
import { parseDate, today } from '@/core/records/dates';
import type { UnitReferral } from '@/core/records/patient';
import { CORE_ENUM, criterion, type FilterItem } from '@/core/service/query';
import type { Surgery } from '../surgery';

/** A referral to an operating room, with what is recorded of the surgery so far. */
export interface SurgeryRow extends UnitReferral {
  id: number;
  ameliyat?: Surgery | null;
  /** There once the request has a safe-surgery checklist. */
  guvenliCerrahiKontrol?: unknown;
}

/** Codes of the acceptance. */
export const ALL = -1;

export interface SurgeryFilter extends DateRange {
  rooms: readonly number[];
  doctor?: SearchRow;
  /** A doctor of the surgical team. */
  teamDoctor?: SearchRow;
  /** The room that the operating table stands in. */
  tableRoom?: SearchRow;
  processNumber: string;
  identityNumber: string;
  firstName: string;
  surname: string;
  accepted: number;
}

export const todaysSurgeries = (): SurgeryFilter => ({
  start: `${today()} 00:00:00`,
  end: `${today()} 23:59:59`,
  rooms: [],
  processNumber: '',
  identityNumber: '',
  firstName: '',
  surname: '',
  accepted: ALL,
});

const asked = (property: string, value: unknown, extras: Partial<FilterItem> = {}) =>
  criterion(property, value, { filterType: 'kriterPanel', active: true, ...extras });

/** What is asked of the list. A patient's number finds the surgeries of all days; without a room or a doctor nothing is asked. */
export function criteriaOf(filter: SurgeryFilter): FilterItem[] | undefined {
  const { rooms, doctor, teamDoctor, tableRoom, processNumber, identityNumber, accepted } = filter;
  const person = (field: string, text: string) =>
    text !== '' && asked(`hastaGelis.hasta.kimlik.${field}`, text, { type: 'string' });
  const moment = (value: string, operator: '>=' | '<=') =>
    asked('sevkTarihi', value, { type: 'date', operator, date: parseDate(value)?.toISOString() });

  const acceptance =
    accepted !== ALL && asked('kabul', accepted, { type: `${CORE_ENUM}VarYok`, isEnum: true });
  const entries =
    identityNumber || processNumber
      ? [
          acceptance,
          person('tcKimlikNo', identityNumber),
          processNumber !== '' && asked('hastaGelis.kodu', Number(processNumber)),
        ]
      : (rooms.length > 0 || doctor !== undefined) && [
          acceptance,
          rooms.length > 0 && asked('birim.id', rooms.map(String), { operator: 'IN' }),
          doctor !== undefined && asked('personel.id', doctor.id),
          tableRoom !== undefined && asked('ameliyat.yatak.oda.odaNo', tableRoom.odaNo, { type: 'String' }),
          teamDoctor !== undefined && asked('ameliyatPersonel.id', teamDoctor.id),
          person('adi', filter.firstName.trim()),
          person('soyadi', filter.surname.trim()),
          moment(filter.start, '>='),
          moment(filter.end, '<='),
        ];
  return entries ? entries.filter((entry) => entry !== false) : undefined;
}
