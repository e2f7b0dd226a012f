import { polyclinicPhysicianCards } from '@/components/patient/cards/polyclinicCards';
import { PhysicianCards } from '@/components/patient/PhysicianCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';

/** The physician's records and the files of a polyclinic patient. */
export const TabDiagnosis = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons patientData={patientData} />
    <PhysicianCards cards={polyclinicPhysicianCards} patientData={patientData} />
  </>
);
