import { CardColumns } from '@/components/patient/CardColumns';
import { resultCards } from '@/components/patient/cards/resultCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { RecordCard } from '@/components/records/RecordCard';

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
