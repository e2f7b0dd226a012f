import { useRef } from 'react';
import { HttpClient } from '@/core/service/client';
import { type Page, usePages } from '@/core/service/usePages';
import { criteriaOf, type VisitFilter, type VisitList, type VisitRow } from './visits';

/**
 * What the filter finds; each new `turn` asks anew. The rows stay until others arrive, also when the filter asks for
 * nothing.
 */
export function useVisits(list: VisitList, filter: VisitFilter, turn: number) {
  const { pageSize, sort, shows } = list;
  const criteria = useRef<ReturnType<typeof criteriaOf>>(undefined);
  criteria.current = criteriaOf(list, filter) ?? criteria.current;

  const { data, ...pages } = usePages(
    async (first): Promise<Page<VisitRow>> => {
      const rows: VisitRow[] = [];
      // A page of which some rows aren't shown here is filled up from the next ones.
      for (let page = first; ; page++) {
        const { data: answer } = await HttpClient.Post<VisitRow[] | null>('polyclinic/list/records', {
          filter: criteria.current,
          page,
          start: pageSize * (page - 1),
          limit: pageSize,
          sort,
        });
        const found = answer.data ?? [];
        rows.push(...found.filter(shows));
        const count = answer.count ?? found.length;
        if (!list.pages || found.length < pageSize) return { rows, count };
        if (rows.length >= pageSize) return { rows, count, next: page + 1 };
      }
    },
    [criteria.current, turn],
    { ready: criteria.current !== undefined },
  );

  const latest = useRef(data);
  if (data) latest.current = data;
  return { ...pages, found: latest.current };
}
