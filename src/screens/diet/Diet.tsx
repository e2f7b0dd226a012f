/*
 * Shows the diet card of the shared physician cards on a scrolling page, for the patient panel
 * that the route brings along as `patientData`.
 */
import { physicianCards } from '@/components/clinical/cards/physicianCards';
import { RecordCard } from '@/components/engines/records/RecordCard';
import { Container } from '@/components/widgets/layout/Container';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';

/** The patient's diet card as a screen of its own. */
export function Diet() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  return (
    <Container useScrollView>
      <RecordCard card={physicianCards.DietCard} patientData={patientData} />
    </Container>
  );
}
