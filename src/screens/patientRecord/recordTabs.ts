/*
 * Puts the tabs of a patient's record in an order that depends on the user's kind of work. Both
 * orders hold the same five tabs, so the kind decides which comes first and never takes a tab
 * away.
 */
import { TabDynamicForms } from '@/components/dynamicForms/TabDynamicForms';
import type { RecordTab } from '@/components/patient/RecordTabs';
import { TabDiagnosis } from './TabDiagnosis';
import { TabNurseService } from './TabNurseService';
import { TabOrder } from './TabOrder';
import { TabService } from './TabService';

const service: RecordTab = { key: 'service', title: 'Service', Content: TabService };
const diagnosis: RecordTab = { key: 'diagnosis', title: 'Diagnosis', Content: TabDiagnosis };
const nurseservice: RecordTab = { key: 'nurseservice', title: 'Forms', Content: TabNurseService };
const order: RecordTab = { key: 'order', title: 'Order', Content: TabOrder };
const dynamicForm: RecordTab = { key: 'dynamicForm', title: 'Dinamik Form', Content: TabDynamicForms };

/** Staff kinds that start on the results; everybody else starts on the nursing records. */
const RESULTS_FIRST = [1, 8, 34];

/**
 * Number() lets "8" count like 8. Undefined becomes NaN and null becomes 0; neither is in the
 * list, so both start on the nursing records.
 */
export const recordTabs = (staffKind: unknown): RecordTab[] =>
  RESULTS_FIRST.includes(Number(staffKind))
    ? [service, diagnosis, nurseservice, order, dynamicForm]
    : [nurseservice, order, service, diagnosis, dynamicForm];
