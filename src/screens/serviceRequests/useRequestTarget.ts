import { usePatientIds, usePatientState } from '@/core/state/openPatient';

/** For whom services are asked: the open patient's polyclinic visit, where there is one, else the stay in the ward. */
export function useRequestTarget() {
  const visit = usePatientState(({ polyclinicRecord }) => polyclinicRecord?.birimSevk);
  const stay = usePatientState(({ clinicRecord }) => clinicRecord.klinik?.birimSevk);
  const open = usePatientIds();
  const referral = visit ?? stay;
  return {
    visit,
    referral,
    /** For single requests and consultations, which go by the clinic record where there is one. */
    stay: stay ?? visit,
    unitGroup: visit?.birim?.grubu ?? stay?.birim?.grubu,
    admissionId: referral?.hastaGelis?.id ?? open.admissionId,
    patientId: referral?.hastaGelis?.hasta?.id ?? open.patientId,
  };
}

export type RequestTarget = ReturnType<typeof useRequestTarget>;
