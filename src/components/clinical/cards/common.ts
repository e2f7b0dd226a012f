import { ofReferral } from '@/components/engines/records/RecordCard';
import type { FormKey } from '@/core/codes';
import type { Way } from '@/core/navigation/navigate';
import { datePart, withoutSeconds } from '@/core/records/dates';
import { type AuditFields, userName } from '@/core/records/person';
import { sortBy } from '@/core/service/query';
import type { OpenPatientIds } from '@/core/state/openPatient';

// What a card's records are tied to

export { ofReferral };
export const ofAdmission = ({ admissionId }: OpenPatientIds) => [admissionId];
export const ofPatient = ({ patientId }: OpenPatientIds) => [patientId];
export const ofAdmissionAndReferral = ({ admissionId, referralId }: OpenPatientIds) => [
  admissionId,
  referralId,
];
/** The admission that the clinic record names. */
export const ofClinicAdmission = ({ clinicAdmissionId }: OpenPatientIds) => [clinicAdmissionId];
export const ofEitherAdmission = ({ clinicAdmissionId, admissionId }: OpenPatientIds) => [
  clinicAdmissionId ?? admissionId,
];

export const newestFirst = sortBy('id', 'DESC');

// Cells

export const day = ({ tarih }: { tarih?: string }) => datePart(tarih);
export const time = ({ tarih = '' }: { tarih?: string }) => withoutSeconds(tarih);
export const entryDay = ({ etar }: AuditFields) => datePart(etar);
export const entryTime = ({ etar = '' }: AuditFields) => withoutSeconds(etar);
export const enteredBy = ({ ekul }: AuditFields) => userName(ekul);

/** Shares of the width where the first column shows a time down to its seconds. */
export const WHOLE_TIME = [1.3, 1];

// Ways

/** The record form screen for a new record of this kind. */
export const newForm = (formKey: FormKey) => (): Way => ['AddNewForm', { formKey }];
