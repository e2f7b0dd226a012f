import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '@/components/Container';
import { LoadFailure } from '@/components/LoadFailure';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { RecordTabs } from '@/components/patient/RecordTabs';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { usePatientState } from '@/core/state/openPatient';
import { isTablet } from '@/core/theme';
import { consultationTabs } from './consultationTabs';

/** With which a consultation is opened. `TabSevk` reads the diagnoses that can be handed back. */
export interface ConsultationDetailParams {
  /** The referral, by which the list names its rows. */
  kayitListId: number;
  hastaGelisId: number;
  /** There is none before the acceptance. */
  poliklinikId: number | null;
}

/** A consultation that a ward asks of a polyclinic's physician. */
export function ConsultationDetailPoliclinic() {
  const { kayitListId = 0, hastaGelisId, poliklinikId } = useParams<ConsultationDetailParams>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    { klinikId: poliklinikId, birimSevkId: kayitListId, hastaGelisId },
    { loads: ['patient'], panelReferralId: 0 },
  );
  const record = usePatientState((state) => state.polyclinicRecord);

  // Whoever comes back from a result finds the examination again.
  const tab = useRef(0);
  const [visit, setVisit] = useState(0);
  useReloadOnFocus(() => {
    if (tab.current !== 0) setVisit((count) => count + 1);
    tab.current = 0;
  });

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo isConsultation />
          {incomplete && <LoadFailure onRetry={reload} />}
          {record && (
            <RecordTabs
              key={`${kayitListId} ${record.birimSevk?.kabul} ${visit}`}
              tabs={consultationTabs(record)}
              onChangeTab={(index) => {
                tab.current = index;
              }}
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
