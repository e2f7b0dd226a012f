/*
 * Describes the page with vaccines, prostheses, vital signs, mood and family illnesses as a list
 * of entries. The two card groups are built once when the module loads and then spread with a
 * heading. Notes and ages refer to a list by its key and to one code in it, so the numbers here
 * have to follow the code lists.
 */
import { note } from '@/components/clinical/assessment/entries';
import { NO_OR_YES } from '@/components/clinical/assessment/openedCodes';
import { type Entry, label, number, picks, text } from '@/components/engines/form/fields';
import { holds } from '@/components/engines/form/inputs';
import { codes, openingCards } from './cards';

/**
 * The codes nest two deep. Code 1 opens 2 to 20, and among those 4 opens 5 and 6, 7 opens 8 and 9,
 * and 16 opens 17 to 20. The spread only adds keys other than 1, so it replaces nothing.
 */
const prostheses = openingCards(
  'kullandigiProtezlerList',
  'HastaninKullandigiProtezler',
  NO_OR_YES,
  {
    1: [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
    ...{ 4: [5, 6], 7: [8, 9], 10: [11, 12], 13: [14, 15], 16: [17, 18, 19, 20] },
  },
  NO_OR_YES,
);

/**
 * Four codes three apart each open the two that follow. The second of each pair, 2, 5, 8 and 11,
 * is also the code that the explanations below name, so renumbering has to change both.
 */
const relatives = openingCards('soygecmisList', 'Soygecmis', [0, 3, 6, 9], {
  0: [1, 2],
  3: [4, 5],
  6: [7, 8],
  9: [10, 11],
});

/** Vaccines, vital signs and the family's illnesses. */
export const findings: Entry[] = [
  picks('cocuklukAsilariList', 'Çocukluk aşıları', codes('CocuklukAsilari')),
  note('cocuklukAsilariAciklama', 'cocuklukAsilariList', 10, 'Çocukluk aşıları açıklama'),
  { ...prostheses, heading: 'Kullandığı Protezler' },

  picks('yasamBulgulariList', 'Yaşam Bulguları', codes('YasamBulgulari')),
  label('Kan Basıncı(mmHg)'),
  [text('kanBasinci1', ''), text('kanBasinci2', '')],
  text('nabiz', 'Nabız(/dk)'),
  text('solunum', 'Solunum(/dk)'),
  text('vucutIsisi', 'Vücut ısısı'),
  text('spo2', 'SpO2'),
  picks('emosyonelDurumList', 'Emosyonel Durum', codes('EmosyonelDurum')),

  { ...relatives, heading: 'Soygeçmiş' },
  note('soygecmisAnneAciklama', 'soygecmisList', 2, 'Soygeçmiş anne açıklama'),
  number('soygecmisAnneYas', 'Yaş', { visible: holds('soygecmisList', 2) }),
  note('soygecmisBabaAciklama', 'soygecmisList', 5, 'Soygeçmiş baba açıklama'),
  number('soygecmisBabaYas', 'Yaş', { visible: holds('soygecmisList', 5) }),
  note('soygecmisKardesAciklama', 'soygecmisList', 8, 'Soygeçmiş kardeş açıklama'),
  note('soygecmisDigerAciklama', 'soygecmisList', 11, 'Soygeçmiş diğer açıklama'),
];
