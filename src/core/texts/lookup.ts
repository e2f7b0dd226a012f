import { translationsTr } from './tr';

export type TextTable = Readonly<Record<string, string>>;

let language = 'tr';
let table: TextTable = translationsTr;

export const currentLanguage = () => language;

export function changeLanguage(code: string, texts: TextTable) {
  language = code;
  table = texts;
}

/** The application starts in Turkish, whatever language was chosen last. */
export async function setI18nConfig() {
  changeLanguage('tr', translationsTr);
}

/** The text of a key. What no key names is a finished caption and comes back unchanged. */
export function t(key: string): string {
  return (Object.hasOwn(table, key) && table[key]) || key;
}

/**
 * Names stand in capitals and small letters, with Turkish and with foreign i: all of them are found by either. A phone's
 * keyboard puts a blank behind a word that it has completed.
 */
const plain = (text: string) => text.replace(/[Iİı]/g, 'i').toLowerCase();
export const isFoundBy = (name: string | null | undefined, search: string) =>
  !!name && plain(name).includes(plain(search.trim()));

/** The text of a key with `insert` in place of its "#". */
export function textWith(key: string, insert: string): string {
  return t(key).replace('#', () => insert);
}

/**
 * The order of the Turkish alphabet, for `sort`. `localeCompare` would set it up anew for each pair, which takes a phone
 * seconds in a long list.
 */
export const byAlphabet = new Intl.Collator('tr').compare;
