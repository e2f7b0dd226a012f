import { useMemo } from 'react';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { KnownPatient } from '@/components/engines/records/KnownPatient';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { usePatientState } from '@/core/state/openPatient';
import type { AdultAssessment } from './assessment';
import { assessmentForm } from './assessmentForm';
import { loadHospitalSetting } from './setting';

const PSYCHIATRY = '1400';

export const AddPatientDiagnosis = () => (
  <KnownPatient records={['patient', 'clinicRecord']}>
    <AssessmentForm />
  </KnownPatient>
);

function AssessmentForm() {
  const { item } = useParams<{ item: AdultAssessment }>();
  const stored = item?.hemsireHastaTanilama;
  const { data: hospital, failure, reload } = useLoad(loadHospitalSetting, [], { overlay: true });
  const isPsychiatry = usePatientState(
    ({ clinicRecord }) => String(clinicRecord.klinik?.birimSevk?.birim?.uzmanlikKodu) === PSYCHIATRY,
  );
  const isMale = usePatientState(({ patient }) => {
    const sex = patient.hastaGelis?.hasta?.kimlik?.cinsiyet;
    return typeof sex === 'object' && sex?.adi === 'Erkek';
  });
  const form = useMemo(
    () => hospital && assessmentForm({ ...hospital, isPsychiatry, isMale }),
    [hospital, isPsychiatry, isMale],
  );

  if (form) return <RecordForm form={form} record={{ ...stored }} />;
  return failure ? <LoadFailure onRetry={reload} /> : null;
}
