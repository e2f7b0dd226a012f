type Id = number | string;
type Members = Record<string, unknown>;

/** What a pick makes of the held list, for those in which one finding takes the place of all others. */
type Rule = (held: unknown, picked: Id) => unknown;

const idOf = (value: unknown) =>
  (typeof value === 'object' && value !== null ? (value as { id?: unknown }).id : value) as
    | Id
    | null
    | undefined;

const isNothing = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const findIn = (list: unknown, entry: unknown) => {
  const id = idOf(entry);
  return isNothing(id) ? undefined : listOf(list).find((other) => String(idOf(other)) === String(id));
};

const hasIds = (list: unknown) => listOf(list).every((entry) => !isNothing(idOf(entry)));

/** Codes and people count by their id, all else by what it holds. */
export function isSame(one: unknown, other: unknown): boolean {
  if (isNothing(one) || isNothing(other)) return isNothing(one) && isNothing(other);
  if (Array.isArray(one) && Array.isArray(other) && hasIds(one) && hasIds(other))
    return one.length === other.length && one.every((entry) => isSame(entry, findIn(other, entry)));
  if (!isNothing(idOf(one)) && !isNothing(idOf(other))) return String(idOf(one)) === String(idOf(other));
  return JSON.stringify(one) === JSON.stringify(other);
}

function listOver(newest: unknown, before: unknown, now: unknown, rule?: Rule): unknown {
  if (![newest, before, now].every(hasIds)) return now;
  const added = listOf(now).filter((entry) => !findIn(before, entry));
  const kept = listOf(newest).filter((entry) => !findIn(before, entry) || findIn(now, entry));
  const missing = added.filter((entry) => !findIn(kept, entry));
  if (!rule) return [...kept, ...missing];
  return missing.reduce((held, entry) => rule(held, idOf(entry) as Id), kept as unknown);
}

/**
 * The newest record with what its user has changed: the record was `before` when the user began, and is `now` as the user
 * wants it. What is back as it came is no change, and of a list only what was added and taken out counts. So nothing is
 * undone that others, or the user in another place, have entered in the meantime.
 */
export function laidOver<Fields extends object>(
  newest: Fields,
  before: object,
  now: object,
  rules: Readonly<Record<string, Rule | undefined>> = {},
): Fields {
  const changed = Object.entries(now)
    .map(([name, value]) => [name, (before as Members)[name], value] as const)
    .filter(([, was, value]) => !isSame(was, value))
    .map(([name, was, value]) => [
      name,
      Array.isArray(was ?? value) && Array.isArray(value ?? was)
        ? listOver((newest as Members)[name], was, value, rules[name])
        : value,
    ]);
  return { ...newest, ...Object.fromEntries(changed) };
}
