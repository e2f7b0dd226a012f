import { patientIds, useOpenPatient, usePatientState } from '@/core/state/openPatient';
import type { PatientState } from '@/core/state/patientState';

/** As far as the open patient's records name it: the polyclinic visit, where there is one, else the stay in the ward. */
function known({ polyclinicRecord, clinicRecord }: PatientState) {
  const visit = polyclinicRecord?.birimSevk;
  const stay = clinicRecord.klinik?.birimSevk;
  const admission = (visit ?? stay)?.hastaGelis;
  return {
    visit,
    unitGroup: visit?.birim?.grubu ?? stay?.birim?.grubu,
    admissionId: admission?.id,
    patientId: admission?.hasta?.id,
  };
}

/** For whom many services are asked at once. */
export function useRequestTarget() {
  const { current, sureId } = useOpenPatient();
  const open = usePatientState((state) => state);
  const { visit, patientId = patientIds(open).patientId } = known(open);

  /** For what is sent: as `sureId`, it waits for the patient's records, and ends with a word where they don't come. */
  const sureTarget = async () => {
    const referralId = visit?.id ?? (await sureId('referralId'));
    const target = known(current());
    return {
      referralId,
      unitGroup: target.unitGroup,
      admissionId: target.admissionId ?? (await sureId('admissionId')),
      patientId: target.patientId ?? (await sureId('patientId')),
    };
  };
  return { visit, patientId, sureTarget };
}

export type RequestTarget = Awaited<ReturnType<ReturnType<typeof useRequestTarget>['sureTarget']>>;
