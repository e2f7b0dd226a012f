/*
 * Checks the scoring helpers with plain values in and plain results out, mostly at the edges where
 * a result changes. The tables hold inputs beside expected results, including absent and
 * unreadable input. The pressure-scale tests build their records from each scale's own fields, so
 * they follow a scale when its items or factors change.
 */
import {
  bmiHesapla,
  braden,
  bradenQ,
  changeCocukHastaTanilamaRespData,
  dateDiff,
  deliryumPuanHesapla,
  northampton,
  norton,
  oralAlimPuanHesapla,
  type PressureScale,
  parametrePuanHesapla,
  pressureRisk,
  puanHesapla,
} from '.';

/**
 * Spread under each case's answers, so that a row names only what was chosen.
 */
const none = { suanDurum: 0, durumStabil: 0, durumKotu: 0, hastalikBeslenme: 0 };

test.each([
  [{}, 0, 'Düşük Risk'],
  [{ hastalikBeslenme: 1 }, 2, 'Orta Risk'],
  [{ durumKotu: 1, hastalikBeslenme: '1' }, 3, 'Orta Risk'],
  [{ suanDurum: 1, durumStabil: 1, hastalikBeslenme: 1 }, 4, 'Yüksek Risk'],
  [{ suanDurum: 1, durumStabil: 1, durumKotu: 1, hastalikBeslenme: 1 }, 5, 'Yüksek Risk'],
])('nutritional risk of a child: %j', (answers, skor, risk) => {
  // The rows fix the weights: `hastalikBeslenme` brings 2 and the others 1 each, so 1 + 1 + 2 = 4
  // is the first high total.
  expect(puanHesapla({ ...none, ...answers })).toEqual({ skor, risk });
});

test.each([
  [175, 70, '22.86'],
  [160, 50, '19.53'],
  [0, 70, 'NaN'],
  [1.8, 70, 'NaN'],
  [1800, 70, 'NaN'],
  [175, null, 'NaN'],
  [undefined, 70, 'NaN'],
])('body-mass index of %p cm and %p kg', (boy, kilo, index) => {
  // The result is text with two decimals: 70 / 1.75² = 22.857 becomes '22.86'. Heights that look
  // like metres or millimetres must give 'NaN' rather than an absurd index.
  expect(bmiHesapla(boy, kilo)).toBe(index);
});

test.each([
  ['01.03.2024 08:00:00', '03.03.2024 07:59:59', 1],
  ['03.03.2024 08:00:00', '01.03.2024 08:00:00', -2],
  ['03.03.2024 08:00:00', undefined, Number.NaN],
  ['yarın', '01.03.2024 08:00:00', Number.NaN],
])('days from %p to %p', (start, end, days) => {
  // Only full days count, so one second short of two days is 1. `toBe` compares NaN as equal to
  // itself, which the last two rows need.
  expect(dateDiff(start, end)).toBe(days);
});

test('palliative points count the chosen entry by its number and mark the absence of a choice', () => {
  // `map` also hands over the position, so a second parameter added to the function would change
  // these results.
  expect([2, 5, 6, 8, '7', 9, 11, 12, 8.5, null, ''].map(parametrePuanHesapla)).toEqual([
    0, 0, 2.5, 2.5, 2.5, 4, 4, -1, -1, -1, -1,
  ]);
  expect([1, 2, 3, 4].map(oralAlimPuanHesapla)).toEqual([2.5, 1, 0, -1]);
  expect([1, 2, undefined].map(deliryumPuanHesapla)).toEqual([4, 0, -1]);
});

test('a diagnosis record hands its forms ids in place of entries', () => {
  const answer = {
    data: {
      id: 9,
      digerList: [{ id: 1 }],
      hemsireCocukHastaTanilama: {
        alerjiList: [{ id: 3 }, { id: 7 }],
        bosList: [],
        kimliklerList: [4, null],
        aciklama: 'not',
      },
    },
  };
  // The copy is taken first so that the last comparison can show that the conversion left its
  // argument alone.
  const before = structuredClone(answer);
  // Only lists inside the nested forms turn into ids; the outer `digerList` keeps its entries. An
  // entry without an id stays as it is, and absent forms come out as empty objects.
  expect(changeCocukHastaTanilamaRespData(answer)).toEqual({
    id: 9,
    digerList: [{ id: 1 }],
    hemsireCocukHastaTanilama: { alerjiList: [3, 7], bosList: [], kimliklerList: [4, null], aciklama: 'not' },
    hemsireCocukHastaAnneBebekBilgi: {},
    hemsireCocukHastaTaburculukPlani: {},
    hemsireCocukHastaSistemSorgulama: {},
  });
  expect(answer).toEqual(before);
  expect(changeCocukHastaTanilamaRespData(undefined).hemsireCocukHastaTanilama).toEqual({});
});

/** Spreads the points over the scale's items, so that each of them must count. */
const scored = ({ items }: PressureScale, total: number) =>
  Object.fromEntries(items.map(([field], place) => [field, place === 0 ? total - items.length + 1 : 1]));

test.each([
  ['Braden', braden, [17, 18], ['Yüksek risk hergün değerlendir.', 'Risk yok haftada bir değerlendir.']],
  ['Norton', norton, [15, 16], ['Yüksek risk hergün değerlendir.', 'Risk yok haftada bir değerlendir.']],
  ['Braden Q', bradenQ, [15, 16], ['YÜKSEK RİSK', 'RİSK YOK']],
  [
    'Northampton',
    northampton,
    [8, 9, 15, 16, 24, 25],
    ['DÜŞÜK RİSK', 'ORTA RİSK', 'ORTA RİSK', 'YÜKSEK RİSK', 'YÜKSEK RİSK', 'ÇOK YÜKSEK RİSK'],
  ],
])('pressure-ulcer risk by %s', (_name, scale, totals, risks) => {
  // For a Braden total of 17 the first of six items gets 17 - 6 + 1 = 12 and the others 1 each.
  // The totals lie on both sides of each limit.
  expect(totals.map((total) => pressureRisk(scale, scored(scale, total)))).toEqual(
    totals.map((total, place) => ({ total, risk: risks[place] })),
  );
});

test('risk factors count on the newborn scale alone', () => {
  const present = (scale: PressureScale) => Object.fromEntries(scale.factors.map(([field]) => [field, 1]));
  // Thirteen of the fourteen factors are present, and 13 * 2 = 26 passes the limit of 25 without
  // any item chosen.
  expect(pressureRisk(northampton, { ...present(northampton), northamptonYara: 0 })).toEqual({
    total: 26,
    risk: 'ÇOK YÜKSEK RİSK',
  });
  expect(pressureRisk(bradenQ, present(bradenQ)).total).toBe(0);
});
