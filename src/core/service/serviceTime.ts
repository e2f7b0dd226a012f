import { formatDateTime, parseDate } from '@/core/records/dates';
import { HttpClient } from './client';
import { dataOf } from './useLoad';

/** Asks at once; the returned function brings the time. */
export function askServiceTime() {
  const hear = HttpClient.GetAhead<{ date?: string }>('system/get/getCurrentDateTime');
  return async (): Promise<string> => (await dataOf(hear()))?.date ?? formatDateTime();
}

/** What a new record is dated with: the hospital's clock, not the phone's. */
export const getServiceTime = () => askServiceTime()();

const SECOND = 1_000;

/** How far the service's clock is ahead of the device's; 0 where the two may agree, so that they never run apart. */
export async function clockDifference(): Promise<number> {
  const asked = Date.now();
  // The service tells whole seconds. Its failure has been told.
  const time = parseDate(await getServiceTime().catch(() => undefined))?.valueOf();
  const answered = Date.now();
  return time === undefined || (time > asked - SECOND && time <= answered) ? 0 : time - answered;
}
