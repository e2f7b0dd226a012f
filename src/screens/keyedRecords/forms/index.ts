import type { FormKey } from '@/core/codes';
import type { KeyedForm } from '../keyedForm';
import { glucose } from './glucose';
import { wound } from './wound';

/** Every kind of record by its key; a few can only be told once a parameter or a list is there. */
export const keyedForms: Partial<Record<FormKey, KeyedForm | (() => Promise<KeyedForm>)>> = {
  GLUKOMETRE: glucose,
  YARADEGERLENDIRME: wound,
};
