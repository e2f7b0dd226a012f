import type { DateRange } from '@/components/engines/filters/DateRangeFilter';
import type { Admission, Inpatient } from '@/core/records/patient';
import type { Staff, Unit } from '@/core/records/person';
import { criterion, type ListQuery, listBody, panel, type SortOrder, sortBy } from '@/core/service/query';
import { isFoundBy } from '@/core/texts';
import type { PatientAndBedCount } from './counts';
import { type ChosenUnit, unitIds } from './units';

export type ListMode = 'Inpatient' | 'MyPatients' | 'EmptyBeds';

/** A ward patient as the clinic list and the patient search send them. */
export interface ClinicRecordRow {
  hastaGelis?: Admission;
  klinik?: Inpatient;
  yattigiGun?: number | string;
  birim?: Unit;
}

export interface EmptyBedRow {
  birimAdi?: string;
  medulaYatakKodu?: string;
  odaNo?: string;
  yatakNo?: string;
  birim?: Unit;
}

export interface ListFilter extends DateRange {
  doctor?: Staff & { personelID?: number };
  unit?: ChosenUnit;
}

/** What stays the same while the list is open. */
export interface ListScope {
  /** The units that the dashboard showed. */
  unit: ChosenUnit;
  isBed: boolean;
  personelID: number | undefined;
}

const date = { type: 'date', ...panel };
const plain = { ...panel, isEnum: false };

/** Every patient in one answer: the list is searched on the device. */
const EVERY_ROW = 100_000_000;

export function patientQuery(
  mode: ListMode,
  filter: ListFilter,
  sort: SortOrder,
  { isBed, personelID }: ListScope,
): ListQuery {
  const doctor = mode === 'MyPatients' ? personelID : filter.doctor?.personelID;
  const units = mode === 'Inpatient' ? unitIds(filter.unit) : [];
  return listBody(
    [
      criterion('baslangicTarihi', filter.start, { ...date, operator: '>=' }),
      criterion('bitisTarihi', filter.end, date),
      criterion('yatisDurumu', 2, { ...plain, type: 'int' }),
      ...(mode === 'MyPatients' || doctor !== undefined ? [criterion('personel.id', doctor, plain)] : []),
      ...(units.length > 0
        ? [criterion(isBed ? 'klinik.yatak.oda.birim.id' : 'birim.id', units, { ...panel, operator: 'IN' })]
        : []),
    ],
    [sort],
    EVERY_ROW,
  );
}

export const bedQuery = ({ unit }: ListFilter): ListQuery =>
  listBody(
    [
      criterion('br.id', unit && unitIds(unit), { ...panel, index: 1, operator: 'IN', isEnum: 'false' }),
      criterion('yatakDoluBos', 1, { ...plain, index: 2, type: 'int' }),
    ],
    sortBy('odaId', 'DESC'),
    100,
  );

export function countQuery(mode: ListMode, filter: ListFilter, scope: ListScope): PatientAndBedCount {
  const { unit, isBed, personelID } = scope;
  const filtered = unitIds(filter.unit);
  const own = unitIds(unit);
  const units = mode === 'MyPatients' ? own.map(String) : filtered.length > 0 ? filtered : own;
  return {
    personelId: mode === 'Inpatient' && filter.doctor ? undefined : personelID,
    [isBed ? 'yatakBirimListesi' : 'birimListesi']: units,
  };
}

/**
 * Three letters or digits start the search, in the name or the identity number. The process number, which a bracelet
 * bears, counts as a whole: all of them begin alike.
 */
export function searchPatients(rows: ClinicRecordRow[], text: string): ClinicRecordRow[] {
  if (text.length < 3) return rows;
  return rows.filter(({ hastaGelis }) => {
    const { adiSoyadi, tcKimlikNo } = hastaGelis?.hasta?.kimlik ?? {};
    return (
      String(hastaGelis?.kodu) === text.trim() ||
      [adiSoyadi, tcKimlikNo].some((value) => isFoundBy(String(value ?? ''), text))
    );
  });
}
