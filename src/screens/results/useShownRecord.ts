import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';

/** The record that a detail shows: handed over as `data`, or its fields as the parameters themselves. */
export function useShownRecord<Row extends object>(): {
  record: Partial<Row>;
  patientData?: PatientPanel;
} {
  const params = useParams<{ data: Row; patientData: PatientPanel }>();
  return { record: params.data ?? (params as Partial<Row>), patientData: params.patientData };
}
