import { isValidElement, type ReactElement } from 'react';
import type { EnumItem } from '@/core/records/person';

type Cell = string | number | null | undefined | ReactElement;

/** Written as a method, so that readers of all kinds of record fit into one table. */
type Reader<Row> = { read(row: Row, codes: readonly EnumItem[]): Cell }['read'];

/** Caption (a text key or a finished text) -> what a row shows below it. */
export type Columns<Row> = Readonly<Record<string, Reader<Row>>>;

export interface TableDef<Row> {
  columns: Columns<Row>;
  /** Shares of the width, in the order of the columns. */
  widths?: readonly number[];
  /** The cells' texts stand in their middle. */
  centred?: boolean;
  /** The code list that the columns read names from; they fill in when it arrives. */
  codes?: string;
}

/** The service may send a record or a list where a text is expected: the cell then stays blank. */
function drawn(cell: Cell) {
  if (isValidElement(cell)) return () => cell;
  return typeof cell === 'string' || Number.isFinite(cell) ? cell : undefined;
}

/** What a `CustomList` shows of the records. */
export function asTable<Row>(
  { columns, widths, centred, codes = '' }: TableDef<Row>,
  rows: readonly Row[],
  lists: Readonly<Record<string, readonly EnumItem[]>> = {},
) {
  const captions = Object.keys(columns);
  return {
    header: Object.fromEntries(captions.map((caption) => [caption, caption])),
    data: rows.map((row) => {
      const cells = Object.fromEntries(
        Object.entries(columns).map(([caption, read]) => [caption, drawn(read(row, lists[codes] ?? []))]),
      );
      // A press stays its record's while rows come and go. It is no cell.
      return Object.defineProperty(cells, 'id', { value: (row as { id?: unknown }).id });
    }),
    centred,
    cellFlexes: widths && Object.fromEntries(captions.map((caption, at) => [caption, widths[at] ?? 1])),
  };
}
