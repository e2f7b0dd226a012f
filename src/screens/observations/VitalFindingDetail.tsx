/*
 * Shows one vital finding in the shared observation detail and adds buttons to change or delete
 * it. The finding is loaded by the id of the listed entry; editing passes the loaded finding on to
 * the form, while deletion checks ownership, asks for confirmation and then goes back.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import { isOwnRecord } from '@/core/records/ownership';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { ObservationDetail } from './ObservationDetail';
import { useListedObservation } from './observation';
import { codeLists, loadVitalFinding, vitalFindingRows } from './vitalFinding';

/** Anybody may change a finding; only whoever entered it may delete it. */
export function VitalFindingDetail() {
  const { listed, patientData } = useListedObservation();
  const { id } = listed;
  const user = useAppSelector(({ appState }) => appState.user);
  const lists = useCodeLists(Object.values(codeLists), { keep: 'never' });
  const answer = useLoad(() => loadVitalFinding(id as number), [id], {
    ready: id !== undefined,
    overlay: true,
  });
  useFresh(answer.reload, 'changed');
  const finding = answer.data;

  const erase = () => {
    // The listed entry settles who entered the record if it carries `ekul`; otherwise the loaded
    // finding does. The check comes before the question, so a user who fails it is not asked to
    // confirm anything.
    if (!isOwnRecord(listed.ekul ? listed : finding, user)) {
      nativeAlert('Uyarı', 'Bu formu sadece ekleyen kullanıcı silebilir.');
      return;
    }
    confirmDelete(() => HttpClient.Post(servicePath`nurse/delete/nurseObservation/${id}`), {
      question: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
      noFirst: true,
      doneWhen: 'success',
      message: false,
      done: goBack,
    });
  };

  // Edit waits for the loaded finding because the form takes an item without an id for a new
  // entry, and would then create a record instead of changing this one.
  return (
    <ObservationDetail
      listed={listed}
      patientData={patientData}
      rows={vitalFindingRows(lists)}
      answer={answer}
    >
      <MissingNames lists={Object.values(lists)} />
      <Button
        type="primary"
        text={t('Edit')}
        disabled={!finding}
        onPress={() => navigate('AddVitalFinding', { item: finding })}
        style={styles.button}
      />
      <Button type="delete" text={t('Delete')} onPress={erase} style={styles.button} />
    </ObservationDetail>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
