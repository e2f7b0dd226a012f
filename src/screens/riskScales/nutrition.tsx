/*
 * Shows an adult's nutrition screenings as a table and a detail view, and opens the form for a new
 * one. The table definition also heads the detail, followed by the score block and then the
 * answers. Questions and grades are flags in the record, found by the ids of the same lists that
 * the form writes from, so a changed id affects both sides. The form is built by a parameter
 * loaded from the service.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TrueFalseQuestionView } from '@/components/widgets/inputs/TrueFalseQuestionView';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { Panel } from '@/components/widgets/layout/Panel';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { numberText, readNumber } from '@/core/records/numbers';
import type { Nutrition } from '@/core/records/rows';
import {
  nutrisyonelRiskTaramasi2List,
  nutrisyonelRiskTaramasi3List,
  nutritionQuestions,
  nutritionTexts,
} from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { panel, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { nutritionForm } from './nutritionForm';
import { ValuePair } from './ValuePair';

/**
 * The index can come as a number or as text and is parsed before it is formatted. The flags for
 * questions and grades aren't declared here; Answers reaches them through a cast.
 */
interface Screening extends Nutrition {
  vki?: number | string;
  diyetisyenNotu?: string;
  nutrisyonelTedaviPlaniAdi?: string;
}

/**
 * The rows have to carry enough for the score block too, since the pressed row is what the detail
 * screen is opened with.
 */
const screenings: RecordListDef<Screening> = {
  path: 'medical/list/nutritionalRiskRecords',
  sort: sortBy('id'),
  limit: 100,
  criterion: { index: 1, ...panel },
  columns: {
    Date: ({ tarih }) => tarih,
    IndicatorScore: ({ gostergePuani }) => gostergePuani,
    Result: ({ sonuc }) => sonuc,
  },
  widths: [0.9, 0.5, 0.3],
  onRow: (item) => ['NutritionDetail', { item }],
};

/**
 * Has neither edit nor remove, unlike the child's screening: these records can be viewed and added
 * here, but not changed.
 */
const screening: RecordDetailDef<Screening> = {
  load: 'medical/get/nutritionalRiskRecord',
  headline: screenings,
};

/**
 * Shows the grades of one step that are set in the record, and nothing at all, heading included,
 * if none is. That is the normal case when no question led on to the grades.
 */
function Grades({ step, grades, record }: GradesProps) {
  // A flag of 1 or '1' keeps the grade; 0, '0', null and a missing field drop it.
  const given = grades.filter(({ id }) => Number(record[id]));
  if (given.length === 0) return null;
  return (
    <>
      <ListHeader text={`${t('NutritionalRiskScreening')} - ${step}`} />
      {given.map(({ id, adi }) => (
        <SelectableCard key={id} text={adi} disabled />
      ))}
    </>
  );
}

/**
 * The id of a grade is also the name of its flag in the record, and adi is the text on its card.
 * The step is used for the heading alone.
 */
interface GradesProps {
  step: number;
  grades: readonly { id: string; adi: string }[];
  record: Inputs;
}

/**
 * Passed to RecordDetail as the lead, apart from the answers. A score of 0 is shown as 0, because
 * ValuePair replaces just null and undefined with '-'.
 */
const result = ({ sonuc, gostergePuani }: Screening) => (
  <>
    <DetailRow label={t('FormType')} value="NRS 2002" />
    <ValuePair
      values={[
        { caption: 'Result', value: sonuc },
        { caption: 'IndicatorScore', value: gostergePuani },
      ]}
    />
    <Explanation text={t('HowToCalculateScore')}>{nutritionTexts.adult}</Explanation>
  </>
);

/**
 * The index shown is the stored one, not worked out again from height and weight. It is rounded to
 * two places before formatting, so 22.857 becomes 22.86, and a missing one counts as 0.
 */
function Answers({ record }: { record: Screening }) {
  // Same object under a wider type, so that fields can be read by a question's or grade's id.
  const answers = record as Screening & Inputs;
  return (
    <>
      <Panel title={t('DietitianNote')}>
        <Label text={record.diyetisyenNotu} emptyTextPlaceholder="-" type="normalMedium" />
      </Panel>
      <ValuePair
        values={[
          { caption: 'Height', value: numberText(record.boy ?? 0) },
          { caption: 'Weight', value: numberText(record.kilo ?? 0) },
        ]}
      />
      <DetailRow label={t('BodyMassIndex')} value={numberText((readNumber(record.vki) ?? 0).toFixed(2))} />
      <Label text={t('BodyMassIndexFormulaText')} type="small" />
      <ListHeader text={t('NutritionalTreatmentPlan')} />
      <SelectableCard text={record.nutrisyonelTedaviPlaniAdi ?? '-'} selected disabled />
      <ListHeader text={t('Questions')} />
      {nutritionQuestions.map(({ id, question }) => (
        <TrueFalseQuestionView
          key={id}
          question={question}
          isAnswerTrue={Number(answers[id]) === 1}
          disabled
        />
      ))}
      <Grades step={2} grades={nutrisyonelRiskTaramasi2List} record={answers} />
      <Grades step={3} grades={nutrisyonelRiskTaramasi3List} record={answers} />
    </>
  );
}

export const NutritionTabView = () => (
  <RecordTabView list={screenings} buttons={scopeTabButtons.NutritionTabView} />
);

/**
 * The row opens this screen at once with its item, and the children are drawn from the record that
 * RecordDetail hands them.
 */
export const NutritionDetail = () => (
  <RecordDetail detail={screening} lead={result}>
    {(record) => <Answers record={record} />}
  </RecordDetail>
);

/**
 * The parameter decides which questions and grades the form has, so a failed load shows a retry
 * and no form; guessing could collect the wrong set of answers.
 */
export function AddNutrition() {
  const { data, failure, reload } = useLoad(
    () => dataOf(HttpClient.Get<string>('system/get/parameterValue/KLINIK109')),
    [],
    { overlay: true },
  );
  // The hospital decides what is asked.
  if (failure !== undefined) return <LoadFailure onRetry={reload} />;
  // While the parameter is still loading, data is undefined and this builds the variant without
  // the normal grades, under the loading overlay. The definition is rebuilt when the value comes,
  // and 'EVET' is the one answer that switches to the other variant.
  return <RecordForm form={nutritionForm(data === 'EVET')} />;
}
