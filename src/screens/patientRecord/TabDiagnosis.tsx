import { PhysicianCards } from '@/components/clinical/cards/PhysicianCards';
import { physicianCards } from '@/components/clinical/cards/physicianCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';

/** The physician's records of the stay. */
export const TabDiagnosis = (props: RecordTabProps) => <PhysicianCards cards={physicianCards} {...props} />;
