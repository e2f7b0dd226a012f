import { useState } from 'react';

/** Ids of ticked or open rows in the order of their presses: a reload never moves a mark to another record. */
export function useIdList() {
  const [ids, setIds] = useState<readonly number[]>([]);
  return {
    ids,
    has: (id: number) => ids.includes(id),
    toggle: (id: number) =>
      setIds((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id])),
    /** Takes the place of all others, or is taken back. */
    choose: (id: number) => setIds((now) => (now.includes(id) ? [] : [id])),
    set: setIds,
    clear: () => setIds([]),
  };
}
