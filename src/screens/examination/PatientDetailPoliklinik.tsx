import { StyleSheet } from 'react-native';
import { OpeningNotes } from '@/components/clinical/examination/OpeningNotes';
import { VisitTabs } from '@/components/clinical/examination/VisitTab';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Warnings } from '@/components/patient/Warnings';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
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
  patientData: PatientPanel;
}

/** The examination of one referral to a polyclinic or to the emergency unit. */
export function PatientDetailPoliklinik() {
  const {
    hastaGelisId,
    birimSevkId = 0,
    klinikId,
    hastaGelisKodu,
    patientData,
  } = useParams<PatientDetailPoliklinikParams>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu },
    { loads: POLYCLINIC_LOADS },
  );
  const record = usePatientState((state) => state.polyclinicRecord);
  const loaded = usePatientState((state) => state.patient);
  // What a list hands over may hold no more than the name.
  const ownPanel = [loaded, patientData].find((panel) => panel?.hastaGelis?.id === hastaGelisId);

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo data={ownPanel} isConsultation />
          <Warnings />
          <OpeningNotes />
          {incomplete && <LoadFailure onRetry={reload} />}
          {record && (
            <VisitTabs
              key={`${birimSevkId} ${record.birimSevk?.kabul}`}
              record={record}
              tabs={polyclinicTabs(record)}
              patientData={ownPanel}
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
