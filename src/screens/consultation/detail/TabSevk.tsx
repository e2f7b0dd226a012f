/*
 * Builds the examination form on which a consultation is accepted and answered, and hands it to
 * `VisitTab`. The form first settles which record it works on, then gives that record to
 * `useExamination`, whose `examined` and `change` the panels share. The result text is kept apart
 * from these, in the form's own state, and joins the rest when `onSave` is called. Before
 * acceptance the buttons lead from "Kabul" to saving; afterwards they just tell the user to go to
 * the web application.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { DiagnosisPanel } from '@/components/clinical/examination/DiagnosisPanel';
import { greenButton } from '@/components/clinical/examination/Lines';
import { NotesPanel } from '@/components/clinical/examination/NotesPanel';
import { useHidesNotes } from '@/components/clinical/examination/OpeningNotes';
import { OtherInformationPanel } from '@/components/clinical/examination/OtherInformationPanel';
import { ReferralPanel } from '@/components/clinical/examination/ReferralPanel';
import { TriageLine } from '@/components/clinical/examination/TriageLine';
import { useExamination } from '@/components/clinical/examination/useExamination';
import { type VisitFormProps, VisitTab } from '@/components/clinical/examination/VisitTab';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { Button } from '@/components/widgets/basics/Button';
import { useCodeLists } from '@/core/codeLists';
import { useParams } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { notice } from '@/core/state/dialogs';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { isResult, isTooLate, requestOf } from './consultation';
import { KonsultasyonBilgi } from './KonsultasyonBilgi';

/** The answer to a consultation: accepting it, examining, and the result. What is saved is changed elsewhere. */
export const TabSevk = (props: RecordTabProps) => (
  <VisitTab Form={ConsultationForm} {...props} shortcuts={false} />
);

/** Until the record is saved, diagnoses that were picked on a screen of their own stand in for its own. */
function useOpenRecord(record: PolyclinicRecordEnvelope): PolyclinicRecordEnvelope {
  const { taniList } = useParams<{ taniList: PolyclinicRecordEnvelope['hastaTaniInfoList'] }>();
  // The picks arrive as a route parameter and replace the record's list as a whole, so an empty
  // pick list empties it too. Once `kabul` is 1 the parameter is ignored and the stored diagnoses
  // show again. A missing `kabul` counts as not accepted.
  return taniList && record.birimSevk?.kabul !== 1 ? { ...record, hastaTaniInfoList: taniList } : record;
}

/**
 * Gives the verdict back as well as showing it, because `onAccept` takes it as its check. The
 * notice belongs here since `isTooLate` just compares: it turns true once `hoursSince` reaches 12.
 */
const refusesLate = (record: PolyclinicRecordEnvelope) => {
  const late = isTooLate(record);
  if (late) notice('Hata', 'HIMSS standartları gereği 12 saati geçen konsültasyonlar kabul edilemez!');
  return late;
};

function ConsultationForm(visit: VisitFormProps) {
  const { editing } = visit;
  const record = useOpenRecord(visit.record);
  // `record` has to follow the spread. Otherwise the one inside `visit` would win, and the
  // examination would start without the diagnoses picked on the other screen.
  const { examined, change, accepting, onAccept, onSave, warn } = useExamination({ ...visit, record });
  // No line shows it; the device is to have it.
  useCodeLists(['AcilGelisSekli2'], { keep: 'ever' });
  const request = requestOf(record);
  const [typed, setTyped] = useState<string>();
  // `typed` stays undefined until the first edit, so the stored answer shows through. After that
  // even an empty text counts, since `??` passes over null and undefined alone: clearing the field
  // doesn't bring the stored answer back.
  const result = typed ?? request.sonucAciklama ?? '';
  const isSecret = useHidesNotes();
  // A missing mark is read as 0 and offers the acceptance. The buttons below compare with 0 and 1
  // exactly, so another value shows none of them.
  const accepted = record.birimSevk?.kabul ?? 0;

  const save = () => {
    // `isResult` asks for two characters: "a" brings the warning, "ok" is saved. The text goes
    // along as an argument because `examined` doesn't hold it.
    if (isResult(result)) onSave({ sonucAciklama: result });
    else warn('Lütfen sonuç açıklama giriniz');
  };

  // Spread into the panels so that they read and change the same examination.
  const panel = { examined, change, editing };
  return (
    <>
      <CardColumns>
        <ReferralPanel {...panel} record={record} accepting={accepting} picksDoctor={accepting} />
        <View>
          <TriageLine {...panel} record={record} />
          <KonsultasyonBilgi request={request} result={result} onChangeResult={setTyped} editing={editing} />
        </View>
        <DiagnosisPanel {...panel} />
        {!isSecret && <NotesPanel {...panel} />}
        <OtherInformationPanel {...panel} record={record} />
      </CardColumns>
      <View style={styles.buttons}>
        {accepted === 0 &&
          (accepting ? (
            <Button type="primary" text={t('Save')} onPress={save} style={[styles.button, greenButton]} />
          ) : (
            <Button
              type="primary"
              text="Kabul"
              onPress={() => onAccept(() => refusesLate(record))}
              style={styles.button}
            />
          ))}
        {accepted === 1 && (
          <>
            <Button
              type="delete"
              text="Kabul İptal"
              onPress={() =>
                warn(
                  'Kabul iptal işlemlerini geçici süre ile web uygulama üzerinden gerçekleştirebilirsiniz.',
                )
              }
              style={styles.button}
            />
            <Button
              type="primary"
              text={t('Edit')}
              onPress={() => showToast('warning', 'Uyarı', 'Web uygulama üzerinden işlem yapabilirsiniz.')}
              style={styles.button}
            />
          </>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
