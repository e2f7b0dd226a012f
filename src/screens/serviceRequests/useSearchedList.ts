import { useRef } from 'react';
import type { Answer } from '@/core/service/envelope';
import { dataOf, useLoad } from '@/core/service/useLoad';

/** A list that the service searches. The rows found before stay until the newest answer is there, or has failed. */
export function useSearchedList<Row>(
  request: (text: string) => Promise<Answer<Row[]>>,
  keys: readonly unknown[] = [],
) {
  const text = useRef('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names the keys
  const list = useLoad(() => dataOf(request(text.current)), keys);
  const search = (next: string) => {
    if (next === text.current) return;
    text.current = next;
    void list.reload();
  };
  return { ...list, data: list.failure === undefined ? list.data : undefined, search };
}
