/*
 * Pins down the rules that records share: reading and writing numbers, ages in years, ownership,
 * and the choice of the due dose. The tables call pure functions; the dose choice alone depends on
 * the time of day and runs on a frozen clock.
 */
import { numberText, readNumber, thousandsFlaw } from './numbers';
import { isOwnRecord } from './ownership';
import { yearsOf } from './patient';
import { dueDose } from './plannedDose';

// `toBe` keeps two outcomes apart: null for nothing typed, undefined for text that is no number.
test.each([
  ['36,5', 36.5],
  ['36.5', 36.5],
  [' 12 ', 12],
  ['-0,5', -0.5],
  ['', null],
  [undefined, null],
  ['1.234,5', undefined],
  ['12a', undefined],
  ['1 2', undefined],
  [',', undefined],
])('the typed text %p is the number %p', (typed, number) => {
  expect(readNumber(typed)).toBe(number);
});

test.each([
  ['1.500', '1500'],
  [' 10.000 ', '10000'],
  ['0.500', undefined],
  ['12.5', undefined],
  ['2.5000', undefined],
  ['1,500', undefined],
  ['1500', undefined],
  ['', undefined],
])('as an amount of whole units %p has to be written as %p', (typed, written) => {
  expect(thousandsFlaw(typed)).toBe(written && `Noktasız yazınız: ${written}`);
});

test.each([
  ['12.5', '12,5'],
  [-0.5, '-0,5'],
  ['Tok. 12.30: 110', 'Tok. 12.30: 110'],
  ['12.30 110', '12.30 110'],
])('%p reads as "%s"', (value, text) => {
  expect(numberText(value)).toBe(text);
});

test.each([
  [4, 4],
  ['67 Yıl 3 Ay', 67],
  ['20 Gün', 0],
  ['11 AYLIK', 0],
  [undefined, Number.NaN],
])('an age of %p is %p years', (yas, years) => {
  // `toBe` compares with `Object.is`, so NaN matches NaN here.
  expect(yearsOf({ yas })).toBe(years);
});

test('only who entered a record owns it', () => {
  const user = { kullanici: { id: 7 } };
  expect(isOwnRecord({ ekul: { kullanici: { id: 7 } } }, user)).toBe(true);
  expect(isOwnRecord({ ekul: { kullanici: { id: 8 } } }, user)).toBe(false);
  expect(isOwnRecord({}, {})).toBe(false);
});

describe('of several open doses the one that is given', () => {
  // Months count from 0, so this is 28 December, 23:05, and the hour ahead runs past midnight to
  // 00:05. 22:15 is 50 minutes late, while 23:15 is 10 ahead and counts 20, so it wins.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 28, 23, 5) }));
  afterEach(() => jest.useRealTimers());

  test.each([
    [['28.12.2026 16:00:00', '28.12.2026 23:00:00'], 1],
    [['28.12.2026 23:00:00', '28.12.2026 16:00:00'], 0],
    [['28.12.2026 23:00:00', '29.12.2026 00:00:00'], 0],
    [['28.12.2026 22:15:00', '28.12.2026 23:15:00'], 1],
    [['28.12.2026 16:00:00', '29.12.2026 00:05:00', '29.12.2026 00:06:00'], 1],
    [['29.12.2026 08:00:00', '29.12.2026 04:00:00'], 0],
    [[undefined, '28.12.2026 23:00:00'], 1],
    [[undefined, null], 0],
    [[], undefined],
  ])('of %p is that at %p', (planned, index) => {
    const doses = planned.map((hour) => ({ hour }));
    // `toBe` asks for the very object passed in, not an equal copy.
    expect(dueDose(doses, ({ hour }) => hour)).toBe(index === undefined ? undefined : doses[index]);
  });
});
