/*
 * Keeps two things apart: the language the user wishes for, held in the store and the device's
 * storage, and the one whose table `lookup` reads. `setLang` sets both, while
 * `getLangFromAsyncStorage` brings back only the wish and leaves the texts on view as they are.
 */
import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';
import { asyncStorageGetItem, asyncStorageSetItem } from '@/core/device/storage';
import { setLanguage } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { translationsAr } from './ar';
import { translationsEn } from './en';
import { changeLanguage, type TextTable } from './lookup';
import { translationsTr } from './tr';

const tables: Readonly<Record<string, TextTable>> = {
  tr: translationsTr,
  en: translationsEn,
  ar: translationsAr,
};

/** Switches the language, if the device offers it, and otherwise goes back to Turkish. The wish is kept either way. */
export function setLang(code: string) {
  setLangToAsyncStorage(code);
  const offered = getLocales().find(({ languageCode }) => languageCode === code);
  if (offered?.textDirection === 'rtl') I18nManager.forceRTL(true);
  const shown = offered ? code : 'tr';
  // A device language without a table, such as 'de', gets an empty one, so `t` returns each key
  // itself.
  changeLanguage(shown, tables[shown] ?? {});
}

function setLangToAsyncStorage(code: string) {
  // Not awaited: the store has the new code at once, while the write may still be under way.
  void asyncStorageSetItem('lang', code);
  store.dispatch(setLanguage(code));
}

export async function getLangFromAsyncStorage(): Promise<string> {
  const code = (await asyncStorageGetItem('lang')) || '';
  store.dispatch(setLanguage(code));
  return code;
}
