/*
 * Lists a patient's fall risk assessments, shows one in detail and opens the forms for the two
 * scales. Both lists come from one factory and differ in how they name the scale. A pressed row
 * passes its id, a flag for the scale and its displayed texts; the detail screen loads the answers
 * by the id and uses the flag to pick the description that says which fields to show. The table of
 * points comes from a hook, which the screens call and pass on.
 */
import { View } from 'react-native';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm } from '@/components/engines/form/RecordForm';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { useParams } from '@/core/navigation/screen';
import { withoutSeconds } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import type { FallRisk } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { panel, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { harizmiForm, itakiForm } from './fallRiskForms';
import { useFallRiskTable } from './useFallRiskTable';

/**
 * Must equal the olcek that itakiForm sends. Any other value makes the detail screen read the
 * record as harizmi.
 */
const ITAKI = 4;

/**
 * Builds a list around one way of naming the scale. The same function fills the column and the
 * olcekAdi sent to the detail screen, so both show the same name.
 */
const listOf = (
  scaleName: (row: FallRisk, scales: readonly EnumItem[]) => string,
): RecordListDef<FallRisk> => ({
  path: 'indicator/list/patientDropRiskRecords',
  sort: sortBy('etar', 'DESC'),
  limit: 40,
  criterion: { index: 1, ...panel },
  columns: {
    // The default replaces undefined only; a null would be handed on to withoutSeconds.
    Date: ({ etar = '' }) => withoutSeconds(etar),
    Scale: scaleName,
    RiskSituation: ({ riskDurumu }) => riskDurumu,
  },
  widths: [1.3, 0.7, 0.9],
  alwaysTable: true,
  // The texts are finished here because the detail screen doesn't load the code list of scales.
  // Number() lets an olcek of '4' count like 4.
  onRow: (row, _scope, scales) => [
    'PatientDropRiskDetail',
    {
      recordId: row.id,
      isItaki: Number(row.olcek) === ITAKI,
      info: {
        etar: withoutSeconds(row.etar ?? ''),
        olcekAdi: scaleName(row, scales),
        riskDurumu: row.riskDurumu,
      },
    },
  ],
});

/**
 * This list names the scale by its code, so it asks for the code list that codeName searches; the
 * other list needs none because the name is in the row.
 */
const assessments = {
  ...listOf(({ olcek }, scales) => codeName(scales, olcek)),
  codes: 'HastaDusmeRiskOlcek',
};

/** The fall form's list takes the name that comes with the row, without its last word, "Ölçeği". */
const namedAssessments = listOf(({ olcekAdi = '' }) => olcekAdi.split(' ').slice(0, -1).join(' '));

/**
 * Describes how one scale is read from the loaded record, so that a single component can show
 * both. The order of the keys in answers and marks is the order on screen.
 */
interface ScaleDetail {
  /** The part of the record that holds the answers. */
  part: string;
  /** Label -> the field with the answer's name. */
  answers: Record<string, string>;
  /** Heading -> the fields that are set, and their words. */
  marks: Record<string, Record<string, string>>;
  /** To the table of its points. */
  link: string;
}

/**
 * The part must be the same name under which itakiForm sends its answers. The fields in marks are
 * the form's own check inputs, while those in answers hold the names of the chosen items.
 */
const itaki: ScaleDetail = {
  part: 'itakiIkiOlcegi',
  answers: {
    ConsState: 'bilincDurumuAdi',
    DropStoryName: 'dusmeHikayesiAdi',
    NumOfDisease: 'hastalikSayisiAdi',
    DrainNeed: 'bosaltimIhtiyaciAdi',
    VisionStatus: 'gormeDurumuAdi',
    EquipmentUsage: 'ekipmanKullanimiAdi',
  },
  marks: {
    Motility: {
      basDonmesi: 'HaveDizziness',
      fizikselDestekIhtiyaci: 'NeedsPhysicalSupport',
      dengeBozuklugu: 'BalanceDisorder',
    },
    DrugUse: { ilacKullanim4: 'MoreThan4Drug', ilacKullanim2: '2Drug', ilacKullanim3: '2Or3Drug' },
  },
  link: 'ItakiInfo',
};

/**
 * Its part likewise has to agree with harizmiForm. The nurse's note is free text, yet it can stand
 * among the answers because a row just prints the value of its field.
 */
const harizmi: ScaleDetail = {
  part: 'harizmiIkiOlcegi',
  answers: {
    DropStory: 'son6AyDusmeHikayesiAdi',
    Diseas: 'hastalikBilgisiAdi',
    VisionStatus: 'gormeRiskDurumuAdi',
    DrugUse: 'harizmiIlacKullanimiAdi',
    EquipmentUsage: 'harizmiEkipmanKullanimiAdi',
    GaitAndBalance: 'yurumeVeDengeAdi',
    MentalStatus: 'mentalDurumAdi',
    VitalSigns: 'yasamBulgulariAdi',
    Sedation: 'sedasyonAnesteziAdi',
    Age: 'yasAdi',
    NurseNote: 'hemsireNotu',
  },
  marks: { Another: { uygunYatakDegil: 'NotSuitableBed', aileEgitimIhtiyaci: 'DropEducationNeed' } },
  link: 'HarizmiInfo',
};

/**
 * Leaves the row out for null, '' and 0, so unanswered items take no room.
 */
const Answer = ({ label, value }: { label: string; value: unknown }) =>
  value ? <DetailRow label={t(label)} value={String(value)} /> : null;

function Answers({ scale, record }: { scale: ScaleDetail; record: Inputs }) {
  // The answers sit one level down, under the scale's own part, whereas the evaluation time is
  // read from the record itself. Without that part the component goes on with {} and shows no
  // answers.
  const given = (record[scale.part] ?? {}) as Inputs;
  // Collects the words of the fields that are set. With basDonmesi 1 and dengeBozuklugu '0',
  // Motility gets ['HaveDizziness']; a heading whose set stays empty is filtered out below, so no
  // bare heading appears.
  const marks = Object.entries(scale.marks).map(([heading, words]) => ({
    heading,
    set: Object.keys(words).flatMap((field) => (Number(given[field]) ? (words[field] ?? []) : [])),
  }));
  return (
    <>
      <Answer label="EvaluationTime" value={record.degerlendirmeZamaniAdi} />
      {Object.entries(scale.answers).map(([label, field]) => (
        <Answer key={label} label={label} value={given[field]} />
      ))}
      {marks
        .filter(({ set }) => set.length > 0)
        .map(({ heading, set }) => (
          <View key={heading}>
            <ListHeader text={t(heading)} />
            {set.map((word) => (
              <SelectableCard key={word} type="row" text={t(word)} selected disabled />
            ))}
          </View>
        ))}
    </>
  );
}

/**
 * The list's onRow supplies recordId, isItaki and info; patientData isn't among what it passes.
 */
interface DetailParams {
  recordId: number;
  isItaki: boolean;
  /** The record as its list shows it. */
  info: { etar: string; olcekAdi: string; riskDurumu?: string };
  patientData: PatientPanel;
}

/**
 * Keys must match those of info, since they pair a title with its value. The texts are looked up
 * once, when the module loads.
 */
const titles = { etar: t('Date'), olcekAdi: t('Scale'), riskDurumu: t('RiskSituation') };

export function PatientDropRiskDetail() {
  const { recordId, isItaki, info, patientData } = useParams<DetailParams>();
  // The load waits for a recordId and runs again when it changes. Until the answers come, the
  // screen already shows the texts brought along from the list.
  const { data, failure, reload } = useLoad(
    () => dataOf(HttpClient.Get<Inputs>(servicePath`indicator/get/patientDropRiskDetail/${recordId}`)),
    [recordId],
    { ready: recordId !== undefined, overlay: true },
  );
  // The answers and the table below hang on the same flag; choosing them by different tests could
  // put one scale's points under the other's answers.
  const scale = isItaki ? itaki : harizmi;
  const table = useFallRiskTable(isItaki);
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      <ResultDetail.Item data={info ?? {}} headerData={titles} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data && <Answers scale={scale} record={data} />}
      <Explanation text={t(scale.link)}>{table}</Explanation>
    </Container>
  );
}

export const PatientDropRiskTabView = () => (
  <RecordTabView list={assessments} buttons={scopeTabButtons.PatientDropRiskTabView} />
);
/**
 * Same records and detail as the tab above, but with the names taken from the rows and a button to
 * a different form.
 */
export const FallRegistrationTabView = () => (
  <RecordTabView
    list={namedAssessments}
    buttons={[{ text: 'Yeni Düşme Form Ekle', opens: 'AddFallRegistrationForm' }]}
  />
);

/**
 * These two call a hook, so they have to be rendered as components and can't be called as plain
 * functions. The form definition is built anew on each render, with the current table.
 */
export const PatientDropRiskItakiAdd = () => <RecordForm form={itakiForm(useFallRiskTable(true))} />;
export const PatientDropRiskHarizmiAdd = () => <RecordForm form={harizmiForm(useFallRiskTable(false))} />;
