/*
 * Connects the pressure-ulcer assessments to the shared list, detail and form engines. A row of
 * the list goes to the detail screen, which loads the whole envelope by the row's id and hands it
 * on to the form as `item`. Without an `item` the form begins a new assessment. The answers on the
 * detail screen get their captions and code lists from one map of items, built once from the four
 * scales.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { KnownPatient } from '@/components/engines/records/KnownPatient';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { useParams } from '@/core/navigation/screen';
import { yearsOf } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import type { PressureUlcerRisk } from '@/core/records/rows';
import { braden, bradenQ, northampton, norton } from '@/core/scores';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import {
  type PressureUlcerRiskEnvelope,
  pressureUlcerForm,
  readPressureUlcerRisk,
  SCALES,
  scaleLists,
} from './pressureUlcerForm';

const assessments: RecordListDef<PressureUlcerRisk> = {
  path: 'medical/list/indikatorBasiRisk',
  limit: 100,
  criterion: { isEnum: false },
  codes: SCALES,
  columns: {
    Date: ({ riskTarihi }) => riskTarihi,
    Scale: ({ olcekTipi }, scales) => codeName(scales, olcekTipi),
    Puan: ({ toplamPuan }) => toplamPuan,
  },
  widths: [0.7, 0.7, 0.3],
  onRow: (item, { patientData }) => ['BasincYarasiRiskDegerlendirmeDetail', { item, patientData }],
  keepsRows: true,
  add: { text: 'NewForm', opens: ['AddBasincYarasiRiskDegerlendirme'] },
};

interface Assessment extends PressureUlcerRisk {
  riskDurumu?: string;
  /** The whole that the assessment is a part of, once it has loaded. */
  envelope?: PressureUlcerRiskEnvelope;
}

const assessment: RecordDetailDef<Assessment> = {
  async load(listed) {
    // The loaded record is spread after the row, so its fields win over those of the list. The
    // envelope is kept whole as well, because the form sends back what it does not ask for.
    const envelope = await readPressureUlcerRisk(listed.id);
    return { ...listed, ...envelope.indikatorBasiRisk, envelope };
  },
  headline: assessments,
  fields: { 'Toplam Puan': 'toplamPuan', 'Risk Durumu': 'riskDurumu' },
  edit: ({ envelope }) => ['AddBasincYarasiRiskDegerlendirme', { item: envelope }],
  remove: 'medical/delete/indikatorBasiRisk',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  ownerOnly: {
    of: 'listed',
    edit: t('OnlyAddedEdit'),
    remove: 'Bu formu sadece ekleyen kullanıcı silebilir.',
  },
};

/**
 * A Map keeps a key where it was first inserted, so these three lead the answers, while a later
 * scale with the same field still replaces the caption and code list. The other Braden items get
 * in only through a scale that shares their field.
 */
const LEADING = ['bradenDuygusalAlgi', 'bradenAktivite', 'bradenSurtunme'];

/** Scales share items; after a change of scale a record also holds answers of the former one. */
const items = new Map(
  [
    ...braden.items.filter(([field]) => LEADING.includes(field)),
    ...[bradenQ, northampton, norton].flatMap((scale) => scale.items),
  ].map((item) => [item[0], item]),
);

function ScaleAnswers({ record, lists }: { record: Inputs; lists: Record<string, EnumItem[]> }) {
  // Null and undefined both count as unanswered, but 0 is an answer and gets its row.
  const answered = [...items.values()].filter(([field]) => (record[field] ?? null) !== null);
  return (
    <>
      {answered.map(([field, caption, codes]) => (
        <DetailRow key={field} label={caption} value={codeName(lists[codes], record[field])} />
      ))}
      <MissingNames lists={Object.values(lists)} />
    </>
  );
}

export const BasincYarasiRiskDegerlendirmeTabView = () => <RecordTabView list={assessments} />;

export function BasincYarasiRiskDegerlendirmeDetail() {
  const lists = useCodeLists(scaleLists, { keep: 'never' });
  return (
    <RecordDetail detail={assessment}>
      {({ envelope }) => <ScaleAnswers record={envelope?.indikatorBasiRisk ?? {}} lists={lists} />}
    </RecordDetail>
  );
}

/**
 * The form is a component of its own, so that its read of `patient.hastaGelis` runs inside
 * KnownPatient and not ahead of it.
 */
export const AddBasincYarasiRiskDegerlendirme = () => (
  <KnownPatient records={['patient']}>
    <AssessmentForm />
  </KnownPatient>
);

function AssessmentForm() {
  const { item } = useParams<{ item: PressureUlcerRiskEnvelope }>();
  const years = usePatientState(({ patient }) => yearsOf(patient.hastaGelis));
  // The id of an envelope lies one level down, in its assessment. It is lifted to the top for the
  // form engine, and the form's `body` takes it out again before sending.
  return (
    <RecordForm
      form={pressureUlcerForm(item ?? {}, years)}
      record={{ ...item, id: item?.indikatorBasiRisk?.id }}
    />
  );
}
