import { useState } from 'react';
import { useIdList } from '@/components/widgets/lists/useIdList';

/**
 * Ticked rows in the order of their ticks, and the box that ticks them all; single ticks leave that box as it is. When
 * the ticks are cleared the open cards close, too.
 */
export function useSelection() {
  const list = useIdList();
  const open = useIdList();
  /** What the box has ticked: it doesn't speak for rows that have come to view since. */
  const [all, setAll] = useState<readonly number[]>([]);
  const isAll = (ids: readonly number[]) => ids.length > 0 && ids.every((id) => all.includes(id));
  return {
    ...list,
    isAll,
    opening: open.opening,
    toggleAll: (ids: readonly number[]) => {
      const ticked = isAll(ids) ? [] : ids;
      setAll(ticked);
      list.set(ticked);
    },
    /** Takes the ticks out of these rows alone. */
    release: (ids: readonly number[]) => {
      const others = (now: readonly number[]) => now.filter((id) => !ids.includes(id));
      setAll(others);
      list.set(others);
    },
    clear: () => {
      setAll([]);
      list.clear();
      open.clear();
    },
  };
}

export type Selection = ReturnType<typeof useSelection>;
