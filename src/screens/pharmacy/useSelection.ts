import { useState } from 'react';
import { useIdList } from '@/components/widgets/lists/useIdList';

/** Ticked rows in the order of their ticks, and the box that ticks them all; single ticks leave that box as it is. */
export function useSelection() {
  const list = useIdList();
  const [{ all, turn }, setBox] = useState({ all: false, turn: 0 });
  return {
    ...list,
    all,
    /** Changes when the ticks are cleared: as a `key` it also closes the cards. */
    turn,
    toggleAll: (ids: number[]) => {
      setBox({ all: !all, turn });
      list.set(all ? [] : ids);
    },
    clear: () => {
      setBox({ all: false, turn: turn + 1 });
      list.clear();
    },
  };
}

export type Selection = ReturnType<typeof useSelection>;
