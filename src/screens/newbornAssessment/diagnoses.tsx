/*
 * Wires the assessment into its three main screens: the tabbed list, the detail and the form. One
 * definition yields both `list` and `record`, so the tab view and the detail work from the same
 * paths, names and deletion. The form stands apart: it takes the stored answers from the
 * navigation parameters.
 */
import { AssessmentTabView } from '@/components/clinical/assessment/AssessmentTabView';
import { assessmentRecords } from '@/components/clinical/assessment/assessmentRecords';
import { RecordView } from '@/components/clinical/assessment/RecordView';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { RecordDetail } from '@/components/engines/records/RecordDetail';
import { useParams } from '@/core/navigation/screen';
import { deleteAssessment, editable, MAIN, type NewbornAssessment, noun } from './assessment';
import { assessmentForm } from './form';
import { readable, recordLines } from './recordLines';

const { list, record } = assessmentRecords<NewbornAssessment>({
  path: 'nurse/list/HemsireYenidoganHastaTanilama',
  noun,
  main: MAIN,
  date: ({ etar }) => etar,
  detail: 'NewBornPatientDiagnosisDetail',
  form: 'AddNewBornPatientDiagnosis',
  editable,
  remove: deleteAssessment,
});

export const NewBornPatientDiagnosisTabView = () => (
  <AssessmentTabView
    list={list}
    parts={{
      'Hastadan Teslim Alınan İlaçlar': 'NewBornMedicinesDeliveredFromThePatientList',
      'Hasta Gelişim Bilgisi': 'NewBornPatientDevelopmentInformationList',
    }}
    ticksOnce
  />
);

/**
 * Draws no lines until the whole has arrived and holds answers under MAIN; `readable` then
 * prepares the fields that the lines name.
 */
export const NewBornPatientDiagnosisDetail = () => (
  <RecordDetail detail={record}>
    {({ whole }) => whole?.[MAIN] && <RecordView lines={recordLines} record={readable(whole[MAIN])} />}
  </RecordDetail>
);

/** Without `item` a new assessment. */
export function AddNewBornPatientDiagnosis() {
  // No item, or an item without MAIN, gives undefined. The form definition then starts from its
  // empty default, and the record is an empty object.
  const stored = useParams<{ item: NewbornAssessment }>().item?.[MAIN];
  return <RecordForm form={assessmentForm(stored)} record={{ ...stored }} />;
}
