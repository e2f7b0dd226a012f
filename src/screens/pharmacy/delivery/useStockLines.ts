import { useRef, useState } from 'react';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, panel, type SortOption, sortBy } from '@/core/service/query';
import { save } from '@/core/service/save';
import { allRowsOf } from '../queries';
import { toldBy } from '../tellDone';
import { useAsked } from '../useAsked';
import { type BulkDeliveryLine, ofGroups, openedAt, Side } from './orderGroups';

interface Narrowed {
  search?: string;
  /** The rest of the search may still be on its way. */
  isTyped?: boolean;
  sort?: SortOption;
}

const SHORTEST_SEARCH = 2;
/** Between two letters of a code. */
const LONGEST_PAUSE = 700;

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
  /** In the search field, until the lines tell what they have been searched for. */
  const [typed, setTyped] = useState<string>();
  /** Stays marked in the sheet when the lines have gone back to the order of the shelves. */
  const [marked, setMarked] = useState<SortOption>();
  const load = async (by: Narrowed) => {
    const rows = await loadLines(groupIds, storeId, by);
    // Half a code finds nothing, and a word about it would take the other half.
    if (rows.length === 0 && by.isTyped) await new Promise((resolve) => setTimeout(resolve, LONGEST_PAUSE));
    return rows;
  };
  const lines = useAsked(load, {
    inPlace: true,
    nothing: (rows, { search }) => rows.length === 0 && Boolean(search) && 'Aranan kayıt bulunamadı',
  });
  const sort = lines.asked?.sort;

  const show = async (by: Narrowed = {}) => {
    const text = by.search ?? '';
    setTyped(text);
    const rows = await lines.ask(by);
    if (rows) setTyped((now) => (now === text ? undefined : now));
    return rows;
  };
  /** From the press until the lines tell of the piece. What is typed meanwhile is looked for afterwards. */
  const moving = useRef<{ search?: string }>(undefined);
  const showMoved = async () => {
    const rows = await lines.again();
    const search = moving.current?.search;
    moving.current = undefined;
    if (search !== undefined) void show({ search, isTyped: true });
    return rows;
  };
  /**
   * Takes one piece off the shelf, or puts it back. How many are off is the service's own count. The line stays where it
   * is: the next press is meant for it, too.
   */
  const move = (way: 'update' | 'delete') => (line: BulkDeliveryLine) =>
    void save(
      async () => {
        moving.current = {};
        return HttpClient.Post(servicePath`stock/${way}/orderStockGroupNumber/${line.grupStokBilgisi}`);
      },
      { ...toldBy(showMoved), lost: undefined, refused: showMoved },
    );

  return {
    rows: lines.data,
    failure: lines.failure,
    retry: lines.retry,
    again: lines.again,
    text: typed ?? lines.asked?.search ?? '',
    sort,
    marked,
    show,
    type: (text: string) => {
      setTyped(text);
      const search = text === '' || text.length >= SHORTEST_SEARCH ? text : undefined;
      if (moving.current) moving.current = { search };
      else if (search !== undefined) void show({ search, isTyped: true });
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
