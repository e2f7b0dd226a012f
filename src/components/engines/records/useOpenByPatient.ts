import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import type { RouteName } from '@/core/navigation/routes';
import type { PatientPanel } from '@/core/records/patient';
import { tellFailure } from '@/core/service/failures';
import { covered } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';

/** A form that depends on who the patient is, as by age. */
export type ByPatient = (patient: PatientPanel) => RouteName;

/** Opens such a form. It waits for the patient's panel or asks for it again; without it nothing opens, and the user is told. */
export function useOpenByPatient() {
  const { current, sureId } = useOpenPatient();
  const { navigate } = useOwnNavigation();
  return async (formOf: ByPatient, params?: { patientData?: PatientPanel }) => {
    try {
      if (!current().patient.hastaGelis) await covered(() => sureId('admissionId'));
      navigate(formOf(current().patient), params);
    } catch (failure) {
      tellFailure(failure);
    }
  };
}
