import { useEffect } from 'react';
import {
  acceptedWhenOpened,
  getPoliklnikData,
  type PolyclinicVitalMeasurement,
} from '@/components/clinical/examination/vitalFindings';
import { CustomForm } from '@/components/engines/form/CustomForm';
import { date, number, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { sentInputs } from '@/components/engines/form/sending';
import { useFormState } from '@/components/engines/form/useFormState';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { goBack } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useReloadOnFocus } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { loadedId, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useNow } from '@/core/state/clock';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';

interface Finding extends PolyclinicVitalMeasurement {
  id: number;
  displayTime?: string;
  user: string;
}

const widths = [1.3, 1];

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

function Findings({ title, list, ownOnly = false }: FindingsProps) {
  const { openReferralId, patientId } = usePatientIds();
  const accepted = usePatientState(acceptedWhenOpened) || ownOnly;
  const records = useLoad(
    () => getPoliklnikData(openReferralId as number, patientId as number, accepted) as Promise<Finding[]>,
    [openReferralId, patientId, accepted],
    { ready: openReferralId !== undefined && patientId !== undefined },
  );
  useReloadOnFocus(records.reload);
  return <RecordPage title={title} list={list} records={records} />;
}

const all = findings('OtherDetail2', 'AddOther2');
const allOfRecord = findings('OtherDetail2', 'AddOther');
const own = findings('OtherDetail');

export const Other3 = () => <Findings title="Vital Bulgular" list={all} />;
export const Other2 = () => <Findings title="Vital Bulgular" list={allOfRecord} />;
export const Other = () => <Findings title="Diğer" list={own} ownOnly />;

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
    'Ates: ': 'ates',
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

type Send = (measured: Inputs, record: PolyclinicRecordEnvelope) => Promise<Answer<unknown>>;

/** Records what has been measured during the open visit. */
function FindingForm({ send }: { send: Send }) {
  const record = usePatientState((state) => state.polyclinicRecord) ?? {};
  const form = useFormState(() => ({
    ...Object.fromEntries(entries.map(({ key }) => [key, ''])),
  }));
  const { fill } = form;
  const now = useNow();
  useEffect(() => void fill({ olcumZamani: now }), [fill, now]);
  const submit = () =>
    void save(
      async () => {
        const birimSevk = { id: loadedId(record.birimSevk?.id) };
        return send({ id: null, ...sentInputs(entries, form.inputs), birimSevk }, record);
      },
      { doneWhen: 200, done: goBack },
    );
  return <CustomForm entries={entries} form={form} submitText={t('Save')} onSubmit={submit} />;
}

const sendAlone: Send = (measured) =>
  HttpClient.Post('polyclinic/uodate/poliklinikDetay', {
    poliklinikDigerBilgiDetayList: [measured],
    silinecekPoliklinikDigerBilgiDetayList: [],
  });

const sendWithRecord: Send = (measured, record) =>
  updatePolyclinicRecord(record, {
    zuvikForm: record.poliklinik?.zuvikForm,
    poliklinikDigerBilgiDetayList: [{ ...measured, poliklinik: { id: record.poliklinik?.id } }],
  });

export const AddOther2 = () => <FindingForm send={sendAlone} />;
export const AddOther = () => <FindingForm send={sendWithRecord} />;
