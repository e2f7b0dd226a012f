import { useState } from 'react';

/** The filter of a list in two states: as the user is editing it, and as the list uses it. */
export function useFilter<Filter extends object>(
  initial: () => Filter,
  /** Set in the filter from the start, but nothing that the list uses before it is applied. */
  proposal?: Partial<Filter>,
) {
  const [state, setState] = useState(() => {
    const filter = initial();
    return { edited: proposal ? { ...filter, ...proposal } : filter, applied: filter, turn: 0, changes: 0 };
  });
  return {
    edited: state.edited,
    applied: state.applied,
    /** Changes with every apply, also when nothing was edited: a key for `useLoad`. */
    turn: state.turn,
    /** Changes with an apply that follows an edit. */
    changes: state.changes,
    /** What was edited last stands last among the filter's members. */
    edit: (change: Partial<Filter>) =>
      setState((now) => {
        const others = Object.entries(now.edited).filter(([name]) => !(name in change));
        return { ...now, edited: { ...Object.fromEntries(others), ...change } as Filter };
      }),
    apply: () =>
      setState((now) => ({
        ...now,
        applied: now.edited,
        turn: now.turn + 1,
        changes: now.edited === now.applied ? now.changes : now.changes + 1,
      })),
    /** Narrows the list beside the filter, which keeps what is being edited in it. */
    narrow: (change: Partial<Filter>) =>
      setState((now) => ({ ...now, applied: { ...now.applied, ...change }, turn: now.turn + 1 })),
    /** For lists whose filter sheet opens with what is applied. */
    reset: () => setState((now) => ({ ...now, edited: now.applied })),
  };
}
