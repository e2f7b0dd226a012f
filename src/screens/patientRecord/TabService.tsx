import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { resultCards } from '@/components/clinical/cards/resultCards';
import { RecordCard } from '@/components/engines/records/RecordCard';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';

/** What was requested for the patient, and what came back. */
export const TabService = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons params={1} patientData={patientData} />
    <CardColumns>
      {Object.entries(resultCards).map(([name, card]) => (
        <RecordCard key={name} card={card} patientData={patientData} />
      ))}
    </CardColumns>
  </>
);
