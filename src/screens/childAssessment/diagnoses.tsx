/*
 * Sets up the list and the detail screen of child assessments from one shared definition, so that
 * both work on the same records. The tab view adds the sections that have screens of their own,
 * and the detail turns the whole assessment into readable lines.
 */
import { AssessmentTabView } from '@/components/clinical/assessment/AssessmentTabView';
import { assessmentRecords } from '@/components/clinical/assessment/assessmentRecords';
import { RecordView } from '@/components/clinical/assessment/RecordView';
import { RecordDetail } from '@/components/engines/records/RecordDetail';
import { type ChildAssessment, deleteAssessment, editable, MAIN, noun } from './assessment';
import { hasLines, readable, recordLines } from './recordLines';

const { list, record } = assessmentRecords<ChildAssessment>({
  path: 'nurse/list/HemsireCocukHastaTanilama',
  noun,
  main: MAIN,
  detail: 'ChildPatientDiagnosisDetail',
  form: 'AddChildPatientDiagnosis',
  editable,
  remove: deleteAssessment,
});

/**
 * `parts` maps each label to the route name of that section's screen.
 */
export const ChildPatientDiagnosisTabView = () => (
  <AssessmentTabView
    list={list}
    parts={{
      'Hastadan Teslim Alınan İlaçlar': 'ChildMedicinesDeliveredFromThePatientList',
      'Anneye ve Bebeğe Dair Bilgiler': 'ChildMotherInfo',
      'Özellikli Hasta/Sistem Sorgulama': 'OzellikliHastaSistemSorgulama',
      'Hasta Gelişim Bilgisi': 'ChildPatientDevelopmentInformationList',
      'Taburculuk Planı': 'TaburculukPlani',
    }}
    ticksOnce
    unticksOnReturn
  />
);

/**
 * Nothing is drawn until the whole assessment is there, nor when it has no lines to show.
 */
export const ChildPatientDiagnosisDetail = () => (
  <RecordDetail detail={record}>
    {({ whole }) => whole && hasLines(whole) && <RecordView lines={recordLines} record={readable(whole)} />}
  </RecordDetail>
);
