/*
 * Lists, shows and edits a patient's anamneses: illnesses, allergies and habits as ticks, with
 * free text beside them. The groups table drives the flag type, the tiles of the detail, the
 * checkboxes of the form and their starting values, so a flag added there reaches them all. A row
 * hands its record to the detail as item, and the detail's edit hands it on to the form, where its
 * presence turns a new entry into an update. Ticks are compared through applies, so 1 and '1'
 * count alike on the way in, and the form starts with plain 0 or 1.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { check, date, type Entry, label, text } from '@/components/engines/form/fields';
import { isSet } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { returnToList } from '@/components/engines/records/returnToList';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { ALL, sortBy } from '@/core/service/query';
import { recordOf } from '@/core/service/recordOf';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';

/** Text key of a group -> field -> text key. */
const groups = {
  Diseases: {
    astim: 'Asthma',
    bobrekYetmezligi: 'KidneyFailure',
    epilepsi: 'Epilepsy',
    guatr: 'Goiter',
    hepatitA: 'HepatitisA',
    hepatitB: 'HepatitisB',
    hiperTansiyon: 'Hypertension',
    kalpKrizi: 'HeartAttack',
    kalpPili: 'HeartBattery',
    psikiyatrikTedavi: 'PsychiatricTreatment',
    radyoterapi: 'Radiotherapy',
    sinirHastaliklari: 'NervousDiseases',
    sinizut: 'Sinusitis',
    sekerHastaligi: 'Diabetes',
    baktrim: 'Bactrim',
    tuberkuloz: 'Tuberculosis',
    ulser: 'Ulcer',
  },
  Allergies: {
    anestezikler: 'Anesthetics',
    antibiyotikler: 'Antibiotics',
    asprin: 'Asprin',
    vejeteryan: 'Vegetarian',
  },
  Habits: { alkol: 'Alcohol', sigara: 'Cigaret', uyusturucuMadde: 'Drugs' },
} as const satisfies Record<string, Record<string, string>>;

/** Field -> text key. The first three tell more about a habit. */
const descriptions = {
  alkolAciklama: 'Alcohol',
  sigaraAciklama: 'Cigaret',
  uyusturucuAciklama: 'Drugs',
  digerHastaliklar: 'OtherDiseases',
  digerAlerjiler: 'OtherAllergies',
  digerAliskanliklar: 'OtherHabits',
} as const;

type Description = keyof typeof descriptions;
type Groups = typeof groups;
/**
 * Union of the field names of all groups, such as 'astim' or 'sigara'. The inner mapping gives one
 * union per group, and indexing it by the group names joins them.
 */
type Flag = { [Group in keyof Groups]: keyof Groups[Group] }[keyof Groups];

interface Anamnesis
  extends PatientRecord,
    Partial<Record<Flag, unknown>>,
    Partial<Record<Description, string>> {}

/**
 * The groups have different keys, so they are typed here as partial records over every flag;
 * otherwise one callback could not treat them alike.
 */
const groupEntries = Object.entries<Partial<Record<Flag, string>>>(groups);
/**
 * Object.entries types its keys as plain strings. The cast restores Flag, which holds because the
 * groups passed in come from the table above.
 */
const flagsOf = (group: Partial<Record<Flag, string>>) => Object.entries(group) as [Flag, string][];

/** The service sends the flags as numbers and as texts. */
const applies = (value: unknown) => Number(value) === 1;

const anamneses: RecordListDef<Anamnesis> = {
  path: 'medical/get/patientAnamnezRecords',
  sort: sortBy('id'),
  limit: ALL,
  columns: { 'Date/Time': ({ etar }) => etar, CreatedUser: ({ ekul }) => userName(ekul) },
  widths: [1.3, 1],
  // The whole record travels as item, the same parameter name that the form reads later.
  onRow: (item) => ['AnamnezDetail', { item }],
  add: { text: 'AddNewAnamnesis', opens: ['AddAnamnez'] },
};

/**
 * The list definition doubles as the headline, so its columns and widths appear above the detail
 * too.
 */
const anamnesis: RecordDetailDef<Anamnesis> = {
  load: 'medical/get/patientAnamnezDetail',
  headline: anamneses,
  edit: (item) => ['AddAnamnez', { item }],
};

/**
 * Scoped by the admission, not the referral: anamneses written under another referral of the same
 * admission are listed as well, although a new one is saved under the open referral.
 */
export function Anamnez() {
  const { admissionId } = usePatientIds();
  const scope = { property: 'birimSevk.hastaGelis.id', value: admissionId };
  return (
    <RecordPage
      title="AnamnesisList"
      list={anamneses}
      records={useScopeRecords<Anamnesis>(anamneses, scope)}
    />
  );
}

/**
 * Order of the texts in the detail, which differs from the form's: there the habit texts come
 * first. A new description has to be added here and in entriesOf by hand, as neither follows the
 * descriptions table.
 */
const describedFirst: readonly Description[] = [
  'digerHastaliklar',
  'digerAliskanliklar',
  'digerAlerjiler',
  'alkolAciklama',
  'sigaraAciklama',
  'uyusturucuAciklama',
];

/** What the detail names in its own way. */
const shownAs: Partial<Record<Flag, string>> = {
  sinirHastaliklari: 'Sinir Hastalikları',
  tuberkuloz: 'Tuberkuloz',
  uyusturucuMadde: 'Uyusturucu Madde',
};

export const AnamnezDetail = () => (
  <RecordDetail detail={anamnesis}>
    {(record) => (
      <>
        {describedFirst.map(
          (name) =>
            record[name] && (
              <ResultDetail.Content key={name} headerText={descriptions[name]} contentText={record[name]} />
            ),
        )}
        {groupEntries.map(([title, group]) => {
          // A missing flag becomes NaN and null becomes 0, so neither passes; a group without a
          // ticked flag shows no header.
          const found = flagsOf(group).filter(([flag]) => applies(record[flag]));
          // The comparison yields false for an empty group. A bare length would yield 0, which
          // React would render as text outside a Text element, and React Native rejects that.
          return (
            found.length > 0 && (
              <View key={title}>
                <ListHeader text={t(title)} />
                <View style={styles.tiles}>
                  {found.map(([flag, caption]) => (
                    <SelectableCard
                      key={flag}
                      type="row"
                      text={shownAs[flag] ?? t(caption)}
                      selected
                      disabled
                      containerStyle={styles.tile}
                    />
                  ))}
                </View>
              </View>
            )
          );
        })}
      </>
    )}
  </RecordDetail>
);

/**
 * Even positions give a slice of two and odd ones give nothing, which flatMap drops. The 17
 * diseases become eight pairs and a last row of one; the four allergies become two pairs.
 */
const inPairs = <Item,>(items: readonly Item[]): Item[][] =>
  items.flatMap((_item, at) => (at % 2 ? [] : [items.slice(at, at + 2)]));

/** A habit's field shows with the habit; when that has just been ticked, ready to be typed into. */
const about = (name: Description, habit?: Flag, item?: StartingRecord) =>
  text(name, descriptions[name], {
    visible: habit && isSet(habit),
    autoFocus: habit && !applies(item?.[habit]),
  });

/**
 * flatMap flattens one level, so a label stands by itself while a pair stays an array within the
 * entries. The item is needed just for the focus: with alkol already 1 its text is visible from
 * the start and takes no focus, with alkol 0 it appears on ticking and does.
 */
const entriesOf = (item?: StartingRecord): Entry[] => [
  date('tarihExclude', 'Date', { mode: 'time', dayOnly: true, separator: '.' }),
  ...groupEntries.flatMap(([title, group]) => [
    label(title),
    ...inPairs(flagsOf(group).map(([flag, caption]) => check(flag, caption))),
  ]),
  about('alkolAciklama', 'alkol', item),
  about('sigaraAciklama', 'sigara', item),
  about('uyusturucuAciklama', 'uyusturucuMadde', item),
  about('digerHastaliklar'),
  about('digerAlerjiler'),
  about('digerAliskanliklar'),
];

/**
 * Gives every flag and description a value, so that none starts undefined: a flag of '1' becomes
 * 1, a missing one 0, a missing text ''. The time is the present one, even for a stored record.
 */
const start = (record: StartingRecord) => ({
  tarihExclude: formatDateTime(),
  ...Object.fromEntries(
    groupEntries.flatMap(([, group]) =>
      flagsOf(group).map(([flag]) => [flag, Number(applies(record[flag]))]),
    ),
  ),
  ...Object.fromEntries(Object.keys(descriptions).map((name) => [name, record[name] ?? ''])),
});

const anamnesisForm = (item: StartingRecord | undefined, done: RecordFormDef['done']): RecordFormDef => ({
  entries: entriesOf(item),
  submitText: t(item ? 'Update' : 'Save'),
  start,
  // Reads the stored record again by its id, from the path that the detail loads.
  newest: ({ id }) => recordOf(HttpClient.Get(servicePath`medical/get/patientAnamnezDetail/${id}`)),
  // The order of the spreads matters: id comes before the sent inputs, while referral and patient
  // come after them and so win over inputs of the same name. A new record goes out with id null.
  // If either sureId rejects, no body is made.
  body: async (sent, { sureId, record }) => ({
    id: record.id ?? null,
    ...sent,
    birimSevk: { id: await sureId('referralId') },
    hasta: { id: await sureId('patientId') },
  }),
  paths: { create: 'medical/create/patientAnamnez', update: 'medical/update/patientAnamnez' },
  putsChanges: true,
  doneWhen: 'data',
  done,
});

function AnamnesisForm({ done }: Pick<RecordFormDef, 'done'>) {
  const { item } = useParams<{ item: StartingRecord }>();
  // The initializer runs once, so the form definition keeps its identity across renders. An item
  // or done that changes later is not taken up.
  const [form] = useState(() => anamnesisForm(item, done));
  return <RecordForm form={form} record={item} />;
}

const toList = () => returnToList('Anamnez');

export const AddAnamnez = () => <AnamnesisForm done={toList} />;

/**
 * An edit returns to the list of anamneses; a new entry goes back one screen, since here the form
 * need not have been opened from that list.
 */
export const AddAnamnezPolyclinic = () => (
  <AnamnesisForm done={(editing) => (editing ? toList() : goBack())} />
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  tile: { width: '48.5%' },
});
