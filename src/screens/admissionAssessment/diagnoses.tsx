import { AssessmentTabView } from '@/components/clinical/assessment/AssessmentTabView';
import { assessmentRecords } from '@/components/clinical/assessment/assessmentRecords';
import { RecordView } from '@/components/clinical/assessment/RecordView';
import { isSet } from '@/components/engines/form/inputs';
import { RecordDetail } from '@/components/engines/records/RecordDetail';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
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

const detail = { ...record, ownerOnly: { ...record.ownerOnly, of: 'loaded' as const } };

export const PatientDiagnosisTabView = () => (
  <AssessmentTabView
    list={list}
    parts={{
      'Hastadan Teslim Alınan İlaçlar': 'MedicinesDeliveredFromThePatientList',
      'Hasta Gelişim Bilgisi': 'PatientDevelopmentInformationList',
    }}
  />
);

export function PatientDiagnosisDetail() {
  const { OdemDerecelenedirmeTipi: grades } = useCodeLists(['OdemDerecelenedirmeTipi'], { keep: 'never' });
  return (
    <RecordDetail detail={detail}>
      {({ whole }) =>
        whole && (
          <>
            <RecordView lines={recordLines} record={readable(whole, grades)} />
            {isSet('odemDerecelendirme')(whole.hemsireHastaTanilama ?? {}) && (
              <MissingNames lists={[grades]} />
            )}
          </>
        )
      }
    </RecordDetail>
  );
}
