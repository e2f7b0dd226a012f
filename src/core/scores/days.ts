import { DAY, parseDate } from '@/core/records/dates';

/** Whole days between two moments of the service, each "DD.MM.YYYY HH:mm:ss"; NaN when one can't be read. */
export function dateDiff(start: string | null | undefined, end: string | null | undefined): number {
  const [from, to] = [parseDate(start), parseDate(end)];
  return from && to ? Math.trunc((to.getTime() - from.getTime()) / DAY) : Number.NaN;
}
