import { AssessmentTabView } from '@/components/clinical/assessment/AssessmentTabView';
import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { recordCard } from '@/components/engines/records/RecordCard';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { useCodeLists } from '@/core/codeLists';
import { numberText, readNumber } from '@/core/records/numbers';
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

const GuvenliAnesteziveHavaYoluYonetimiList: RecordListDef<PatientRecord> = {
  path: 'surgery/list/guvenliAnesteziHavaYoluYonetimi',
  sort: sortBy('etar', 'DESC'),
  limit: 100,
  keepsRows: true,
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
  <AssessmentTabView
    list={GuvenliAnesteziveHavaYoluYonetimiList}
    parts={parts}
    unticksOnReturn
    orOpenedUnit
    outlined
  />
);

type DetailFields = NonNullable<RecordDetailDef<AirwayRecord>['fields']>;

/** The fields of the detail in its order: lists, codes, then the plain values. */
const SHOWN = `havaYoluEkipmaniList laringoskopiList supraglottikHavaYoluAraciList trakealEntubasyonList
  operasyonGirisim aclikSuresi preoperatifMuayene aspirasyonRiski uykuApnesi bilinenAlerji ilacOykusu beklenenHavaYolu
  agizAcikliği mallampatiSkoru sternomentalMesafe tiromentalMesafe boyunHareketleri dudakIsirmaTesti retroMikrognati
  sakalBiyik disProtezi oksijenKaynagiDolu anesteziMakinesiAcik kacakTesti uygunDevreBoyutu vaporizatorDolu
  sodalimeRenkDegisikligi atikSistem aspiratorBosEtkin monitorAcik intravenozYolCalisma ilacMayiHazir
  resusitasyonIlacHazir boy kilo vki va asa ekHastaliklar aciklamaOneri notlar`.split(/\s+/);

/** Where the detail words a field otherwise than its form. */
const ownLabels: Readonly<Record<string, string>> = {
  dudakIsirmaTesti: 'Üst Dudak Isırma Testi ',
  ilacMayiHazir: 'İlaçlar ve Mayiler Hazır',
  ekHastaliklar: 'Ek Hastaliklar',
  aciklamaOneri: 'Açıklama/Öner',
};

/** Measures are texts, and can hold more than a number. */
const measureText = (text: string | undefined) => (readNumber(text) ? numberText(text) : text);

function detailField(field: FormItemDescriptor): DetailFields[string] {
  const { key } = field;
  if (field.kind === 'number') return (record) => measureText(record[key] as string | undefined);
  if (field.kind !== 'pick') return key;
  if (!field.several) return [key, field.choices as string];
  return (record) => (record[key] as EnumItem[] | undefined)?.map(({ adi }) => adi).join(',') || undefined;
}

const Details: DetailFields = Object.fromEntries(
  SHOWN.flatMap((shown) => fieldsOf(assessment, procedure).filter(({ key }) => key === shown)).map(
    (field) => [ownLabels[field.key] ?? field.title, detailField(field)],
  ),
);

const detail: RecordDetailDef<AirwayRecord> = {
  load: 'surgery/get/guvenliAnesteziHavaYoluYonetimi',
  headline: { columns, widths: [1.3, 1] },
  fields: Details,
  shows: 'held',
  edit: (item) => ['AddGuvenliAnesteziHavaYoluYonetimi', { item }],
  remove: 'surgery/delete/guvenliAnesteziHavaYoluYonetimi',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  shared: true,
};

export function GuvenliAnesteziveHavaYoluYonetimiDetail() {
  // Asked for with the other lists, though the record names its equipment itself.
  useCodeLists(['enumByType/HavaYoluEkipmani'], { keep: 'never' });
  return <RecordDetail detail={detail} />;
}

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
