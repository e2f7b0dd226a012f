import { useState } from 'react';
import { useIdList } from '@/components/widgets/lists/useIdList';

/**
 * Ticked rows in the order of their ticks, and the box that ticks them all; single ticks leave that box as it is. When
 * the ticks are cleared the open cards close, too.
 */
export function useSelection() {
  const list = useIdList();
  const open = useIdList();
  const [all, setAll] = useState(false);
  return {
    ...list,
    all,
    opening: open.opening,
    toggleAll: (ids: number[]) => {
      setAll(!all);
      list.set(all ? [] : ids);
    },
    clear: () => {
      setAll(false);
      list.clear();
      open.clear();
    },
  };
}

export type Selection = ReturnType<typeof useSelection>;
