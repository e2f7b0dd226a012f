/*
 * Builds the form entries about a patient's past and daily life, from earlier stays and oral care
 * to devices and nutrition. Page3 turns the flags of the setting into functions handed on as
 * `visible`, while other conditions read the current answers, so an entry can hang on the setting,
 * on another answer or on both. Some entries share one input: oral care uses agizBakimList twice
 * and nutrition uses beslenmeGenelList three times, so ids within such a group must not overlap.
 * Follow-up entries stand behind the question they depend on.
 */
import { note, without } from '@/components/clinical/assessment/entries';
import { check, date, type Entry, number, pick, picks, text } from '@/components/engines/form/fields';
import { all, alone, type Choice, holds, idsOf, isSet, only } from '@/components/engines/form/inputs';
import { t } from '@/core/texts';
import type { Setting } from '../setting';
import { choices, codes } from './parts';

/**
 * Starts at 2 because these cards write to the same agizBakimList as the "Var" card, which holds
 * id 1. Id 9 opens the note agizBakimAciklama.
 */
const agizBakim = choices(
  [2, 'Aft'],
  [3, 'Monilya'],
  [4, 'Paslı Dil'],
  [5, 'Diş Çürüğü'],
  [6, 'Ağız Kokusu'],
  [9, 'Diğer'],
);

/**
 * The ids run from 1 to 11 over this list and the next two, since all three fill
 * beslenmeGenelList. With 2, 5 and 8 held, each id still tells which question it answers; a
 * repeated id would belong to two groups at once.
 */
const beslenme = choices([1, 'Kendisi Besleniyor'], [2, 'Yardıma İhtiyacı Var'], [3, 'Beslenemiyor']);
const istah = choices([4, 'İyi'], [5, 'Orta'], [6, 'Zayıf'], [7, 'Bulantı/Kusma']);
const sekliBeslenme = choices([8, 'Oral'], [9, 'IV'], [10, 'NG'], [11, 'PEG']);

/** One input holds the answers to all three. */
const nutrition = { 'Beslenme Durumu': beslenme, İştah: istah, 'Beslenme Şekli': sekliBeslenme };

/**
 * The id in kadinHastaliklariList on which the childhood entries wait and which hides the date of
 * the last period.
 */
const CHILD = 1;
const isChild = holds('kadinHastaliklariList', CHILD);
/**
 * Renames the one entry on a copy, so the entry of the code list stays as it was loaded. The id
 * does not change, which keeps `isChild` working.
 */
const nameChild = (entries: readonly Choice[]) =>
  entries.map((entry) => (entry.id === CHILD ? { ...entry, adi: 'Çocuk Hasta' } : entry));

/** Something of the past with its explanation. */
const event = (key: string, title: string, visible?: () => boolean) => [
  check(key, title, { visible }),
  text(`${key}Aciklama`, 'Description', { visible: isSet(key) }),
];

/** Earlier stays and illnesses, oral care, daily life, devices. */
export function Page3({ hemsirelik7, hemsirelik4, isMale }: Setting): Entry[] {
  // Reads the flag that Page3 was called with; a changed setting takes effect only through a new
  // call.
  const long = () => !hemsirelik7;
  // Its `visible` is also combined with `isChild` for the vaccinations, which therefore need the
  // short form and the child answer together.
  const short = { visible: () => hemsirelik7 };
  // Opposite of `ungraded`: with hemsirelik4 on, mobilisation, activity and incontinence are
  // asked; with it off, the head and neck findings and the devices are.
  const graded = { hiddenWhenEmpty: true, visible: () => hemsirelik4 };
  const ungraded = { hiddenWhenEmpty: true, visible: () => !hemsirelik4 };
  const isWoman = () => !isMale;
  return [
    ...event('dahaOncedenHastaneyeYattimi', 'HospitalizedBefore', long),
    ...event('gecirilenAmeliyat', 'SurgeriesPerformed'),
    ...event('gecirilenHastaliklar', 'IllnessesSuffered'),
    check('degerliEsyalari', 'PatientItems', { visible: long }),
    ...event('dahaOnceKanTransfuzyonu', 'PrevBloodTransfusion'),
    ...event('kanTransfuzyonReaksiyon', 'Kan Transfüzyonu Reaksiyonu'),

    // The list begins with whether there is a need; the findings follow, and go with it.
    picks('agizBakimList', 'NeedOralCare', choices([1, 'Var']), {
      heading: 'NeedOralCare',
      cards: 'wide',
      // Works as a switch on the first held id. Nothing held or [0] gives [1], which opens the
      // findings; [1, 3, 5] gives [0], which drops the findings along with the need.
      rule: (held) => [idsOf(held)[0] ? 0 : 1],
    }),
    picks('agizBakimList', 'Ağız Bakım Bulguları', agizBakim, {
      cards: true,
      visible: holds('agizBakimList', 1),
    }),
    note('agizBakimAciklama', 'agizBakimList', 9),

    pick('mobilizasyonList', 'Mobilization', codes('Mobilizasyon'), {
      ...graded,
      rule: only,
      offers: without(1, 2, 3, 4),
    }),
    picks('aktiviteList', 'Activity', codes('Aktivite'), {
      ...graded,
      rule: alone(3, { yields: true }),
      offers: without(0, 1, 2, 3, 4, 5, 6, 7),
    }),
    pick('uykuList', 'Sleep', codes('Uyku'), { hiddenWhenEmpty: true, rule: only }),
    number('uykuSaat', 'SleepHour', { counted: true, emptiesToZero: true, visible: holds('uykuList', 2) }),
    pick('inkontinansList', 'Incontinence', codes('Inkontinans'), {
      ...graded,
      rule: only,
      offers: without('İdrar ve Gaita', 'Genellikle İdrar', 'Bazen', 'Yok'),
    }),
    picks(
      'mevcutGirisimselIslemlerList',
      'AvailableInterventionalProcedures',
      codes('MevcutGirisimselIslemler'),
      { hiddenWhenEmpty: true, visible: long },
    ),
    note('mevcutGirisimselIslemlerAciklama', 'mevcutGirisimselIslemlerList', 9, 'Another'),
    pick('konusmaList', 'Speaking', codes('Konusma'), { hiddenWhenEmpty: true, rule: only, visible: long }),

    pick('kadinHastaliklariList', 'Gynecology', codes('KadinHastaliklari'), {
      hiddenWhenEmpty: true,
      rule: only,
      offers: nameChild,
      visible: isWoman,
    }),
    picks('cocuklukAsilariList', 'Çocuk Aşıları', 'HemsireCocukHastaTanilamaCocuklukAsilari', {
      hiddenWhenEmpty: true,
      visible: all(short.visible, isChild),
    }),
    text('cocuklukAsilariAciklama', 'Çocuk Aşıları Açıklama', {
      visible: all(isChild, holds('cocuklukAsilariList', 10)),
    }),
    date('sonAdetTarihi', 'LastMenstrualPeriod', {
      dayOnly: true,
      picker: { title: t('LastMenstrualPeriod') },
      visible: all(isWoman, (inputs) => !isChild(inputs)),
    }),

    picks('basBoyunBogazList', 'Baş-Boyun-Boğaz', codes('BasBoyunBogaz'), ungraded),
    note('basBoyunBogazAciklama', 'basBoyunBogazList', 99, 'Another'),
    picks('cihazProtezList', 'Cihaz/Protez', codes('CihazProtez'), ungraded),
    note('cihazProtezAciklama', 'cihazProtezList', 9, 'Another'),

    ...Object.entries(nutrition).map(([title, answers]) =>
      picks('beslenmeGenelList', title, answers, { heading: title, cards: true, ...short }),
    ),
    text('istemsizKiloKaybi', 'Son 6 Ayda İstemsiz Kilo Kaybı Var mı?', short),
  ];
}
