import type { ReactElement } from 'react';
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
  /** The code list that the columns read names from; they fill in when it arrives. */
  codes?: string;
}

/** What a `CustomList` shows of the records. */
export function asTable<Row>(
  { columns, widths, codes = '' }: TableDef<Row>,
  rows: readonly Row[],
  lists: Readonly<Record<string, readonly EnumItem[]>> = {},
) {
  const captions = Object.keys(columns);
  return {
    header: Object.fromEntries(captions.map((caption) => [caption, caption])),
    data: rows.map((row) =>
      Object.fromEntries(
        Object.entries(columns).map(([caption, read]) => {
          const cell = read(row, lists[codes] ?? []);
          return [caption, cell && typeof cell === 'object' ? () => cell : cell];
        }),
      ),
    ),
    cellFlexes: widths && Object.fromEntries(captions.map((caption, at) => [caption, widths[at] ?? 1])),
  };
}
