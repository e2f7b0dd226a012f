/*
 * Exercises the form descriptions as plain data and functions, with no screen drawn. A table of
 * inputs runs through each form's derive; further tests ask refusal and leadsOn for their
 * decisions, or look at the entries for their keys and count. The last one takes a filled-in
 * record through sentInputs, the step that makes the request body. The small builders at the top
 * keep the input objects short.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { openFields, sentInputs } from '@/components/engines/form/sending';
import type { KeyedForm } from '../keyedForm';
import { catheter } from './catheter';
import { karnofsky } from './karnofsky';
import { mouth } from './mouth';
import * as pain from './painScales';
import { contractions, partograph } from './partograph';
import { pressureInjury, pressureInjuryPatient } from './pressureInjury';
import { pressureRisk } from './pressureRisk';

/**
 * Gives the same value to all keys of a space-separated list.
 */
const each = (keys: string, value: unknown): Inputs =>
  Object.fromEntries(keys.split(' ').map((key) => [key, value]));

const mouthParts = (points: number) => each('dudak agizmukozasidiseti dil dis tukuruk', points);
/**
 * Ids go to the keys by position. An id left out leaves its key there with undefined, which is how
 * the case without all five gets an unanswered item.
 */
const prognosis = (...ids: number[]) =>
  Object.fromEntries(
    'parametre oralAlim odem istirahatDispnesi deliryum'.split(' ').map((key, i) => [key, ids[i]]),
  );
/**
 * Without a removal date the field is the empty text, as for a catheter that is still in place.
 */
const stay = (takilmaTarihi: string, cikarilmaTarihi = '') => ({ takilmaTarihi, cikarilmaTarihi });

describe('scores, bands and days follow what is filled in', () => {
  // Each row holds the test's name, the form, the inputs and the complete result expected of
  // derive.
  const cases: [string, KeyedForm, Inputs, Inputs][] = [
    [
      'entries numbered from 0 count from 1, missing ones not at all',
      pain.behaviouralVentilated,
      { davranissalYuzIfadesi: 0, davranissalUstEkstremiteHareketleri: 1 },
      { davranissalToplam2: 3 },
    ],
    ['nothing scored', pain.flacc, {}, { flaccToplam: '0' }],
    ['flacc', pain.flacc, { yuz: 2, bacak: 2, hareketler: 1, flaccAglama: 2, avutma: 1 }, { flaccToplam: 8 }],
    [
      'sleep has points of its own',
      pain.cries,
      { criesAglama: 1, criesOksijen: 1, criesYuz: 0, criesVital: 1, criesUyku: 3 },
      { criesToplam: 5 },
    ],
    [
      'sedation and pain apart',
      pain.npass,
      {
        npassAglama: -2,
        npassDavranis: -1,
        npassYuzIfadesi: 1,
        npassTonus: 2,
        npassYasamBulgu: 0,
        npassGestasyonelYas: 3,
      },
      { npassSedasyonSkoru: -3, npassAgriSkoru: 6, npassToplam: 3 },
    ],
    ['severity bar', pain.visual, { agriSiddetiVizuel: 4 }, { vizuelToplam: 4, vizuelSkalaExclude: '5' }],
    ['severity bar', pain.numeric, { agriSiddetiNrs: 3 }, { nrsSkalaExclude: '4' }],
    ['no severity, no mark', pain.numeric, {}, { nrsSkalaExclude: '' }],
    ['mouth', mouth, mouthParts(1), { agizToplam: 5, agizToplamExclude: 5, olcekDurumu: 1 }],
    ['mouth', mouth, mouthParts(2), { agizToplam: 10, agizToplamExclude: 10, olcekDurumu: 2 }],
    [
      'mouth',
      mouth,
      { ...mouthParts(4), tukuruk: 0 },
      { agizToplam: 16, agizToplamExclude: 16, olcekDurumu: 4 },
    ],
    [
      'prognosis',
      karnofsky,
      prognosis(7, 2, 1, 2, 2),
      { karnofskyPerformansSkoru: 2.5, palyatifPerfomansSkoru: 2, ortalamaYasamSuresi: '61' },
    ],
    [
      'prognosis of 0',
      karnofsky,
      prognosis(1, 3, 2, 2, 2),
      { karnofskyPerformansSkoru: '0', palyatifPerfomansSkoru: '0', ortalamaYasamSuresi: '90' },
    ],
    [
      'prognosis with the code 0',
      karnofsky,
      prognosis(0, 1, 2, 2, 2),
      { karnofskyPerformansSkoru: '0', palyatifPerfomansSkoru: 2.5, ortalamaYasamSuresi: '90' },
    ],
    ['prognosis without all five', karnofsky, prognosis(11, 1, 1, 1), {}],
    ['body-mass index', pressureInjuryPatient, { boy: '170', kilo: '70,5' }, { vkiExclude: '24,39' }],
    ['body-mass index of nobody', pressureInjuryPatient, { boy: '0', kilo: '70' }, { vkiExclude: '' }],
    ['whole days', catheter, stay('10.05.2024 08:00:00', '12.05.2024 07:59:00'), { gun: '1' }],
    ['still in place', catheter, stay('10.05.2024 08:00:00'), { gun: '' }],
  ];
  test.each(cases)('%s', (_name, form, inputs, derived) => {
    // toEqual tells the text '0' from the number 0, so the rows also fix which type a score has. A
    // derived key too many fails as well, unless its value is undefined.
    expect(form.derive?.(inputs)).toEqual(derived);
  });
});

test('a catheter is not removed before it was put in, be it by hours', () => {
  // The insertion is fixed at 08:00 on 10 May; only the removal varies. The case at 06:00 of the
  // same day shows that comparing dates without their hours would not be enough.
  const refusal = (removed: string) => catheter.refusal?.(stay('10.05.2024 08:00:00', removed));
  expect(refusal('09.05.2024 08:00:00')).toMatch('küçük olamaz');
  expect(refusal('10.05.2024 06:00:00')).toMatch('küçük olamaz');
  expect(refusal('10.05.2024 09:00:00')).toBeUndefined();
});

test('an assessment leads on to the interventions when it finds pain or holds some', () => {
  // The derived values are laid over the inputs first, because most scores, such as vizuelToplam,
  // exist only once derive has run.
  const leadsOn = (form: KeyedForm, inputs: Inputs) =>
    form.leadsOn?.({ ...inputs, ...form.derive?.(inputs) });
  expect(leadsOn(pain.visual, { agriSiddetiVizuel: 1 })).toBe(true);
  expect(leadsOn(pain.numeric, { agriSiddetiNrs: 3 })).toBe(true);
  expect(leadsOn(pain.visual, {})).toBe(false);
  // Sedation alone gives a total of -2, which is not above 0 and so does not count as pain.
  expect(leadsOn(pain.npass, { npassAglama: -2 })).toBe(false);
  // The total is '0' here, so it is the stored list that leads on. It holds one id, and an id of 0
  // is still an entry.
  expect(leadsOn(pain.flacc, { yuz: 0, hemsirelikGirisimleriList: [0] })).toBe(true);
  // This scale names no score, so neither a high degree nor a stored intervention leads on.
  expect(leadsOn(pain.psychiatric, { psiAgriDerecesi1: 5, hemsirelikGirisimleriList: [0] })).toBe(false);
});

test('the scale decides which items of the pressure-ulcer risk are asked for and required', () => {
  // Entries may be rows of fields, hence the flat. A field without a visible rule counts as shown.
  const open = (inputs: Inputs) =>
    openFields(
      pressureRisk.entries.flat().filter(({ visible }) => visible?.(inputs) ?? true),
      inputs,
    ).length;
  expect(open({ olcekTipi: 1 })).toBe(6);
  expect(open({ olcekTipi: 2 })).toBe(0);
});

test('charts of a birth: every column and every contraction has its own input', () => {
  // Returns what follows the common start of each matching key, in screen order; keys that do not
  // match add nothing.
  const keys = (form: KeyedForm, start: string) =>
    form.entries.flat().flatMap(({ key }) => (key.startsWith(start) ? [key.slice(start.length)] : []));
  expect(keys(partograph, 'fetalKalpAtimHizi')).toHaveLength(13);
  // Columns count from 0, so the sixteenth ends in 15.
  expect(keys(partograph, 'amniyonSivisi').at(-1)).toBe('15');
  // Four grids of six entries each (caption, four lines, gap) make 24, and seven single fields
  // follow.
  expect(partograph.entries).toHaveLength(31);
  const cells = keys(contractions, 'kontraksiyonSuresi');
  // Twelve half hours with ten contractions each make 120. The key ends in the half hour and then
  // the contraction, both from 01.
  expect([cells.length, cells[0], cells.at(-1)]).toEqual([120, '0101', '1210']);
});

test('a body holds ids, numbers with a point, and nothing that is for the screen alone', () => {
  const record = {
    vucutBolge: { id: 3, adi: 'Sakrum' },
    uygulamaIdList: [{ id: 1, adi: 'Havalı yatak' }, 2],
    ebatEn: '3,5',
    ebatBoy: 4,
    vkiExclude: '24.22',
  };
  // A chosen object shrinks to its id, also inside a list that mixes objects and bare ids. The
  // decimal comma becomes a point but the value stays text, while the number 4 stays a number.
  expect(sentInputs(pressureInjury.entries.flat(), record)).toEqual({
    vucutBolge: 3,
    uygulamaIdList: [1, 2],
    ebatEn: '3.5',
    ebatBoy: 4,
  });
});
