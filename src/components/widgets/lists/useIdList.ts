import { useCallback, useState } from 'react';

/**
 * Ids of ticked or open rows in the order of their presses: a reload never moves a mark to another record. Rows without
 * an id stand for themselves.
 */
export function useIdList<Id = number>() {
  const [ids, setIds] = useState<readonly Id[]>([]);
  const toggle = useCallback(
    (id: Id) => setIds((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id])),
    [],
  );
  return {
    ids,
    has: (id: Id) => ids.includes(id),
    toggle,
    /** For the `TickCard`s of a long list: out of sight, a card would forget that it is open. */
    opening: (id: Id) => ({ open: ids.includes(id), toggle: () => toggle(id) }),
    /** Takes the place of all others, or is taken back. */
    choose: (id: Id) => setIds((now) => (now.includes(id) ? [] : [id])),
    set: setIds,
    clear: () => setIds([]),
  };
}

export type IdList = ReturnType<typeof useIdList<number>>;
