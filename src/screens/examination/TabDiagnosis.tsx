import { PhysicianCards } from '@/components/clinical/cards/PhysicianCards';
import { polyclinicPhysicianCards } from '@/components/clinical/cards/polyclinicCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';

/** The physician's records and the files of a polyclinic patient. */
export const TabDiagnosis = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons patientData={patientData} />
    <PhysicianCards cards={polyclinicPhysicianCards} patientData={patientData} />
  </>
);
