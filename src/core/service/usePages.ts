import { useRef } from 'react';
import { HttpClient } from './client';
import { ALL, type ListQuery } from './query';
import { bodyOf, type LoadOptions, useLoad } from './useLoad';

export interface Page<Row> {
  rows: Row[];
  /** The number of the page that follows; none after the last one. */
  next?: number;
  /** Of all rows that there are, as far as the service counts them. */
  count?: number;
  /** The answer held no list, not even an empty one. */
  noList?: boolean;
}

/** One page of a list; the query's `limit` tells how long pages are. */
export async function listPage<Row>(path: string, query: ListQuery, page: number): Promise<Page<Row>> {
  const { limit = ALL } = query;
  const answer = await bodyOf(
    HttpClient.Post<Row[] | null>(path, {
      ...query,
      page,
      start: limit * (page - 1),
    }),
  );
  const rows = answer.data ?? [];
  // A page that lacks one row may have others after it, and not every list counts them all.
  const isLast = rows.length < limit - 1;
  return { rows, count: answer.count, noList: !answer.data, next: isLast ? undefined : page + 1 };
}

interface PagesOptions extends LoadOptions {
  /** An answer without a list leaves the rows as they are. */
  keepsRows?: boolean;
}

/**
 * A list that comes page by page, numbered from 1. What is there stays while more is loaded, and a page that failed is
 * asked for again.
 */
export function usePages<Row>(
  loadPage: (page: number) => Promise<Page<Row>>,
  keys: readonly unknown[],
  { keepsRows = false, ...options }: PagesOptions = {},
) {
  /** The newest wish to begin anew, until its first page has come. */
  const afresh = useRef<object>(undefined);
  const {
    data,
    reload: proceed,
    ...state
  } = useLoad(
    async (): Promise<Page<Row>> => {
      const wish = afresh.current;
      const held = wish ? undefined : data;
      const found = await loadPage(held?.next ?? 1);
      if (afresh.current === wish) afresh.current = undefined;
      if (keepsRows && found.noList && data) return data;
      return { ...found, rows: [...(held?.rows ?? []), ...found.rows] };
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
    keys,
    options,
  );
  return {
    ...state,
    data,
    rows: data?.rows ?? [],
    loadNext: data?.next === undefined ? undefined : proceed,
    /** Asks once more for what has failed. */
    retry: proceed,
    /** Begins with the first page again. */
    reload: () => {
      afresh.current = {};
      return proceed();
    },
  };
}
