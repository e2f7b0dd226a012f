/** The service's time, in the texts it sends: "DD.MM.YYYY" and "DD.MM.YYYY HH:mm:ss". */
export interface Clock {
  now(): Date;
  /** A moment so many days from now (-0.5 is twelve hours ago); with a time of day when one is given. */
  at(days?: number, time?: string): string;
  /** The same for something that has been done: now, where that moment is still to come. */
  doneAt(days: number, time: string): string;
  /** A day so many days from today. */
  day(days?: number): string;
}

const two = (value: number) => String(value).padStart(2, '0');

const dayText = (date: Date) => `${two(date.getDate())}.${two(date.getMonth() + 1)}.${date.getFullYear()}`;

export const momentText = (date: Date) =>
  `${dayText(date)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;

export const dateOf = (text: string) => {
  const [day = 1, month = 1, year = 1970, hours = 0, minutes = 0, seconds = 0] = text
    .split(/\D+/)
    .map(Number);
  return new Date(year, month - 1, day, hours, minutes, seconds);
};

const DAY = 86_400_000;

export function createClock(now: () => Date = () => new Date()): Clock {
  const shifted = (days: number) => new Date(now().getTime() + days * DAY);
  const at: Clock['at'] = (days = 0, time) =>
    time ? `${dayText(shifted(days))} ${time}:00` : momentText(shifted(days));
  return {
    now,
    at,
    doneAt: (days, time) => (dateOf(at(days, time)) > now() ? at() : at(days, time)),
    day: (days = 0) => dayText(shifted(days)),
  };
}
