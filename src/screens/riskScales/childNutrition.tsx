import { DetailRow } from '@/components/DetailRow';
import { Explanation } from '@/components/Explanation';
import type { Inputs } from '@/components/form/inputs';
import { RecordForm, type StartingRecord } from '@/components/form/RecordForm';
import { ListHeader } from '@/components/ListHeader';
import { RecordDetail, type RecordDetailDef } from '@/components/records/RecordDetail';
import type { RecordListDef } from '@/components/records/RecordList';
import { RecordTabView } from '@/components/records/RecordTabView';
import { TrueFalseQuestionView } from '@/components/TrueFalseQuestionView';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { codeName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { nutritionChildQuestions, nutritionTexts, strongKidsNutritionRiskText } from '@/core/scores';
import { sortBy } from '@/core/service/query';
import { t } from '@/core/texts';
import { childNutritionForm, indexOf } from './childNutritionForm';
import { ValuePair } from './ValuePair';

interface ChildScreening extends PatientRecord {
  boy?: number | string;
  kilo?: number | string;
  skor?: number;
  risk?: string;
  nutrisyonelTedaviPlani?: number | string;
}

const screenings: RecordListDef<ChildScreening> = {
  path: 'medical/list/nutritionalChildRecords',
  sort: sortBy('id'),
  limit: 100,
  criterion: { index: 1, filterType: 'kriterPanel' },
  columns: { Date: ({ tarih }) => tarih, Score: ({ skor }) => skor, Risk: ({ risk }) => risk },
  widths: [0.9, 0.3, 0.5],
  onRow: (item) => ['NutritionChildDetail', { item }],
};

const screening: RecordDetailDef<ChildScreening> = {
  load: 'medical/get/nutritionalChildRecord',
  headline: screenings,
  edit: (item) => ['AddNutritionChild', { item }],
  remove: 'medical/delete/nutritionalChild',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  ownerOnly: { of: 'listed', remove: 'Bu formu sadece ekleyen kullanıcı silebilir.' },
};

function Answers({ record }: { record: ChildScreening }) {
  const { NutrisyonelTedaviPlanDurumu: plans } = useCodeLists(['NutrisyonelTedaviPlanDurumu'], {
    keep: 'never',
  });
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
      <Explanation text="Malnütrisyon Riski Olan Altta Yatan Hastalıklar Listesi">
        {nutritionTexts.child}
      </Explanation>
      <Explanation text="Strongkids Risk Değerlendirmesi">{strongKidsNutritionRiskText}</Explanation>
    </>
  );
}

interface Measures {
  boy: unknown;
  kilo: unknown;
}

export function NutritionChildTabView() {
  const { boy, kilo } = useParams<Measures>();
  const add = {
    text: 'AddNutrition',
    onPress: () => navigate('AddNutritionChild', { item: null, boy, kilo }),
  };
  return <RecordTabView list={screenings} buttons={[add]} />;
}

export const NutritionChildDetail = () => (
  <RecordDetail detail={screening}>{(record) => <Answers record={record} />}</RecordDetail>
);

export function AddNutritionChild() {
  const { item, boy, kilo } = useParams<Measures & { item: StartingRecord | null }>();
  return <RecordForm form={childNutritionForm({ boy, kilo })} record={item ?? undefined} />;
}
