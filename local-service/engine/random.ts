/** The same seed gives the same data at each start. */
export interface Random {
  /**
   * Both ends are included: `int(1, 3)` gives 1, 2 or 3.
   */
  int(from: number, to: number): number;
  decimal(from: number, to: number, digits?: number): number;
  chance(probability: number): boolean;
  pick<T>(list: readonly T[]): T;
  /** Some different entries of a list, in its order. */
  some<T>(list: readonly T[], count: number): T[];
  times<T>(count: number, make: (index: number) => T): T[];
}

export function createRandom(seed: string): Random {
  let state = 2166136261;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
  // Each call moves the one shared state on, so an additional draw anywhere changes all values
  // drawn after it.
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the 32 bits unsigned; the division then gives a value from 0 up to, but not
    // including, 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  const int = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  return {
    int,
    decimal: (from, to, digits = 1) => Number((from + next() * (to - from)).toFixed(digits)),
    chance: (probability) => next() < probability,
    // An empty list gives undefined in spite of the type.
    pick: <T>(list: readonly T[]) => list[int(0, list.length - 1)] as T,
    some: (list, count) => {
      // Draws once per entry whatever `count` is, so a changed count doesn't shift later draws.
      const marks = list.map((_, index) => ({ index, mark: next() })).sort((a, b) => a.mark - b.mark);
      const chosen = new Set(marks.slice(0, count).map(({ index }) => index));
      return list.filter((_, index) => chosen.has(index));
    },
    times: (count, make) => Array.from({ length: count }, (_, index) => make(index)),
  };
}
