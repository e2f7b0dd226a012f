/*
 * Shows a patient's record with a single tab for the unit's dynamic forms. The tab reads the
 * patient row from the route's parameters.
 */
import type { FormPlace } from '@/components/clinical/dynamicForms/forms';
import { TabDynamicForms } from '@/components/clinical/dynamicForms/TabDynamicForms';
import { PanelRecord } from '@/components/patient/PanelRecord';
import { RecordTabs } from '@/components/patient/RecordTabs';
import { useParams } from '@/core/navigation/screen';
import type { RadiologyPatientItem } from './patients';

const unitForms: FormPlace = { group: '100014004', seeAll: 'NuclearMedicineFormList' };

const Forms = () => (
  <TabDynamicForms place={unitForms} opened={useParams<{ data: RadiologyPatientItem }>().data} />
);

/**
 * Made once outside the component, so Content keeps its identity and React doesn't mount the forms
 * anew with each render.
 */
const tabs = [{ key: 'forms', title: 'Forms', Content: Forms }];

/** A patient of the nuclear-medicine unit, with the unit's forms. */
export const NuclearMedicineDetail = () => (
  <PanelRecord unit="imaging" loads={['dialysisClinicRecord', 'clinicRecord', 'patient']}>
    <RecordTabs tabs={tabs} />
  </PanelRecord>
);
