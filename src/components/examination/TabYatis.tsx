/*
 * Records whether a polyclinic patient stays for the day or is admitted to a ward. The controls
 * patch a draft made from the record. `submit` checks it against the organisation's rules, asks
 * for confirmation where that is wanted, and leaves the saving to `send`. Rules, confirmation
 * setting and doctors load separately: until they arrive, the optional parts stay hidden, no
 * confirmation is asked and there are no doctors to pick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { codeName, type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { bringsExamination, updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { isSwitchedOn } from '@/core/session/parameters';
import { ask, notice } from '@/core/state/dialogs';
import { usePatientState } from '@/core/state/openPatient';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Button } from '../Button';
import { DetailRow } from '../DetailRow';
import { Explanation } from '../Explanation';
import { Label } from '../Label';
import { CardColumns } from '../patient/CardColumns';
import { SelectableCard } from '../SelectableCard';
import { type Admission, admissionChange, admissionOf, admitted, missingOf, typedStay } from './admission';
import { DayAndTime } from './DayAndTime';
import { Panel, TextLine } from './Lines';
import { ListPick, SearchPick } from './PickLine';
import { type VisitFormProps, VisitTab, type VisitTabProps } from './VisitTab';
import { VteRiskAlgorithm } from './VteRiskAlgorithm';

/**
 * The one branch group whose doctors are offered, for the day case and the ward alike, whatever
 * unit is picked.
 */
const ADMITTING_BRANCH = 200079;
/**
 * A string, because it is compared with `===` to the unit's `uzmanlikKodu`; as a number it
 * wouldn't match a code sent as text.
 */
const OBSTETRICS = '3000';
/**
 * Picking the reason with this id brings up the hint about the form that has to be filled in on
 * the web.
 */
const SURGERY = 1;

/**
 * The pickers take the doctors as one finished array and have no way to ask for a next page, hence
 * the very high limit.
 */
const getDoctors = () =>
  dataOf(
    HttpClient.Post<Staff[] | null>(
      'system/list/branchGroupDoctors',
      listBody(
        [
          criterion('g.bransGrup.id', ADMITTING_BRANCH, {
            index: 1,
            filterType: 'kriterPanel',
            isEnum: false,
          }),
        ],
        sortBy('id'),
        20000,
      ),
    ),
  );

/**
 * Left the name that the code uses for a rule, right the parameter that switches it on. A new
 * entry is enough to have it read and typed, since `Rules` and `readRules` are both derived from
 * this object.
 */
const switches = {
  asksReason: 'POLIKLINIK11',
  asksStay: 'POLIKLINIK13',
  tellsUnit: 'POLIKLINIK97',
  asksVteRisk: 'POLIKLINIK99',
};
type Rules = Partial<Record<keyof typeof switches, boolean>>;

/**
 * All parameters are asked for at once and put together when the last has answered. If one request
 * fails, the whole load fails and none of the rules comes through.
 */
async function readRules(): Promise<Rules> {
  const entries = Object.entries(switches).map(async ([rule, key]) => [rule, await isSwitchedOn(key)]);
  return Object.fromEntries(await Promise.all(entries));
}

async function asksConfirmation() {
  const values = await dataOf(
    HttpClient.Post<{ deger?: unknown }[] | null>('system/list/organisationParams/KLINIK69'),
  );
  // Only the first row counts. `String` lets the number 1 pass as well as the text "1"; an empty
  // or null answer becomes "undefined" and means no confirmation.
  return ['EVET', '1'].includes(String(values?.[0]?.deger));
}

/** Keeps a polyclinic patient for the day, or admits the patient to a ward. */
export const TabYatis = (props: Omit<VisitTabProps, 'Form'>) => <VisitTab Form={AdmissionForm} {...props} />;

function AdmissionForm({ record, editing, setEditing, cancel, saved }: VisitFormProps) {
  // Taken from the record once, on mount; a later `record` doesn't overwrite what the user has
  // entered.
  const [admission, setAdmission] = useState(() => admissionOf(record));
  const change = (patch: Partial<Admission>) => setAdmission((now) => ({ ...now, ...patch }));
  // Used only in the text of the confirmation question, where a missing name leaves a blank.
  const patientName = usePatientState((state) => state.patient.hastaGelis?.hasta?.kimlik?.adiSoyadi);
  // The empty default lets the render and `submit` read the rules before they have loaded; each
  // one is then undefined and hides its part.
  const { data: rules = {} } = useLoad(readRules, []);
  const { data: confirms } = useLoad(asksConfirmation, []);
  const { data: doctors } = useLoad(getDoctors, []);
  const lists = useCodeLists(
    [
      'VTERiskDurumu',
      { name: 'YatisinAciliyeti', kind: 'skrsEnumByType' },
      { name: 'YatisNedeni', kind: 'skrsEnumByType' },
    ],
    { keep: 'ever' },
  );
  const { dayCase, inpatient, unit, dayCaseUnit, doctor, dayCaseDoctor } = admission;
  // The ward's fields open for editing only while the admission is ticked.
  const changing = editing && inpatient;
  // Blanks the ward's values on screen while the patient isn't admitted. It touches only what is
  // shown, not the draft.
  const whenIn = (text: string) => (inpatient ? text : '');
  // While editing, a draft unit that equals the patient's own unit is shown as blank. With own
  // unit 12 and draft unit 12 the line is empty in editing and shows the name otherwise; with
  // draft unit 15 it shows the name in both.
  const ownUnit = record.birimSevk?.birim;

  // Reached directly from `submit` or through the "Evet" of the question, so the draft has been
  // checked by then. `bringsExamination` is passed as the condition for the save to count as done.
  const send = () =>
    void save(() => updatePolyclinicRecord(record, admissionChange(record, admission)), {
      doneWhen: bringsExamination,
      message: false,
      done: () => {
        showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
        saved();
      },
    });
  // The check for gaps comes first, so nobody is asked to confirm an incomplete admission. The
  // question is put only for a ward: a day case is saved straight away even where `confirms` is
  // true. "Hayır" runs the same `cancel` as the "Vazgeç" button, so it does more than close the
  // question.
  const submit = () => {
    const missing = missingOf(record, admission, rules);
    if (missing) notice('Uyarı', missing);
    else if (confirms && inpatient)
      ask(
        'Uyarı',
        `${patientName ?? ''} hastasının ${unit?.adi ?? ''} birimine yatış verilmesini onaylıyor musunuz?`,
        [
          { text: 'Evet', onPress: send },
          { text: 'Hayır', type: 'Cancel', onPress: cancel },
        ],
      );
    else send();
  };

  // Ticking the day case unticks the admission in the same patch, while unticking it leaves the
  // admission as it is. A picked unit is written to `unit` and `dayCaseUnit` together, so the VTE
  // part, which looks at the code of `dayCaseUnit`, follows the pick. The ward's doctor falls back
  // to the day case's for display; clearing is offered only when the ward has a doctor of its own,
  // as there would be nothing to clear otherwise.
  return (
    <>
      <CardColumns>
        <Panel title="Günü Yatış Bilgileri">
          <SelectableCard
            type="row"
            hasCheckbox
            text="Günübirlik Yatış:"
            selected={dayCase}
            disabled={!editing}
            onPress={({ selected }) =>
              change(selected ? { dayCase: true, inpatient: false } : { dayCase: false })
            }
          />
          <DetailRow label="Yatış Verilen Birim:" value={dayCase ? dayCaseUnit?.adi : ''} />
          <ListPick
            label="Yatış Veren Doktor :"
            value={dayCase ? staffName(dayCaseDoctor) : ''}
            editing={editing && dayCase}
            choices={doctors ?? []}
            textOf={staffName}
            onPick={(picked) => change({ dayCaseDoctor: picked })}
            onClear={() => change({ dayCaseDoctor: undefined })}
          />
        </Panel>
        <Panel title="Yatış Bilgileri">
          <SelectableCard
            type="row"
            hasCheckbox
            text="Yatış:"
            selected={inpatient}
            disabled={!editing}
            onPress={({ selected }) => change(admitted(record, selected))}
          />
          <DayAndTime
            labels={['Yatış Tarihi:', 'Yatış Saati:']}
            value={inpatient ? admission.moment : { day: '', time: '' }}
            onChange={(moment) => change({ moment })}
            editing={changing}
          />
          <TextLine
            label="Tahmini yatış süresi(Gün):"
            value={whenIn(String(admission.stay))}
            editing={changing}
            keyboardType="numeric"
            onChangeText={(text) => change({ stay: typedStay(text) })}
          />
          <SearchPick
            label="Yatış Verilen Birim:"
            value={whenIn((!(editing && unit?.id === ownUnit?.id) && unit?.adi) || '')}
            editing={changing}
            kind="unitroom2"
            placeholder="Yatış Verilen Birim"
            onPick={(picked) => change({ unit: picked, dayCaseUnit: picked })}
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
                value={codeName(lists.VTERiskDurumu, admission.vteRisk)}
                editing={changing}
                choices={lists.VTERiskDurumu}
                onPick={({ id }) => change({ vteRisk: id })}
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
            value={whenIn(staffName(doctor ?? dayCaseDoctor))}
            editing={changing}
            choices={doctors ?? []}
            textOf={staffName}
            onPick={(picked) => change({ doctor: picked })}
            onClear={doctor && (() => change({ doctor: undefined }))}
          />
          <ListPick
            label="Yatış Aciliyeti :"
            value={whenIn(codeName(lists.YatisinAciliyeti, admission.urgency))}
            editing={changing}
            choices={lists.YatisinAciliyeti}
            onPick={({ id }) => change({ urgency: id })}
            onClear={() => change({ urgency: 0 })}
          />
          <ListPick
            label="Yatış Nedeni :"
            value={whenIn(codeName(lists.YatisNedeni, admission.reason))}
            editing={changing}
            choices={lists.YatisNedeni}
            onPick={({ id }) => {
              // The reason is stored before the hint, which only informs: the pick stands and can
              // be saved. Clearing stores 0 in its place, as it does for the urgency.
              change({ reason: id });
              if (id === SURGERY)
                showToast('error', 'Uyarı', "Ameliyat istek ekleme formunu WEB'ten doldurunuz!");
            }}
            onClear={() => change({ reason: 0 })}
          />
        </Panel>
      </CardColumns>
      <View style={styles.buttons}>
        {editing && <Button type="delete" text="Vazgeç" onPress={cancel} style={styles.button} />}
        <Button
          type="primary"
          text={t(editing ? 'Save' : 'Edit')}
          onPress={editing ? submit : () => setEditing(true)}
          style={styles.button}
        />
      </View>
    </>
  );
}

/**
 * The notice about the unit is drawn in the form's error colour, although it blocks nothing.
 */
const styles = StyleSheet.create({
  notice: { marginVertical: 8, color: defaultTheme.colors.FormErrorRed },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
