/*
 * Shows a child's nutrition screenings as a table, opens one as a detail, and adds or edits them
 * in a form. The table definition doubles as the headline of the detail. The tab owns a ref with
 * height and weight: it starts from the route's params, the list overwrites it once its rows are
 * complete, and the add button hands it to the form. Editing opens the same form with the record
 * in place of the measures.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm, type StartingRecord } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import { type RecordListDef, RecordTable } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TrueFalseQuestionView } from '@/components/widgets/inputs/TrueFalseQuestionView';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { codeName, type EnumItem } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { nutritionChildQuestions, nutritionTexts, strongKidsNutritionRiskText } from '@/core/scores';
import { panel, sortBy } from '@/core/service/query';
import { t } from '@/core/texts';
import { childNutritionForm, indexOf } from './childNutritionForm';
import { ValuePair } from './ValuePair';

/**
 * Measures and the plan can come as numbers or as text, so readers convert them first. The answers
 * aren't declared here; they are read by question id through a cast to Inputs.
 */
interface ChildScreening extends PatientRecord {
  boy?: number | string;
  kilo?: number | string;
  skor?: number;
  risk?: string;
  nutrisyonelTedaviPlani?: number | string;
}

/**
 * The sort matters beyond display: the last row of the loaded data supplies the measures for the
 * next new screening.
 */
const screenings: RecordListDef<ChildScreening> = {
  path: 'medical/list/nutritionalChildRecords',
  sort: sortBy('id'),
  limit: 100,
  criterion: { index: 1, ...panel },
  columns: { Date: ({ tarih }) => tarih, Score: ({ skor }) => skor, Risk: ({ risk }) => risk },
  widths: [0.9, 0.3, 0.5],
  onRow: (item) => ['NutritionChildDetail', { item }],
};

const screening: RecordDetailDef<ChildScreening> = {
  load: 'medical/get/nutritionalChildRecord',
  headline: screenings,
  edit: (item) => ['AddNutritionChild', { item }],
  remove: 'medical/delete/nutritionalChild',
  removeQuestion: { question: 'Seçilen kaydı silmek istediğinizden emin misiniz?', noFirst: true },
  quiet: true,
  ownerOnly: { of: 'listed', remove: 'Bu formu sadece ekleyen kullanıcı silebilir.' },
};

/**
 * A missing height or weight is shown as 0, but the index stays empty then, because indexOf gets
 * the raw record. An answer counts as true for 1 or '1'; a missing one becomes NaN and so false.
 */
function Answers({ record, plans }: { record: ChildScreening; plans: readonly EnumItem[] }) {
  return (
    <>
      <ValuePair
        values={[
          { caption: 'Height', value: numberText(record.boy ?? 0) },
          { caption: 'Weight', value: numberText(record.kilo ?? 0) },
        ]}
      />
      <DetailRow label="Beden Kitle İndeksi" value={numberText(indexOf(record))} />
      <ListHeader text={t('Questions')} />
      {nutritionChildQuestions.map(({ id, question, description }) => (
        <TrueFalseQuestionView
          key={id}
          question={question}
          explanation={description}
          isAnswerTrue={Number((record as ChildScreening & Inputs)[id]) === 1}
          disabled
        />
      ))}
      <DetailRow
        label={t('NutritionalTreatmentPlan')}
        value={codeName(plans, record.nutrisyonelTedaviPlani)}
      />
      <MissingNames lists={[plans]} />
      <Explanation text="Malnütrisyon Riski Olan Altta Yatan Hastalıklar Listesi">
        {nutritionTexts.child}
      </Explanation>
      <Explanation text="Strongkids Risk Değerlendirmesi">{strongKidsNutritionRiskText}</Explanation>
    </>
  );
}

interface Measures {
  boy?: unknown;
  kilo?: unknown;
}

/** Tells `newest` of the last screening in this unit, whenever all of them have come. */
function Screenings({ scope, newest }: { scope: ScopeListProps; newest: RefObject<Measures> }) {
  // The rows are loaded here and passed down to the table, so that the effect below can read the
  // same data.
  const records = useScopeRecords<ChildScreening>(screenings, scope.requestInfo);
  const { data, loading, loadNext } = records;
  // With more than 100 screenings the first page ends at row 100, which isn't the last one, so
  // nothing is told while another page can still be loaded. Lists of other scopes don't touch the
  // ref either.
  const tells = scope.requestInfo.property === 'birimSevk.id' && !loading && !loadNext;
  useEffect(() => {
    // An empty list writes {}, which also drops the measures the route came with.
    if (tells && data) newest.current = data.at(-1) ?? {};
  }, [tells, data, newest]);
  return <RecordTable list={screenings} scope={scope} records={records} />;
}

export function NutritionChildTabView() {
  // The params count for the first render only; later renders keep whatever the list has written.
  const newest = useRef<Measures>(useParams<Measures>());
  const add = () => {
    // Read at the press, not while rendering: writing to a ref doesn't render the tab again, so
    // values taken earlier could be stale.
    const { boy, kilo } = newest.current;
    navigate('AddNutritionChild', { item: null, boy, kilo });
  };
  return (
    <ScopeTabView
      buttons={[{ text: 'AddNutrition', onPress: add }]}
      renderList={(scope) => <Screenings scope={scope} newest={newest} />}
    />
  );
}

export function NutritionChildDetail() {
  const { NutrisyonelTedaviPlanDurumu: plans } = useCodeLists(['NutrisyonelTedaviPlanDurumu'], {
    keep: 'never',
  });
  return (
    <RecordDetail detail={screening}>{(record) => <Answers record={record} plans={plans} />}</RecordDetail>
  );
}

export function AddNutritionChild() {
  // With a null item the form starts a new screening; when the detail's edit opens this screen,
  // boy and kilo are undefined.
  const { item, boy, kilo } = useParams<Measures & { item: StartingRecord | null }>();
  return <RecordForm form={childNutritionForm({ boy, kilo })} record={item ?? undefined} />;
}
