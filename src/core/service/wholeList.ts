import { HttpClient } from './client';
import type { ListQuery } from './query';
import { bodyOf } from './useLoad';

/**
 * Every row of a list in which none may be missed: the service gives out so many at a time, and tells how many there
 * are. Nothing when it sends no list.
 */
export async function wholeList<Row>(path: string, query: ListQuery): Promise<Row[] | undefined> {
  const rows: Row[] = [];
  for (let page = 1; ; page += 1) {
    const { data, count = 0 } = await bodyOf(
      HttpClient.Post<Row[] | null>(path, { ...query, page, start: rows.length }),
    );
    if (!data) return page === 1 ? undefined : rows;
    rows.push(...data);
    if (data.length === 0 || rows.length >= count) return rows;
  }
}
