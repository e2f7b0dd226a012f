/*
 * Checks how `noteOver` merges the newest saved note with the user's text, given one or more texts
 * that the record may have held before.
 */
import { noteOver } from './noteOver';

// With two earlier texts the closer one counts: 'A\nB\nC' shares two lines with 'A\nB', so just C
// and D are new.
test.each<[string, newest: string, before: string[], now: string, string]>([
  ['the colleague’s text stands first', 'A', [''], 'B', 'A\nB'],
  ['the same text stands there once', 'A\nC', [''], 'A', 'A\nC'],
  ['a third physician’s text stays as well', 'A\nC', ['A'], 'A\nB', 'A\nC\nB'],
  ['what a colleague has corrected stays so', 'A1', ['A'], 'A\nB', 'A1\nB'],
  ['what the user takes out is gone', 'A\nB\nC', ['A\nB'], 'B', 'B\nC'],
  ['an answer is kept with its question', 'Ateş:\nYok', [''], 'Alerji:\nYok', 'Ateş:\nYok\nAlerji:\nYok'],
  ['what has been sent may be there', 'A\nB\nC', ['A', 'A\nB'], 'A\nB\nD', 'A\nB\nC\nD'],
  ['or may not', 'A\nC', ['A', 'A\nB'], 'A\nB', 'A\nC\nB'],
  ['and can be taken back', 'A\nB', ['A', 'A\nB'], 'A', 'A'],
])('of a note that two physicians have written, %s', (_case, newest, before, now, saved) => {
  expect(noteOver(newest, before, now)).toBe(saved);
});
