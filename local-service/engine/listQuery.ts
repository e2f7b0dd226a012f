/*
 * Filters, orders and cuts a list of rows held in memory. Each criterion is first turned into a
 * test function, with its name, operator and kind of value settled once per query; the tests are
 * then joined into a single one that runs over the rows. What passes is counted, then sorted by
 * keys computed once per row, and only then cut to the page, so the count doesn't depend on the
 * window. Nothing is kept between calls, and the array passed in is not reordered.
 */
import { folded, momentOf, type Row, reader, same, sortKey, tokenOf } from './values';

/** The evaluation of list queries: criteria, their joining by `filterMap`, order and window. */

export interface Criterion {
  property: string;
  /**
   * Upper and lower case are alike, and "=" is taken when it is missing.
   */
  operator?: string;
  value?: unknown;
  /**
   * The number by which `params` of a `filterMap` name this criterion. It is compared as text, so
   * 1 and "1" are the same.
   */
  index?: number | string;
}

/**
 * Groups nest to any depth, but order and window are read from the outermost map only.
 */
export interface FilterMap {
  /**
   * "OR" in any case joins by or; everything else, also nothing, joins by and.
   */
  parameterType?: string;
  params?: unknown[];
  groups?: FilterMap[];
  page?: number;
  start?: number;
  limit?: number;
  sort?: SortOrder[];
}

export interface SortOrder {
  property: string;
  direction?: string;
}

export interface ListQuery {
  filter?: Criterion[];
  /** Some paths take the criteria here: as a list, or as a record of exact values. */
  json?: Criterion[] | Row;
  filterMap?: FilterMap;
  sort?: SortOrder[];
  page?: number;
  start?: number;
  limit?: number;
}

/**
 * What a criterion's name stands for: another dotted path, or a test of its own
 * (`() => true` where the name narrows nothing).
 */
export type Alias = string | ((row: Row, value: unknown, operator: string) => boolean);
export type Aliases = Record<string, Alias>;

type Test = (row: Row) => boolean;

/** Names that many paths take although their records don't hold them directly. */
const COMMON: Aliases = {
  birimSevkId: 'birimSevk.id',
  hastaBirimSevkId: 'birimSevk.id',
  hastaGelisId: 'birimSevk.hastaGelis.id',
  'hastaGelis.id': 'birimSevk.hastaGelis.id',
  hastaId: 'birimSevk.hastaGelis.hasta.id',
  'hasta.id': 'birimSevk.hastaGelis.hasta.id',
  birimId: 'birimSevk.birim.id',
  organizasyonId: () => true,
  'organizasyon.id': () => true,
  organizasyonIgnore: () => true,
  isTumu: () => true,
  // The row isn't looked at: the sent value alone decides, so this criterion keeps the whole list
  // or empties it.
  durum: (_, value) => same(value, 1),
};

/**
 * The parts between "%" must occur in their order, but neither end is anchored: "çınar" is found
 * inside "Ömer Çınar" without any "%". A lone "%" leaves no parts and matches everything.
 */
const likeTest = (wanted: unknown): ((held: unknown) => boolean) => {
  const parts = folded(wanted).split('%').filter(Boolean);
  return (held) => {
    const text = folded(held);
    let from = 0;
    return parts.every((part) => {
      const at = text.indexOf(part, from);
      // The next part is looked for behind this one, so parts can't overlap. After a miss `from`
      // is wrong, but `every` has stopped by then.
      from = at + part.length;
      return at >= 0;
    });
  };
};

const orderTest = (operator: string, wanted: unknown): ((held: unknown) => boolean) => {
  const moment = momentOf(wanted);
  // A bare day as upper bound means that whole day.
  const wholeDay = operator === '<=' && moment !== undefined && String(wanted).length === 10;
  // Counts on the last six digits of a moment being its time: the bare day 05.02.2026 becomes
  // 23:59:59 of that day, so a row of 23:30 passes and one of 06.02.2026 00:00:00 doesn't.
  const bound = wholeDay ? moment + 235959 : (moment ?? Number(wanted));
  return (held) => {
    // The kind of the wanted value decides how the held one is read. An absent number becomes NaN,
    // which fails both comparisons, so such rows drop out under ">=" and "<=" alike.
    const value = moment === undefined ? Number(tokenOf(held) ?? Number.NaN) : momentOf(held);
    return value !== undefined && (operator === '>=' ? value >= bound : value <= bound);
  };
};

const equalTest = (wanted: unknown): ((held: unknown) => boolean) => {
  if (Array.isArray(wanted)) {
    const tokens = new Set(wanted.map(tokenOf));
    // A null in the list must not find rows without the field; [null] therefore finds nothing,
    // while a plain null under "=" finds just those rows.
    tokens.delete(undefined);
    return (held) => tokens.has(tokenOf(held));
  }
  if (typeof wanted === 'string' && wanted.startsWith('%')) return likeTest(wanted);
  const moment = momentOf(wanted);
  if (moment !== undefined) {
    // For a bare day the six digits of the time are divided away on both sides, so any moment of
    // that day is equal. The -1 for a row without a moment equals no real one.
    const size = String(wanted).length === 10 ? 1_000_000 : 1;
    return (held) => Math.floor((momentOf(held) ?? -1) / size) === Math.floor(moment / size);
  }
  const token = tokenOf(wanted);
  return (held) => tokenOf(held) === token;
};

const valueTest = (operator: string, wanted: unknown): ((held: unknown) => boolean) => {
  if (operator === 'LIKE') return likeTest(wanted);
  if (operator === '>=' || operator === '<=') return orderTest(operator, wanted);
  // A single value under "IN" or "NOT IN" is treated as a list of one. Operators not named here
  // end as equality; the negative ones are turned round in `criterionTest`.
  return equalTest(operator.includes('IN') && !Array.isArray(wanted) ? [wanted] : wanted);
};

const has = (rows: Row[], property: string) => {
  const read = reader(property);
  // Only the first 50 rows are looked at: a field that first turns up in a later row counts as not
  // held.
  return rows.slice(0, 50).some((row) => read(row) !== undefined);
};

function criterionTest(
  { property, operator: sent, value }: Criterion,
  rows: Row[],
  aliases: Aliases,
): Test | undefined {
  // The service leaves out a criterion that comes without a value; null is a value.
  if (value === undefined) return undefined;
  const operator = (sent ?? '=').toUpperCase();
  // The caller's aliases come first, then a field the rows really hold, then the common names. A
  // row with its own `hastaId` is thus filtered by that and not by the path through `birimSevk`.
  const alias = aliases[property] ?? (has(rows, property) ? property : (COMMON[property] ?? property));
  // Such a test gets the operator and must handle "!=" and "NOT IN" itself, as the negation below
  // isn't reached.
  if (typeof alias === 'function') return (row) => alias(row, value, operator);
  const read = reader(alias);
  const matches = valueTest(operator, value);
  const negative = operator === '!=' || operator === 'NOT IN';
  return (row) => {
    const held = read(row);
    // One matching element is enough for a list. The negation comes after that, so "!=" on a list
    // asks that no element matches.
    return (Array.isArray(held) ? held.some(matches) : matches(held)) !== negative;
  };
}

/**
 * With no tests at all each row passes, which is why a query without criteria returns everything.
 */
const every =
  (tests: Test[]): Test =>
  (row) =>
    tests.every((test) => test(row));

/** Joins the numbered criteria; numbers that no criterion carries are passed over. */
function joined(map: FilterMap, numbered: Map<string, Test[]>, used: Set<string>): Test | undefined {
  const operands: Test[] = [];
  for (const param of map.params ?? []) {
    const tests = numbered.get(String(param));
    // The set is shared with the nested groups, so a number used at any depth isn't applied a
    // second time by `rowTest`.
    used.add(String(param));
    // Criteria with the same number count as one operand and must all hold, even inside an "OR".
    if (tests) operands.push(every(tests));
  }
  for (const group of map.groups ?? []) {
    const test = joined(group, numbered, used);
    if (test) operands.push(test);
  }
  // An empty group has to vanish: as a test that is always true it would make an "OR" around it
  // pass every row.
  if (operands.length === 0) return undefined;
  return map.parameterType?.toUpperCase() === 'OR'
    ? (row) => operands.some((test) => test(row))
    : every(operands);
}

const criteriaOf = ({ filter, json }: ListQuery): Criterion[] => {
  if (Array.isArray(json)) return [...(filter ?? []), ...json];
  // Null means "not asked" in this form, whereas in a list of criteria it finds rows without a
  // value.
  const exact = Object.entries(json ?? {}).filter(([, value]) => value !== null);
  return [...(filter ?? []), ...exact.map(([property, value]) => ({ property, value }))];
};

function rowTest(query: ListQuery, rows: Row[], aliases: Aliases = {}): Test {
  const numbered = new Map<string, Test[]>();
  const free: Test[] = [];
  for (const criterion of criteriaOf(query)) {
    const test = criterionTest(criterion, rows, aliases);
    if (!test) continue;
    const index = criterion.index === undefined ? undefined : String(criterion.index);
    if (index === undefined) free.push(test);
    else numbered.set(index, [...(numbered.get(index) ?? []), test]);
  }
  const used = new Set<string>();
  // Has to run before the loop below, since it fills `used`; numbers the map doesn't name then
  // apply like criteria without number.
  const byMap = query.filterMap && joined(query.filterMap, numbered, used);
  if (byMap) free.push(byMap);
  for (const [index, tests] of numbered) if (!used.has(index)) free.push(...tests);
  return every(free);
}

const ascending = (left: number | string, right: number | string) => {
  if (left === right) return 0;
  // Keys of different types can't be compared sensibly, so numbers stand before texts.
  const before = typeof left === typeof right ? left < right : typeof left === 'number';
  return before ? -1 : 1;
};

/** Of equal rows the older stands first; where the newest are asked for first, the newer. */
function sorted(rows: Row[], order: SortOrder[], aliases: Aliases): Row[] {
  const orders = order.map(({ property, direction }) => {
    const alias = aliases[property];
    // A test function gives nothing to sort by, so the name itself is then read as a path.
    const read = reader(typeof alias === 'string' ? alias : property);
    return { read, sign: direction?.toUpperCase() === 'DESC' ? -1 : 1 };
  });
  // The sort is stable and leaves equal rows as they come in. Turning the list round first
  // therefore puts the later of two equal rows in front when the first order is descending.
  return (orders[0]?.sign === -1 ? rows.toReversed() : rows)
    .map((row) => ({ row, keys: orders.map(({ read }) => sortKey(read(row))) }))
    .sort((a, b) => {
      for (const [index, { sign }] of orders.entries()) {
        const result = ascending(a.keys[index]!, b.keys[index]!);
        if (result !== 0) return sign * result;
      }
      return 0;
    })
    .map(({ row }) => row);
}

/** The rows of one page and the number of all that match. */
export function runQuery<T extends object>(
  all: T[],
  query: ListQuery,
  aliases: Aliases = {},
): { rows: T[]; count: number } {
  const rows = all as Row[];
  const found = rows.filter(rowTest(query, rows, aliases));
  // Members of the query itself win over those of its `filterMap`.
  const { sort, limit, start, page } = { ...query.filterMap, ...query };
  const ordered = sort?.length ? sorted(found, sort, aliases) : found;
  // Pages count from 1, and 0 is taken as the first. Without a limit a page number has no effect,
  // and a limit of 0 returns all rows from `first` on.
  const first = start ?? Math.max(0, (page ?? 1) - 1) * (limit ?? 0);
  return { rows: ordered.slice(first, limit ? first + limit : undefined) as T[], count: found.length };
}

/** Criteria that no record knows: they empty a list without telling why. */
export const unknownCriteria = (all: object[], query: ListQuery, aliases: Aliases = {}): string[] =>
  criteriaOf(query)
    .filter(
      ({ property, value }) => value !== undefined && !aliases[property] && !has(all as Row[], property),
    )
    .map(({ property }) => property)
    .filter((property) => {
      const common = COMMON[property];
      // Common names with a test of their own are left out, as they need no field; those that
      // stand for a path are told when the rows lack that path.
      return common === undefined || (typeof common === 'string' && !has(all as Row[], common));
    });
