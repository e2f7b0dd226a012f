/*
 * Posts three criteria, each widened to a panel filter, and hands the request to `dataOf` for its
 * rows.
 */
import { formatDateTime } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';

export interface LastLoginRow {
  girisTarihSaati?: string;
  istemciIp?: string;
  /** 1 after a wrong password. */
  hata?: number;
}

const DAYS = 15;

/** The user's last five sign-ins of the past days, the newest first. */
export function getLastSignIns(userId: number | undefined): Promise<LastLoginRow[]> {
  const since = new Date();
  // A day below 1 rolls back into the month before: 10 March gives 10 - 15 = -5, which is 23
  // February in a year without a leap day.
  since.setDate(since.getDate() - DAYS);
  // `...panel` is spread after `index` and `filterName`, so it would win over a field of the same
  // name.
  const filter = [
    criterion('kullaniciOrganizasyon.kullanici.id', userId),
    criterion('girisTarihSaati', formatDateTime(since), { type: 'date', operator: '>=' }),
    criterion('organizasyonIgnore', 1, { type: 'integer' }),
  ].map((entry, index) => ({
    ...entry,
    index,
    filterName: entry.property,
    ...panel,
    isEnum: false,
  }));
  return dataOf(
    HttpClient.Post<LastLoginRow[]>(
      'system/list/kullaniciGiris',
      listBody(filter, sortBy('girisTarihSaati', 'DESC'), 5),
    ),
  );
}
