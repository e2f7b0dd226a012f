import { laidOver } from './changes';

const alone = (held: unknown, picked: number | string) =>
  picked === 0 ? [0] : [...(held as unknown[]).filter((id) => id !== 0), picked];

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
  ['a finding that stands alone', { bulgu: [1, 4] }, { bulgu: [1] }, { bulgu: [0] }, { bulgu: [0] }],
])('%s', (_case, newest, before, now, expected) => {
  expect(laidOver(newest, before, now, { bulgu: alone })).toEqual(expected);
});
