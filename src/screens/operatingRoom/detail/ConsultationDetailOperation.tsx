import { Container } from '@/components/Container';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { RecordTabs } from '@/components/patient/RecordTabs';
import type { SurgeryRequest } from '@/components/safetyChecklists/surgery';
import { useParams } from '@/core/navigation/screen';
import { usePatientState } from '@/core/state/openPatient';
import { forms } from './ConsultationDetailOperation2';
import { SurgeryContext } from './openSurgery';

interface SurgeryIds {
  hastaGelisId: number;
  ameliyatId: number;
  ameliyatIstekId: number;
  birimSevkId: number;
}

/** The forms of a surgery whose ids are known, without its record. */
export function ConsultationDetailOperation() {
  const { hastaGelisId, ameliyatId, ameliyatIstekId, birimSevkId } = useParams<SurgeryIds>();
  const isOpen = usePatientState((state) => state.birimSevkId === birimSevkId);
  const istek: SurgeryRequest | undefined = ameliyatIstekId ? { id: ameliyatIstekId } : undefined;
  const surgery = { id: ameliyatId, istek, birimSevk: { id: birimSevkId, hastaGelis: { id: hastaGelisId } } };
  return (
    <Container useKeyboardAware>
      <SurgeryContext value={{ surgery }}>
        {isOpen && <PatientInfo isConsultation />}
        <RecordTabs key={birimSevkId} tabs={[forms]} />
      </SurgeryContext>
    </Container>
  );
}
