import { useMemo, useRef, useState } from 'react';
import { inDoubt, isChanged, laidOver } from '@/core/records/changes';
import { filterMembers } from '@/core/service/nulls';
import type { FormItemDescriptor } from './fields';
import type { Inputs, WriteRule } from './inputs';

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
  /** What the user's changes are told by: `stored`, until something has been sent. */
  compared: Inputs;
  /** The names of what the user has picked or typed since the last save. */
  touched: ReadonlySet<string>;
  /** Whether the user has changed an input, and so the record is to hold it as it stands on the screen, or in `sent`. */
  isChanged: (key: string, sent?: Inputs) => boolean;
  /**
   * What the form would hold had it begun with the newest record: that with the user's changes, and all that is worked out
   * from them. The `fields` tell how their lists are written.
   */
  over: (newest: Inputs, fields?: readonly FormItemDescriptor[]) => Inputs;
  /** What the form holds has been saved: the next change is compared with it. Called by `save`, which is given the form. */
  saved: () => void;
  /** It may have been, or what another form has sent of it: the answer got lost. */
  maybeSaved: (sent?: Inputs) => void;
}

/** A list that several fields write in different ways has no single rule. */
function rulesOf(fields: readonly FormItemDescriptor[]): Record<string, WriteRule | undefined> {
  const rules: Record<string, WriteRule | undefined> = {};
  for (const field of fields)
    if (field.kind === 'pick')
      rules[field.key] = field.key in rules && rules[field.key] !== field.rule ? undefined : field.rule;
  return rules;
}

/**
 * The one record that a form's fields read and write. Totals, bands and other derived values are worked out from it
 * by `derive` at each drawing and are kept nowhere.
 */
export function useFormState(
  start: () => Inputs,
  derive?: (inputs: Inputs) => Inputs,
  /** The form that has begun the change, where it goes on from another one. */
  begun?: Pick<HeldForm, 'stored' | 'compared'>,
  /** How the inputs are saved: the form may keep what its user has taken back. */
  savedOf = (inputs: Inputs, _stored: Inputs) => inputs,
): HeldForm {
  const [held, setHeld] = useState(start);
  const [stored, setStored] = useState(begun?.stored ?? held);
  const [compared, setCompared] = useState(begun?.compared ?? stored);
  const touched = useRef(new Set<string>());
  const inputs = useMemo(() => ({ ...held, ...derive?.(held) }), [held, derive]);
  const toSave = () => ({
    ...held,
    ...filterMembers(savedOf(inputs, stored), (key, value) => value !== inputs[key]),
  });
  const latest = useRef(toSave);
  latest.current = toSave;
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
      setCompared(filled);
      return untouched.length === Object.keys(patch).length;
    },
    saved() {
      touched.current.clear();
      setCompared(latest.current());
    },
    maybeSaved(sent: Inputs = latest.current()) {
      setCompared((before) => inDoubt(before, sent));
    },
  }));
  const over = (newest: Inputs, fields: readonly FormItemDescriptor[] = []) => {
    const merged = laidOver(newest, compared, toSave(), rulesOf(fields));
    return { ...merged, ...derive?.(merged) };
  };
  return {
    inputs,
    stored,
    compared,
    touched: touched.current,
    isChanged: (key, sent = inputs) => isChanged(compared[key], sent[key]),
    over,
    ...actions,
  };
}
