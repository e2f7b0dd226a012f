import { DAY, datePart, formatDateTime, parseDate, today, wholeToday } from '@/core/records/dates';

export const MIDNIGHT = '00:00:00';
export const DAY_END = '23:59:59';

export const dayBefore = (days: number) => datePart(formatDateTime(Date.now() - days * DAY));

/**
 * The first day of a list of what is still to be done, with the day on which it was opened: what came yesterday stays in it
 * after midnight.
 */
export const sinceOpened = (opened: string) => (opened === today() ? opened : dayBefore(1));

/** For a list of patients by the day on which they came. */
export const arrivals = (opened: string) => ({
  ...wholeToday(),
  start: `${sinceOpened(opened)} ${MIDNIGHT}`,
});

const isLater = (one: string | undefined, other: string | undefined) =>
  Number(parseDate(one)) > Number(parseDate(other));

/** The same day, with a time of day where the other text has one. */
const onDayOf = (picked: string, time: string) =>
  picked.length > 10 ? `${datePart(picked)} ${time}` : picked;

/**
 * What a pick changes in a filter that holds a period under these two names, as days or as moments. No period ends before it
 * starts: the end that was not picked goes along. Once the end is picked, the start stays where it is, also on the next day.
 */
export function pickInPeriod<Name extends string>(
  [start, end]: readonly [start: Name, end: Name],
  held: Readonly<Partial<Record<Name, string>>>,
  name: Name,
  picked: string,
): Partial<Record<Name, string>> {
  const change: Partial<Record<Name, string>> = {};
  change[name] = picked;
  if (name === end) change[start] = isLater(held[start], picked) ? onDayOf(picked, MIDNIGHT) : held[start];
  else if (isLater(picked, held[end])) change[end] = onDayOf(picked, DAY_END);
  return change;
}
