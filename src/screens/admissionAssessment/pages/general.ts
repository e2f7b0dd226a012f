import { note } from '@/components/clinical/assessment/entries';
import { listed, opening } from '@/components/clinical/assessment/openedCodes';
import { check, type Entry, number, pick, picks, text, value } from '@/components/engines/form/fields';
import { all, holds, isSet, only } from '@/components/engines/form/inputs';
import type { Setting } from '../setting';
import { choices, codes } from './parts';

const presence = choices([0, 'Yok'], [1, 'Var']);
const bilincDurumu = choices([0, 'Kapalı'], [1, 'Açık'], [2, 'Konfüze'], [3, 'Diğer']);
const kronik = choices([1, 'DM'], [2, 'HT'], [3, 'KOAH'], [4, 'Kalp Yetmezliği'], [5, 'KBY'], [6, 'Diğer']);
const pitting = choices([3, 'Göde Yok'], [4, 'Göde Var']);
const odemYeri = choices([5, '+1 Göde'], [6, '+2 Göde'], [7, '+3 Göde'], [8, '+4 Göde']);

const hasOedema = isSet('odemDerecelendirmeVarYok');
const hasSites = all(
  isSet('hemsireHastaTanilamaOdemYeriList'),
  (inputs) => !holds('odemDerecelendirmeVarYok', 0)(inputs),
);
const [NOT_PITTING, PITTING] = [3, 4];
const pittingRule = opening(listed({ [PITTING]: [5, 6, 7, 8] }), [NOT_PITTING, PITTING]);

/** Social data, oedema, habits, consciousness and chronic diseases. */
export function Page1({ hemsirelik7, hemsirelik4 }: Setting): Entry[] {
  const visible = () => !hemsirelik7;
  return [
    value('tarih', 'Date'),
    text('kullandigiDil', 'UsedLanguage', { oneLine: true }),
    check('izolasyonIhtiyaci', 'IsolationNeed', { visible }),
    check('ozelDiniGereksinim', 'SpecialReligiousNeed', { visible }),
    text('ozelDiniGereksinimAciklama', 'SpecialReligiousNeedDesc', {
      visible: all(visible, isSet('ozelDiniGereksinim')),
    }),
    number('cocukSayisi', 'NumOfChild', {
      counted: true,
      emptiesToZero: true,
      maximum: 99,
      keyboard: 'number-pad',
      visible,
    }),
    check('tercumanIhtiyaci', 'TranslatorNeed'),
    check('kisitlamaIhtiyaci', 'LimitationNeed', { visible }),
    number('kisitlamaSuresi', 'LimitationTime', {
      counted: true,
      emptiesToZero: true,
      visible: isSet('kisitlamaIhtiyaci'),
    }),
    text('hastaYakini', 'PatientRelatives'),
    text('diskilamaAliskanliklari', 'DefecationHabits', { visible }),
    text('surekliKullandigiIlaclar', 'ContinuouslyUsedDrugs'),

    pick('odemDerecelendirmeVarYok', 'Ödem Yeri Tipi', presence, { heading: 'Ödem Yeri Tipi', cards: true }),
    pick('odemDerecelendirme', 'Ödem Derecelendirme', 'OdemDerecelenedirmeTipi', {
      hiddenWhenEmpty: true,
      visible: all(() => hemsirelik4, hasOedema),
    }),
    picks('hemsireHastaTanilamaOdemYeriList', 'Ödem Yeri', codes('OdemYeri'), {
      cards: 'wide',
      visible: all(() => !hemsirelik4, hasOedema),
    }),
    picks('odemDegerlendirmesiList', 'Ödem Değerlendirmesi', codes('OdemEkstremite'), {
      cards: true,
      offers: (extremities) => [...extremities, ...pitting],
      rule: pittingRule,
      visible: hasSites,
    }),
    picks('odemDegerlendirmesiList', 'Göde', odemYeri, {
      cards: true,
      rule: pittingRule,
      visible: all(hasSites, holds('odemDegerlendirmesiList', PITTING)),
    }),

    picks('aliskanliklarList', 'Habits', codes('Aliskanliklar'), { hiddenWhenEmpty: true }),
    note('aliskanliklarDiger', 'aliskanliklarList', 3, 'OthersDesc'),
    check('adliVaka', 'ForensicCase', { heading: 'ForensicCase', visible }),
    check('suisidGirisimi', 'SuicideAttempt', { heading: 'SuicideAttempt', visible }),
    pick('bilincDurumuList', 'StateOfConsciousness', bilincDurumu, { rule: only, visible }),
    note('bilincDurumuAciklama', 'bilincDurumuList', 3, 'OthersDesc'),

    pick('kronikHastalikVarMi', 'Kronik Hastalığı Var Mı ?', presence, {
      heading: 'Kronik Hastalığı Var Mı ?',
      cards: true,
    }),
    picks('kronikHastalikList', 'Kronik Hastalıklar', kronik, {
      cards: true,
      visible: isSet('kronikHastalikVarMi'),
    }),
    text('kronikHastalikAciklama', 'OthersDesc', {
      visible: all(isSet('kronikHastalikVarMi'), holds('kronikHastalikList', 6)),
    }),
  ];
}
