import { TabDynamicForms } from '@/components/clinical/dynamicForms/TabDynamicForms';
import { type RecordTab, RecordTabs } from '@/components/patient/RecordTabs';
import { useAppSelector } from '@/core/state/store';
import { TabDiagnosis } from './TabDiagnosis';
import { TabNurseService } from './TabNurseService';
import { TabOrder } from './TabOrder';
import { TabService } from './TabService';

type PatientTabKey = 'service' | 'diagnosis' | 'nurseservice' | 'order' | 'dynamicForm';
type PatientTab = RecordTab & { key: PatientTabKey };

const service: PatientTab = { key: 'service', title: 'Service', Content: TabService };
const diagnosis: PatientTab = { key: 'diagnosis', title: 'Diagnosis', Content: TabDiagnosis };
const nurseservice: PatientTab = { key: 'nurseservice', title: 'Forms', Content: TabNurseService };
const order: PatientTab = { key: 'order', title: 'Order', Content: TabOrder };
const dynamicForm: PatientTab = { key: 'dynamicForm', title: 'Dinamik Form', Content: TabDynamicForms };

/** Staff kinds that start on the results; everybody else starts on the nursing records. */
const RESULTS_FIRST = [1, 8, 34];

export const recordTabs = (staffKind: unknown): PatientTab[] =>
  RESULTS_FIRST.includes(Number(staffKind))
    ? [service, diagnosis, nurseservice, order, dynamicForm]
    : [nurseservice, order, service, diagnosis, dynamicForm];

/** The tabs of a ward patient's record, in the order of the user's kind of work. */
export function Tabs() {
  const staffKind = useAppSelector((state) => state.appState.user.personelTuru);
  return <RecordTabs tabs={recordTabs(staffKind)} />;
}
