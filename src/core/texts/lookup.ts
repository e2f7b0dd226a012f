import { translationsAr } from './ar';
import { translationsEn } from './en';
import { translationsTr } from './tr';

const tables: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  tr: translationsTr,
  en: translationsEn,
  ar: translationsAr,
};

let language = 'tr';

export const currentLanguage = () => language;

/** A language without a table shows every key as written. */
export function changeLanguage(code: string) {
  language = code;
}

/** The text of a key. What no key names is a finished caption and comes back unchanged. */
export function t(key: string): string {
  const table = tables[language];
  return (table && Object.hasOwn(table, key) && table[key]) || key;
}

/** The text of a key with `insert` in place of its "#". */
export function textWith(key: string, insert: string): string {
  return t(key).replace('#', () => insert);
}

/** The application starts in Turkish, whatever language was chosen last. */
export async function setI18nConfig() {
  changeLanguage('tr');
}
