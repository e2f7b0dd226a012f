import { StyleSheet } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Warnings } from '@/components/patient/Warnings';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { Admission } from '@/core/records/patient';
import { isTablet } from '@/core/theme';
import { Tabs } from './Tabs';

/** With which a ward patient's record is opened. An id that the opener lacks is absent or an empty text. */
interface PatientDetailParams {
  hastaGelisId: number | '';
  birimSevkId: number | '';
  klinikId: number;
  hastaGelisKodu: number | string;
  /** 1 for a ward patient. */
  step: number;
  /** The admission as the opener's list names it. */
  listed?: Admission;
}

/** The record of one ward patient. */
export function PatientDetail() {
  const { hastaGelisId, birimSevkId, klinikId, hastaGelisKodu, listed } = useParams<PatientDetailParams>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    {
      klinikId,
      birimSevkId: birimSevkId || 0,
      hastaGelisId: hastaGelisId || undefined,
      hastaGelisKodu: hastaGelisKodu || undefined,
    },
    { listed },
  );

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo />
          <Warnings />
          {incomplete && <LoadFailure onRetry={reload} above />}
          <Tabs key={birimSevkId} />
        </>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  /** Tables need the width, and a tablet has room for two columns of cards. */
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
