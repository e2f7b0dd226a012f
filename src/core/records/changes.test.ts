/*
 * Tests how a user's changes are laid over the newest record, first with a table of small cases,
 * then with random lists whose expected outcome is worked out apart from the merge. The random
 * rounds collect each failure with its input, and the test passes when there is none.
 */
import { inDoubt, laidOver } from './changes';
import { idsOf, isSame } from './values';

/** 1 is picked before 2 and 3, which go with it; 0 denies them all. */
const opened = (held: unknown, picked: number | string) => {
  const ids = held as unknown[];
  // Picking a held 1 again empties the list: `opened([1, 2], 1)` gives []. As `opened([1], 2)`
  // gives [1, 2], the merge learns from the two that 2 needs 1.
  if (picked === 0 || (picked === 1 && ids.includes(1))) return picked ? [] : [0];
  return [...ids.filter((id) => id !== 0 && id !== picked), ...(ids.includes(picked) ? [] : [picked])];
};

const alone = (held: unknown, picked: number | string) =>
  picked === 0 ? [0] : [...(held as unknown[]).filter((id) => id !== 0), picked];

// After its name each row holds newest, before, now and the expected record.
test.each<[string, object, object, object, object]>([
  [
    'a colleague’s text stays',
    { not: 'yeni' },
    { not: '', kilo: 70 },
    { not: '', kilo: 71 },
    { not: 'yeni', kilo: 71 },
  ],
  ['what is back as it came is no change', { kilo: 72 }, { kilo: 70 }, { kilo: '70' }, { kilo: 72 }],
  ['an emptied field is a change', { not: 'a' }, { not: 'a' }, { not: '' }, { not: '' }],
  ['0 is a value', { puan: 3 }, {}, { puan: 0 }, { puan: 0 }],
  [
    'a code counts by its id',
    { renk: { id: 2 } },
    { renk: { id: 1, adi: 'Sarı' } },
    { renk: 1 },
    { renk: { id: 2 } },
  ],
  [
    'of a list what was added and taken out',
    { tani: [1, 2, 4] },
    { tani: [1, 2] },
    { tani: [2, 3] },
    { tani: [2, 4, 3] },
  ],
  ['a tick that was taken back', { tani: [1, 4] }, { tani: [1, 2] }, { tani: [2, 1] }, { tani: [1, 4] }],
  [
    'a list of records takes ids',
    { tani: [{ id: 1 }, { id: 4 }] },
    { tani: [{ id: 1 }] },
    { tani: [1, 3] },
    { tani: [{ id: 1 }, { id: 4 }, 3] },
  ],
  ['a list that was not there', {}, {}, { tani: [3] }, { tani: [3] }],
  ['an emptied list keeps what is new', { tani: [1, 4] }, { tani: [1] }, { tani: [] }, { tani: [4] }],
  [
    'rows without ids, untouched',
    { satir: [{ ad: 'b' }] },
    { satir: [{ ad: 'a' }] },
    { satir: [{ ad: 'a' }] },
    { satir: [{ ad: 'b' }] },
  ],
  ['a code of 0 that was taken back', { tani: [0, 1] }, { tani: [0, 1] }, { tani: [1] }, { tani: [1] }],
  [
    'a finding keeps the one that it needs, also when a colleague has denied both',
    { protez: [0] },
    { protez: [1, 2] },
    { protez: [1, 2, 3] },
    { protez: [1, 3] },
  ],
  [
    'a colleague’s finding keeps the one that it needs, also when the user has taken that out',
    { protez: [1, 2, 3] },
    { protez: [1, 2] },
    { protez: [] },
    { protez: [1, 3] },
  ],
  ['a finding that stands alone', { bulgu: [1, 4] }, { bulgu: [1] }, { bulgu: [0] }, { bulgu: [0] }],
])('%s', (_case, newest, before, now, expected) => {
  // Rules go by field name. Where a colleague's [0] meets the user's added 3, that 3 brings 1
  // along, 0 can't stand beside them, and 2, which the user held before and didn't add, is not put
  // back: [1, 3].
  expect(laidOver(newest, before, now, { bulgu: alone, protez: opened })).toEqual(expected);
});

describe('lists of any kind, changed by chance', () => {
  /** The same numbers at each run. */
  let state = 1;
  // The random tests draw from one sequence, so an extra draw shifts the rounds after it.
  const random = (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
  const some = () => [0, 1, 2, 3, 4].filter(() => random(2));
  const shapes = [Number, String, (id: number) => ({ id, adi: `${id}` })];
  // Mixes numbers, texts and records in one list, since entries must match by id in whatever shape
  // they come.
  const shaped = (ids: readonly number[]) => ids.map((id) => (shapes[random(3)] ?? Number)(id));
  const rules = [undefined, alone, (_held: unknown, picked: unknown) => [picked as number]];

  const ROUNDS = 30_000;
  const sorted = (list: unknown) => idsOf(list).map(Number).sort();

  test('what its user sees is saved, and of others all that may stand beside it', () => {
    const faults = Array.from({ length: ROUNDS }, () => {
      const [before, now, theirs] = [some(), some(), some()];
      const rule = rules[random(3)];
      const merge = (newest: readonly number[]) =>
        sorted(laidOver({ a: shaped(newest) }, { a: shaped(before) }, { a: shaped(now) }, { a: rule }).a);
      const merged = merge(theirs);
      // With before [1, 2], now [1, 2, 3] and theirs [2, 4], `own` is [2, 3], because a colleague
      // has taken 1 out, and `added` is [4].
      const own = now.filter((id) => !before.includes(id) || theirs.includes(id));
      const added = theirs.filter((id) => !before.includes(id) && !now.includes(id));
      const changed = !isSame(before, now);
      // A rule may shut out a colleague's addition, so with one it is allowed but not demanded: in
      // that example `least` is [2, 3] and `most` is [2, 3, 4].
      const least = changed ? [...own, ...(rule ? [] : added)] : theirs;
      const most = changed ? [...own, ...added] : theirs;
      const isRight =
        isSame(merge(before), now) &&
        least.every((id) => merged.includes(id)) &&
        merged.every((id, place) => most.includes(id) && merged.indexOf(id) === place);
      return isRight ? [] : [{ before, now, theirs, rule: rules.indexOf(rule), merged }];
    });
    expect(faults.flat().slice(0, 3)).toEqual([]);
  });

  // `undefined` equals the value before the lost answer, yet it has to go out as null, since a
  // field left out of the body would keep the 1.
  test('a first answer that may have been saved, and was then taken back, goes out as none', () =>
    expect(laidOver({ anomali: 1 }, inDoubt({}, { anomali: 1 }), { anomali: undefined })).toEqual({
      anomali: null,
    }));

  test('after an answer that got lost, what stands on the screen is sent, whatever the service has kept', () => {
    const faults = Array.from({ length: ROUNDS }, () => {
      const [before, sent, now] = [some(), some(), some()];
      const kept = random(2) ? sent : before;
      const colleagues = random(2) ? [7] : [];
      // `nabiz` is back at 71, as before the lost answer, but must still overwrite a kept 111.
      // `kilo` is the same in all three of the user's states, so the newest 72 stays.
      const merged = laidOver(
        { a: shaped([...kept, ...colleagues]), nabiz: random(2) ? 71 : 111, kilo: 72 },
        inDoubt({ a: shaped(before), nabiz: 71, kilo: 70 }, { a: shaped(sent), nabiz: 111, kilo: 70 }),
        { a: shaped(now), nabiz: 71, kilo: 70 },
      );
      const isRight = isSame(merged.a, [...now, ...colleagues]) && merged.nabiz === 71 && merged.kilo === 72;
      return isRight ? [] : [{ before, sent, now, kept, merged }];
    });
    expect(faults.flat().slice(0, 3)).toEqual([]);
  });
});
