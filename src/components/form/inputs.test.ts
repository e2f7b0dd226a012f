/*
 * Tests the rules by which presses change a held value, and the check whether a form holds any
 * answer. The first table folds a series of presses through one rule, so each press works on the
 * result of the one before. The second builds a form with a single touched input and asks
 * `isAnswered` about it.
 */
import { check, date, number, pick, question, slider } from './fields';
import { alone, type Id, only, replaceOr, toggle, type WriteRule } from './inputs';
import { isAnswered } from './sending';

/** What the presses, one after the other, make of the value that a form holds. */
const after = (rule: WriteRule, held: unknown, ...presses: Id[]) =>
  presses.reduce<unknown>((value, picked) => rule(value, picked), held);

// In the first row the list grows from undefined to [3], [3, 1] and [3, 1, 2]; the second press on
// 1 then takes it out and leaves [3, 2].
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

// Zero is the delicate value: the number 0 counts for a question or a pick without a rule, but not
// for a tick, a slider or a pick with a rule. A typed '0' is text and counts.
test.each<[what: string, key: string, value: unknown, isAnswer: boolean]>([
  ['a date that was set', 'tarih', '01.02.2024', false],
  ['a tick that was taken out again', 'sigara', 0, false],
  ['a choice that was taken back', 'bilinc', 0, false],
  ['a measure that was put back', 'nabiz', 0, false],
  ['a text that was emptied', 'kilo', '', false],
  ['a zero that was typed', 'kilo', '0', true],
  ['"no" to a question', 'kayip', 0, true],
  ['a choice that scores 0', 'aglama', 0, true],
  ['a tick', 'sigara', 1, true],
])('whether a form with nothing but %s holds an answer', (_what, key, value, isAnswer) => {
  // The two picks differ in their rule: `replaceOr(0)` makes 0 mean "taken back" for 'bilinc',
  // while for 'aglama' 0 is a score.
  const fields = [
    date('tarih', ''),
    check('sigara', ''),
    pick('bilinc', '', [], { rule: replaceOr(0) }),
    slider('nabiz', ''),
    number('kilo', ''),
    question('kayip', ''),
    pick('aglama', '', []),
  ];
  // The key must be in `touched`, because `isAnswered` looks at touched keys alone. 'tarih' is
  // passed as an input to leave aside, so its filled date doesn't count.
  const form = { inputs: { [key]: value }, touched: new Set([key]), change: jest.fn(), fill: jest.fn() };
  expect(isAnswered(fields, form, ['tarih'])).toBe(isAnswer);
});
