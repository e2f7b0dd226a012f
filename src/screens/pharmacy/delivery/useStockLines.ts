import { useState } from 'react';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, panel, type SortOption, sortBy } from '@/core/service/query';
import { save } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { allRowsOf } from '../queries';
import { toldBy } from '../tellDone';
import { useAsked } from '../useAsked';
import { type BulkDeliveryLine, ofGroups, openedAt, Side } from './orderGroups';

interface Narrowed {
  search?: string;
  sort?: SortOption;
}

const SHORTEST_SEARCH = 2;

const loadLines = (groupIds: readonly number[], storeId: number | undefined, { search, sort }: Narrowed) =>
  allRowsOf<BulkDeliveryLine>(
    'stock/list/orderStockGroupNoBulkDeliveryDetails',
    listBody(
      [
        ofGroups(groupIds),
        openedAt(Side.pharmacy),
        ...(storeId === undefined ? [] : [criterion('depoId', storeId, panel)]),
        ...(search
          ? [
              criterion('depoYerRafSira', `%${search}`, {
                type: 'string',
                operator: 'LIKE',
                isEnum: false,
                filterType: 'filterBar',
              }),
            ]
          : []),
      ],
      sort ? [sort.value] : sortBy('depoYerRafSira'),
      2000,
    ),
  );

/** What the chosen groups need of the store's shelves. The lines are searched or sorted, never both. */
export function useStockLines(groupIds: readonly number[], storeId: number | undefined) {
  const [text, setText] = useState('');
  const [sort, setSort] = useState<SortOption>();
  /** Stays marked in the sheet when the lines have gone back to the order of the shelves. */
  const [marked, setMarked] = useState<SortOption>();
  const lines = useAsked(async (by: Narrowed, before: BulkDeliveryLine[] | undefined, isNewest) => {
    const rows = await loadLines(groupIds, storeId, by);
    if (!by.search || rows.length > 0) return rows;
    if (isNewest()) notice('Uyarı', 'Aranan kayıt bulunamadı');
    return before ?? rows;
  });

  const show = (by: Narrowed = {}) => {
    setText(by.search ?? '');
    setSort(by.sort);
    return lines.ask(by);
  };
  /** Takes one piece off the shelf, or puts it back. How many are off is the service's own count. */
  const move = (way: 'update' | 'delete') => (line: BulkDeliveryLine) =>
    void save(
      () => HttpClient.Post(servicePath`stock/${way}/orderStockGroupNumber/${line.grupStokBilgisi}`),
      toldBy(show),
    );

  return {
    rows: lines.data,
    again: lines.again,
    text,
    sort,
    marked,
    show,
    type: (typed: string) => {
      if (typed === '' || typed.length >= SHORTEST_SEARCH) void show({ search: typed });
      else setText(typed);
    },
    sortBy: (next: SortOption) => {
      setMarked(next);
      if (next.key !== sort?.key) void show({ sort: next });
    },
    raftanIndir: move('update'),
    rafaKaldir: move('delete'),
  };
}

export type StockLines = ReturnType<typeof useStockLines>;
