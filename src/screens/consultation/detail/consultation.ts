import { hoursSince } from '@/components/clinical/examination/examination';
import type { UnitReferral } from '@/core/records/patient';
import type { AuditFields } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';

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
