/*
 * Checks the diet functions against a fake service, from reading a stay, through picking another
 * diet, to the fields that a save sends. Each test gets its starting diet from load, and most
 * compare results through dietFields. The stay and the definitions carry different menu ids, so an
 * id in a result tells which source it came from.
 */
import { fakeService } from '@/testing/fakeService';
import {
  changedDiet,
  companionsAligned,
  dietFields,
  dietOf,
  isWithout,
  loadDiet,
  propertyName,
  withDiet,
} from './diet';

const menu = (id: number) => ({ id, adi: `Menü ${id}` });
/**
 * Ids 5, 6 and 7 sit at places 0, 1 and 2, so id 6 and place 1 lead to the same entry while no id
 * equals a place.
 */
const properties = [5, 6, 7].map((id) => ({ id, adi: `Özellik ${id}` }));
const definition = {
  sabahDiyetMenu: menu(1),
  ogleDiyetMenu: menu(2),
  aksamDiyetMenu: menu(3),
  ara1DiyetMenu: menu(4),
  sabahRefakatciDiyetMenu: menu(8),
  diyetOzellik: 7,
};
/**
 * The noon menu is null and the evening one absent, although the definition has menus 2 and 3 for
 * them: both must stay empty.
 */
const klinik = {
  id: 40,
  diyet: { id: 9, adi: 'Tuzsuz' },
  diyetOzellik: 6,
  sabahDiyetMenu: menu(11),
  ogleDiyetMenu: null,
  ara2DiyetMenu: menu(12),
  diyetAciklama: 'Az az',
  sabahRefakatciDiyet: 1,
  ogleRefakatciDiyet: 0,
  aksamRefakatciDiyet: 1,
};

/**
 * Diet 10 differs from diet 9 only in its breakfast, menu 21 instead of 1.
 */
const load = async (stay: object = klinik) => {
  fakeService({
    'clinic/get/clinicRecord/30': { data: { klinik: stay } },
    'diet/diyet/getKayit/9': { data: definition },
    'diet/diyet/getKayit/10': { data: { ...definition, sabahDiyetMenu: menu(21) } },
    'system/list/enumByType/DiyetOzellik': { data: properties },
    'system/list/diyetTanimList': { data: [] },
    'system/list/diyetMenuList': { data: [] },
  });
  return (await loadDiet(30)).diet;
};

test('saving an untouched diet sends what the stay had, not what its diet is defined as', async () => {
  // The noon companion meal is 0 in the stay and so is missing here, not sent as 0. Aligning
  // changes companion menus, which dietFields doesn't send.
  expect(dietFields(companionsAligned(await load()))).toEqual({
    diyet: { id: 9 },
    diyetOzellik: 6,
    diyetAciklama: 'Az az',
    sabahDiyetMenu: { id: 11 },
    ogleDiyetMenu: null,
    aksamDiyetMenu: null,
    ara1DiyetMenu: null,
    ara2DiyetMenu: { id: 12 },
    ara3DiyetMenu: null,
    sabahRefakatciDiyet: 1,
    aksamRefakatciDiyet: 1,
  });
});

test('another diet brings its own menus, and no snacks beyond them', async () => {
  const before = await load();
  // The stay has no third snack either, but isNew is false for a diet that was read, so the meal
  // doesn't count as one it comes without.
  expect(isWithout(before, 'ara3DiyetMenu')).toBe(false);
  const after = await withDiet(before, { id: 10, adi: 'Sulu' }, before);
  expect(dietFields(after)).toMatchObject({
    diyet: { id: 10 },
    diyetOzellik: 7,
    diyetAciklama: 'Az az',
    sabahDiyetMenu: { id: 21 },
    ara2DiyetMenu: null,
  });
  expect([isWithout(after, 'ara1DiyetMenu'), isWithout(after, 'ara2DiyetMenu')]).toEqual([false, true]);
  expect(after.sabahRefakatciDiyetMenu).toEqual(menu(8));
  // The definition brings companion menu 8; aligning replaces it with the patient's own breakfast,
  // 21.
  expect(companionsAligned(after).sabahRefakatciDiyetMenu).toEqual(menu(21));
});

test('a diet that is put back is the one that the patient had', async () => {
  const before = await load();
  const other = await withDiet(before, { id: 10, adi: 'Sulu' }, before);
  // Id 9 equals the stay's diet, so withDiet returns to the values in before and keeps only the
  // note and the ordered companion meals of the current one.
  const back = await withDiet({ ...other, diyetAciklama: 'Bol su' }, { id: 9, adi: 'Tuzsuz' }, before);
  expect(dietFields(back)).toEqual({ ...dietFields(before), diyetAciklama: 'Bol su' });
});

test('a colleague has changed the evening menu meanwhile: it stays, unless the user picks another diet', async () => {
  const before = await load({ ...klinik, aksamDiyetMenu: menu(3) });
  const newest = dietOf({ ...klinik, aksamDiyetMenu: menu(31), diyetAciklama: 'Bol su' }, {});
  const saved = (wanted: typeof before) => dietFields(changedDiet(newest, before, wanted));

  expect(saved({ ...before, sabahDiyetMenu: menu(5) })).toMatchObject({
    sabahDiyetMenu: { id: 5 },
    aksamDiyetMenu: { id: 31 },
  });
  // Evening menu 3 comes from the definition of diet 10, so the colleague's 31 is dropped, while
  // the note that the user left alone follows the newest reading.
  expect(saved(await withDiet(before, { id: 10, adi: 'Sulu' }, before))).toMatchObject({
    aksamDiyetMenu: { id: 3 },
    diyetAciklama: 'Bol su',
  });
});

// '1' matches no id and is taken as an index, giving the entry with id 6. An empty string parses
// to NaN and 99 lies past the end, so both give an empty name.
test.each([
  ['an id', 6, 'Özellik 6'],
  ['a place in the list', '1', 'Özellik 6'],
  ['nothing', '', ''],
  ['something unknown', 99, ''],
])('a property named by %s', async (_case, diyetOzellik, name) => {
  expect(propertyName(properties, await load({ ...klinik, diyetOzellik }))).toBe(name);
});

test('a stay without a diet still opens', async () => {
  expect(dietFields(await load({ id: 40 }))).toMatchObject({ diyet: null, sabahDiyetMenu: null });
});
