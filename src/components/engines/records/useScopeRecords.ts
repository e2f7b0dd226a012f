import { useRef } from 'react';
import { useFresh } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { criterion, type FilterItem, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { bodyOf, type Loaded } from '@/core/service/useLoad';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import type { ScopeRequest } from './ScopeTabView';
import { usePatientLoad } from './usePatientLoad';

/** How the records of a scope are asked for. */
export interface ScopeQuery {
  path: string | ((ids: OpenPatientIds) => string | false | undefined);
  /** The newest first unless told otherwise. */
  sort?: SortOrder[];
  /** How many come at a time. */
  limit?: number;
  /** What the scope's criterion carries besides. */
  criterion?: Partial<FilterItem>;
  /** Where "Bu Birim" is asked for in another way: with its own `criterion`, or `unpaged`, by the filter alone. */
  ofUnit?: { criterion?: Partial<FilterItem>; unpaged?: boolean };
  /** What the query carries besides; some lists want its criteria twice. */
  beside?: Record<string, unknown> | ((filter: FilterItem[]) => Record<string, unknown>);
  /** A successful answer without a list leaves the rows that are there, in place of emptying them. */
  keepsRows?: boolean;
  /** Records that nothing changes from here aren't asked for again at a return. */
  loadsOnce?: boolean;
}

export interface LoadedRows<Row> extends Omit<Loaded<Row[]>, 'setData'> {
  /** There are more than these. */
  loadNext?: () => void;
}

/** For rows that come in whatever order the service has them. */
function newestFirst<Row>(rows: readonly Row[]): Row[] {
  const idOf = (row: Row) => Number((row as { id?: unknown }).id ?? 0);
  return [...rows].sort((one, other) => idOf(other) - idOf(one));
}

/**
 * The records of one scope, loaded when they are first shown and each time their screen comes back into view. Those that
 * have been asked for by `loadNext` come again with the rest.
 */
export function useScopeRecords<Row>(
  {
    path,
    sort = sortBy('id', 'DESC'),
    limit = 10,
    criterion: extras,
    ofUnit,
    beside,
    keepsRows,
    loadsOnce,
  }: ScopeQuery,
  { property, value }: ScopeRequest,
): LoadedRows<Row> {
  const ids = usePatientIds();
  const address = (typeof path === 'string' ? path : path(ids)) || undefined;
  const ready = address !== undefined && value !== undefined;
  const wanted = useRef(limit);
  // biome-ignore lint/correctness/useExhaustiveDependencies: path and scope tell one list from another
  const { data, ...loaded } = usePatientLoad(
    async (): Promise<{ rows: Row[]; isWhole: boolean }> => {
      const own = property === 'birimSevk.id' ? ofUnit : undefined;
      const filter = [criterion(property, value, own?.criterion ?? extras)];
      const asked = wanted.current;
      const body = own?.unpaged
        ? { filter }
        : listBody(filter, sort, asked, typeof beside === 'function' ? beside(filter) : beside);
      const { data: rows, count } = await bodyOf(HttpClient.Post<Row[]>(address ?? '', body));
      if (!Array.isArray(rows)) return keepsRows && data ? data : { rows: [], isWhole: true };
      return {
        rows: own?.unpaged ? newestFirst(rows) : rows,
        isWhole: own?.unpaged || rows.length < asked || rows.length === count,
      };
    },
    [address, property, value],
    ready,
  );
  useFresh(loaded.reload, loadsOnce ? 'none' : 'all');
  const hasMore = data !== undefined && !data.isWhole && !loaded.loading;
  const loadNext = () => {
    wanted.current = (data?.rows.length ?? 0) + limit;
    void loaded.reload();
  };
  return {
    ...loaded,
    data: data?.rows,
    loadNext: hasMore ? loadNext : undefined,
  };
}
