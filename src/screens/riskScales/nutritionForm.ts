/*
 * Builds the form for an adult's nutrition screening in two variants. A yes to one of the leading
 * questions reveals the two grade choices, and the form can't be sent until the first of them is
 * answered. The form holds each choice as a single id, which body spreads out into flags for the
 * service. The index is worked out twice from the same function: with its unit for display and
 * bare for sending.
 */
import { type Entry, label, pick, question, slider, text, value } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { nativeAlert } from '@/core/device/alert';
import { numberText } from '@/core/records/numbers';
import {
  bmiHesapla,
  nutrisyonelRiskTaramasi2List,
  nutrisyonelRiskTaramasi3List,
  nutritionQuestions,
} from '@/core/scores';
import { t } from '@/core/texts';

const screening = t('NutritionalRiskScreening');

/** The question about normal needs doesn't lead on to the grades. */
const leading = nutritionQuestions.slice(0, 4);
/**
 * The comparison is strict, so an answer has to be the number 1; '1' would keep the grades hidden.
 */
const isGraded = (inputs: Inputs) => leading.some(({ id }) => inputs[id] === 1);

/**
 * The first item of each list is taken to be the normal grade. Reordering the lists would turn
 * another grade into the normal one.
 */
const [normalStatus, ...statuses] = nutrisyonelRiskTaramasi2List;
const [normalNeeds, ...severities] = nutrisyonelRiskTaramasi3List;

/**
 * With gradesNormal the form asks the four leading questions, offers the normal grades and has no
 * note. Otherwise it asks the whole list, offers the grades without the normal ones and adds the
 * note.
 */
const entries = (gradesNormal: boolean): Entry[] => [
  label(`${screening} - 1`),
  value('tarih', 'Date'),
  slider('boy', 'Height', { minimum: 100, maximum: 250, whole: true }),
  slider('kilo', 'Weight', { minimum: 5, maximum: 250, whole: true }),
  value('vkiExclude', 'BodyMassIndex', { hint: t('BodyMassIndexFormulaText') }),
  pick('nutrisyonelTedaviPlani', 'NutritionalTreatmentPlan', 'NutrisyonelTedaviPlanDurumu', {
    cards: 'wide',
    heading: 'NutritionalTreatmentPlan',
  }),
  label('Questions'),
  ...(gradesNormal ? leading : nutritionQuestions).map(({ id, question: asked }) => question(id, asked)),
  pick('durum', `${screening} - 2`, gradesNormal ? [normalStatus, ...statuses] : statuses, {
    cards: 'wide',
    heading: `${screening} - 2`,
    boxes: true,
    visible: isGraded,
  }),
  pick('siddet', `${screening} - 3`, gradesNormal ? [normalNeeds, ...severities] : severities, {
    cards: 'wide',
    heading: `${screening} - 3`,
    boxes: true,
    visible: isGraded,
  }),
  ...(gradesNormal ? [] : [text('diyetisyenNotu', 'Description', { heading: 'Description' })]),
];

/**
 * 0, '' and unreadable text become null, for which the index falls back to '0.00'. Both display
 * and body therefore get a number as text.
 */
const indexOf = ({ boy, kilo }: Inputs) => {
  const index = bmiHesapla(Number(boy) || null, Number(kilo) || null);
  return index === 'NaN' ? '0.00' : index;
};
const derive = (inputs: Inputs) => ({ vkiExclude: `${numberText(indexOf(inputs))} kg/m²` });

type Grades = readonly { id: string }[];
/** The service wants a flag for every grade. */
const flags = (grades: Grades, chosen: unknown) =>
  Object.fromEntries(grades.map(({ id }) => [id, Number(id === chosen)]));
/**
 * Tells whether the choice is one of the given grades. Body passes the lists without the normal
 * grade: choosing normalStatus gives aNrsDurum 0 although its own flag is 1, while choosing one of
 * statuses sets both to 1.
 */
const holds = (grades: Grades, chosen: unknown) => Number(grades.some(({ id }) => id === chosen));

/**
 * The first screening of an adult, which the service scores. By a parameter, hospitals also grade the normal state and
 * leave the dietitian's note out.
 */
export const nutritionForm = (gradesNormal: boolean): RecordFormDef => ({
  entries: entries(gradesNormal),
  submitText: t('Save'),
  keep: 'never',
  stamped: ['tarih'],
  stampedBy: 'device',
  // Covers the full list of questions, including those a variant doesn't ask, so an unasked
  // question is still sent as 0.
  start: () => ({
    nutrisyonelTedaviPlani: '',
    diyetisyenNotu: '',
    ...Object.fromEntries(nutritionQuestions.map(({ id }) => [id, 0])),
  }),
  derive,
  // Gives false or undefined-like values when sending may go on, and otherwise a function that
  // shows the message in place of sending.
  instead: (inputs) =>
    isGraded(inputs) &&
    !inputs.durum &&
    (() => nativeAlert('Hata', `${screening} - 2 alanlarından en az birini seçmeniz gerekmektedir.`)),
  // Taking durum and siddet out keeps the raw ids from being sent. With no choice made, no id
  // matches undefined, so the flags are all 0.
  async body({ durum, siddet, ...sent }, { sureId }) {
    return {
      ...sent,
      id: null,
      boy: sent.boy ?? null,
      kilo: sent.kilo ?? null,
      vki: indexOf(sent),
      aNrsDurum: holds(statuses, durum),
      ...flags(nutrisyonelRiskTaramasi2List, durum),
      bNrsDurum: holds(severities, siddet),
      ...flags(nutrisyonelRiskTaramasi3List, siddet),
      birimSevk: { id: await sureId('referralId') },
    };
  },
  doneWhen: 'data',
  paths: { create: 'medical/create/nutritionalRisk' },
});
