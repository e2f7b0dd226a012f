import { type Inputs, idOf } from '@/components/form/inputs';
import { DynamicFieldType, type FormField } from './definition';

/** Required fields that a new record can't be saved without; an unticked card counts as missing, too. */
export const missingAnswers = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter(({ alan, zorunluAlan }) => zorunluAlan === 1 && !idOf(answers[alan]));

/** Those that a saved record holds; the others are left out of it. */
export const answeredFields = (fields: readonly FormField[], answers: Inputs) =>
  fields.filter(({ alan }) => answers[alan]);

/** `veri`, the text in which the service keeps the answers: options by their id, numbers with a point. */
export const answerText = (fields: readonly FormField[], answers: Inputs) =>
  JSON.stringify(
    Object.fromEntries(
      fields.map(({ alan, tur }) => {
        const answer = idOf(answers[alan]);
        const isNumber = tur === DynamicFieldType.number && typeof answer === 'string';
        return [alan, isNumber ? answer.trim().replace(',', '.') : answer];
      }),
    ),
  );
