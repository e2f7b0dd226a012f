/**
 * The service sends null for whatever is absent, and wants its nulls back in a record that returns whole. Between the two
 * a null member is undefined, so that defaults and optional types hold. Its key stays, which keeps a form's blank value
 * out of it, and a symbol beside it remembers the null. A spread hands both on; for every other way to copy a record there
 * is a function here.
 */

const marks = new Map<string, symbol>();

function markOf(name: string): symbol {
  const mark = marks.get(name) ?? Symbol(name);
  marks.set(name, mark);
  return mark;
}

type Members = Record<string | symbol, unknown>;

const isRecord = (value: unknown): value is Members =>
  Object.prototype.toString.call(value) === '[object Object]' && !('toJSON' in (value as object));

type Member = [name: string, value: unknown];

const rebuilt = (record: object, members: (member: Member) => Member[]) => ({
  ...Object.fromEntries(
    Object.getOwnPropertySymbols(record).map((mark) => [mark, (record as Members)[mark]]),
  ),
  ...Object.fromEntries(Object.entries(record).flatMap(members)),
});

/** An answer as the application reads it. Null entries of lists are left alone. */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNulls);
  if (!isRecord(value)) return value;
  const read = { ...value };
  for (const name of Object.keys(read)) {
    const member = read[name];
    if (member === null) read[markOf(name)] = true;
    if (typeof member === 'object') read[name] = withoutNulls(member) ?? undefined;
  }
  return read;
}

/** A body as it is sent: what came as null and has no value yet is null again. */
export function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withNulls);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      member === undefined && value[markOf(name)] ? null : withNulls(member),
    ]),
  );
}

/** The record without the members that fail the test. */
export const filterMembers = <Fields extends object>(
  record: Fields,
  keeps: (name: string, value: unknown) => unknown,
): Record<string, unknown> => rebuilt(record, ([name, value]) => (keeps(name, value) ? [[name, value]] : []));

/** The record with another value for each member. */
export const mapMembers = <Fields extends object>(
  record: Fields,
  change: (value: unknown, name: string) => unknown,
): Record<string, unknown> => rebuilt(record, ([name, value]) => [[name, change(value, name)]]);

/** Members that a body takes from a loaded record by their names: `{ id, ...sentBack(visit, 'boy', 'kilo') }`. */
export const sentBack = <Fields extends object, Name extends keyof Fields & string>(
  record: Fields | null | undefined,
  ...names: readonly Name[]
) =>
  Object.fromEntries(
    names.map((name) => {
      const value = record?.[name];
      return [name, value === undefined && (record as Members | undefined)?.[markOf(name)] ? null : value];
    }),
  ) as { [Member in Name]?: Fields[Member] | null };
