/*
 * Tests date texts, and the day that is guessed for a picked time, against a clock that is frozen
 * anew before each test. Expected moments are built in local time, like those of the tested
 * functions.
 */
import { formatDate, formatDateTime, parseDate, withPresentDay } from './dates';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 1, 21, 5, 3) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['05.11.2023 14:22:10', '05.11.2023'],
  ['05.11.2023', '05.11.2023'],
  ['', undefined],
  [undefined, undefined],
])('the day of "%s" is shown as %s', (text, shown) => {
  expect(formatDate(text)).toBe(shown);
});

test('a picked moment travels as a text and comes back unchanged', () => {
  const text = formatDateTime(new Date(2024, 0, 7, 9, 5, 3));
  expect(text).toBe('07.01.2024 09:05:03');
  expect(parseDate(text)).toEqual(new Date(2024, 0, 7, 9, 5, 3));
  expect(formatDateTime()).toBe('01.03.2024 21:05:03');
  expect(parseDate('29.02.2024')).toEqual(new Date(2024, 1, 29));
  // `Date` rolls this over to 2 March, and the changed month gives it away.
  expect(parseDate('31.02.2024')).toBeUndefined();
});

test.each([
  // now, what the picker holds with its new time, the moment that is meant
  ['27.12.2026 00:10', '27.12.2026 23:45', '26.12.2026 23:45'],
  ['27.12.2026 00:10', '26.12.2026 00:05', '27.12.2026 00:05'],
  ['01.01.2027 00:10', '01.01.2027 12:30', '31.12.2026 12:30'],
  ['27.12.2026 00:10', '27.12.2026 12:10', '27.12.2026 12:10'],
  ['27.12.2026 23:50', '27.12.2026 00:10', '27.12.2026 00:10'],
  ['27.12.2026 09:00', '26.12.2026 08:30', '27.12.2026 08:30'],
  ['27.12.2026 00:10', '12.03.2026 23:45', '12.03.2026 23:45'],
])('at %s a picked %s is %s', (now, picked, meant) => {
  jest.setSystemTime(parseDate(now)!);
  // At 00:10, 23:45 lies 23 hours and 35 minutes ahead and goes back a day, while 12:10, exactly
  // twelve hours ahead, stays.
  expect(withPresentDay(parseDate(picked)!)).toEqual(parseDate(meant));
});
