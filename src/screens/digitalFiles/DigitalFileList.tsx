import { PatientInfo } from '@/components/patient/PatientInfo';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientIds } from '@/core/state/openPatient';
import { DigitalFiles } from './DigitalFiles';

/** The files of the open patient, of the ward or of the polyclinic. */
export function DigitalFileList() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const { patientId, referralId } = usePatientIds();
  return (
    <DigitalFiles patientId={patientId} referralId={referralId}>
      <PatientInfo data={patientData} />
    </DigitalFiles>
  );
}
