import { StyleSheet } from 'react-native';
import { Container } from '@/components/Container';
import { idOf } from '@/components/form/inputs';
import { LoadFailure } from '@/components/LoadFailure';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { type RecordTab, RecordTabs } from '@/components/patient/RecordTabs';
import { useCodeLists } from '@/core/codeLists';
import { formsFirstOrganisationId } from '@/core/deployment';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { isTablet } from '@/core/theme';
import { isAccepted } from '../surgery';
import { loadPanel, loadSurgery, SurgeryContext } from './openSurgery';
import { TabForms } from './TabForms';
import { TabInformation } from './TabInformation';

const information: RecordTab = { key: 'information', title: 'Ameliyat Bilgileri', Content: TabInformation };
export const forms: RecordTab = { key: 'forms', title: 'Formlar', Content: TabForms };

/** The panel as headers show it: it holds the blood group's code and not its name. */
function withBloodGroup(panel: PatientPanel, groups: readonly EnumItem[]): PatientPanel {
  const { hastaGelis } = panel;
  const person = hastaGelis?.hasta?.kimlik;
  const kanGrubuAdi = codeName(groups, idOf(person?.kanGrubu));
  return {
    ...panel,
    hastaGelis: { ...hastaGelis, hasta: { ...hastaGelis?.hasta, kimlik: { ...person, kanGrubuAdi } } },
  };
}

/** The surgery of a referral to the operating room. */
export function ConsultationDetailOperation2() {
  const { id = 0 } = useParams<{ id: number }>();
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const { KanGrubu } = useCodeLists([{ name: 'KanGrubu', kind: 'enumByTypeCoreTag' }], { keep: 'never' });
  const record = useLoad(() => loadSurgery(id), [id], { ready: id > 0, overlay: true });
  const surgery = record.data;
  const { istek, birimSevk } = surgery ?? {};
  const referralId = istek?.isteyenBirimSevk?.id ?? birimSevk?.ustBirimSevk?.id ?? birimSevk?.id;
  const patient = useLoad(async () => (await loadPanel(referralId as number)) ?? {}, [referralId], {
    ready: referralId !== undefined,
  });
  useReloadOnFocus(() => {
    record.reload();
    patient.reload();
  });

  const panel = patient.data && withBloodGroup(patient.data, KanGrubu);
  const accepted = isAccepted(surgery);
  const tabs = organisationId === formsFirstOrganisationId ? [forms, information] : [information, forms];
  const onCancelled = () => {
    record.setData({ ...surgery, ameliyatDurumu: null });
    record.reload();
  };
  return (
    <Container
      useKeyboardAware
      keyboardAwareProps={{ showsVerticalScrollIndicator: false }}
      contentContainerStyle={styles.wide}
    >
      {record.failure !== undefined && !record.loading && <LoadFailure onRetry={record.reload} />}
      {patient.failure !== undefined && !patient.loading && <LoadFailure onRetry={patient.reload} />}
      {panel && <PatientInfo data={panel} isConsultation />}
      {surgery && (panel || !patient.loading) && (
        <SurgeryContext value={{ surgery, onCancelled }}>
          <RecordTabs key={`${id} ${accepted}`} tabs={accepted ? tabs : [information]} patientData={panel} />
        </SurgeryContext>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  wide: { paddingHorizontal: isTablet ? 40 : 16 },
});
