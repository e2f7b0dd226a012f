/*
 * Lists pain assessments, shows one in detail and records new ones. The chosen intensity steers
 * the form: it decides whether the description is required, and changing it clears what was
 * described before. The inputs that describe the pain are listed once in a map, from which the
 * entries, the cleared values and the conversion on saving are derived. Two tabs share the list
 * and the detail and differ in the form their button opens.
 */
import { date, type Entry, faces, label, pick, picks, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { EmojiInfoRow } from '@/components/widgets/inputs/EmojiInfoRow';
import { Panel } from '@/components/widgets/layout/Panel';
import { withoutSeconds } from '@/core/records/dates';
import { codeName, type EnumItem, userName } from '@/core/records/person';
import type { Pain } from '@/core/records/rows';
import { sortBy } from '@/core/service/query';
import { t } from '@/core/texts';

/**
 * The list and the headline of the detail both ask for this code list, as intensity needs its
 * names to turn the code into words.
 */
const INTENSITIES = 'HemsireAgriTanilamaAgriSiddeti';
/**
 * Both the starting intensity and the one at which the description may stay empty.
 */
const NO_PAIN = 1;

/**
 * The fields ending in Adi already hold the words for the chosen codes, so the detail view prints
 * them without a code list. The intensity is the exception and is looked up.
 */
interface PainRecord extends Pain {
  agriNiteligiAdi?: string;
  agriSikligiAdi?: string;
  agriArtmaDurumuAdi?: string;
  agriAzalmaDurumuAdi?: string;
  girisimSonrasi?: string;
  hemsirelikGirisimleriList?: EnumItem[];
}

/**
 * Takes the names as its second argument because that is where a column function receives the code
 * list named in codes.
 */
const intensity = ({ agriSiddeti }: PainRecord, names: readonly EnumItem[]) => codeName(names, agriSiddeti);

const assessments: RecordListDef<PainRecord> = {
  path: 'nurse/list/nursePainDiagnosis',
  sort: sortBy('tarih', 'DESC'),
  limit: 20,
  codes: INTENSITIES,
  columns: {
    Date: ({ tarih = '' }) => withoutSeconds(tarih),
    // The name comes from the ekul object of the row; here and in the detail's headline it is the
    // same person under different column titles.
    CreatedUser: ({ ekul }) => userName(ekul),
    PainIntensity: intensity,
  },
  onRow: (item) => ['PainAssessmentDetail', { item }],
};

/**
 * The headline repeats the list's columns with a different title for the user, so the list
 * definition can't simply be reused as the headline.
 */
const assessment: RecordDetailDef<PainRecord> = {
  load: 'nurse/get/nursePainDiagnosis',
  headline: {
    codes: INTENSITIES,
    columns: {
      Date: ({ tarih = '' }) => withoutSeconds(tarih),
      AddedUserHeader: ({ ekul }) => userName(ekul),
      PainIntensity: intensity,
    },
  },
};

/** Inputs with the words for them; each choice comes from a code list of its own. */
const choices = {
  agriNiteligi: ['NatureofPain', 'HemsireAgriTanilamaAgriNiteligi'],
  agriSikligi: ['PainFrequency', 'HemsireAgriTanilamaAgriSikligi'],
  agriArtmaDurumu: ['PainIncrease', 'HemsireAgriTanilamaAgriArtmaDurumu'],
  agriAzalmaDurumu: ['PainReduction', 'HemsireAgriTanilamaAgriAzalmaDurumu'],
} as const;

/**
 * A function and not a fixed list, because the rules depend on the current inputs. At intensity 1
 * the four choices and the text are optional; at 3 they are required and the text needs at least
 * 10 characters.
 */
function entries({ agriSiddeti }: Inputs): Entry[] {
  // An intensity that isn't set also counts as required, since undefined differs from NO_PAIN.
  const required = agriSiddeti !== NO_PAIN;
  return [
    label('PainIntensity'),
    faces('agriSiddeti'),
    label('PainInformations'),
    date('tarih', 'Date', {
      mode: 'time',
      separator: '.',
      seconds: false,
      picker: { title: t('SelectDate') },
    }),
    ...Object.entries(choices).map(([key, [title, codes]]) =>
      pick(key, title, codes, { required, dropdown: true }),
    ),
    text('girisimSonrasi', 'PostIntervention', {
      height: 110,
      required,
      minLength: required ? 10 : undefined,
    }),
    picks('hemsirelikGirisimleriList', 'NursePainDiagnosis', 'HemsireAgriTanilamaHemsirelikGirisimleri', {
      cards: 'panel',
    }),
  ];
}

/**
 * The empty description, used at the start and again whenever the intensity changes. Intensity,
 * time and the nursing interventions aren't part of it, so they survive such a change.
 */
const undescribed = {
  ...Object.fromEntries(Object.keys(choices).map((key) => [key, ''])),
  girisimSonrasi: '',
};

const form: RecordFormDef = {
  entries,
  submitText: t('Save'),
  demanding: true,
  keep: 'never',
  stamped: ['tarih'],
  stampedBy: 'device',
  // Starts without pain and with nothing described, a state that meets the rules for required
  // fields. The list of interventions is a new array on each call, so forms don't share one.
  start: () => ({
    agriSiddeti: NO_PAIN,
    ...undescribed,
    hemsirelikGirisimleriList: [],
  }),
  // What was said of one pain doesn't hold for another.
  brings: ({ agriSiddeti }, before) =>
    agriSiddeti !== undefined && agriSiddeti !== before.agriSiddeti ? undescribed : {},
  // An unanswered choice is '' in the form but goes out as 0, while a chosen 3 stays 3. The
  // converted values must follow the spread of sent, or the empty texts would replace them. The
  // free text is sent as it is, even when empty.
  body: async (sent, { sureId }) => ({
    ...sent,
    ...Object.fromEntries(Object.keys(choices).map((key) => [key, sent[key] || 0])),
    id: null,
    birimSevk: { id: await sureId('referralId') },
  }),
  doneWhen: 'data',
  paths: { create: 'nurse/create/nursePainDiagnosis' },
};

const face = ({ agriSiddeti }: PainRecord) => (
  <>
    <ListHeader text={t('PainIntensity')} />
    <EmojiInfoRow agriSiddeti={agriSiddeti} />
  </>
);

/**
 * Prints the words the record brings along. Without a list of interventions the panel keeps its
 * title and stays empty.
 */
const Answers = ({ record }: { record: PainRecord }) => (
  <>
    <DetailRow label={t('Date')} value={record.tarih} />
    <DetailRow label={t('NatureofPain')} value={record.agriNiteligiAdi} />
    <DetailRow label={t('PainFrequency')} value={record.agriSikligiAdi} />
    <DetailRow label={t('PainIncrease')} value={record.agriArtmaDurumuAdi} />
    <DetailRow label={t('PainReduction')} value={record.agriAzalmaDurumuAdi} />
    <DetailRow label={t('PostIntervention')} value={record.girisimSonrasi} />
    <Panel title={t('NursePainDiagnosis')}>
      {record.hemsirelikGirisimleriList?.map(({ id, adi }) => (
        <Label key={id} text={adi} type="normalMedium" />
      ))}
    </Panel>
  </>
);

export const PainAssessmentTabView = () => (
  <RecordTabView list={assessments} buttons={scopeTabButtons.PainAssessmentTabView} />
);
/**
 * Shows the same records as the tab above; its rows lead to the same detail, and just the button's
 * text and target are its own.
 */
export const EdmontonSymptomEvaluationTabview = () => (
  <RecordTabView
    list={assessments}
    buttons={[{ text: 'AddNewPainIntensityForm', opens: 'EdmontonSymptomAdd' }]}
  />
);

export const PainAssessmentDetail = () => (
  <RecordDetail detail={assessment} lead={face}>
    {(record) => <Answers record={record} />}
  </RecordDetail>
);

/**
 * The definition holds no state of its own and needs nothing from the screen, so one constant
 * serves each opening of the form.
 */
export const AddNewPainIntensityForm = () => <RecordForm form={form} />;
