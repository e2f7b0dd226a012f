import { isRow, type Row } from './values';

const UNSENT = Symbol('members that stay in the service');

/** The record, marked so that no answer carries these members. A spread hands the mark on. */
export const withUnsent = <T extends object>(record: T, members: readonly string[]): T => ({
  ...record,
  [UNSENT]: [...new Set([...unsentOf(record), ...members])],
});

/** The record, marked so that answers carry these members and no others. */
export const withOnly = <T extends object>(record: T, members: readonly string[]): T =>
  withUnsent(
    record,
    Object.keys(record).filter((name) => !members.includes(name)),
  );

const unsentOf = (record: object) => (record as { [UNSENT]?: string[] })[UNSENT] ?? [];

/** An answer as it goes out. `above` are the members that the records around it keep back. */
export function outgoing(value: unknown, above: string[] = []): unknown {
  if (Array.isArray(value)) return value.map((entry) => outgoing(entry, above));
  if (!isRow(value)) return value;
  const unsent = [...above, ...unsentOf(value)];
  const below = (name: string) =>
    unsent.filter((path) => path.startsWith(`${name}.`)).map((path) => path.slice(name.length + 1));
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !unsent.includes(name))
      .map(([name, member]) => [name, typeof member === 'object' ? outgoing(member, below(name)) : member]),
  );
}

/** For a list or a single record of which these members go out: `showing('falls', 'id dusmeTarihi aciklama')`. */
export const showing = (from: string, members: string, shape = (row: Row) => row) => ({
  from,
  map: (row: Row) => withOnly(shape(row), members.split(' ')),
});

/** A record whose referral goes out as its id alone. */
export const referredById = (row: Row): Row => ({
  ...row,
  birimSevk: row.birimSevk && withOnly(row.birimSevk as Row, ['id']),
});
