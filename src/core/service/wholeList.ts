import { asQuiet } from '@/core/state/quiet';
import { HttpClient } from './client';
import { ALL, type ListQuery } from './query';
import { bodyOf } from './useLoad';

/** A colleague may change a row between two answers. */
function isSameRow(one: unknown, other: unknown): boolean {
  const [id, otherId] = [one, other].map((row) => (row as { id?: unknown } | undefined)?.id);
  return id === undefined ? JSON.stringify(one) === JSON.stringify(other) : id === otherId;
}

/**
 * Every row of a list in which none may be missed: the service gives out so many at a time. Where it doesn't tell how many
 * there are, the list goes on while its pages are full. Nothing when it sends no list.
 */
export async function wholeList<Row>(path: string, query: ListQuery): Promise<Row[] | undefined> {
  const rows: Row[] = [];
  const ask = asQuiet((page: number) =>
    bodyOf(HttpClient.Post<Row[] | null>(path, { ...query, page, start: rows.length })),
  );
  for (let page = 1; ; page += 1) {
    const { data, count } = await ask(page);
    if (!data) return page === 1 ? undefined : rows;
    // Some paths know no pages, and begin anew each time.
    if (page > 1 && isSameRow(data[0], rows[0])) return rows;
    rows.push(...data);
    const isLast = count === undefined ? data.length < (query.limit ?? ALL) : rows.length >= count;
    if (data.length === 0 || isLast) return rows;
  }
}
