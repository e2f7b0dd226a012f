/*
 * Lists the vital findings of a polyclinic patient, shows one of them and adds new ones. The three
 * lists share one component and differ in their title, their add form and whether the waiting time
 * is passed to the request. A tapped row travels to its detail screen as the parameter `item`.
 * Both add forms have the same entries and differ in the path and the shape of the body they send.
 */
import {
  getPoliklnikData,
  type PolyclinicVitalMeasurement,
  waitingSince,
} from '@/components/clinical/examination/vitalFindings';
import { date, number, text } from '@/components/engines/form/fields';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { changedPolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';

interface Finding extends PolyclinicVitalMeasurement {
  id: number;
  displayTime?: string;
  user: string;
}

const widths = [1.3, 1];

/**
 * Without a second route the table gets no `add` at all, so that list is for reading.
 */
const findings = (detail: RouteName, add?: RouteName): RecordTableDef<Finding> => ({
  columns: { 'Date/Time': ({ displayTime }) => displayTime, CreatedUser: ({ user }) => user },
  widths,
  onRow: (item) => [detail, { item }],
  add: add ? { text: 'Yeni Ekle', opens: [add] } : undefined,
});

interface FindingsProps {
  title: string;
  list: RecordTableDef<Finding>;
  /** Leaves out what the triage has measured. */
  ownOnly?: boolean;
}

/**
 * With ownOnly the waiting value is withheld from the request. It is also part of the load's
 * dependencies, so a change of it loads the list anew.
 */
function Findings({ title, list, ownOnly = false }: FindingsProps) {
  const { openReferralId, patientId } = usePatientIds();
  const waitingHere = usePatientState(waitingSince);
  const waiting = ownOnly ? undefined : waitingHere;
  // The casts to number hold because the load is held back until both ids are known; the last
  // argument states that condition.
  const records = usePatientLoad(
    () => getPoliklnikData(openReferralId as number, patientId as number, waiting) as Promise<Finding[]>,
    [openReferralId, patientId, waiting],
    openReferralId !== undefined && patientId !== undefined,
  );
  useFresh(records.reload);
  return <RecordPage title={title} list={list} records={records} />;
}

/**
 * The first two tables open the same detail and differ in the form behind their add button; the
 * third has a detail of its own and no form.
 */
const all = findings('OtherDetail2', 'AddOther2');
const allOfRecord = findings('OtherDetail2', 'AddOther');
const own = findings('OtherDetail');

export const Other3 = () => <Findings title="Vital Bulgular" list={all} />;
export const Other2 = () => <Findings title="Vital Bulgular" list={allOfRecord} />;
export const Other = () => <Findings title="Diğer" list={own} ownOnly />;

/**
 * Most fields name a property directly; functions stand where the value needs shaping. Replacing
 * '-' by a space changes just the first one, so 'a-b-c' would become 'a b-c'.
 */
const finding: RecordDetailDef<Finding> = {
  headline: {
    columns: { 'Ölçüm Zamanı': ({ displayTime }) => displayTime, CreatedUser: ({ user }) => user },
    widths,
  },
  fields: {
    'Ölçüm Zamanı: ': ({ displayTime }) => displayTime?.replace('-', ' '),
    'Tansiyon Buyuk: ': 'tansiyonBuyuk',
    'Tansiyon Kucuk: ': 'tansiyonKucuk',
    'Nabiz: ': 'nabiz',
    'Ates: ': ({ ates }) => numberText(ates),
    'Solunum: ': 'solunum',
    'Saturasyon: ': 'saturasyon',
    'Spirometri: ': 'spirometri',
    'Sikayet: ': 'sikayet',
    'Alerji Durumu: ': 'alerjiDurumu',
  },
  shows: 'all',
};

const origin: RecordDetailDef<Finding> = {
  headline: { columns: { 'Date/Time': ({ etar }) => etar, CreatedUser: ({ user }) => user }, widths },
  fields: { 'Ölçüm Zamanı: ': 'olcumZamani', 'Triaj: ': 'hastaTriajId' },
  shows: 'all',
};

export const OtherDetail2 = () => <RecordDetail detail={finding} />;
export const OtherDetail = () => <RecordDetail detail={origin} />;

/**
 * This list has to stay flat: the starting values are built from the `key` of each entry, and a
 * nested row of entries would have none.
 */
const entries = [
  date('olcumZamani', 'Ölçüm zamanı', { mode: 'time', separator: '.' }),
  number('tansiyonBuyuk', 'Tansiyon Büyük'),
  number('tansiyonKucuk', 'Tansiyon Küçük'),
  number('nabiz', 'Nabız'),
  number('ates', 'Ateş'),
  number('solunum', 'Solunum'),
  number('saturasyon', 'Saturasyon'),
  number('spirometri', 'Spirometri'),
  text('sikayet', 'Şikayet'),
];

/** How the findings that are measured during the open visit are sent. */
const findingForm = (create: string, body: RecordFormDef['body']): RecordFormDef => ({
  entries,
  submitText: t('Save'),
  // Every entry starts as an empty text, so a measurement that was left out is sent as '' and not
  // dropped from the body.
  start: () => Object.fromEntries(entries.map(({ key }) => [key, ''])),
  stamped: ['olcumZamani'],
  stampedBy: 'device',
  body,
  paths: { create },
  doneWhen: 200,
});

/**
 * Sends the one new measurement as a list, with a null id because it doesn't exist yet, and an
 * empty list of removals beside it.
 */
const alone = findingForm('polyclinic/uodate/poliklinikDetay', async (measured, { sureId }) => ({
  poliklinikDigerBilgiDetayList: [{ id: null, ...measured, birimSevk: { id: await sureId('referralId') } }],
  silinecekPoliklinikDigerBilgiDetayList: [],
}));

/**
 * Here the measurement goes out as part of the polyclinic record. The referral id is awaited once
 * and used twice, for the record and for the measurement, so both name the same visit. zuvikForm
 * is carried over from the record that the callback receives.
 */
const withRecord = findingForm('polyclinic/update/record', async (measured, { sureId }) => {
  const birimSevk = { id: await sureId('referralId') };
  return changedPolyclinicRecord({ birimSevk }, ({ poliklinik }) => ({
    zuvikForm: poliklinik?.zuvikForm,
    poliklinikDigerBilgiDetayList: [{ id: null, ...measured, birimSevk, poliklinik: { id: poliklinik?.id } }],
  }));
});

export const AddOther2 = () => <RecordForm form={alone} />;
export const AddOther = () => <RecordForm form={withRecord} />;
