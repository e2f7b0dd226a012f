import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import type { AuditFields } from '@/core/records/person';

/** The observation store keeps two kinds of record, told apart by `tur`. */
export type ObservationKind = 'Hemşire Gözlem' | 'Vital Bulgular';

/** A measured value: a number, and as text where nobody has measured it. */
export type Measured = number | string | null;

/** What both kinds hold. */
export interface ObservationRecord extends AuditFields {
  id?: number | null;
  tur?: string;
  tarih?: string;
  nabiz?: Measured;
  spo?: Measured;
  ates?: Measured;
  tansiyon?: Measured;
  tansiyon2?: Measured;
  kanSekeri?: Measured;
  aciklama1?: string;
  aciklama3?: string;
}

/** An observation as a list or card hands it to its detail. */
export interface ListedObservation extends AuditFields {
  id: number;
  tarih: string;
  /** Who entered it. */
  adiSoyadi: string;
}

/** Handed over as `data`, or its fields as the parameters themselves. */
export function useListedObservation(): { listed: Partial<ListedObservation>; patientData?: PatientPanel } {
  const { data, patientData, ...params } = useParams<
    ListedObservation & { data: ListedObservation; patientData: PatientPanel }
  >();
  return { listed: data ?? params, patientData };
}

/** What a new observation is dated with: a minute back, in case the device's clock is ahead of the service's. */
export const aMinuteAgo = () => formatDateTime(Date.now() - 60_000);
