import { useRef } from 'react';
import { HttpClient } from '@/core/service/client';
import { useLoad } from '@/core/service/useLoad';
import { criteriaOf, type VisitFilter, type VisitList, type VisitRow } from './visits';

interface Pages {
  rows: VisitRow[];
  /** Of all that match, as the service counts them. */
  count: number;
  page: number;
  isLast: boolean;
}

const none: Pages = { rows: [], count: 0, page: 0, isLast: false };

/**
 * What the filter finds, page by page; each new `turn` asks anew. The rows stay until others arrive, also when the
 * filter asks for nothing.
 */
export function useVisits(list: VisitList, filter: VisitFilter, turn: number) {
  const { pageSize, sort, shows } = list;
  const criteria = useRef<ReturnType<typeof criteriaOf>>(undefined);
  criteria.current = criteriaOf(list, filter) ?? criteria.current;

  const { data, loading, failure, reload } = useLoad(
    async (): Promise<Pages> => {
      let { rows, page, count, isLast } = data ?? none;
      const wanted = rows.length + pageSize;
      // A page of which some rows aren't shown here is filled up from the next ones.
      do {
        page += 1;
        const { data: answer } = await HttpClient.Post<VisitRow[] | null>('polyclinic/list/records', {
          filter: criteria.current,
          page,
          start: pageSize * (page - 1),
          limit: pageSize,
          sort,
        });
        const found = answer.data ?? [];
        rows = [...rows, ...found.filter(shows)];
        count = answer.count ?? found.length;
        isLast = !list.pages || found.length < pageSize;
      } while (!isLast && rows.length < wanted);
      return { rows, page, count, isLast };
    },
    [criteria.current, turn],
    { ready: criteria.current !== undefined },
  );

  const latest = useRef(data);
  if (data) latest.current = data;
  return {
    found: latest.current,
    loading,
    failure,
    reload,
    loadNext: data && !data.isLast ? reload : undefined,
  };
}
