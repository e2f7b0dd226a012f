import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { polyclinicResultCards } from '@/components/clinical/cards/polyclinicCards';
import { RecordCard } from '@/components/engines/records/RecordCard';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';

/** What was requested for a polyclinic patient, and what came back. */
export const TabService = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons patientData={patientData} />
    <CardColumns>
      {Object.entries(polyclinicResultCards).map(([name, card]) => (
        <RecordCard key={name} card={card} patientData={patientData} />
      ))}
    </CardColumns>
  </>
);
