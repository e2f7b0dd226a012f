import type { Choice } from '@/components/engines/filters/RecordFilter';
import { choicesOf } from '@/core/codeLists';
import { HttpClient } from '@/core/service/client';
import {
  criterion,
  type FilterItem,
  type ListQuery,
  listBody,
  panel,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { wholeList } from '@/core/service/wholeList';

export const idsIn = (records: readonly Choice[]) => records.map(({ id }) => id);

/** Names rows that have no ids: by `tell`, and by how many before them bear the same name. */
export function namesOf<Row>(rows: readonly Row[], tell: (row: Row) => string): string[] {
  const counts = new Map<string, number>();
  return rows.map((row) => {
    const name = tell(row);
    const before = counts.get(name) ?? 0;
    counts.set(name, before + 1);
    return `${name}/${before}`;
  });
}

/** Takes in the records of any of these ids; nothing while there are none. */
export const among = (property: string, ids: readonly number[], extras: Partial<FilterItem> = panel) =>
  ids.length > 0 && criterion(property, ids, { operator: 'IN', ...extras });

/** The criteria that are set, numbered by their places; those that aren't may keep a number free. */
export const numbered = (entries: readonly (FilterItem | false | undefined)[], countEmpty = false) =>
  entries
    .filter((entry) => countEmpty || entry)
    .flatMap((entry, at): FilterItem[] => (entry ? [{ ...entry, index: at + 1 }] : []));

export const rowsOf = async <Row>(path: string, body: ListQuery): Promise<Row[]> =>
  (await dataOf(HttpClient.Post<Row[] | null>(path, body))) ?? [];

/** For lists in which no row may be missed; `rowsOf` brings the first page, to choose from. */
export const allRowsOf = async <Row>(path: string, body: ListQuery): Promise<Row[]> =>
  (await wholeList<Row>(path, body)) ?? [];

export const storeKind = (kind: number, index: number) =>
  criterion('depoTuru', kind, { index, type: `${ZUVIK_ENUM}StokDepoTuru`, isEnum: true, ...panel });

export const loadStores = (filter: FilterItem[]) =>
  rowsOf<Choice>('system/list/stockWarehouse', listBody(filter, sortBy('id'), 500));

const MAIN_STORE = 1;

/** The stores that deliver to the wards. */
export const useMainStores = (ready = true) =>
  choicesOf(useLoad(() => loadStores([storeKind(MAIN_STORE, 1)]), [], { ready, overlay: true }));

/** All records of a short or long list of definitions. */
export const useDefinitions = (path: string) =>
  choicesOf(
    useLoad(() => rowsOf<Choice>(path, { page: 1, start: 0, limit: 20000, sort: sortBy('id') }), [path], {
      overlay: true,
    }),
  );
