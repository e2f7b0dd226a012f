import { translationsEn } from './en';

const missing = [
  'AgizDegerlendirmeForm',
  'AntibiyotikTakipForm',
  'HastaTransferTakipYeniForm',
  'HastaTransferTakipYeniFormResult',
  'NoAgizDegerlendirmeFormResult',
  'NoAntibiyotikTakipFormResult',
  'NoPartografFormResult',
  'PartografForm',
];

/** There are no Arabic texts yet: the language shows the English ones. */
export const translationsAr = Object.fromEntries(
  Object.entries(translationsEn).filter(([key]) => !missing.includes(key)),
);
