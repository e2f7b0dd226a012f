/** @jest-environment node */
import { type Criterion, type ListQuery, runQuery } from './listQuery';

/**
 * The rows hold one field in several forms: `tur` is a record, a bare id or null, and `cikis` is
 * null, absent or a day. The id 10 tells numeric order from text order, where it would stand
 * before 2.
 */
const rows = [
  {
    id: 1,
    adi: 'Ayşe IŞIK',
    tarih: '05.02.2026 23:30:00',
    tur: { id: 2, adi: 'Vital' },
    birimSevk: { id: 10 },
  },
  { id: 2, adi: 'Ömer Çınar', tarih: '31.01.2026 08:00:00', tur: 2, birimSevk: { id: 10 }, cikis: null },
  {
    id: 3,
    adi: 'Can Oral',
    tarih: '06.02.2026 00:00:00',
    tur: 1,
    birimSevk: { id: 11 },
    cikis: '06.02.2026',
  },
  { id: 10, adi: 'İnci Dağ', tarih: '01.12.2025 10:00:00', tur: null, etiketler: [{ id: 5 }, { id: 7 }] },
];

/**
 * Keeps the order of the result, so the expectations below check the order of the rows as well as
 * the choice.
 */
const ids = (query: ListQuery, aliases = {}) => runQuery(rows, query, aliases).rows.map(({ id }) => id);
/**
 * Without `index` the criterion has no number and applies on its own, whatever a `filterMap`
 * joins.
 */
const by = (property: string, operator: string, value: unknown, index?: number): Criterion => ({
  property,
  operator,
  value,
  index,
});

// Each criterion runs alone and without sorting, so the expected ids stand in the order of `rows`.
test.each<[string, Criterion, number[]]>([
  ['an id as text', by('birimSevk.id', '=', '10'), [1, 2]],
  ['a code, held as id or as record', by('tur', '=', 2), [1, 2]],
  ['a code that differs', by('tur', '!=', 2), [3, 10]],
  ['one of several', by('id', 'IN', [3, '10', 99]), [3, 10]],
  ['a list with nothing in it', by('id', 'IN', [null]), []],
  ['none of several', by('id', 'NOT IN', [3, 10]), [1, 2]],
  ['a list under "="', by('id', '=', [1]), [1]],
  ['a path through a list', by('etiketler.id', '=', 7), [10]],
  ['null finds what is absent', by('cikis', '=', null), [1, 2, 10]],
  ['a criterion without value narrows nothing', { property: 'id', operator: '=' }, [1, 2, 3, 10]],
  ['LIKE with "%" in front', by('adi', 'LIKE', '%ışı'), [1]],
  ['LIKE without "%", by Turkish letters', by('adi', 'LIKE', 'ÇINAR'), [2]],
  ['LIKE with dotted capital', by('adi', 'LIKE', '%inci%dağ'), [10]],
  ['"%" under "="', by('adi', '=', '%oral'), [3]],
  ['a moment as a moment, not as text', by('tarih', '>=', '05.02.2026 00:00:00'), [1, 3]],
  ['a bare day as upper bound is the whole day', by('tarih', '<=', '05.02.2026'), [1, 2, 10]],
  ['a bare day under "="', by('tarih', '=', '06.02.2026'), [3]],
  ['numbers by value', by('id', '>=', 3), [3, 10]],
  ['a common name for the referral', by('birimSevkId', '=', 11), [3]],
])('finds by %s', (_, criterion, expected) => {
  expect(ids({ filter: [criterion] })).toEqual(expected);
});

test('names of a path stand for another field or a test of their own', () => {
  const aliases = {
    'pol.tur': 'tur',
    // "Ömer Çınar" has 10 characters and passes 9; "Ayşe IŞIK" has exactly 9 and doesn't. Of the
    // rows 1 and 2, which `pol.tur` finds, only 2 is left.
    uzun: ({ adi }: { adi?: unknown }, size: unknown) => String(adi).length > Number(size),
  };
  expect(ids({ json: [by('pol.tur', '=', 2), by('uzun', '=', 9)] }, aliases)).toEqual([2]);
  // In a record of exact values a null member is dropped before a test is made of it, so `pol.tur`
  // alone decides.
  expect(ids({ json: { 'pol.tur': 1, uzun: null } }, aliases)).toEqual([3]);
});

/**
 * Number 5 is named by only some of the maps below. Where a map leaves it out, it still applies
 * beside the joined ones.
 */
const filter = [
  by('adi', 'LIKE', 'ay', 1),
  by('adi', 'LIKE', 'can', 2),
  by('birimSevk.id', 'IN', [10, 11], 5),
];

// With the empty map all three criteria must hold at once, and no name contains both "ay" and
// "can".
test.each<[string, ListQuery, number[]]>([
  ['either', { filter, filterMap: { parameterType: 'OR', params: [1, 2] } }, [1, 3]],
  [
    'a group as one operand',
    {
      filter,
      filterMap: { parameterType: 'AND', params: [5], groups: [{ parameterType: 'OR', params: [1, 2] }] },
    },
    [1, 3],
  ],
  [
    'numbers that no criterion has are passed over',
    { filter: [by('id', '=', 1, 1)], filterMap: { params: [3, 4] } },
    [1],
  ],
  [
    'criteria without number apply as well',
    { filter: [...filter, by('id', '=', 3)], filterMap: { parameterType: 'OR', params: [1, 2] } },
    [3],
  ],
  ['an empty map joins nothing', { filter, filterMap: {} }, []],
])('joins criteria by number: %s', (_, query, expected) => {
  expect(ids(query)).toEqual(expected);
});

test('sorts by time, Turkish alphabet and number, gives one page and the number of all', () => {
  const sort = (property: string, direction = 'ASC') => ids({ sort: [{ property, direction }] });
  // Compared as text, "31.01.2026" would come first here; as a moment it stands behind both days
  // of February.
  expect(sort('tarih', 'DESC')).toEqual([3, 1, 2, 10]);
  expect(sort('adi')).toEqual([1, 3, 10, 2]);
  expect(sort('id', 'DESC')).toEqual([10, 3, 2, 1]);
  const order = [{ property: 'id' }];
  expect(runQuery(rows, { sort: order, start: 1, limit: 2 })).toMatchObject({
    rows: [{ id: 2 }, { id: 3 }],
    count: 4,
  });
  // Page 2 with 3 to a page starts at offset 3, which leaves the fourth row alone.
  expect(ids({ sort: order, page: 2, limit: 3 })).toEqual([10]);
  // `start` is used before `page`, so a page 0 beside it does no harm.
  expect(ids({ sort: order, page: 0, start: 0, limit: 3 })).toEqual([1, 2, 3]);
  expect(ids({ filterMap: { sort: [{ property: 'id', direction: 'DESC' }], start: 0, limit: 1 } })).toEqual([
    10,
  ]);
});
