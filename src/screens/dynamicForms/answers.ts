import { type Inputs, idOf, isEmpty, isTicked } from '@/components/engines/form/inputs';
import { type FormField, isCard } from './definition';

/** An unticked card is no answer. The number 0 is one, and so is an option or a saved "no" with that id. */
function isAnswered(field: FormField, answers: Inputs, editing: boolean) {
  const answer = answers[field.alan];
  if (isCard(field, editing) && typeof answer !== 'object') return isTicked(answer);
  return !isEmpty(idOf(answer)) && !Number.isNaN(idOf(answer));
}

/** Required fields that a new record can't be saved without. */
export const missingAnswers = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter((field) => field.zorunluAlan === 1 && !isAnswered(field, answers, false));

/** Those that a changed record holds; the others are left out of it. */
export const answeredFields = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter((field) => isAnswered(field, answers, true));

/** `veri`, the text in which the service keeps the answers: options by their id. Headings may come without a key. */
export const answerText = (fields: readonly FormField[], answers: Inputs, elsewhere?: Inputs) =>
  JSON.stringify({
    ...elsewhere,
    ...Object.fromEntries(fields.filter(({ alan }) => alan).map(({ alan }) => [alan, idOf(answers[alan])])),
  });
