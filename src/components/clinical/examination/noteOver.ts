const linesOf = (text: string) => (text ? text.split(/\r?\n/) : []);

/** How many lines the two have in common from their beginnings on. */
function sharedLines(one: readonly string[], other: readonly string[]): number {
  const end = one.findIndex((line, index) => line.trim() !== other[index]?.trim());
  return end < 0 ? one.length : end;
}

/** Whether the lines hold the others, one after the other. */
const holds = (lines: readonly string[], others: readonly string[]) =>
  others.length === 0 || lines.some((_line, at) => sharedLines(others, lines.slice(at)) === others.length);

/** Which of the lines `before` are still there, and what has been written above each of them and below the last. */
interface Rewriting {
  kept: readonly boolean[];
  written: readonly (readonly string[])[];
}

function rewritingOf(before: readonly string[], now: readonly string[]): Rewriting {
  let [from, at, length] = [0, 0, 0];
  for (const one of before.keys())
    for (const other of now.keys()) {
      const shared = sharedLines(before.slice(one), now.slice(other));
      if (shared > length) [from, at, length] = [one, other, shared];
    }
  if (length === 0) return { kept: before.map(() => false), written: [now, ...before.map(() => [])] };
  const above = rewritingOf(before.slice(0, from), now.slice(0, at));
  const below = rewritingOf(before.slice(from + length), now.slice(at + length));
  const same = before.slice(from, from + length);
  return {
    kept: [...above.kept, ...same.map(() => true), ...below.kept],
    written: [...above.written, ...same.slice(1).map(() => []), ...below.written],
  };
}

/** Two texts for one place: the colleague's first, and once what both have written. */
function together(theirs: readonly string[], own: readonly string[]): readonly string[] {
  if (holds(theirs, own)) return theirs;
  return holds(own, theirs) ? own : [...theirs, ...own];
}

/**
 * A note as it is to be saved: it was `before` when the user began to write, and is `now` as the user wants it. What a
 * colleague has written into the `newest` one meanwhile stays beside it. After an answer that got lost, `before` is all that
 * the record may have held.
 */
export function noteOver(newest: string, before: readonly string[], now: string): string {
  if (before.includes(newest)) return now;
  const lines = linesOf(newest);
  const likeness = (text: readonly string[]) =>
    text.reduce((sum, line) => sum + (holds(lines, [line]) ? 1 : -1), 0);
  const begun = before.map(linesOf).reduce((one, other) => (likeness(other) > likeness(one) ? other : one));
  const theirs = rewritingOf(begun, lines);
  const own = rewritingOf(begun, linesOf(now));
  if (own.kept.every(Boolean) && own.written.every(({ length }) => length === 0)) return newest;

  const merged: string[] = [];
  let place: [theirs: string[], own: string[]] = [[], []];
  for (const index of theirs.written.keys()) {
    place[0].push(...(theirs.written[index] ?? []));
    place[1].push(...(own.written[index] ?? []));
    const line = begun[index];
    if (line !== undefined && !(theirs.kept[index] && own.kept[index])) continue;
    merged.push(...together(...place), ...(line === undefined ? [] : [line]));
    place = [[], []];
  }
  return merged.join('\n');
}
