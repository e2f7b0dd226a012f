import { useState } from 'react';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { tellFailure } from '@/core/service/failures';
import { covered } from '@/core/state/busy';
import { usePatientIds } from '@/core/state/openPatient';
import { holdSecondPress } from '@/core/state/secondPress';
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
  const load = () => loadDiet(referralId as number);
  const { data, loading, failure, retry, reload, setData } = usePatientLoad(
    load,
    [referralId],
    referralId !== undefined,
  );
  const [editing, setEditing] = useState(false);
  /** A colleague may have ordered another diet since this one was read. */
  const edit = async () => {
    setData(await load());
    holdSecondPress();
    setEditing(true);
  };
  const lookAgain = () => {
    if (!editing) void reload();
  };
  useFresh(lookAgain);
  return (
    <Container useKeyboardAware>
      <PatientInfo data={patientData} />
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && (
        <DietForm
          key={referralId}
          {...data}
          editing={editing}
          onEdit={() => void covered(edit).catch(tellFailure)}
        />
      )}
      {!data && loading && <Spinner size="large" />}
    </Container>
  );
}
