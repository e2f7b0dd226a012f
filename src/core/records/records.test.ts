import { readNumber } from './numbers';
import { isOwnRecord } from './ownership';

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

test('only who entered a record owns it', () => {
  const user = { kullanici: { id: 7 } };
  expect(isOwnRecord({ ekul: { kullanici: { id: 7 } } }, user)).toBe(true);
  expect(isOwnRecord({ ekul: { kullanici: { id: 8 } } }, user)).toBe(false);
  expect(isOwnRecord({}, {})).toBe(false);
});
