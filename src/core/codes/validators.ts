/** Rules for form fields; a field's rules are one record merged from the ones it needs. */
export const INPUT_VALIDATORS = {
  required: { required: { value: true, message: 'Bu alan zorunludur' } },
  minLength: (value: number, message?: string) => ({
    minLength: { value, message: message || `Bu alan en az ${value} uzunluğunda olmalıdır` },
  }),
  maxLength: (value: number, message?: string) => ({
    maxLength: { value, message: message || `Bu alan en fazla ${value} uzunluğunda olabilir` },
  }),
  pattern: (value: RegExp, message = '') => ({ pattern: { value, message } }),
};
