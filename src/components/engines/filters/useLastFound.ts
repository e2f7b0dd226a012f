import { useRef } from 'react';
import type { usePages } from '@/core/service/usePages';

type Pages<Row> = Pick<ReturnType<typeof usePages<Row>>, 'data' | 'failure'>;

/**
 * What a list has found last. It stays until another question has its answer, but not when too little is left to ask for,
 * and not when it is outdated: then the same question has failed.
 */
export function useLastFound<Row>({ data, failure }: Pages<Row>, question: unknown, ready: boolean) {
  const identity = JSON.stringify(question);
  const last = useRef({ data, identity });
  const isOutdated = failure !== undefined && last.current.identity === identity;
  if (data || !ready || isOutdated) last.current = { data, identity };
  return last.current.data;
}
