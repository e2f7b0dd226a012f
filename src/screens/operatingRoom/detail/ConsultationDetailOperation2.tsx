/*
 * Loads a surgery by the id of its referral and shows it below the patient's header. Blood groups
 * and the surgery load independently, while the patient's panel waits for the surgery, which names
 * the referral to ask with. The tabs receive the surgery and the means to reload it through
 * SurgeryContext, so a cancellation made in a tab also changes this screen.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { idOf } from '@/components/engines/form/inputs';
import { type RecordTab, type RecordTabProps, RecordTabs } from '@/components/patient/RecordTabs';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { formsFirstOrganisationId } from '@/core/deployment';
import { useFresh, useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { useAppSelector } from '@/core/state/store';
import { isTablet } from '@/core/theme';
import { SurgeryPatientHeader } from '../headers';
import { isAccepted } from '../surgery';
import { loadBloodGroups, loadPanel, loadSurgery, SurgeryContext, useOpenSurgery } from './openSurgery';
import { TabForms } from './TabForms';
import { TabInformation } from './TabInformation';

function Forms({ patientData }: RecordTabProps) {
  // Two ids meet here: that of the screen belongs to the referral, that of the record to the
  // surgery. The cards ask with one or the other, so they must not be swapped.
  const { id: kayitListId } = useParams<{ id: number }>();
  const { id, istek, birimSevk } = useOpenSurgery().surgery;
  return (
    <TabForms
      kayitListId={kayitListId}
      ameliyatId={id}
      ameliyatIstekId={istek?.id}
      birimSevkId={birimSevk?.id}
      hastaGelisId={birimSevk?.hastaGelis?.id}
      parentPatientData={patientData}
    />
  );
}

const information: RecordTab = { key: 'information', title: 'Ameliyat Bilgileri', Content: TabInformation };
const forms: RecordTab = { key: 'forms', title: 'Formlar', Content: Forms };

/** The surgery of a referral to the operating room. */
export function ConsultationDetailOperation2() {
  const { id = 0 } = useParams<{ id: number }>();
  // The key starts a new component for another id, so that the referral remembered in `known` is
  // not carried over to the next surgery.
  return <SurgeryDetail key={id} id={id} />;
}

function SurgeryDetail({ id }: { id: number }) {
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const bloodGroups = useLoad(loadBloodGroups, []);
  const record = useLoad(() => loadSurgery(id), [id], { ready: id > 0 });
  const surgery = record.data;
  const [seen] = useSeen(surgery ? [surgery] : [], record.round, () => 0);
  const { istek, birimSevk } = surgery ?? {};
  // A surgery without a record names nobody, nor need one that has been cancelled.
  const known = useRef<number>(undefined);
  // The requesting referral goes first, then the parent one, then the one found earlier, and the
  // screen's own id last. If 40 was found and a reload then names neither, 40 stays, and the same
  // patient remains on the screen.
  if (surgery)
    known.current = istek?.isteyenBirimSevk?.id ?? birimSevk?.ustBirimSevk?.id ?? known.current ?? id;
  const referralId = known.current;
  // Nothing is asked until the surgery has arrived and referralId is set, which is what the cast
  // relies on. An answer without a panel becomes an empty object, so the header is still drawn.
  const patient = useLoad(async () => (await loadPanel(referralId as number)) ?? {}, [referralId], {
    ready: referralId !== undefined,
  });
  const reload = () => {
    bloodGroups.reload();
    record.reload();
    patient.reload();
  };
  useFresh(reload);

  const panel = patient.data;
  const kanGrubuAdi = codeName(bloodGroups.data, idOf(panel?.hastaGelis?.hasta?.kimlik?.kanGrubu));
  // Also serves as the key of RecordTabs: when acceptance changes, the tabs start anew with the
  // set that now applies. Their order by organisation matters only once the surgery is accepted.
  const accepted = isAccepted(surgery);
  const tabs = organisationId === formsFirstOrganisationId ? [forms, information] : [information, forms];
  // Clears the status in the loaded record at once, before a reload has brought the service's own
  // answer.
  const onCancelled = () => record.setData({ ...surgery, ameliyatDurumu: null });
  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {patient.failure !== undefined && !patient.loading && (
        <LoadFailure onRetry={patient.reload} above={panel} />
      )}
      {panel && <SurgeryPatientHeader data={panel} kanGrubuAdi={kanGrubuAdi} />}
      {record.failure !== undefined && !record.loading && (
        <LoadFailure onRetry={record.reload} above={surgery} />
      )}
      {surgery && (panel || !patient.loading) && (
        <SurgeryContext value={{ surgery, seen, onCancelled, reload: record.reload }}>
          <RecordTabs key={String(accepted)} tabs={accepted ? tabs : [information]} patientData={panel} />
        </SurgeryContext>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
