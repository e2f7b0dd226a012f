/*
 * Shows the forms of a surgery from the ids in the screen's parameters. These ids feed both the
 * stay, which decides whether the patient header appears, and TabForms, which makes the patient of
 * that stay the open one.
 */
import {
  anaesthesiaCheckCard,
  anaesthesiaCheckColumns,
} from '@/components/clinical/safetyChecklists/surgeryCards';
import type { RecordCardDef } from '@/components/engines/records/RecordCard';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { type RecordTab, RecordTabs } from '@/components/patient/RecordTabs';
import { Container } from '@/components/widgets/layout/Container';
import { useParams } from '@/core/navigation/screen';
import { usePatientState } from '@/core/state/openPatient';
import { isSameStay } from '@/core/state/patientTies';
import { type SurgeryIds, stayOf, TabForms } from './TabForms';

/** Every way from this card leads into the form. */
const shortCheckCard = (id: number): RecordCardDef => ({
  ...anaesthesiaCheckCard(id),
  columns: { ID: anaesthesiaCheckColumns.ID } as RecordCardDef['columns'],
  onSeeAll: () => ['addAnesthesiaSecurityCheck', { id }],
});

const Forms = () => <TabForms {...useParams<SurgeryIds>()} checkCard={shortCheckCard} />;

const tabs: RecordTab[] = [{ key: 'forms', title: 'Formlar', Content: Forms }];

/** The forms of a surgery whose ids are known, without its record. */
export function ConsultationDetailOperation() {
  const stay = stayOf(useParams<SurgeryIds>());
  // On the first render another patient can still be the open one, because TabForms changes it
  // only from below. The header waits until the stays agree; otherwise it would name the wrong
  // patient.
  const isOpen = usePatientState((open) => isSameStay(open, stay));
  return (
    <Container useKeyboardAware>
      {isOpen && <PatientInfo isConsultation />}
      <RecordTabs tabs={tabs} />
    </Container>
  );
}
