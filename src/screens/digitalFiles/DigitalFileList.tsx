/*
 * Connects the shared file view to the open patient. The list takes the patient's id as it stands,
 * even undefined, whereas a new file's owner is resolved through sureId at the moment of saving.
 */
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';
import { DigitalFiles } from './DigitalFiles';

/** The files of the open patient, of the ward or of the polyclinic. */
export function DigitalFileList() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const { patientId } = usePatientIds();
  const { sureId } = useOpenPatient();
  // The ids are asked for in turn: if the first call rejects, the second is not made.
  const ownerOfNew = async () => ({
    patientId: await sureId('patientId'),
    referralId: await sureId('referralId'),
  });
  return (
    <DigitalFiles patientId={patientId} ownerOfNew={ownerOfNew}>
      <PatientInfo data={patientData} />
    </DigitalFiles>
  );
}
