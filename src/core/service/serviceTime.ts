import { formatDateTime } from '@/core/records/dates';
import { HttpClient } from './client';
import { dataOf } from './useLoad';

/** What a new record is dated with: the hospital's clock, not the phone's. */
export const getServiceTime = async (): Promise<string> =>
  (await dataOf(HttpClient.Get<{ date?: string }>('system/get/getCurrentDateTime')))?.date ??
  formatDateTime();
