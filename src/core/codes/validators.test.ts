/*
 * Checks the messages of the form rules: an empty message counts as none for a length, so the
 * limit is named, while a pattern without one keeps its message empty.
 */
import { INPUT_VALIDATORS } from './validators';

test('rules name their limit unless a message is given', () => {
  const { minLength, maxLength, pattern } = INPUT_VALIDATORS;
  const ten = { value: 10, message: 'Bu alan en az 10 uzunluğunda olmalıdır' };
  expect([minLength(10), minLength(10, ''), minLength(10, 'Kısa')]).toEqual([
    { minLength: ten },
    { minLength: ten },
    { minLength: { value: 10, message: 'Kısa' } },
  ]);
  expect(maxLength(11).maxLength.message).toBe('Bu alan en fazla 11 uzunluğunda olabilir');
  expect(pattern(/^\d+$/).pattern).toEqual({ value: /^\d+$/, message: '' });
});
