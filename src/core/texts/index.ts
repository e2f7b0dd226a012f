export { byAlphabet, currentLanguage, isFoundBy, setI18nConfig, t, textWith } from './lookup';
