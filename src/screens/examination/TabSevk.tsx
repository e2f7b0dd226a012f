/*
 * Lets a polyclinic referral be accepted, changed or taken back. The panels share one set of
 * values: they read examined, report through change, and on saving an accepted record changeOf
 * goes into the update. Which buttons stand below depends on kabul and on whether the user is
 * accepting or editing. Both changing and taking back fetch the newest record first, so that
 * nobody works on an outdated one.
 */
import { StyleSheet, View } from 'react-native';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { changeRefusal } from '@/components/clinical/examination/acceptance';
import { DiagnosisPanel } from '@/components/clinical/examination/DiagnosisPanel';
import { NotesPanel } from '@/components/clinical/examination/NotesPanel';
import { useHidesNotes } from '@/components/clinical/examination/OpeningNotes';
import { Other } from '@/components/clinical/examination/Other';
import { OtherInformationPanel } from '@/components/clinical/examination/OtherInformationPanel';
import { ReferralPanel } from '@/components/clinical/examination/ReferralPanel';
import { TriageLine } from '@/components/clinical/examination/TriageLine';
import { useExamination } from '@/components/clinical/examination/useExamination';
import { type VisitFormProps, VisitTab } from '@/components/clinical/examination/VisitTab';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { Button } from '@/components/widgets/basics/Button';
import { nativeAlert } from '@/core/device/alert';
import { OBSERVATION, type PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { recordOf } from '@/core/service/recordOf';
import { loadedId, save } from '@/core/service/save';
import { getValueParam } from '@/core/session/parameters';
import { covered } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';

/** The examination: accepting the referral, recording, changing, and taking the acceptance back. */
export const TabSevk = (props: RecordTabProps) => (
  <VisitTab Form={ExaminationForm} shortcuts={(record) => record?.birimSevk?.kabul === 1} {...props} />
);

/**
 * All that goes with an acceptance, in whichever part of the record it stands. Whatever else the service sends, such as a
 * waiting time, may change by itself.
 */
const WRITTEN =
  `id poliklinik kabulTarihi muayeneBitisTarihi asistan alkol boy kilo muayeneGecBaslamaNeden zuvikForm
  acilSevk acilSevkSebebi musahadeyeAlindi musahadeGirisTarihi musahadeCikisTarihi musahadeBirim musahadeYatak
  musahadeDoktor musahadeEdenKullanici kullaniciAdi musahadeSebebi musadeAlinmaSebeb musahadeUzunKalisSebebi
  yatisTarihi yatisSuresi yatisNedeni yatisAciliyeti personel birimSevkDoktorNotlar sikayet hikaye ozgecmis soygecmis
  fizikiMuayene kararTedavi hastaTaniInfoList hastaTani tani taniTipi triaj zorHavayolu gunubirlikInfo gunubirlik
  yatisInfo yatis birim konsultasyon istemSebebi sonucAciklama poliklinikCozger yenidoganGozMuayene
  poliklinikAcilNakil ustPoliklinikAcilNakilId varsayilanDoktorId`.split(/\s+/);

/**
 * Two fields of birimSevk count as written and are lifted to the top level, because birimSevk
 * itself is not in WRITTEN and would be dropped whole. A difference in its other fields, such as
 * kabul, therefore goes unnoticed here.
 */
const isWrittenSame = sameBy(({ birimSevk, ...examination }: PolyclinicRecordEnvelope) => {
  const { personel, birimSevkDoktorNotlar } = birimSevk ?? {};
  // An array as the second argument of JSON.stringify keeps just the named keys, at every depth. A
  // nested field that has to count needs its own name in WRITTEN as well as its parent's. The keys
  // also come out in the order of the list, so the order in which the service sends them makes no
  // difference.
  return JSON.parse(JSON.stringify({ ...examination, personel, birimSevkDoktorNotlar }, WRITTEN));
});

/**
 * The flow has two presses each way. "Kabul" starts accepting and the same place then offers the
 * save; "Edit" starts editing and then becomes the save, while "Kabul İptal" gives way to "İptal".
 * A kabul other than 0 or 1 gets no buttons at all.
 */
function ExaminationForm(visit: VisitFormProps) {
  // Without a separate seen version the displayed record is what the user is taken to have seen.
  const { record, seen = record, editing, edit, withNewest, cancel, saved } = visit;
  const examination = useExamination(visit);
  const { examined, change, changeOf, accepting, onAccept, isComplete, send, onSave, warn } = examination;
  const { birimSevk, poliklinik } = record;
  // A record without kabul counts as not accepted and offers the acceptance.
  const accepted = birimSevk?.kabul ?? 0;
  const isSecret = useHidesNotes();
  const { known } = useOpenPatient();

  // Answers true when the change is not allowed, after telling the user why. The patient has to be
  // known first, since the rule looks at the patient, the record and a parameter together.
  const refuses = async (now: PolyclinicRecordEnvelope) => {
    const { patient } = await known('patient');
    const refusal = changeRefusal(now, patient, await getValueParam('TIBBI50'));
    if (refusal) warn(refusal);
    return refusal !== undefined;
  };
  // Checks the newest record, not the displayed one, and opens that same record for editing.
  const begin = async (newest: PolyclinicRecordEnvelope) => {
    if (!(await refuses(newest))) edit(newest);
  };
  const onUpdate = async () => {
    // The first press only opens the record for editing, the second one saves. The permission is
    // asked again on saving, because it may have lapsed while the user was typing. A refused
    // change stops before isComplete, so the user gets one warning and not two.
    if (!editing) withNewest(begin);
    else if (!(await refuses(record)) && isComplete()) send(() => updatePolyclinicRecord(record, changeOf));
  };

  /** With the acceptance goes all that has been written since, and none of it unseen. */
  const takeBack = async () => {
    // Fetched at the moment of deletion and compared with what the user saw. A note that a
    // colleague added in between makes the two differ. refuseOvertaken has to throw here, since
    // the delete request follows directly.
    const newest = await recordOf(getPolyclinicRecord(loadedId(birimSevk?.id)), 'poliklinik');
    if (!isWrittenSame(newest, seen)) refuseOvertaken();
    return HttpClient.Post(servicePath`polyclinic/delete/record/${loadedId(poliklinik?.id)}`);
  };
  // The observation check comes before the question, so the user isn't asked to confirm something
  // that is then refused.
  const onDeleteFunc = () => {
    // The service would take back the acceptance of whoever else is under observation.
    if (poliklinik?.id === OBSERVATION) return warn('WEB uygulama üzerinden işlem yapmalısınız!');
    nativeAlert('Uyarı', 'Seçilen kaydı silmek istediğinizden emin misiniz?', [
      { text: 'Hayır' },
      {
        text: 'Evet',
        // The general success message is switched off because done shows its own. saved runs after
        // a refusal too, as the record on screen may then be out of date.
        onPress: () =>
          void save(takeBack, {
            message: false,
            done: () => {
              showToast('success', 'Başarılı', 'İşlemi başarılı.');
              saved();
            },
            refused: saved,
          }),
      },
    ]);
  };

  // One object for the panels, so that they all work on the same values and become editable
  // together.
  const panel = { examined, change, editing };
  return (
    <>
      <CardColumns>
        <ReferralPanel {...panel} record={record} accepting={accepting} picksDoctor={editing} />
        <View>
          <TriageLine {...panel} record={record} />
          <DiagnosisPanel {...panel} />
        </View>
        {!isSecret && <NotesPanel {...panel} />}
        <View>
          <Other />
          <OtherInformationPanel {...panel} record={record} />
        </View>
      </CardColumns>
      <View style={styles.buttons}>
        {accepted === 0 && !accepting && (
          <Button type="primary" text="Kabul" onPress={() => onAccept()} style={styles.button} />
        )}
        {accepted === 0 && accepting && (
          <Button type="primary" text={t('Save')} onPress={() => onSave()} style={styles.button} />
        )}
        {accepted === 1 && (
          <>
            {editing ? (
              <Button type="delete" text="İptal" onPress={cancel} style={styles.button} />
            ) : (
              <Button type="delete" text="Kabul İptal" onPress={onDeleteFunc} style={styles.button} />
            )}
            <Button
              type="primary"
              text={t(editing ? 'Save' : 'Edit')}
              onPress={() => void covered(onUpdate).catch(tellFailure)}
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
