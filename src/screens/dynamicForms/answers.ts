import { type Inputs, idOf, isEmpty, isTicked } from '@/components/form/inputs';
import { DynamicFieldType, type FormField } from './definition';

/** An unticked card is no answer; the number 0 and an option with that id are. */
const isAnswered = ({ alan, tur }: FormField, answers: Inputs) =>
  tur === DynamicFieldType.check ? isTicked(answers[alan]) : !isEmpty(idOf(answers[alan]));

/** Required fields that a new record can't be saved without. */
export const missingAnswers = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter((field) => field.zorunluAlan === 1 && !isAnswered(field, answers));

/** Those that a saved record holds; the others are left out of it. */
export const answeredFields = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter((field) => isAnswered(field, answers));

/** `veri`, the text in which the service keeps the answers: options by their id. */
export const answerText = (fields: readonly FormField[], answers: Inputs) =>
  JSON.stringify(Object.fromEntries(fields.map(({ alan }) => [alan, idOf(answers[alan])])));
