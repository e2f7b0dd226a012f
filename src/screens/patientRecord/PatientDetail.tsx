import { StyleSheet } from 'react-native';
import { Container } from '@/components/Container';
import { LoadFailure } from '@/components/LoadFailure';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { RecordTabs } from '@/components/patient/RecordTabs';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Warnings } from '@/components/patient/Warnings';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { useAppSelector } from '@/core/state/store';
import { isTablet } from '@/core/theme';
import { recordTabs } from './recordTabs';

/** With which a ward patient's record is opened. An id that the opener lacks is an empty text. */
interface PatientDetailParams {
  hastaGelisId: number | '';
  birimSevkId: number | '';
  klinikId: number;
  hastaGelisKodu: number | string;
  /** 1 for a ward patient. */
  step: number;
  /** The panel as the opener has loaded it. */
  patientData: PatientPanel;
}

/** The record of one ward patient. */
export function PatientDetail() {
  const { hastaGelisId, birimSevkId, klinikId, hastaGelisKodu, patientData } =
    useParams<PatientDetailParams>();
  const staffKind = useAppSelector((state) => state.appState.user.personelTuru);
  const { isOpen, incomplete, reload } = useRecordPatient({
    klinikId,
    birimSevkId: birimSevkId || 0,
    hastaGelisId: hastaGelisId || undefined,
    hastaGelisKodu: hastaGelisKodu || undefined,
  });
  // Opened again for another patient, the screen may still hold the panel of the one before.
  const ownPanel = patientData?.hastaGelis?.id === hastaGelisId ? patientData : undefined;

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo data={ownPanel} />
          <Warnings />
          {incomplete && <LoadFailure onRetry={reload} />}
          <RecordTabs key={birimSevkId} tabs={recordTabs(staffKind)} patientData={ownPanel} />
        </>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  /** Tables need the width, and a tablet has room for two columns of cards. */
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
