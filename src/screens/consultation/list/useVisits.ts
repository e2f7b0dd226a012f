import { useRef } from 'react';
import { listPage, type Page, usePages } from '@/core/service/usePages';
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
        const query = { filter: criteria.current, limit: pageSize, sort };
        const found = await listPage<VisitRow>('polyclinic/list/records', query, page);
        rows.push(...found.rows.filter(shows));
        if (!found.next || rows.length >= pageSize) return { ...found, rows };
      }
    },
    [criteria.current, turn],
    { ready: criteria.current !== undefined },
  );

  const latest = useRef(data);
  if (data) latest.current = data;
  return { ...pages, found: latest.current };
}
