import { useMemo, useRef, useState } from 'react';
import type { Inputs } from './inputs';

export interface FormState {
  /** Everything the form holds, derived values included. */
  inputs: Inputs;
  /** What it came with: the record and late answers. A value that is still the same is neither checked nor rewritten. */
  stored?: Inputs;
  /** What the user picks or types. */
  change: (patch: Inputs) => void;
  /**
   * Answers that arrive while the form is in use. They never replace what the user has picked or typed; tells
   * whether all of them were taken.
   */
  fill: (patch: Inputs) => boolean;
}

export interface HeldForm extends FormState {
  /** The names of what the user has picked or typed. */
  touched: ReadonlySet<string>;
}

/**
 * The one record that a form's fields read and write. Totals, bands and other derived values are worked out from it
 * by `derive` at each drawing and are kept nowhere.
 */
export function useFormState(start: () => Inputs, derive?: (inputs: Inputs) => Inputs): HeldForm {
  const [held, setHeld] = useState(start);
  const [stored, setStored] = useState(held);
  const touched = useRef(new Set<string>());
  const [actions] = useState(() => ({
    change(patch: Inputs) {
      for (const key of Object.keys(patch)) touched.current.add(key);
      setHeld((now) => ({ ...now, ...patch }));
    },
    fill(patch: Inputs) {
      const untouched = Object.entries(patch).filter(([key]) => !touched.current.has(key));
      const filled = (now: Inputs) => ({ ...now, ...Object.fromEntries(untouched) });
      setHeld(filled);
      setStored(filled);
      return untouched.length === Object.keys(patch).length;
    },
  }));
  const inputs = useMemo(() => ({ ...held, ...derive?.(held) }), [held, derive]);
  return { inputs, stored, touched: touched.current, ...actions };
}
