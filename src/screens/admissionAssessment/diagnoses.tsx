import { AssessmentTabView } from '@/components/assessment/AssessmentTabView';
import { assessmentRecords } from '@/components/assessment/assessmentRecords';
import { RecordView } from '@/components/assessment/RecordView';
import { RecordDetail } from '@/components/records/RecordDetail';
import { useCodeLists } from '@/core/codeLists';
import { type AdultAssessment, editable, noun } from './assessment';
import { readable, recordLines } from './recordLines';

const { list, record } = assessmentRecords<AdultAssessment>({
  path: 'nurse/list/nursePatientDiagnosis',
  noun,
  main: 'hemsireHastaTanilama',
  detail: 'PatientDiagnosisDetail',
  form: 'AddPatientDiagnosis',
  editable,
  remove: 'nurse/delete/nursePatientDiagnosis',
});

function Answers({ whole }: { whole: AdultAssessment }) {
  const { OdemDerecelenedirmeTipi } = useCodeLists(['OdemDerecelenedirmeTipi']);
  return <RecordView lines={recordLines} record={readable(whole, OdemDerecelenedirmeTipi)} />;
}

export const PatientDiagnosisTabView = () => (
  <AssessmentTabView
    list={list}
    parts={{
      'Hastadan Teslim Alınan İlaçlar': 'MedicinesDeliveredFromThePatientList',
      'Hasta Gelişim Bilgisi': 'PatientDevelopmentInformationList',
    }}
  />
);

export const PatientDiagnosisDetail = () => (
  <RecordDetail detail={record}>{({ whole }) => whole && <Answers whole={whole} />}</RecordDetail>
);
