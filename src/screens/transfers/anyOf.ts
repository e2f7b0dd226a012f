import { type Inputs, isSet } from '@/components/form/inputs';

/** Whether one of these fields says something: then their caption shows. */
export const anyOf =
  (...keys: string[]) =>
  (record: Inputs) =>
    keys.some((key) => isSet(key)(record));
