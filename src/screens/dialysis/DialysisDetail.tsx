import { ofAdmission } from '@/components/clinical/cards/common';
import { loadLatestLabs, resultCards } from '@/components/clinical/cards/resultCards';
import type { FormPlace } from '@/components/clinical/dynamicForms/forms';
import { TabDynamicForms } from '@/components/clinical/dynamicForms/TabDynamicForms';
import { RecordCard, recordCard } from '@/components/engines/records/RecordCard';
import { PanelRecord } from '@/components/patient/PanelRecord';
import { type RecordTab, RecordTabs } from '@/components/patient/RecordTabs';
import { useParams } from '@/core/navigation/screen';
import { criterion } from '@/core/service/query';
import type { DialysisDetailParams } from './sessions';

const unitForms: FormPlace = { group: '100037003', ofAdmission: true, seeAll: 'FormTabView' };

const laboratory = recordCard({
  ...resultCards.Lab,
  ids: ofAdmission,
  load: (id) => loadLatestLabs(criterion('hastaGelisId', id)),
  onRow: (row) => ['LabDetail', { ...row, isDialysis: true }],
  onSeeAll: () => 'LabListDialysis',
  seeAllWhenEmpty: false,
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
