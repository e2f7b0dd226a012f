/*
 * Defines the form for a child's nutrition screening. A stored record is turned into inputs by
 * start, or a new form takes over earlier measures through later; derive then works out score and
 * index from the current inputs, and body converts the measures for the service and adds the
 * referral id. The index function is shared with the detail view, so both show the same figure for
 * the same measures.
 */
import { date, type Entry, label, number, pick, question, value } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef, StartingRecord } from '@/components/engines/form/RecordForm';
import { closeForm } from '@/components/engines/records/returnToList';
import { numberText, readNumber } from '@/core/records/numbers';
import { bmiHesapla, nutritionChildQuestions, puanHesapla } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { sentBack } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { t } from '@/core/texts';

type Measure = string | number | null | undefined;

/** The index of what was typed or stored; empty without both measures. */
export function indexOf({ boy, kilo }: { boy?: unknown; kilo?: unknown }): string {
  // bmiHesapla answers with text, so a failed calculation is the string 'NaN' and has to be
  // compared as such; Number.isNaN would not catch it.
  const index = bmiHesapla(readNumber(boy as Measure), readNumber(kilo as Measure));
  return index === 'NaN' ? '' : index;
}

const entries: Entry[] = [
  date('tarih', '* Tarih', { mode: 'datetime', seconds: false, picker: { title: t('SelectDate') } }),
  [number('boy', '* Boy (cm)'), number('kilo', '* Kilo (kg)')],
  value('vkiExclude', 'Beden Kitle İndeksi'),
  [value('skorExclude', 'Score'), value('risk', 'Risk')],
  label('Questions'),
  ...nutritionChildQuestions.map(({ id, question: asked, description }) =>
    question(id, asked, { explanation: description }),
  ),
  pick('nutrisyonelTedaviPlani', 'Tedavi Planı', 'NutrisyonelTedaviPlanDurumu', {
    heading: 'NutritionalTreatmentPlan',
    dropdown: true,
  }),
];

function derive(inputs: Inputs): Inputs {
  // The whole result is merged into the inputs, and skor is repeated as text for its display
  // field: a skor of 3 gives skorExclude '3'.
  const result = puanHesapla(inputs);
  return { ...result, skorExclude: String(result.skor), vkiExclude: numberText(indexOf(inputs)) };
}

/** The screening of a child; a new one can start with the measures of the last. */
export const childNutritionForm = (measures: { boy?: unknown; kilo?: unknown }): RecordFormDef => ({
  entries,
  submitText: t('Save'),
  keep: 'never',
  stamped: ['tarih'],
  stampedBy: 'device',
  // The plan is taken out first so that null becomes ''. Answers are spread last to replace the
  // stored ones with numbers: '1' becomes 1, while null or a missing answer becomes 0.
  start: ({ nutrisyonelTedaviPlani, ...record }) => ({
    ...sentBack(record, 'tarih', 'boy', 'kilo'),
    nutrisyonelTedaviPlani: nutrisyonelTedaviPlani ?? '',
    ...Object.fromEntries(nutritionChildQuestions.map(({ id }) => [id, Number(record[id]) || 0])),
  }),
  // One usable measure is enough: boy 110 with kilo undefined still prefills and shows the notice.
  // If both are empty or 0, or a record is being edited, nothing is brought in.
  later: async (_ids, editing) =>
    !editing && (Number(measures.boy) || Number(measures.kilo))
      ? { inputs: measures, notice: 'Son kaydın Boy-Kilo değerleri otomatik eklenmiştir.' }
      : undefined,
  derive,
  newest: ({ id }) =>
    recordOf(HttpClient.Get<StartingRecord>(servicePath`medical/get/nutritionalChildRecord/${id}`)),
  async body(sent, { sureId, record, editing, changes }) {
    // When only kilo was changed during an edit, boy goes back exactly as it stands in sent, while
    // kilo is parsed, with 0 if there is no number. The test is for the key, so a measure that was
    // emptied still counts as changed.
    const measured = (measure: 'boy' | 'kilo') =>
      editing && !(measure in changes) ? sent[measure] : (readNumber(sent[measure] as Measure) ?? 0);
    // The spread has to come first, or the unparsed measures in sent would replace the converted
    // ones.
    return {
      ...sent,
      id: record.id ?? null,
      boy: measured('boy'),
      kilo: measured('kilo'),
      birimSevk: { id: await sureId('referralId') },
    };
  },
  doneWhen: 'data',
  paths: { create: 'medical/create/nutritionalChild', update: 'medical/update/nutritionalChild' },
  done: closeForm,
});
