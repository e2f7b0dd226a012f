import { useReloadOnFocus } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { criterion, type FilterItem, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { dataOf, type Loaded, useLoad } from '@/core/service/useLoad';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import type { ScopeRequest } from '../ScopeTabView';

/** How the records of a scope are asked for. */
export interface ScopeQuery {
  path: string | ((ids: OpenPatientIds) => string | false | undefined);
  /** The newest first unless told otherwise. */
  sort?: SortOrder[];
  limit?: number;
  /** What the scope's criterion carries besides. */
  criterion?: Partial<FilterItem>;
  /** What the query carries besides; some lists want its criteria twice. */
  beside?: Record<string, unknown> | ((filter: FilterItem[]) => Record<string, unknown>);
}

/** The records of one scope, loaded when they are first shown and each time their screen comes back into view. */
export function useScopeRecords<Row>(
  { path, sort = sortBy('id', 'DESC'), limit = 10, criterion: extras, beside }: ScopeQuery,
  { property, value }: ScopeRequest,
): Loaded<Row[]> {
  const ids = usePatientIds();
  const address = (typeof path === 'string' ? path : path(ids)) || undefined;
  const ready = address !== undefined && value !== undefined;
  const loaded = useLoad(
    async () => {
      const filter = [criterion(property, value, extras)];
      const body = listBody(filter, sort, limit, typeof beside === 'function' ? beside(filter) : beside);
      const rows = await dataOf(HttpClient.Post<Row[]>(address ?? '', body));
      // Rows that are there already stay rather than give way to an answer without a list.
      if (!Array.isArray(rows)) throw new Error(`${address} sent no list`);
      return rows;
    },
    [address, property, value],
    { ready },
  );
  useReloadOnFocus(loaded.reload);
  // Before the open patient's record is there, nobody can say that there are none.
  return { ...loaded, loading: loaded.loading || !ready };
}
