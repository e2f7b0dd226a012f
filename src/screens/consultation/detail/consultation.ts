import { hoursSince } from '@/components/clinical/examination/examination';
import type { Admission, UnitReferral } from '@/core/records/patient';
import type { AuditFields } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';

/** With which a consultation is opened. `TabSevk` and `useAnswer` read the diagnoses that can be handed back. */
export interface ConsultationDetailParams {
  /** The referral, by which the list names its rows. */
  kayitListId: number;
  hastaGelisId: number;
  /** There is none before the acceptance. */
  poliklinikId: number | null;
  /** The admission as the list names it. */
  listed?: Admission;
}

/** What a ward asks of a polyclinic's physician, and the answer. */
export interface ConsultationRequest {
  /** 1 when it can't wait. */
  acil?: number;
  /** 1 when the patient is to be seen in the ward. */
  yerinde?: number;
  istemSebebi?: string;
  sonucAciklama?: string;
  birimSevk?: AuditFields & { ustBirimSevk?: UnitReferral };
}

export const requestOf = ({ konsultasyon }: PolyclinicRecordEnvelope) =>
  (konsultasyon ?? {}) as ConsultationRequest;

const LONGEST_WAIT = 12;

/** A time that can't be read refuses nothing. */
export const isTooLate = ({ birimSevk }: PolyclinicRecordEnvelope) =>
  hoursSince(birimSevk?.sevkTarihi) >= LONGEST_WAIT;

const SHORTEST_RESULT = 2;

export const isResult = (text: string) => text.length >= SHORTEST_RESULT;
