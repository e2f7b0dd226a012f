import type { FormSubject } from '@/components/clinical/dynamicForms/forms';
import type { Admission, Inpatient } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';

export interface FormPatient {
  admission?: Admission;
  /** The stay of the open referral. */
  stay?: Inpatient;
  birimSevkId: number;
  /** Goes with every request. */
  subject: FormSubject;
}

/** These load a panel of their own for their patient. */
const detailsWithOwnPanel = ['DialysisDetail', 'NuclearMedicineDetail', 'RadiologyDetail'];

/** The patient of the screen that a form was opened from. */
export function useFormPatient(detail = ''): FormPatient {
  const { patient, dialysisClinicRecord, clinicRecord, birimSevkId } = usePatientState((state) => state);
  const own = detailsWithOwnPanel.includes(detail) ? dialysisClinicRecord.hastaGelis : undefined;
  const admission = own ?? patient.hastaGelis;
  const { klinik } = clinicRecord;
  return {
    admission,
    stay: klinik?.birimSevk?.id === birimSevkId ? klinik : undefined,
    birimSevkId,
    subject: { hastaGelisId: admission?.id ?? 0, hastaId: admission?.hasta?.id ?? 0 },
  };
}
