/*
 * Runs the write rules through series of presses, each starting from the value that the press
 * before it left, and compares the last result.
 */
import { alone, type Id, only, replaceOr, toggle, type WriteRule } from './inputs';

/** What the presses, one after the other, make of the value that a form holds. */
const after = (rule: WriteRule, held: unknown, ...presses: Id[]) =>
  presses.reduce<unknown>((value, picked) => rule(value, picked), held);

// With `alone(1)`, pressing 5 turns [1] into [1, 5]; pressing 1 then finds it held and gives [].
// With `yields`, the same 5 drops the 1 at once and leaves [5].
test.each<[rule: string, WriteRule, held: unknown, presses: Id[], expected: unknown]>([
  ['a list keeps the order of its picks', toggle, undefined, [3, 1, 2, 1], [3, 2]],
  ['codes of a stored record count by their ids', toggle, [{ id: 4, adi: 'Dört' }], [5, 4], [5]],
  ['a second press takes a choice back', replaceOr(0), null, [7, 7], 0],
  ['a list of one changes its entry and never loses it', only, [2], [3, 3], [3]],
  ['"normal" drops all findings', alone(1), [3, 7], [1], [1]],
  ['"normal" stays beside a later finding, and empties the list', alone(1), [1], [5, 1], []],
  ['"normal" gives way to a finding', alone(1, { yields: true }), [1], [5, 6], [5, 6]],
  ['a finding that is taken out leaves "normal" as it is', alone(1, { yields: true }), [1, 5], [5], [1]],
])('%s', (_name, rule, held, presses, expected) => {
  expect(after(rule, held, ...presses)).toEqual(expected);
});
