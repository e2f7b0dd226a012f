import { OrderButtons } from '@/components/patient/OrderButtons';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';

/** The ways to a polyclinic patient's medicines. */
export const TabOrder = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons patientData={patientData} />
    <OrderButtons orders={['EorderListPoliklinik', { step: 2 }]} patientData={patientData} />
  </>
);
