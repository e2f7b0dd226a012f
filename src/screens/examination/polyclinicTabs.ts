/*
 * Decides which tabs a polyclinic record shows and what stands in them. The examination comes
 * first in every case; the others follow in a fixed order, with the emergency tab only for
 * emergency units. The tab objects are shared constants, so a locked tab is a copy with another
 * Content and the original stays as it is.
 */
import { useEffect } from 'react';
import { TabDynamicForms } from '@/components/clinical/dynamicForms/TabDynamicForms';
import { TabEmergency } from '@/components/clinical/examination/TabEmergency';
import { TabYatis } from '@/components/clinical/examination/TabYatis';
import type { RecordTab } from '@/components/patient/RecordTabs';
import { isEmergencyUnit, type PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { showToast } from '@/core/state/toasts';
import { TabDiagnosis } from './TabDiagnosis';
import { TabNurseService } from './TabNurseService';
import { TabOrder } from './TabOrder';
import { TabService } from './TabService';
import { TabSevk } from './TabSevk';

const examination: RecordTab = { key: 'sevk', title: 'Muayene', Content: TabSevk };
const admission: RecordTab = { key: 'yatis', title: 'Yatış', Content: TabYatis };
const emergency: RecordTab = { key: 'emergency', title: 'Acil', Content: TabEmergency };
const others: RecordTab[] = [
  { key: 'service', title: 'Service', Content: TabService },
  { key: 'nurseservice', title: 'Forms', Content: TabNurseService },
  { key: 'order', title: 'Order', Content: TabOrder },
  { key: 'diagnosis', title: 'Diagnosis', Content: TabDiagnosis },
  { key: 'dynamicForm', title: 'Dinamik Form', Content: TabDynamicForms },
];

/**
 * Stands in for the content of a locked tab. The empty dependency list makes the warning appear
 * once each time such a tab is mounted, not on every render.
 */
function NotAccepted() {
  useEffect(
    () => showToast('warning', 'Uyarı', 'Kabul yapılmayan kayıt için sekmelerde işlem gerçekleştirilemez!'),
    [],
  );
  return null;
}

/** Until its acceptance a referral can only be examined. One that doesn't tell shows its tabs, but empty. */
export function polyclinicTabs({ birimSevk }: PolyclinicRecordEnvelope): RecordTab[] {
  // Only a real 0 hides the tabs. A missing kabul goes on and gets the locked ones, since it is no
  // proof that the referral wasn't accepted.
  if (birimSevk?.kabul === 0) return [examination];
  const later = [admission, ...(isEmergencyUnit(birimSevk?.birim) ? [emergency] : []), ...others];
  return [
    examination,
    ...(birimSevk?.kabul ? later : later.map((tab) => ({ ...tab, Content: NotAccepted }))),
  ];
}
