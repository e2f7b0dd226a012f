import { StyleSheet } from 'react-native';
import { OpeningNotes } from '@/components/clinical/examination/OpeningNotes';
import { VisitTabs } from '@/components/clinical/examination/VisitTab';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Warnings } from '@/components/patient/Warnings';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { Admission } from '@/core/records/patient';
import { POLYCLINIC_LOADS, usePatientState } from '@/core/state/openPatient';
import { isTablet } from '@/core/theme';
import { polyclinicTabs } from './polyclinicTabs';

/** With which a polyclinic or emergency patient's record is opened. */
interface PatientDetailPoliklinikParams {
  hastaGelisId: number;
  birimSevkId: number;
  /** There is none before the acceptance. */
  klinikId: number | null;
  hastaGelisKodu: number | string;
  /** 2 for a polyclinic patient. */
  step: number;
  /** As the list names the patient, until the panel is there. */
  listed: Admission;
}

/** The examination of one referral to a polyclinic or to the emergency unit. */
export function PatientDetailPoliklinik() {
  const {
    hastaGelisId,
    birimSevkId = 0,
    klinikId,
    hastaGelisKodu,
    listed,
  } = useParams<PatientDetailPoliklinikParams>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu },
    { loads: POLYCLINIC_LOADS, listed },
  );
  const record = usePatientState((state) => state.polyclinicRecord);

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo isConsultation />
          <Warnings />
          <OpeningNotes />
          {incomplete && <LoadFailure onRetry={reload} above={record} />}
          {record && (
            <VisitTabs
              key={`${birimSevkId} ${record.birimSevk?.kabul}`}
              record={record}
              tabs={polyclinicTabs(record)}
            />
          )}
        </>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
