import { physicianCards } from '@/components/patient/cards/physicianCards';
import { PhysicianCards } from '@/components/patient/PhysicianCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';

/** The physician's records of the stay. */
export const TabDiagnosis = (props: RecordTabProps) => <PhysicianCards cards={physicianCards} {...props} />;
