/*
 * Shows one consultation: it opens the patient, finds the polyclinic record and lays the answer
 * and the tabs over it. The record comes from the shared patient state if it is there and is
 * requested otherwise. Nothing is drawn inside the container until the patient is open, and the
 * tabs also wait for the record.
 */
import { StyleSheet } from 'react-native';
import { OpeningNotes } from '@/components/clinical/examination/OpeningNotes';
import { VisitTabs } from '@/components/clinical/examination/VisitTab';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientState } from '@/core/state/openPatient';
import { isTablet } from '@/core/theme';
import { AnswerContext, useAnswer } from './answer/useAnswer';
import type { ConsultationDetailParams } from './consultation';
import { consultationTabs } from './consultationTabs';

/** A consultation that a ward asks of a polyclinic's physician. */
export function ConsultationDetailPoliclinic() {
  // 0 stands for no record id, and the request below is held back for it.
  const { kayitListId = 0, hastaGelisId, poliklinikId, listed } = useParams<ConsultationDetailParams>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    { klinikId: poliklinikId, birimSevkId: kayitListId, hastaGelisId },
    { loads: ['patient'], panelReferralId: 0, listed },
  );
  // The list hands it over, and the examination tab keeps it up to date.
  const known = usePatientState((state) => state.polyclinicRecord);
  // Runs only if the state holds no record, which spares a request when coming from the list.
  const missing = useLoad(() => dataOf(getPolyclinicRecord(kayitListId)), [kayitListId], {
    ready: kayitListId !== 0 && !known,
    overlay: true,
  });
  // The state goes first, so a change made in a tab replaces the copy that was loaded here.
  const record = known ?? missing.data;

  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {isOpen && (
        <>
          <PatientInfo isConsultation />
          <OpeningNotes once />
          {incomplete && <LoadFailure onRetry={reload} above={record} />}
          {record && <Consultation key={kayitListId} record={record} />}
        </>
      )}
    </Container>
  );
}

/**
 * Separate from the screen because `useAnswer` needs a record and a hook can't be called
 * conditionally. The parent mounts it once there is a record, and its key there starts a fresh
 * answer for another consultation.
 */
function Consultation({ record }: { record: PolyclinicRecordEnvelope }) {
  // The tabs depend on `kabul`, so it is also their key: accepting a consultation mounts them
  // anew, with the service tab among them.
  return (
    <AnswerContext.Provider value={useAnswer(record)}>
      <VisitTabs
        key={record.birimSevk?.kabul}
        record={record}
        tabs={consultationTabs(record)}
        returnsToFirst
      />
    </AnswerContext.Provider>
  );
}

const styles = StyleSheet.create({
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
