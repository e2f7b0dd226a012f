/*
 * Draws the form that keeps a polyclinic patient for the day or admits the patient to a ward, and
 * builds the change to be saved. AdmissionForm serves both a visit, whose record comes through
 * VisitTab, and a consultation, which begins with an empty decision. On each render the values
 * shown are put together in layers: what the record holds, what was entered, and what was decided
 * for an admission. One handler sits behind the edit and save button: it starts the editing,
 * reports what is missing, asks for confirmation where the organisation wants it, and then saves.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { useStaysWhile } from '@/components/patient/RecordTabs';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { choicesOf, useCodeLists } from '@/core/codeLists';
import { plainStorage, readStoredJson } from '@/core/device/storage';
import { laidOver } from '@/core/records/changes';
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { bringsExamination, updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { getValueParam, isSwitchedOn } from '@/core/session/parameters';
import { covered } from '@/core/state/busy';
import { ask, notice } from '@/core/state/dialogs';
import { useOpenPatient, usePatientState } from '@/core/state/openPatient';
import { showToast } from '@/core/state/toasts';
import { defaultTheme } from '@/core/theme';
import { needsForensicForm } from './acceptance';
import {
  type Admission,
  admissionChange,
  admissionOf,
  admitted,
  isDecidedTwice,
  missingOf,
  NONE,
  typedStay,
} from './admission';
import { DayAndTime, NO_MOMENT } from './DayAndTime';
import { EditButtons, Panel, TextLine } from './Lines';
import { ListPick, SearchPick } from './PickLine';
import { useListedAcceptance } from './useListedAcceptance';
import { type SharedTabProps, type VisitFormProps, VisitTab } from './VisitTab';
import { VteRiskAlgorithm } from './VteRiskAlgorithm';

const ADMITTING_BRANCH = 200079;
/**
 * Compared with `dayCaseUnit.uzmanlikKodu` as text, so a numeric 3000 would not match. Picking a
 * ward sets `dayCaseUnit` too, which is why the VTE line comes and goes with that pick.
 */
const OBSTETRICS = '3000';
const SURGERY = 1;
const SHEET_HEIGHT = '55%';

const getDoctors = () =>
  dataOf(
    HttpClient.Post<Staff[] | null>(
      'system/list/branchGroupDoctors',
      listBody(
        [
          criterion('g.bransGrup.id', ADMITTING_BRANCH, {
            index: 1,
            ...panel,
            isEnum: false,
          }),
        ],
        sortBy('id'),
        20000,
      ),
    ),
  );

const getBeds = () => dataOf(HttpClient.Post<EnumItem[] | null>('clinic/list/getBirimKlinikYatak', {}));

/**
 * The names on the left become the fields of Rules, and readRules asks for each key on the right.
 * A switch added here is therefore read and typed without further changes.
 */
const switches = {
  asksReason: 'POLIKLINIK11',
  asksStay: 'POLIKLINIK13',
  tellsUnit: 'POLIKLINIK97',
  asksVteRisk: 'POLIKLINIK99',
};
type Rules = Partial<Record<keyof typeof switches, boolean>> & { ruledUnits?: string };

/**
 * Reads the switches side by side and the ruled units after them. If one of these reads fails, the
 * whole load fails, and the form then offers a retry instead of its buttons.
 */
async function readRules(): Promise<Rules> {
  const entries = Object.entries(switches).map(async ([rule, key]) => [rule, await isSwitchedOn(key)]);
  return { ...Object.fromEntries(await Promise.all(entries)), ruledUnits: await getValueParam('TIBBI50') };
}

/**
 * Takes the value kept on the device first and asks the service only when there is none. A service
 * answer without a value gives false, because String(undefined) is neither of the accepted words.
 */
async function asksConfirmation() {
  let value = await readStoredJson<unknown>('KLINIK69a');
  if (value === undefined) {
    const values = await dataOf(
      HttpClient.Post<{ deger?: unknown }[] | null>('system/list/organisationParams/KLINIK69', {}),
    );
    value = values?.[0]?.deger;
    // Nothing is kept when the service gave no value, so the next opening asks again. The write
    // isn't awaited, as the answer doesn't depend on it.
    if (value !== undefined) void plainStorage.set('KLINIK69a', JSON.stringify(value));
  }
  // String() lets the number 1 and the text '1' count alike. A service value of 1 gives true,
  // 'HAYIR' gives false, and so does 'evet', since case matters.
  return ['EVET', '1'].includes(String(value));
}

/** Keeps a polyclinic patient for the day, or admits the patient to a ward. */
export const TabYatis = ({ ofConsultation, ...props }: SharedTabProps) =>
  ofConsultation ? <ConsultationAdmission /> : <VisitTab Form={AdmissionForm} {...props} />;

/** A consultant admits nobody: the decision starts empty, stays on the screen and is never sent. */
function ConsultationAdmission() {
  const record = usePatientState((state) => state.polyclinicRecord) ?? {};
  const [editing, setEditing] = useState(false);
  useStaysWhile(true);
  // Serves both cancelling and saving, and only ends the editing. The picks live in the state of
  // AdmissionForm, so they remain on view afterwards.
  const view = () => setEditing(false);
  return (
    <AdmissionForm
      ofConsultation
      record={record}
      editing={editing}
      edit={() => setEditing(true)}
      withNewest={(next) => void next(record)}
      cancel={view}
      saved={view}
      readOnly={useListedAcceptance(record) === 0}
    />
  );
}

interface AdmissionFormProps extends VisitFormProps {
  ofConsultation?: boolean;
  /**
   * Leaves out the edit and save buttons; the fields then stay locked, since nothing else here
   * starts the editing.
   */
  readOnly?: boolean;
}

/**
 * The caller owns `editing` and the record; this form owns only what the user has changed.
 * `cancel` and `saved` therefore don't reset the entries here, and a fresh start depends on the
 * caller mounting the form anew.
 */
function AdmissionForm({
  record,
  editing,
  edit,
  withNewest,
  cancel,
  saved,
  ofConsultation = false,
  readOnly,
}: AdmissionFormProps) {
  const openPatient = useOpenPatient();
  // `known` stays undefined until the rules have come, and the buttons wait for it. Without that,
  // an admission could be saved before it was clear which questions have to be asked.
  const { data: known, failure, reload } = useLoad(readRules, []);
  const rules = known ?? {};
  // While the organisation's rule isn't known, nobody is admitted unasked.
  const { data: confirms = true } = useLoad(asksConfirmation, []);
  const doctors = choicesOf(useLoad(getDoctors, []));
  // Only a consultation has a line for the bed, so a visit doesn't load this list.
  const beds = choicesOf(useLoad(getBeds, [], { ready: ofConsultation }));
  const lists = useCodeLists(
    [
      'VTERiskDurumu',
      // No line shows these three; the device is to have them for the other tabs.
      'AcilGelisSekli',
      'MusahadeSebebi',
      'TriajKodu',
      { name: 'YatisinAciliyeti', kind: 'skrsEnumByType' },
      { name: 'YatisNedeni', kind: 'skrsEnumByType' },
    ],
    { keep: 'ever' },
  );

  // Holds the two ticks, the day case doctor and the bed. It counts whether or not "Yatış" is
  // ticked, unlike `decided` below.
  const [entered, setEntered] = useState<Partial<Admission>>({});
  const enter = (patch: Partial<Admission>) => setEntered((now) => ({ ...now, ...patch }));
  // What is picked for an admission counts while "Yatış" is ticked, also for the day case.
  const [decided, setDecided] = useState<Partial<Admission>>({});
  // Unticking "Yatış" doesn't empty this state, it is merely left out of `admission`. Ticking it
  // again brings the earlier picks back.
  const decide = (patch: Partial<Admission>) => setDecided((now) => ({ ...now, ...patch }));
  const stored = ofConsultation ? {} : record;
  // Worked out anew on each render, so code lists and doctors that arrive late are taken into
  // account. This is possible because the user's changes are kept apart in `entered` and
  // `decided`.
  const start = admissionOf(stored, { ...lists, doctors });
  // The tick must be known before `admission` is put together, because it settles whether
  // `decided` takes part.
  const { inpatient } = { ...start, ...entered };
  // A day case already in the record can't be unticked while the patient is being admitted: the
  // value is forced to true below and the card is disabled.
  const staysDayCase = start.dayCase && inpatient;
  // Later layers win. If doctor 40 is stored, 41 entered and 42 decided as `dayCaseDoctor`, the
  // form shows 42 while "Yatış" is ticked and 41 in a visit where it isn't.
  const admission = {
    ...start,
    ...entered,
    ...((inpatient || ofConsultation) && decided),
    // Whoever has ended the day case finds it ended again once the admission is dropped.
    ...(staysDayCase && { dayCase: true }),
  };
  const { before, form } = useCompared(start, admission, record);
  const { dayCase, unit, dayCaseUnit, doctor, dayCaseDoctor } = admission;
  const changing = editing && inpatient;
  // Blanks the admission lines while "Yatış" is unticked, though the values are still held. A
  // consultation shows them without the tick.
  const whenIn = (text = '') => (inpatient || ofConsultation ? text : '');
  // While editing, the ward line stays empty if the chosen unit is the patient's own, so that the
  // placeholder shows. With own unit 5 and `unit` 5 it is blank; out of editing the name of unit 5
  // appears.
  const ownUnit = stored.birimSevk?.birim;

  // `agreed` is passed only after the confirmation dialog. It replaces fields of the starting
  // point, so that an admission confirmed by the user counts as a change.
  const onUpdateSave = (agreed?: Partial<Admission>) => {
    const changeOf = (newest: PolyclinicRecordEnvelope) => {
      // The newest record is read with the same lists as `start`, so that the two can be compared
      // field by field.
      const held = admissionOf(newest, { ...lists, doctors });
      // After an answer that got lost it may be the user's own.
      if (before === start && isDecidedTwice(held, start, admission, agreed)) refuseOvertaken(saved);
      // Example: the record already had `inpatient` true and unit 5, and the user confirms just
      // that. With `agreed` the starting point becomes false and undefined, so both fields differ
      // from `admission`.
      return admissionChange(newest, laidOver(held, { ...before, ...agreed }, admission));
    };
    // A consultation ends here without calling the service, so `changeOf` goes unused in that
    // case.
    if (ofConsultation) saved();
    else
      void save(() => updatePolyclinicRecord(record, changeOf), {
        form,
        doneWhen: bringsExamination,
        message: false,
        done: () => {
          showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
          saved();
        },
      });
  };
  // Runs for both the edit press and the save press, and `editing` tells them apart. Failures
  // thrown here reach tellFailure through the button's handler.
  const onUpdate = async () => {
    const { patient } = await openPatient.known('patient');
    // Stands apart from the chain below, so the notice comes on starting to edit as well as on
    // saving.
    if (needsForensicForm(record, patient, rules.ruledUnits))
      notice(
        'Uyarı',
        'Tanı kodu için form zorunluluğu bulunmaktadır.WEB uygulama üzerinden işlem yapmalısınız!',
      );
    const missing = missingOf(record, admission, { ...rules, ofConsultation });
    // The order matters. Missing entries are reported before the question is asked, so nobody
    // confirms an incomplete admission, and the form stays open for completing it. A day case
    // alone has `inpatient` false and is saved without a question. Answering "Hayır" cancels the
    // editing.
    if (!editing) withNewest(edit);
    else if (missing) notice('Uyarı', missing);
    else if (confirms && inpatient)
      ask(
        'Uyarı',
        `${patient.hastaGelis?.hasta?.kimlik?.adiSoyadi ?? ''} hastasının ${unit?.adi ?? ''} birimine yatış verilmesini onaylıyor musunuz?`,
        [
          // What has been agreed to is a decision, also where it is as it was.
          { text: 'Evet', onPress: () => onUpdateSave({ inpatient: false, unit: undefined }) },
          { text: 'Hayır', type: 'Cancel', onPress: cancel },
        ],
      );
    else onUpdateSave();
  };

  // Ticking the day case goes through admitted(stored, false), the same call that unticking
  // "Yatış" makes. Unticking the day case changes `dayCase` alone.
  return (
    <>
      <CardColumns>
        <Panel title="Günü Yatış Bilgileri">
          <SelectableCard
            type="row"
            hasCheckbox
            text="Günübirlik Yatış:"
            selected={dayCase}
            disabled={!editing || staysDayCase}
            onPress={({ selected }) =>
              enter(selected ? { ...admitted(stored, false), dayCase: true } : { dayCase: false })
            }
          />
          {ofConsultation && (
            <ListPick
              label="Yatak:"
              height={SHEET_HEIGHT}
              header="Yatak Bilgieri"
              value={admission.bed?.adi}
              editing={editing && dayCase}
              choices={beds}
              onPick={(bed) => enter({ bed })}
              onClear={() => enter({ bed: undefined })}
            />
          )}
          <DetailRow
            label="Yatış Verilen Birim:"
            value={ofConsultation ? record.poliklinik?.musahadeBirim?.adi : dayCase ? dayCaseUnit?.adi : ''}
          />
          <ListPick
            label="Yatış Veren Doktor :"
            height={SHEET_HEIGHT}
            value={dayCase || ofConsultation ? staffName(dayCaseDoctor) : ''}
            editing={editing && dayCase}
            choices={doctors}
            textOf={staffName}
            onPick={(picked) => {
              enter({ dayCaseDoctor: picked });
              // `decided` lies over `entered`, so during an admission the pick has to go into both
              // or an earlier decision would hide it. The admitting doctor follows only if one is
              // set; in a visit an unset one falls back to the day case doctor on its line anyway.
              if (inpatient) decide({ dayCaseDoctor: picked, ...(doctor && { doctor: picked }) });
            }}
            onClear={() => {
              enter({ dayCaseDoctor: NONE });
              // Without this a doctor decided on earlier would show through again. The admitting
              // doctor is left as it is.
              if (inpatient) decide({ dayCaseDoctor: NONE });
            }}
          />
        </Panel>
        <Panel title="Yatış Bilgileri">
          <SelectableCard
            type="row"
            hasCheckbox
            text="Yatış:"
            selected={inpatient}
            disabled={!editing}
            onPress={({ selected }) => enter(admitted(stored, selected))}
          />
          <DayAndTime
            labels={['Yatış Tarihi:', 'Yatış Saati:']}
            value={inpatient ? admission.moment : NO_MOMENT}
            onChange={(moment) => decide({ moment })}
            editing={changing}
          />
          <TextLine
            label="Tahmini yatış süresi(Gün):"
            value={whenIn(String(admission.stay))}
            editing={changing}
            keyboardType="numeric"
            onChangeText={(text) => decide({ stay: typedStay(text) })}
          />
          <SearchPick
            label="Yatış Verilen Birim:"
            height={SHEET_HEIGHT}
            value={whenIn((!(editing && unit?.id === ownUnit?.id) && unit?.adi) || '')}
            editing={changing}
            kind="unitroom2"
            placeholder="Yatış Verilen Birim"
            onPick={(picked) => decide({ unit: picked, dayCaseUnit: picked })}
          />
          {rules.tellsUnit && (
            <Label
              text="Bu alan sadece yatış verilen birim içindir. Hastanın yatacağı yataklı servis ilerleyen adımlarda seçilecektir. Lütfen hastanın yatacağı birim/branştaki tüm yataklar dolu olsa bile yatış için ilgili birimi seçiniz!"
              type="small"
              style={styles.notice}
            />
          )}
          {rules.asksVteRisk && dayCaseUnit?.uzmanlikKodu === OBSTETRICS && (
            <>
              <ListPick
                label="VTE Risk Durumu :"
                height={SHEET_HEIGHT}
                value={admission.vteRisk?.adi}
                editing={changing}
                choices={lists.VTERiskDurumu}
                onPick={(vteRisk) => {
                  // The pick is kept so that the line shows it; the toast then tells the user that
                  // it isn't saved from here.
                  decide({ vteRisk });
                  showToast('error', 'Uyarı', "VTE risk durumu buradan kaydedilmez, WEB'ten giriniz!");
                }}
              />
              <Explanation
                text="VTE Risk Durumu Algoritması"
                header="VTE Risk Algoritması"
                bottomSheetHeight="80%"
              >
                <VteRiskAlgorithm />
              </Explanation>
            </>
          )}
          <ListPick
            label="Yatış Veren Doktor :"
            height={SHEET_HEIGHT}
            value={whenIn(staffName(ofConsultation ? doctor : (doctor ?? dayCaseDoctor)))}
            editing={changing}
            choices={doctors}
            textOf={staffName}
            onPick={(picked) => decide({ doctor: picked, ...(!ofConsultation && { dayCaseDoctor: picked }) })}
            onClear={doctor && (() => decide({ doctor: undefined }))}
          />
          <ListPick
            label="Yatış Aciliyeti :"
            height={SHEET_HEIGHT}
            value={whenIn(admission.urgency.adi)}
            editing={changing}
            choices={lists.YatisinAciliyeti}
            onPick={(urgency) => decide({ urgency })}
            onClear={() => decide({ urgency: NONE })}
          />
          <ListPick
            label="Yatış Nedeni :"
            height={SHEET_HEIGHT}
            value={whenIn(admission.reason.adi)}
            editing={changing}
            choices={lists.YatisNedeni}
            onPick={(reason) => {
              decide({ reason });
              // The reason has already been taken at this point; the toast only points to a
              // further form that has to be filled in elsewhere.
              if (reason.id === SURGERY)
                showToast('error', 'Uyarı', "Ameliyat istek ekleme formunu WEB'ten doldurunuz!");
            }}
            onClear={() => decide({ reason: NONE })}
          />
        </Panel>
      </CardColumns>
      {inpatient && <MissingNames lists={[lists.YatisinAciliyeti, lists.YatisNedeni]} />}
      {/* The organisation decides what must be asked. */}
      {failure !== undefined && <LoadFailure onRetry={reload} />}
      {!readOnly && known && (
        <EditButtons
          editing={editing}
          cancelText={ofConsultation ? 'İptal' : 'Vazgeç'}
          savesInGreen={!ofConsultation}
          onCancel={cancel}
          onUpdate={() => void covered(onUpdate).catch(tellFailure)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  notice: { marginVertical: 8, color: defaultTheme.colors.FormErrorRed },
});
