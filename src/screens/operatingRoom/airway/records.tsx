import { AssessmentTabView } from '@/components/assessment/AssessmentTabView';
import type { Field } from '@/components/form/fields';
import type { Inputs } from '@/components/form/inputs';
import { recordCard } from '@/components/records/RecordCard';
import { RecordDetail, type RecordDetailDef } from '@/components/records/RecordDetail';
import type { RecordListDef } from '@/components/records/RecordList';
import { readNumber } from '@/core/records/numbers';
import { type EnumItem, userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { getGuvenliAnesteziKontrolList } from '@/core/service/nursingRequests';
import { sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { assessment, fieldsOf, procedure } from './fields';

/** What is known of a patient's airway before a surgery, how it was secured, and what followed. */
export type AirwayRecord = PatientRecord & Inputs;

const columns = {
  Etar: ({ etar }: PatientRecord) => etar,
  Ekul: ({ ekul }: PatientRecord) => userName(ekul),
};

const list: RecordListDef<PatientRecord> = {
  path: 'surgery/list/guvenliAnesteziHavaYoluYonetimi',
  sort: sortBy('etar', 'DESC'),
  limit: 100,
  criterion: { isEnum: false },
  columns,
  widths: [1.3, 1],
  onRow: (item, { patientData }) => ['GuvenliAnesteziveHavaYoluYonetimiDetail', { item, patientData }],
  add: { text: 'NewForm', opens: ['AddGuvenliAnesteziHavaYoluYonetimi'] },
};

const parts = {
  'Hava Yolu Yönetimi/İşlem': 'AddHavaYoluYonetimiIslem',
  'Hava Yolu Yönetimi Sonrası': 'AddHavaYoluYonetimiSonrasi',
} as const;

export const GuvenliAnesteziveHavaYoluYonetimiTabView = () => (
  <AssessmentTabView list={list} parts={parts} ticksOnce />
);

type DetailFields = NonNullable<RecordDetailDef<AirwayRecord>['fields']>;

function detailField(field: Field): [string, DetailFields[string]][] {
  const { key, title = '' } = field;
  if (field.kind === 'text') return [[title, key]];
  // The service keeps measures as texts.
  if (field.kind === 'number') return [[title, (record) => readNumber(record[key] as string) ?? undefined]];
  if (field.kind !== 'pick') return [];
  const names = (record: AirwayRecord) =>
    (record[key] as EnumItem[] | null)?.map(({ adi }) => adi).join(', ');
  return [[title, field.several ? names : [key, field.choices as string]]];
}

const detail: RecordDetailDef<AirwayRecord> = {
  load: 'surgery/get/guvenliAnesteziHavaYoluYonetimi',
  headline: { columns, widths: [1.3, 1] },
  fields: Object.fromEntries(
    [
      ...fieldsOf(assessment),
      ...fieldsOf(procedure).filter((field) => field.kind === 'pick' && field.several),
    ].flatMap(detailField),
  ),
  edit: (item) => ['AddGuvenliAnesteziHavaYoluYonetimi', { item }],
  remove: 'surgery/delete/guvenliAnesteziHavaYoluYonetimi',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
};

export const GuvenliAnesteziveHavaYoluYonetimiDetail = () => <RecordDetail detail={detail} />;

/** The records of one referral. */
export const airwayCard = (referralId: number) =>
  recordCard({
    title: 'GuvenliAnesteziKontrolForm',
    empty: 'GuvenliAnesteziKontrolFormNotFound',
    ids: () => [referralId],
    load: (id) => dataOf(getGuvenliAnesteziKontrolList(id)),
    columns,
    widths: [1.3, 1],
    onRow: (item) => ['GuvenliAnesteziveHavaYoluYonetimiDetail', { item }],
    onSeeAll: () => 'GuvenliAnesteziveHavaYoluYonetimiTabView',
    onAdd: () => 'AddGuvenliAnesteziHavaYoluYonetimi',
    tellsReason: true,
  });
