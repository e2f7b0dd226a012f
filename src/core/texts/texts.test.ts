/*
 * Checks the lookup of texts and the switch of language against a device that offers Turkish and
 * Arabic only. The tests share the table held by `lookup`, and those before the switch rely on its
 * Turkish start.
 */
import { I18nManager } from 'react-native';
import { store } from '@/core/state/store';
import { currentLanguage, t, textWith } from '.';
import { translationsAr } from './ar';
import { getLangFromAsyncStorage, setLang } from './language';

jest.mock('expo-localization', () => ({
  getLocales: () => [
    { languageCode: 'tr', textDirection: 'ltr' },
    { languageCode: 'ar', textDirection: 'rtl' },
  ],
}));

// Keys are case-sensitive, and a caption that is no key comes back whole. 'constructor' guards the
// own-property check: a plain lookup would find the member that every object inherits.
test.each([
  ['Success', 'Başarılı'],
  ['Date/Time', 'Tarih/Saat'],
  ['Unit', 'Birim:'],
  ['Unit_', 'Birim'],
  ['success', 'success'],
  ['Clinical', 'Clinical'],
  ['Adres:', 'Adres:'],
  ['Açıklama I.', 'Açıklama I.'],
  ['Genel\nDurum', 'Genel\nDurum'],
  ['constructor', 'constructor'],
  ['', ''],
])('the text of %j', (key, text) => {
  expect(t(key)).toBe(text);
});

test('a name goes into a text as it is written', () => {
  // As a plain replacement string, `$&` would turn into the matched "#"; the callback in
  // `textWith` keeps it literal.
  expect(textWith('UnitDesc', '#3 $& Dahiliye')).toBe('#3 $& Dahiliye birimini görüntülemektesiniz');
});

test('only a language that the device offers is shown; the wish is kept', async () => {
  const forceRTL = jest.spyOn(I18nManager, 'forceRTL').mockImplementation();
  setLang('ar');
  expect([currentLanguage(), t('Okay'), forceRTL.mock.calls]).toEqual(['ar', translationsAr.Okay, [[true]]]);

  // English isn't offered here, so Turkish is shown while the store holds 'en'.
  setLang('en');
  expect([currentLanguage(), t('Okay'), store.getState().appState.lang]).toEqual(['tr', 'Tamam', 'en']);
  expect(await getLangFromAsyncStorage()).toBe('en');
});
