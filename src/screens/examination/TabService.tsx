import { CardColumns } from '@/components/patient/CardColumns';
import { polyclinicResultCards } from '@/components/patient/cards/polyclinicCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { RecordCard } from '@/components/records/RecordCard';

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
