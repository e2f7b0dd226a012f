export { currentLanguage, setI18nConfig, t, textWith } from './lookup';
