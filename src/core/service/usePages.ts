import { useRef } from 'react';
import { asQuiet, isQuiet } from '@/core/state/quiet';
import { holdSecondPress } from '@/core/state/secondPress';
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

interface Pages<Row> extends Page<Row> {
  /** How many pages the rows came in. */
  pages: number;
  /** As that of `useLoad`; further pages leave it as it is. */
  round: number;
}

const rowIds = (rows: readonly unknown[]) =>
  rows.flatMap((row) => (row as { id?: unknown } | undefined)?.id ?? []);

/** Whether rows have come or gone since the pages before: some would then stand twice, or nowhere. */
function hasShifted<Row>(held: Page<Row>, found: Page<Row>): boolean {
  const known = new Set(rowIds(held.rows));
  return held.count !== found.count || rowIds(found.rows).some((id) => known.has(id));
}

/**
 * The pages up to the wanted one, the first of which may be held already. When the list has changed since, all are read
 * anew.
 */
async function readPages<Row>(
  loadPage: (page: number) => Promise<Page<Row>>,
  wanted: number,
  held?: Omit<Pages<Row>, 'round'>,
): Promise<Omit<Pages<Row>, 'round'>> {
  let read = held;
  while (!read || (read.pages < wanted && read.next !== undefined)) {
    const found = await loadPage(read?.next ?? 1);
    if (read && held && hasShifted(read, found)) return readPages(loadPage, wanted);
    read = { ...found, rows: [...(read?.rows ?? []), ...found.rows], pages: (read?.pages ?? 0) + 1 };
  }
  return read;
}

let rounds = 0;
const nextRound = () => {
  rounds += 1;
  return rounds;
};

/**
 * A list that comes page by page, numbered from 1. What is there stays while more is loaded, and a page that failed is
 * asked for again.
 */
export function usePages<Row>(
  loadPage: (page: number) => Promise<Page<Row>>,
  keys: readonly unknown[],
  { keepsRows = false, ...options }: PagesOptions = {},
) {
  /** The newest wish to begin anew, until the pages have come. */
  const afresh = useRef<{ isQuiet: boolean }>(undefined);
  /** How many pages have been asked for: beginning anew, those on their way come, too. */
  const wanted = useRef(1);
  const {
    data,
    reload: proceed,
    ...state
  } = useLoad(
    async (): Promise<Pages<Row>> => {
      const wish = afresh.current;
      const held = data?.pages ?? 0;
      if (!wish || held === 0) wanted.current = held + 1;
      const round = data && (!wish || wish.isQuiet) ? data.round : nextRound();
      const read = await readPages(asQuiet(loadPage), wanted.current, wish ? undefined : data);
      if (afresh.current === wish) afresh.current = undefined;
      // The new rows come to stand where the button was.
      if (!wish && held > 0) holdSecondPress();
      return { ...(keepsRows && read.noList && data ? data : read), round };
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
    keys,
    options,
  );
  const loadNext = () => {
    // The user doesn't wait for what nobody has asked for.
    if (afresh.current?.isQuiet) afresh.current = undefined;
    return proceed();
  };
  return {
    ...state,
    data,
    rows: data?.rows ?? [],
    round: data?.round ?? 0,
    loadNext: data?.next === undefined ? undefined : loadNext,
    retry: proceed,
    /** Reads the pages that are there once more. */
    reload: () => {
      afresh.current = { isQuiet: isQuiet() && afresh.current?.isQuiet !== false };
      return proceed();
    },
  };
}
