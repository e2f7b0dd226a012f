/*
 * Draws one dialysis patient in two tabs, inside a panel that is told to load the clinic record
 * and the patient. The forms tab gets the list row from the route's `data` parameter, while the
 * laboratory tab shows a card that is built once, when the module loads.
 */
import { admissionLab } from '@/components/clinical/cards/resultCards';
import type { FormPlace } from '@/components/clinical/dynamicForms/forms';
import { TabDynamicForms } from '@/components/clinical/dynamicForms/TabDynamicForms';
import { RecordCard, recordCard } from '@/components/engines/records/RecordCard';
import { PanelRecord } from '@/components/patient/PanelRecord';
import { type RecordTab, RecordTabs } from '@/components/patient/RecordTabs';
import { useParams } from '@/core/navigation/screen';
import type { DialysisDetailParams } from './sessions';

const unitForms: FormPlace = { group: '100037003', ofAdmission: true, seeAll: 'FormTabView' };

/**
 * The spread comes first, so the handlers below win over any of the same name in the general card.
 */
const laboratory = recordCard({
  ...admissionLab(),
  onRow: (row) => ['LabDetail', { ...row, isDialysis: true }],
  onSeeAll: () => 'LabListDialysis',
  onAdd: () => 'AddLabRequest',
});

const Forms = () => <TabDynamicForms place={unitForms} opened={useParams<DialysisDetailParams>().data} />;

const Services = () => <RecordCard card={laboratory} />;

const tabs: RecordTab[] = [
  { key: 'forms', title: 'Forms', Content: Forms },
  { key: 'hizmet', title: 'Service', Content: Services },
];

/** A patient of the dialysis unit: the unit's forms, and the laboratory results of the admission. */
export const DialysisDetail = () => (
  <PanelRecord unit="dialysis" loads={['dialysisClinicRecord', 'patient']} reloadsOnFocus>
    <RecordTabs tabs={tabs} />
  </PanelRecord>
);
