import { useMemo } from 'react';
import { type LoadOptions, useLoad } from '@/core/service/useLoad';

/**
 * What stands in a picker in place of its list: an empty one that is still coming, or one that couldn't be had and
 * knows how to ask again. Whoever draws the choices sees to both (`NoChoices`), so that no screen has to. A filtered
 * copy is a plain empty list.
 */
export const COMING: never[] = [];

const waysToAskAgain = new WeakMap<readonly unknown[], () => void>();

export function failedList(askAgain: () => void): never[] {
  const list: never[] = [];
  waysToAskAgain.set(list, askAgain);
  return list;
}

export const wayToAskAgain = (list: readonly unknown[]) => waysToAskAgain.get(list);

/** The choices that a request of its own brings: stores, units, people. */
export function useChoices<Row>(
  request: () => Promise<readonly Row[] | null | undefined>,
  keys: readonly unknown[],
  options?: LoadOptions,
): readonly Row[] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's keys, which the linter checks there
  const { data, loading, failure, reload } = useLoad(request, keys, options);
  return useMemo(() => {
    if (data) return data;
    if (loading) return COMING;
    return failure === undefined ? [] : failedList(() => void reload());
  }, [data, loading, failure, reload]);
}
