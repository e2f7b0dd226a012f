import { Container } from '@/components/Container';
import { physicianCards } from '@/components/patient/cards/physicianCards';
import { RecordCard } from '@/components/records/RecordCard';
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
