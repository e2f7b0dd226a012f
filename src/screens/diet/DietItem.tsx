import { useState } from 'react';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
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
  const {
    data: read,
    loading,
    failure,
    retry,
    reload,
  } = usePatientLoad(load, [referralId], referralId !== undefined);
  /** Apart from what is read: an answer that is still on its way must not take the place of what is being changed. */
  const [changing, setChanging] = useState<{ referralId?: number; data: typeof read }>();
  const editing = changing !== undefined && changing.referralId === referralId;
  const data = editing ? changing.data : read;
  /** A colleague may have ordered another diet since this one was read. */
  const edit = async () => {
    const newest = await load();
    holdSecondPress();
    setChanging({ referralId, data: newest });
    return newest.diet;
  };
  const lookAgain = () => {
    if (!editing) void reload();
  };
  useFresh(lookAgain);
  return (
    <Container useKeyboardAware>
      <PatientInfo data={patientData} />
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && <DietForm key={referralId} {...data} editing={editing} onEdit={() => covered(edit)} />}
      {!data && loading && <Spinner size="large" />}
    </Container>
  );
}
