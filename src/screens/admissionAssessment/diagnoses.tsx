import { AssessmentTabView } from '@/components/assessment/AssessmentTabView';
import { RecordView } from '@/components/assessment/RecordView';
import { RecordDetail, type RecordDetailDef } from '@/components/records/RecordDetail';
import type { RecordListDef } from '@/components/records/RecordList';
import { useCodeLists } from '@/core/codeLists';
import { userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { type AdultAssessment, editable } from './assessment';
import { readable, recordLines } from './recordLines';

const assessments: RecordListDef<PatientRecord> = {
  path: 'nurse/list/nursePatientDiagnosis',
  limit: 50,
  criterion: { isEnum: false },
  columns: { Date: ({ tarih }) => tarih, AddedUser: ({ ekul }) => userName(ekul) },
  onRow: (item, { patientData }) => ['PatientDiagnosisDetail', { item, patientData }],
  add: { text: 'AddPatientDiagnosis', opens: ['AddPatientDiagnosis'] },
};

interface ListedAssessment extends PatientRecord {
  /** The whole, once it has loaded. */
  whole?: AdultAssessment;
}

const assessment: RecordDetailDef<ListedAssessment> = {
  async load(listed) {
    const whole = await dataOf(
      HttpClient.Get<AdultAssessment>(servicePath`nurse/get/nursePatientDiagnosis/${listed.id}`),
    );
    return { ...listed, ekul: whole.hemsireHastaTanilama?.ekul ?? listed.ekul, whole };
  },
  headline: assessments,
  edit: ({ whole = {} }, patientData) => ['AddPatientDiagnosis', { item: editable(whole), patientData }],
  remove: 'nurse/delete/nursePatientDiagnosis',
  ownerOnly: { title: t('Error'), remove: 'Ekleyen kullanıcı silebilir!' },
};

function Answers({ whole }: { whole: AdultAssessment }) {
  const { OdemDerecelenedirmeTipi } = useCodeLists(['OdemDerecelenedirmeTipi']);
  return <RecordView lines={recordLines} record={readable(whole, OdemDerecelenedirmeTipi)} />;
}

export const PatientDiagnosisTabView = () => (
  <AssessmentTabView
    list={assessments}
    parts={{
      'Hastadan Teslim Alınan İlaçlar': 'MedicinesDeliveredFromThePatientList',
      'Hasta Gelişim Bilgisi': 'PatientDevelopmentInformationList',
    }}
  />
);

export const PatientDiagnosisDetail = () => (
  <RecordDetail detail={assessment}>{({ whole }) => whole && <Answers whole={whole} />}</RecordDetail>
);
