import { useState } from 'react';

/**
 * The ticks of a table, kept by record id, so that a reload never moves one to another record.
 * `<CustomList isCheckBox data={rows} {...ticks.list} />`; `ticks.rows` are the ticked records.
 */
export function useTickedRows<Row extends { id: unknown }>(
  data: readonly Row[] | null | undefined,
  /** Usually a tick replaces the one before. */
  { several = false } = {},
) {
  const [ids, setIds] = useState<readonly unknown[]>([]);
  const all = data ?? [];
  const checkedList = all.flatMap((row, index) => (ids.includes(row.id) ? [index] : []));
  return {
    rows: checkedList.map((index) => all[index] as Row),
    clear: () => setIds([]),
    list: {
      checkedList,
      onCheckboxValueChange: ({ index, newValue }: { index: number; newValue: boolean }) => {
        const id = all[index]?.id;
        const others = several ? ids.filter((other) => other !== id) : [];
        setIds(newValue ? [...others, id] : others);
      },
    },
  };
}
