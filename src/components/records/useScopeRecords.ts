import { useRef } from 'react';
import { useReloadOnFocus } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { criterion, type FilterItem, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { useLoad } from '@/core/service/useLoad';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import type { ScopeRequest } from '../ScopeTabView';
import type { LoadedRows } from './RecordList';

/** How the records of a scope are asked for. */
export interface ScopeQuery {
  path: string | ((ids: OpenPatientIds) => string | false | undefined);
  /** The newest first unless told otherwise. */
  sort?: SortOrder[];
  /** How many come at a time. */
  limit?: number;
  /** What the scope's criterion carries besides. */
  criterion?: Partial<FilterItem>;
  /** What the query carries besides; some lists want its criteria twice. */
  beside?: Record<string, unknown> | ((filter: FilterItem[]) => Record<string, unknown>);
}

/**
 * The records of one scope, loaded when they are first shown and each time their screen comes back into view. Those that
 * have been asked for by `loadNext` come again with the rest.
 */
export function useScopeRecords<Row>(
  { path, sort = sortBy('id', 'DESC'), limit = 10, criterion: extras, beside }: ScopeQuery,
  { property, value }: ScopeRequest,
): LoadedRows<Row> {
  const ids = usePatientIds();
  const address = (typeof path === 'string' ? path : path(ids)) || undefined;
  const ready = address !== undefined && value !== undefined;
  const wanted = useRef(limit);
  const { data, ...loaded } = useLoad(
    async () => {
      const filter = [criterion(property, value, extras)];
      const asked = wanted.current;
      const body = listBody(filter, sort, asked, typeof beside === 'function' ? beside(filter) : beside);
      const { data: rows, count } = (await HttpClient.Post<Row[]>(address ?? '', body)).data;
      // Rows that are there already stay rather than give way to an answer without a list.
      if (!Array.isArray(rows)) throw new Error(`${address} sent no list`);
      return { rows, isWhole: rows.length < asked || rows.length === count };
    },
    [address, property, value],
    { ready },
  );
  useReloadOnFocus(loaded.reload);
  const hasMore = data !== undefined && !data.isWhole && !loaded.loading;
  const loadNext = () => {
    wanted.current = (data?.rows.length ?? 0) + limit;
    void loaded.reload();
  };
  return {
    ...loaded,
    data: data?.rows,
    // Before the open patient's record is there, nobody can say that there are none.
    loading: loaded.loading || !ready,
    loadNext: hasMore ? loadNext : undefined,
  };
}
