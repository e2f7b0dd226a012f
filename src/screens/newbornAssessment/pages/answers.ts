import { note } from '@/components/clinical/assessment/entries';
import {
  date,
  type Entry,
  type FormItemDescriptor,
  pick,
  picks,
  text,
} from '@/components/engines/form/fields';
import { isSet } from '@/components/engines/form/inputs';

/** The assessment's own code lists share the beginning of their names. */
export const codes = (name: string) => `enumByType/HemsireYenidoganHastaTanilama${name}`;

type Options = Parameters<typeof picks>[3];

/** "deriTipi": the input "deriTipiList" holds entries of the code list "…DeriTipi". */
export const chosen = (name: string, title: string, options?: Options): FormItemDescriptor =>
  picks(`${name}List`, title, codes(name.charAt(0).toUpperCase() + name.slice(1)), options);

/** Ends with the text for `other`, the code that says no more than that there is something else. */
export const findings = (name: string, title: string, other: number, options?: Options): Entry[] => [
  chosen(name, title, options),
  note(`${name}Aciklama`, `${name}List`, other),
];

/** Yes or no, and what it is about. */
export const explained = (key: string, title: string, choices: 'VarYok' | 'EvetHayir'): Entry[] => [
  pick(key, title, choices),
  text(`${key}Aciklama`, 'Description', { visible: isSet(key) }),
];

export const moment = (key: string, title: string, options?: Parameters<typeof date>[2]) =>
  date(key, title, { mode: 'datetime', seconds: false, ...options });
