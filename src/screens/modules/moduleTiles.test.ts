// Checks which tiles a user's rights bring up. The icons are mocked, as only captions are
// compared.
jest.mock('@/core/theme/Icons', () => ({ Icons: {} }));

import { getModulList } from './moduleTiles';

test('rights count as numbers and as texts; a right without a code opens nothing', () => {
  const modulYetkiList = [
    { yetkiId: 100012 },
    { yetkiId: '100020' },
    { yetkiId: 100020 },
    {},
    { yetkiId: 7 },
  ];
  // 100020 comes twice, as text and as number, yet gives one tile.
  expect(getModulList({ modulYetkiList }).map(({ adi }) => adi)).toEqual(['Klinik', 'Poliklinik']);
  expect([...getModulList({}), ...getModulList({ modulYetkiList: null })]).toEqual([]);
});
