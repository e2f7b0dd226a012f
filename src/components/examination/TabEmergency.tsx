/*
 * Shows the emergency observation of a polyclinic record and lets it be edited. The form works on
 * a draft made from the record; every pick and typed text patches that draft, and nothing is sent
 * before the save button is pressed. Then the draft is checked for gaps, turned into a change of
 * the record and sent, and `saved` is called once that is done. The fields lean on each other: the
 * beds follow the unit, and the explanation follows the reason.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { codeName, staffName } from '@/core/records/person';
import type { ObservationBed } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { criterion } from '@/core/service/query';
import { save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { Button } from '../Button';
import { DetailRow } from '../DetailRow';
import { CardColumns } from '../patient/CardColumns';
import { DayAndTime } from './DayAndTime';
import { Panel, TextLine } from './Lines';
import { missingOf, type Observation, observationChange, observationOf, taken } from './observation';
import { ListPick, SearchPick } from './PickLine';
import { getOwnStaffRecord, isPhysician } from './staffRecord';
import { type VisitFormProps, VisitTab, type VisitTabProps } from './VisitTab';

/**
 * The ids are what `Number(observed)` gives, so one list serves both as choices and for the shown
 * name: `false` becomes 0 and reads "Hayır".
 */
const yesNo = [
  { id: 0, adi: 'Hayır' },
  { id: 1, adi: 'Evet' },
];
/**
 * The line for an explanation appears only while the draft's reason has this id.
 */
const OTHER_REASON = 5;

/**
 * The id may be undefined by its type, but the form holds the request back until a unit is chosen.
 */
const getBeds = (unitId: number | undefined) =>
  dataOf(
    HttpClient.Post<ObservationBed[] | null>('clinic/get/clinicBedList', {
      filter: [
        criterion('br.id', unitId, { filterType: 'kriterPanel' }),
        criterion('isTumu', false, { type: 'Boolean' }),
        criterion('isMusahadeYatak', true, { type: 'Boolean' }),
      ],
    }),
  );

/** The observation of an emergency patient. */
export const TabEmergency = (props: Omit<VisitTabProps, 'Form'>) => (
  <VisitTab Form={ObservationForm} {...props} />
);

function ObservationForm({ record, editing, setEditing, cancel, saved }: VisitFormProps) {
  // The record is read once, on mount. A `record` that changes later doesn't reach the draft while
  // this form stays mounted.
  const [observation, setObservation] = useState(() => observationOf(record));
  // Merges into the latest state rather than the rendered one, so two patches in a row don't undo
  // each other.
  const change = (patch: Partial<Observation>) => setObservation((now) => ({ ...now, ...patch }));
  const user = useAppSelector((state) => state.appState.user);
  // Comes from the patient's row and not from the draft, so changing the entry or exit here
  // doesn't alter the length shown.
  const stay = usePatientState((state) => state.polyclinicRow?.musahadeKalisSuresi);
  const { data: ownStaff } = useLoad(getOwnStaffRecord, []);
  // The lists are read below by these names, and `.some` is called on one without a check: a name
  // removed here must go from the render too.
  const lists = useCodeLists(
    ['AcilGelisSekli', { name: 'musahadeBirimi', kind: 'enumByType' }, 'MusahadeSebebi'],
    { keep: 'ever' },
  );
  const { observed, unit, bed, reason } = observation;
  // Without an observation its details can't be edited; the yes/no question itself depends on
  // `editing` alone, or nobody could answer it with yes.
  const changing = editing && observed;
  // The beds are needed only for picking, so viewing a record doesn't ask for them. The unit's id
  // is the key: another unit loads its own beds.
  const { data: beds } = useLoad(() => getBeds(unit?.id), [unit?.id], {
    ready: changing && unit?.id !== undefined,
  });

  const arrival = record.birimSevk?.hastaGelis;
  // A physician who is editing sees their own name here. Everyone else, and anyone just viewing,
  // sees the name that the record carries.
  const observer =
    editing && isPhysician(ownStaff)
      ? staffName(ownStaff)
      : record.poliklinik?.musahadeEdenKullanici?.kullaniciAdi;

  const edit = () => {
    // With an admission request on the record, the form never enters editing and the user is told
    // why. Any other value, a missing one included, lets the edit begin.
    if (record.yatisInfo?.yatis === 1)
      notice('Uyarı', 'Yatış isteği bulunmaktadır. Mobil uygulamadan müşahede işlemi yapılamaz.');
    else setEditing(true);
  };
  const send = () => {
    // `missingOf` gives the text to show, or something falsy when the draft is complete. After the
    // notice the form stays in editing with the draft untouched.
    const missing = missingOf(observation);
    if (missing) {
      notice('Uyarı', missing, { IsSuccess: false });
      return;
    }
    // The physician's user id comes from the staff record. For other staff, or when that record
    // has no id, the `||` falls back to the signed-in user's.
    const userId = (isPhysician(ownStaff) && ownStaff?.kullanici?.id) || user.kullanici?.id;
    // The press doesn't wait for the save. The success text is the form's own toast in `done`, so
    // `message: false` is passed along.
    void save(() => updatePolyclinicRecord(record, observationChange(record, observation, userId)), {
      message: false,
      done: () => {
        showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
        saved();
      },
    });
  };

  // A bed belongs to a unit, so picking a unit with another id drops the bed: from unit 4 to unit
  // 7 the bed becomes undefined and the beds of 7 are loaded. Picking unit 4 again keeps it. The
  // chosen bed's room number is looked for on the bed first and then on its `oda`.
  return (
    <>
      <CardColumns>
        <Panel title="Müşahede Bilgileri">
          <DetailRow
            label="Acil Geliş Şekli:"
            value={codeName(lists.AcilGelisSekli, arrival?.acilGelisSekli)}
          />
          {lists.AcilGelisSekli.some(({ adi }) => adi?.includes('112')) && (
            <DetailRow label="ATN Protokol" value={arrival?.atnProtokol} />
          )}
          <ListPick
            label="Müşahede Alındı:"
            value={codeName(yesNo, Number(observed))}
            editing={editing}
            choices={yesNo}
            onPick={(answer) => change(taken(answer))}
          />
          <DayAndTime
            title="Müşahede Giriş Tarihi"
            value={observation.entry}
            onChange={(entry) => change({ entry })}
            editing={changing}
          />
          <DayAndTime
            title="Müşahede Çıkış Tarihi"
            value={observation.exit}
            onChange={(exit) => change({ exit })}
            editing={changing}
          />
          <DetailRow label="Müşahede Kalış Süresi" value={stay} />
        </Panel>
        <Panel title="Müşahede Birim">
          <ListPick
            label="Müşahede Birim:"
            value={unit?.adi}
            editing={changing}
            choices={lists.musahadeBirimi}
            onPick={(picked) => change({ unit: picked, bed: picked.id === unit?.id ? bed : undefined })}
          />
          <ListPick
            label="Müşahede Yatak"
            value={bed && `Oda : ${bed.odaNo ?? bed.oda?.odaNo ?? ''} - Yatak: ${bed.yatakNo ?? ''}`}
            editing={changing}
            choices={beds ?? []}
            textOf={(row) =>
              `Birim: ${row.birimAdi ?? ''}\nOda No: ${row.odaNo ?? ''} - Yatak No: ${row.yatakNo ?? ''}`
            }
            onPick={(picked) => change({ bed: picked })}
          />
          <SearchPick
            label="Doktor:"
            header="Müşahede Doktor"
            value={staffName(observation.doctor)}
            editing={changing}
            kind="dialysis_doctor2"
            placeholder={t('SearchDoctor')}
            onPick={(doctor) => change({ doctor })}
          />
          <ListPick
            label="Müşahede Sebebi:"
            value={codeName(lists.MusahadeSebebi, reason)}
            editing={changing}
            choices={lists.MusahadeSebebi}
            onPick={({ id }) => change({ reason: id })}
          />
          {reason === OTHER_REASON && (
            <TextLine
              label="Müşahede Sebebi Açıklama"
              value={observation.explanation}
              editing={editing}
              multiline
              onChangeText={(explanation) => change({ explanation })}
            />
          )}
          <TextLine
            label="Müşahede Uzun Kalış Sebebi"
            value={observation.longStayReason}
            editing={changing}
            multiline
            onChangeText={(longStayReason) => change({ longStayReason })}
          />
          <DetailRow label="Müşahede Alan Personel:" value={observer} />
        </Panel>
      </CardColumns>
      <View style={styles.buttons}>
        {editing && <Button type="delete" text="İptal" onPress={cancel} style={styles.button} />}
        <Button
          type="primary"
          text={t(editing ? 'Save' : 'Edit')}
          onPress={editing ? send : edit}
          style={styles.button}
        />
      </View>
    </>
  );
}

/**
 * Both buttons take equal shares of the row; when only one is shown, it fills the width.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
