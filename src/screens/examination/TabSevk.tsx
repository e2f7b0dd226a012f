import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { changeRefusal, hasCaseData, hasRuleSet } from '@/components/examination/acceptance';
import { DiagnosisPanel } from '@/components/examination/DiagnosisPanel';
import { hidesNotes, openingNotes } from '@/components/examination/examination';
import { changedExamination, newExamination } from '@/components/examination/examinationBodies';
import { NotesPanel } from '@/components/examination/NotesPanel';
import { Other } from '@/components/examination/Other';
import { OtherInformationPanel } from '@/components/examination/OtherInformationPanel';
import { ReferralPanel } from '@/components/examination/ReferralPanel';
import { getOwnStaffRecord, isPhysician } from '@/components/examination/staffRecord';
import { TriageLine } from '@/components/examination/TriageLine';
import { useExamined } from '@/components/examination/useExamined';
import { type VisitFormProps, VisitTab } from '@/components/examination/VisitTab';
import { CardColumns } from '@/components/patient/CardColumns';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { nativeAlert } from '@/core/device/alert';
import { useReloadOnFocus } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { hasTriage } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { keptExamination, updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { loadedId, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { getValueParam } from '@/core/session/parameters';
import { notice } from '@/core/state/dialogs';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';

const warn = (text: string) => showToast('error', 'Uyarı', text);

/** The examination: accepting the referral, recording, changing, and taking the acceptance back. */
export const TabSevk = (props: RecordTabProps) => (
  <>
    <OpeningNotes />
    <VisitTab Form={ExaminationForm} shortcuts={(record) => record?.birimSevk?.kabul === 1} {...props} />
  </>
);

const useHidesNotes = () => {
  const ownSpeciality = useAppSelector((state) => state.appState.user.personelUzmanlikKodu);
  const unit = usePatientState((state) => state.polyclinicRecord?.birimSevk?.birim);
  return hidesNotes(unit?.uzmanlikKodu, ownSpeciality);
};

/** Tells at each opening, and not after each save, what the physician must hear of. */
function OpeningNotes() {
  const notes = usePatientState(({ polyclinicRecord = {}, patient }) =>
    openingNotes(polyclinicRecord, patient).join('\n'),
  );
  const [visit, setVisit] = useState(0);
  useReloadOnFocus(() => setVisit((count) => count + 1));
  useEffect(() => {
    if (notes) warn(notes);
  }, [notes, visit]);

  const isSecret = useHidesNotes();
  useEffect(() => {
    if (isSecret) notice('Hata', 'Psikiyatri hastaları Doktor Notları hasta mahrumiyeti için gizlendi!');
  }, [isSecret]);
  return null;
}

function ExaminationForm({ record, editing, setEditing, cancel, saved }: VisitFormProps) {
  const patient = usePatientState((state) => state.patient);
  const { data: ownStaff } = useLoad(getOwnStaffRecord, []);
  const { examined, change, entered, start } = useExamined(record);
  const [accepting, setAccepting] = useState(false);

  const { birimSevk, poliklinik } = record;
  const accepted = birimSevk?.kabul ?? 0;
  const isSecret = useHidesNotes();

  const accept = async () => {
    const [ruledUnits, caseSystem] = await Promise.all([
      getValueParam('TIBBI50'),
      getValueParam('POLIKLINIK108'),
    ]);
    change({
      kabulTarihi: formatDateTime(),
      ...(isPhysician(ownStaff) && { doctor: ownStaff }),
    });
    setEditing(true);
    if (hasRuleSet(record, patient, ruledUnits)) {
      warn('Kural seti bulunmaktadır! WEB uygulama üzerinden işlem yapmalısınız!');
      return;
    }
    if (hasCaseData(record, caseSystem))
      warn(
        'Elektronik Vaka Sistemi ASOS verileri sorgulama işlemleri için WEB uygulamayı kullanabilirisiniz!',
      );
    setAccepting(true);
  };

  const isComplete = () => {
    if (!examined.doctor?.id) warn('Lütfen Doktor seçiniz');
    else if (examined.diagnoses.length === 0) warn('Lütfen Tanı giriniz');
    else return true;
    return false;
  };
  const send = (request: Parameters<typeof save>[0]) =>
    save(request, {
      message: false,
      done: () => {
        showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
        saved();
      },
    });

  const saveAcceptance = () => {
    if (!isComplete()) return;
    const body = newExamination(record, examined, entered.assistant);
    void send(() => keptExamination(HttpClient.Post('polyclinic/add/record', body)));
  };

  const update = async () => {
    const refusal = changeRefusal(record, patient, await getValueParam('TIBBI50'));
    if (refusal) warn(refusal);
    else if (!editing) setEditing(true);
    else if (isComplete())
      void send(() => updatePolyclinicRecord(record, changedExamination(record, start, examined)));
  };

  const cancelAcceptance = () =>
    nativeAlert('Uyarı', 'Seçilen kaydı silmek istediğinizden emin misiniz?', [
      { text: 'Hayır' },
      {
        text: 'Evet',
        onPress: () =>
          void save(
            async () => HttpClient.Post(servicePath`polyclinic/delete/record/${loadedId(poliklinik?.id)}`),
            {
              message: false,
              done: () => {
                showToast('success', 'Başarılı', 'İşlemi başarılı.');
                saved();
              },
            },
          ),
      },
    ]);

  const panel = { examined, change, editing };
  return (
    <>
      <CardColumns>
        <ReferralPanel {...panel} record={record} accepting={accepting} picksDoctor={editing} />
        <View>
          {hasTriage(birimSevk?.birim) && <TriageLine {...panel} />}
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
          <Button type="primary" rounded text="Kabul" onPress={() => void accept()} style={styles.button} />
        )}
        {accepted === 0 && accepting && (
          <Button type="primary" rounded text={t('Save')} onPress={saveAcceptance} style={styles.button} />
        )}
        {accepted === 1 && (
          <>
            {editing ? (
              <Button type="delete" rounded text="İptal" onPress={cancel} style={styles.button} />
            ) : (
              <Button
                type="delete"
                rounded
                text="Kabul İptal"
                onPress={cancelAcceptance}
                style={styles.button}
              />
            )}
            <Button
              type="primary"
              rounded
              text={t(editing ? 'Save' : 'Edit')}
              onPress={() => void update()}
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
