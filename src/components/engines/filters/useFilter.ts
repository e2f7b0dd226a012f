import { type ReactNode, useState } from 'react';
import { today } from '@/core/records/dates';
import { useDay } from '@/core/state/clock';

interface Setting<Filter> {
  /** What the user has set; the rest is worked out whenever the filter is read, so that "today" is the present day. */
  set: Partial<Filter>;
  /** Whether the proposal counts. */
  proposed: boolean;
}

/** Some members of a filter, in the order in which they were set. */
const pick = <Filter extends object>(
  { set }: Setting<Filter>,
  wanted: (name: keyof Filter, value: unknown) => boolean,
) =>
  Object.fromEntries(
    Object.entries(set).filter(([name, value]) => wanted(name as keyof Filter, value)),
  ) as Partial<Filter>;

/**
 * The filter of a list in two states: as the user is editing it, which only the filter's own sheet can see, and as the
 * list uses it: `applied`.
 */
export function useFilter<Filter extends object>(
  /** What holds unless the user sets it. Gets the day on which the list was opened. */
  initial: (opened: string) => Filter,
  /** Set in the filter from the start, but nothing that the list uses before it is applied. */
  proposal?: (opened: string) => Partial<Filter>,
) {
  const [opened] = useState(today);
  useDay();
  const [state, setState] = useState(() => {
    const applied: Setting<Filter> = { set: {}, proposed: false };
    const edited = proposal ? { set: {}, proposed: true } : applied;
    return { edited, applied, turn: 0, changes: 0 };
  });
  const read = ({ set, proposed }: Setting<Filter>): Filter => {
    const unset = Object.entries({ ...initial(opened), ...(proposed && proposal?.(opened)) });
    return { ...Object.fromEntries(unset.filter(([name]) => !(name in set))), ...set } as Filter;
  };
  return {
    /** Draws the sheet, with what is being edited in it. */
    inSheet: (draw: (edited: Filter) => ReactNode) => draw(read(state.edited)),
    get applied() {
      return read(state.applied);
    },
    /** Whether the list asks for anything else than from the start. */
    get narrowed() {
      const start = initial(opened);
      return Object.entries(read(state.applied)).some(
        ([name, value]) => JSON.stringify(value) !== JSON.stringify(start[name as keyof Filter]),
      );
    },
    /** Changes with every apply, also when nothing was edited: a key for `useLoad`. On a new day `useFresh` asks. */
    turn: state.turn,
    /** Changes with an apply that follows an edit. */
    changes: state.changes,
    /** What was edited last stands last among the filter's members. */
    edit: (change: Partial<Filter>) =>
      setState((now) => {
        const others = pick(now.edited, (name, value) => !(name in change) || change[name] === value);
        return { ...now, edited: { ...now.edited, set: { ...others, ...change } } };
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
      setState((now) => ({
        ...now,
        applied: { ...now.applied, set: { ...now.applied.set, ...change } },
        turn: now.turn + 1,
      })),
    /** For filter sheets that open with what is applied: with all of it, or with these members. */
    reset: (...names: (keyof Filter)[]) =>
      setState((now) => {
        if (names.length === 0) return { ...now, edited: now.applied };
        const isNamed = (name: keyof Filter) => names.includes(name);
        const set = { ...pick(now.edited, (name) => !isNamed(name)), ...pick(now.applied, isNamed) };
        return { ...now, edited: { ...now.edited, set } };
      }),
  };
}
