import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientIds } from '@/core/state/openPatient';
import { DietForm } from './DietForm';
import { loadDiet } from './diet';

interface DietItemParams {
  /** The row of the diet card, which names the referral. */
  data: { id: number }[];
  patientData: PatientPanel;
}

/** The diet of a stay. */
export function DietItem() {
  const { data: rows, patientData } = useParams<DietItemParams>();
  const open = usePatientIds();
  const referralId = rows?.[0]?.id ?? open.referralId;
  const { data, loading, failure, retry } = usePatientLoad(
    () => loadDiet(referralId as number),
    [referralId],
    referralId !== undefined,
  );
  return (
    <Container useKeyboardAware>
      <PatientInfo data={patientData} />
      {data && <DietForm key={referralId} {...data} />}
      {!data && loading && <Spinner size="large" />}
      {failure !== undefined && <LoadFailure onRetry={retry} />}
    </Container>
  );
}
