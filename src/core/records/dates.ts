/**
 * The service writes and reads dates as "DD.MM.YYYY" and "DD.MM.YYYY HH:mm:ss", in the hospital's own time.
 */

export const DAY = 86_400_000;

const two = (value: number) => String(value).padStart(2, '0');

/** The moment a date text names; nothing when it names none, as "31.02.2024" or "yarın". */
export function parseDate(text: string | null | undefined): Date | undefined {
  const parts = /^\s*(\d{1,2})\.(\d{1,2})\.(\d{4})(?:\s+(\d{1,2}):(\d{2})(?::(\d{2}))?)?/.exec(text ?? '');
  if (!parts) return undefined;
  const [day = 0, month = 0, year = 0, hour = 0, minute = 0, second = 0] = parts
    .slice(1)
    .map((part) => Number(part ?? 0));
  const date = new Date(year, month - 1, day, hour, minute, second);
  const exists = date.getMonth() === month - 1 && date.getDate() === day && hour < 24 && minute < 60;
  return exists ? date : undefined;
}

/** "DD.MM.YYYY HH:mm:ss" of a picked moment, or of now. */
export function formatDateTime(moment?: { valueOf(): number } | null): string {
  const date = new Date(moment?.valueOf() ?? Date.now());
  const day = [two(date.getDate()), two(date.getMonth() + 1), date.getFullYear()].join('.');
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');
  return `${day} ${time}`;
}

/** The day of a date-and-time text; empty for an empty text. */
export const datePart = (text: string | null | undefined): string => (text ?? '').trim().split(' ')[0] ?? '';

/** Its hours and minutes; empty where it has none. */
export const timePart = (text: string | null | undefined): string =>
  (text ?? '').trim().split(' ')[1]?.slice(0, 5) ?? '';

export const withoutSeconds = (text: string): string => text.slice(0, 16);

/** As date buttons and some details write it: "26-12-2026". */
export const withDashes = (text: string): string => text.replaceAll('.', '-');

export const today = (): string => datePart(formatDateTime());

export const wholeToday = () => ({ start: `${today()} 00:00:00`, end: `${today()} 23:59:59` });

/**
 * A time of day that is picked without its day belongs to the present day. But 23:45, picked at ten past midnight, was
 * yesterday, and so was whatever would lie more than twelve hours ahead. A moment of another week keeps its day.
 */
export function withPresentDay(picked: Date): Date {
  const moment = new Date();
  moment.setHours(picked.getHours(), picked.getMinutes(), picked.getSeconds(), 0);
  if (Math.abs(moment.getTime() - picked.getTime()) > 1.5 * DAY) return picked;
  if (moment.getTime() - Date.now() > DAY / 2) moment.setDate(moment.getDate() - 1);
  return moment;
}

/** The day of a date text for the screen; nothing when there is none, so that a placeholder can show. */
export function formatDate(text: string | null | undefined): string | undefined {
  if (!text) return undefined;
  const [day, month = '', year = ''] = text.split('.');
  return [day, month, year.slice(0, 4)].join('.');
}
