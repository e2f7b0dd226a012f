import { useRef } from 'react';
import { type LoadOptions, useLoad } from './useLoad';

export interface Page<Row> {
  rows: Row[];
  /** The number of the page that follows; none after the last one. */
  next?: number;
  /** Of all rows that there are, as far as the service counts them. */
  count?: number;
}

/**
 * A list that comes page by page, numbered from 1. What is there stays while more is loaded, and a page that failed is
 * asked for again.
 */
export function usePages<Row>(
  loadPage: (page: number) => Promise<Page<Row>>,
  keys: readonly unknown[],
  options?: LoadOptions,
) {
  const afresh = useRef(false);
  const {
    data,
    reload: proceed,
    ...state
  } = useLoad(
    async (): Promise<Page<Row>> => {
      const held = afresh.current ? undefined : data;
      const found = await loadPage(held?.next ?? 1);
      afresh.current = false;
      return { ...found, rows: [...(held?.rows ?? []), ...found.rows] };
    },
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
      afresh.current = true;
      return proceed();
    },
  };
}
