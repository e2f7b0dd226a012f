import { hasOnlyIds, type Id, idOf, idsOf, includesId, isSame, isSameId } from './values';

type Members = Record<string, unknown>;

/** What a pick makes of the held list, for those in which one finding takes the place of all others. */
type Rule = (held: unknown, picked: Id) => unknown;

/** In place of a field's value: all that the service may hold there after an answer that got lost. */
class Doubt {
  constructor(readonly values: readonly unknown[]) {}
}

const entriesOf = (list: unknown): unknown[] => (Array.isArray(list) ? list : []);

const without = (list: unknown, others: unknown) =>
  entriesOf(list).filter((entry) => !includesId(others, idOf(entry) as Id));

/** Whether both can be picked, whichever comes first. */
const goTogether = (rule: Rule, one: Id, other: Id) =>
  includesId(rule([one], other), one) && includesId(rule([other], one), other);

/** Whether the one is picked only beside the other, which takes it along when it is taken out. */
const needs = (rule: Rule, one: Id, other: Id) =>
  goTogether(rule, one, other) && !includesId(rule([other, one], other), one);

/** Of a list the entries with these ids, and those that they need. */
const withNeeded = (list: unknown, ids: readonly Id[], rule?: Rule) =>
  entriesOf(list).filter((entry) => {
    const id = idOf(entry) as Id;
    return ids.some((one) => isSameId(one, id) || (rule && needs(rule, one, id)));
  });

/**
 * The user's list with what others have added, and without what they have taken out. Where the field's rule doesn't let
 * an entry of theirs stand beside one that the user has added, it is the user's that stays. What is added keeps what it needs.
 */
function listOver(newest: unknown, before: unknown, now: unknown, rule?: Rule): unknown {
  if (![newest, before, now].every(hasOnlyIds) || isSame(newest, before)) return now;
  const added = withNeeded(now, idsOf(without(now, before)), rule);
  const mayStay = (theirs: Id) => !rule || idsOf(added).every((own) => goTogether(rule, own, theirs));
  const staying = idsOf(newest).filter(
    (id) => includesId(now, id) || (!includesId(before, id) && mayStay(id)),
  );
  const kept = withNeeded(newest, staying, rule);
  return [...kept, ...without(added, kept)];
}

const isListed = (was: unknown, now: unknown) => Array.isArray(was ?? now) && Array.isArray(now ?? was);

/** Of a list in doubt, whatever the user sees was put there, and whatever else may be there was taken out. */
const beforeOf = (held: unknown, now: unknown) => {
  if (!(held instanceof Doubt)) return held;
  const lists = held.values.filter(Array.isArray);
  return lists.length > 0 || Array.isArray(now) ? without(lists.flat(), now) : undefined;
};

/** Whether a field is to be sent: it was `held` by the record that `laidOver` is given as `before`, and is `now`. */
export function isChanged(held: unknown, now: unknown): boolean {
  const was = beforeOf(held, now);
  return !isSame(was, now) || (held instanceof Doubt && !isListed(was, now));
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
  const merged = { ...newest } as Members;
  for (const [name, value] of Object.entries(now)) {
    const held = (before as Members)[name];
    if (!isChanged(held, value)) continue;
    const was = beforeOf(held, value);
    if (isListed(was, value)) merged[name] = listOver(merged[name], was, value, rules[name]);
    // What is left out of a body stays in the record.
    else merged[name] = value === undefined && merged[name] !== undefined ? null : value;
  }
  return merged as Fields;
}

/**
 * What the next change is laid over the newest record by, once the answer to this one got lost: nobody knows which of the
 * changes made since `before` the service has kept, so all of them count as still to be sent, as they then stand.
 */
export function inDoubt<Fields extends object>(before: Fields, sent: object): Fields {
  const doubtful = Object.entries(sent).flatMap(([name, value]) => {
    const was = (before as Members)[name];
    if (was instanceof Doubt) return [[name, new Doubt([...was.values, value])]];
    return isSame(was, value) ? [] : [[name, new Doubt([was, value])]];
  });
  return { ...before, ...Object.fromEntries(doubtful) };
}
