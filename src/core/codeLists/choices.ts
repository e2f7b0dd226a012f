import type { Loaded } from '@/core/service/useLoad';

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

/** For a picker whose choices come by a request of their own: `choicesOf(useLoad(loadStores, []))`. */
export function choicesOf<Row>({
  data,
  loading,
  failure,
  retry,
}: Omit<Loaded<readonly Row[] | null | undefined>, 'setData'>): readonly Row[] | undefined {
  if (data) return data;
  if (loading) return COMING;
  return failure === undefined ? undefined : failedList(() => void retry());
}
