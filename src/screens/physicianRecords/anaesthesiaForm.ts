/*
 * Describes the anaesthesia evaluation as form entries and turns a stored record into their
 * inputs. The entries serve both the form and the view for reading, so a field added here appears
 * in both. evaluationInputs fills gaps with neutral values for reading, and openingInputs builds
 * on it with what only the form needs: default airways and measures with a decimal point.
 * isTypable is the separate check on what is typed into the measures.
 */
import {
  check,
  date,
  type Entry,
  type FormItemDescriptor,
  label,
  number,
  pick,
  picks,
  text,
  value,
} from '@/components/engines/form/fields';
import { type Choice, holds, type Inputs, isSet, replaceOr } from '@/components/engines/form/inputs';
import { numberText, readNumber, withPoint } from '@/core/records/numbers';

/**
 * Ids count from 1 in the order given, and they are what gets stored. An answer put in the middle
 * would shift the meaning of all those after it.
 */
const numbered = (...answers: string[]): Choice[] => answers.map((adi, index) => ({ id: index + 1, adi }));

interface System {
  title: string;
  /** The input for what its last answer, "Diğer", stands for. */
  explanation: readonly [key: string, title: string];
  /**
   * "Diğer" has to stay last, because its id is taken from the length of this list.
   */
  answers: readonly Choice[];
}

/**
 * The keys are the names of the inputs, and their order is the order on the form.
 */
const systems: Readonly<Record<string, System>> = {
  kardiyovaskulerList: {
    title: 'Kardiyovasküler: ',
    explanation: ['kardiyovaskulerAciklama', 'Kardiyovasküler Açıklama'],
    answers: numbered(
      'Normal',
      'HT',
      'KAH',
      'MI',
      'Kalp Yetmeziği',
      'Kapak Hastalığı',
      'Kardiyomiyopati',
      'Ritim Bozukluğu',
      'Preferik Damar Hastalığı',
      'Hiperlipidemi',
      'Diğer',
    ),
  },
  solunumList: {
    title: 'Solunum: ',
    explanation: ['solunumAciklama', 'Solunum Açıklama'],
    answers: numbered('Normal', 'Astım', 'KOAH', 'P. Emboli', 'Diğer'),
  },
  endokrinRenalList: {
    title: 'Endokrin / Renal: ',
    explanation: ['endokrinRenalAciklama', 'Endokrin Renal Açıklama'],
    answers: numbered('Normal', 'DM', 'Tiroid Hastalığı', 'Hipofiz Hastalığı', 'Renal Yetmezlik', 'Diğer'),
  },
  norolojikList: {
    title: 'Nörolojik: ',
    explanation: ['norolojikAciklama', 'Nörolojik açıklama'],
    answers: numbered('Normal', 'Epilepsi', 'SVH', 'Nöromuskuler Hastalık', 'Diğer'),
  },
  gisList: {
    title: 'GIS: ',
    explanation: ['gisAciklama', 'GIS Açıklama'],
    answers: numbered('Normal', 'P. Ülser', 'Gastrit', 'GÖR', 'Hepatit', 'Diğer'),
  },
  hematolojiRematolojiList: {
    title: 'Hematoloji / Romatoloji: ',
    explanation: ['hematolojiRematolojiAciklama', 'Hematoloji Açıklama'],
    answers: numbered('Normal', 'Anemi', 'Koagülasyon Bozukluğu', 'Artrit', 'Diğer'),
  },
};

const examination = numbered(
  'Öksürük',
  'Ateş',
  'Nefes Darlığı',
  'ÜSYE Bulguları',
  'GİS Semptomları',
  'Diğer',
);
/**
 * The scores have their own number as id, then "Elektif" is 7 and "Acil" is 8.
 */
const asaScores = numbered('1', '2', '3', '4', '5', '6', 'Elektif', 'Acil');
const mobility = numbered('Tam', 'Kısıtlı', 'Yok');

/** The service keeps every airway as 1 that nobody has judged. */
const UNJUDGED = 1;
const judged = { rule: replaceOr(UNJUDGED) };

/**
 * The id of the last answer equals the number of answers. `solunumList` has five, so
 * `solunumAciklama` shows while 5 is among the picks.
 */
const explained = ([key, { title, explanation, answers }]: [string, System]) => [
  picks(key, title, answers),
  text(...explanation, { visible: holds(key, answers.length) }),
];

/**
 * An inner array puts its fields in one row, so code that needs the single fields must flatten the
 * list first.
 */
export const evaluationEntries: readonly Entry[] = [
  label('Hasta'),
  date('tarih', 'Kayıt Tarih', { dayOnly: true }),
  [number('boy', 'Boy'), number('kilo', 'Kilo')],
  text('operasyon', 'Operasyon', { oneLine: true }),

  label('Özgeçmiş / Sistem Değerlendirmesi'),
  ...Object.entries(systems).flatMap(explained),
  check('alerji', 'Alerji'),
  text('alerjiAciklama', 'Alerji Açıklama', { visible: isSet('alerji') }),
  check('sigara', 'Sigara'),
  text('paketGun', 'Paket / Gün', { keyboardType: 'numeric', visible: isSet('sigara') }),
  check('alkol', 'Alkol'),
  text('alkolAciklama', 'Alkol Açıklama', { visible: isSet('alkol') }),

  label('Hava Yolu Değerlendirmesi'),
  pick('mallampati', 'Mallampati: ', numbered('1', '2', '3', '4'), judged),
  pick('agizAcikligi', 'Ağız Açıklığı: ', mobility, judged),
  pick('boyunHareketleri', 'Boyun Hareketleri: ', mobility, judged),

  label('Operasyon / İlaç'),
  text('gecirdigiOperasyonlar', 'Geçirdiği Operasyonlar'),
  text('ilaclar', 'KULLANDIĞI İLAÇLAR'),

  label('Laboratuvar'),
  value('laboratuvar', 'Laboratuvar'),
  text('akcigerGrafisi', 'Akciğer Grafisi'),
  text('ekg', 'EKG'),

  label('Fizik Muayene'),
  text('fizikMuayeneNot', 'Fizik Muayene Not'),
  picks('fizikMuayeneList', 'Fizik Muayene: ', examination),

  label('Premedikasyon'),
  text('premedikasyon', 'Premedikasyon'),
  picks('asaSkoruList', 'Asa Skoru: ', asaScores),

  label('Yorum'),
  text('yorum', 'Yorum'),
];

/**
 * Headings have no key and hold no value, so they drop out.
 */
const fields = evaluationEntries.flat().filter(({ key }) => key);

/**
 * Matches the shape each kind of input expects: 0 for a box, an empty list for several picks, an
 * empty text for the rest.
 */
const emptyValue = (field: FormItemDescriptor) => {
  if (field.kind === 'check') return 0;
  return field.kind === 'pick' && field.several ? [] : '';
};

const measureText = (measure: unknown) => numberText(readNumber(measure as string | number));

/** An evaluation under the inputs of the form. */
export function evaluationInputs(stored: Inputs): Inputs {
  // Only fields of the form are taken over, so the id and the referral are left behind. A stored 0
  // or empty text stays; just null and undefined are replaced.
  const held = Object.fromEntries(fields.map((field) => [field.key, stored[field.key] ?? emptyValue(field)]));
  // The corrected values follow the spread so that they win over the stored ones. A record with 10
  // in `paketGun` and 0 in `sigara` gets 1, which also makes the field for the packs visible.
  return {
    ...held,
    boy: measureText(held.boy),
    kilo: measureText(held.kilo),
    // Some evaluations name the packs alone.
    sigara: Number(Boolean(held.sigara || held.paketGun)),
  };
}

/** What the form opens with. */
export function openingInputs(stored: Inputs): Inputs {
  const inputs = evaluationInputs(stored);
  // An empty text and a 0 both become 1 here, which `??` would let through.
  const airway = ['mallampati', 'agizAcikligi', 'boyunHareketleri'].map((key) => [
    key,
    inputs[key] || UNJUDGED,
  ]);
  // The texts for reading may have a decimal comma; the form starts with a point, so 18.4 opens as
  // "18.4".
  const measures = { boy: withPoint(String(inputs.boy)), kilo: withPoint(String(inputs.kilo)) };
  return {
    ...inputs,
    ...measures,
    ...Object.fromEntries(airway),
  };
}

/** Heights and weights have three digits at most, and decimals. */
export const isTypable = ({ boy = '', kilo = '' }: Inputs) =>
  [boy, kilo].every((typed) => /^\d{0,3}([.,]\d*)?$/.test(String(typed)));
