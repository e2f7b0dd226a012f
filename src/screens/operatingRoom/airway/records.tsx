/*
 * Shows airway records in three places: a list within a tab, a detail, and a card for one
 * referral. A row of the list or of the card opens the detail, which leads on to the form for
 * editing. The captions and readers of the detail are derived once, when the module loads, from
 * the same field descriptors that the forms are built from, in the order of SHOWN.
 */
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
import { afterCare, assessment, fieldsOf, procedure } from './fields';

/** What is known of a patient's airway before a surgery, how it was secured, and what followed. */
export type AirwayRecord = PatientRecord & Inputs;

/**
 * The list, the headline of the detail and the card all use these two columns, each with two
 * widths beside them. A column added here needs a width in all three.
 */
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

/**
 * Caption -> the screen it opens. Both fill in later parts of a record; the assessment, which
 * begins one, is opened by the list's own add button.
 */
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

/** The fields of the detail in its order: lists with how difficult the airway was, codes, then the plain values. */
const SHOWN = `havaYoluEkipmaniList preoksijenasyonAciklama yuzMaskesi
  laringoskopiList laringoskopiCormackLehane laringoskopiGirisimSayisi laringoskopiZorAciklama
  laringoskopiBasarisizAciklama laringoskopiKanalliNo laringoskopiMcCoyNo
  supraglottikHavaYoluAraciList supraglottikHavaYoluAraciGirisimSayisi supraglottikHavaYoluAraciZorAciklama
  supraglottikHavaYoluAraciBasarisizAciklama supraglottikHavaYoluAraciNoAciklama
  supraglottikHavaYoluAraciDigerAciklama
  trakealEntubasyonList trakealEntubasyonGirisimSayisi trakealEntubasyonZorAciklama
  trakealEntubasyonBasarisizAciklama trakealEntubasyonNoAciklama trakealEntubasyonBujiAciklama
  trakealEntubasyonStileAciklama trakealEntubasyonTrakeotomiAciklama trakealEntubasyonDigerAciklama
  havaYoluYonetimiIslemNotlari
  havaYoluYaralanmasi havaYoluYaralanmasiAciklama uygunTupTespitiAciklama
  ekstubasyonSonrasiKomplikasyonList ekstubasyonSonrasiKomplikasyonDigerAciklama entubeTransferAciklama
  havaYoluYonetimiSonrasiNotlar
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

/**
 * Kept as one array because detailField recognises a field of these parts by identity. Calling
 * fieldsOf again there could yield other objects.
 */
const inProcedure = fieldsOf(procedure, afterCare);

/** Several explanations bear the same caption, so each names what it explains. */
function caption({ key, title, kind }: FormItemDescriptor) {
  // Only a text looks for a field that it explains: the first one of another kind whose key,
  // without a closing List, begins the text's key. So laringoskopiZorAciklama fits
  // laringoskopiList. A field without a key is passed over, since it would otherwise match every
  // text.
  const explained = inProcedure.find(
    (field) =>
      kind === 'text' && field.kind !== 'text' && field.key && key.startsWith(field.key.replace(/List$/, '')),
  );
  return explained ? `${explained.title}: ${title}` : title;
}

/**
 * Chooses how the detail gets at a value: by a function of the record, by the bare key, or by a
 * key with its code list. Empty texts of the procedure and of the aftercare become undefined,
 * while those of the assessment are left to RecordDetail.
 */
function detailField(field: FormItemDescriptor): DetailFields[string] {
  const { key } = field;
  const isOfProcedure = inProcedure.includes(field);
  if (field.kind === 'number') return (record) => measureText(record[key] as string | undefined);
  if (field.kind !== 'pick')
    return isOfProcedure ? (record) => (record[key] as string | undefined) || undefined : key;
  if (!field.several) return [key, field.choices as string, isOfProcedure ? 'telling' : 'held'];
  // The picked items bring their own names, so no code list is needed. An empty selection joins to
  // an empty text and ends as undefined, just like a missing one.
  return (record) => (record[key] as EnumItem[] | undefined)?.map(({ adi }) => adi).join(',') || undefined;
}

/**
 * Goes by SHOWN, so a key without a matching field is left out silently, and a key renamed in the
 * fields has to be renamed there too. Captions become object keys and must differ: of two equal
 * ones only the later field would remain.
 */
const Details: DetailFields = Object.fromEntries(
  SHOWN.flatMap((shown) => [...fieldsOf(assessment), ...inProcedure].filter(({ key }) => key === shown)).map(
    (field) => [ownLabels[field.key] ?? caption(field), detailField(field)],
  ),
);

const detail: RecordDetailDef<AirwayRecord> = {
  load: 'surgery/get/guvenliAnesteziHavaYoluYonetimi',
  headline: { columns, widths: [1.3, 1] },
  fields: Details,
  shows: 'held',
  // Editing opens the assessment form, which loads the record again by the id of `item`. The other
  // two parts are reached through the tab.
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
    // The id is fixed by the caller, whichever patient is open. TabForms replaces `ids` and wraps
    // `load`, so that a referral of 0 sends no request.
    ids: () => [referralId],
    load: (id) => dataOf(getGuvenliAnesteziKontrolList(id)),
    columns,
    widths: [1.3, 1],
    onRow: (item) => ['GuvenliAnesteziveHavaYoluYonetimiDetail', { item }],
    onSeeAll: () => 'GuvenliAnesteziveHavaYoluYonetimiTabView',
    onAdd: () => 'AddGuvenliAnesteziHavaYoluYonetimi',
    tellsReason: true,
  });
