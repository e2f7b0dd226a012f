/*
 * Checks what the pharmacy's loaders ask of the service and how they shape the rows that come
 * back. A test first puts a fake service in place with the paths it answers, then runs a loader
 * and compares either the sent bodies or the returned rows. The two `test.each` tables run one
 * body over many cases, and the empty filters and paths at the top are shared between them.
 */
import type { FilterItem } from '@/core/service/query';
import { fakeService, type SentRequest } from '@/testing/fakeService';
import { loadGroups, Side } from './delivery/orderGroups';
import { searchMaterials } from './issues/materials';
import { loadVouchers } from './issues/vouchers';
import { loadHandOvers, loadStockLines } from './stockCount/counts';
import { getKHGrupNo, getStokList, type RequestFilter } from './storeRequests/requestLines';

/**
 * A bare day, as the filters hold it; the loaders add the hours, so a range expects 00:00:00 at
 * its start and 23:59:59 at its end.
 */
const DAY = '14.06.2024';
const [A, B] = [
  { id: 5, adi: 'Dahiliye' },
  { id: 6, adi: 'Cerrahi' },
];
const noGroups = { tarih: DAY, birim: [], yatakBirim: [], depo: [], grupNo: [] };
const noCounts = {
  raporTarihi: DAY,
  raporTarihi2: DAY,
  depo: [],
  sayimTuru: [],
  teslimEdenPersonel: [],
  teslimAlanPersonel: [],
};
/**
 * The given fields are spread last, so they win over the defaults. `KHGrupNoDurumu` is absent
 * unless a test names it.
 */
const requests = (fields: Partial<RequestFilter> = {}): RequestFilter => ({
  depo: [A],
  startDate: DAY,
  endDate: DAY,
  onay: 0,
  KHGrupNo: [],
  ...fields,
});
const vouchers = { tarih: DAY, tarih2: DAY, depoId: 5, tahakkukDurumu: 0, islemNo: '' };

const HAND_OVERS = 'stock/list/post/StokDevirTeslim';
const ITEMS = 'stock/list/post/stock/StokDevirTeslim';
const GROUPS = 'stock/list/orderStockGroupNoDeliveries';
const NUMBERS = 'stock/list/stokOrderServisKabulDepoDepoKhGrupNoKayitList2';
const LINES = 'stock/list/stokOrderServisKabulStokOrderServisKabulList';
const VOUCHERS = 'stock/get/StokCikisServisDepoAnaDepoTransfer/getKayitList';
const MATERIALS = 'stock/list/equipments2/5/4';

/** Number, name, operator and value of each criterion. */
const shown = ({ index, property, operator, value }: FilterItem) =>
  [index ?? '-', property, operator, value === undefined ? '' : JSON.stringify(value)].join(' ').trim();

// Title, path, loader and expected criteria. The numbers matter as much as the values: hand-overs
// go 1, 2, 4 and vouchers 1 to 4, then 6, because an unset criterion keeps its number there, while
// the group requests close up. A dash stands for a criterion sent without a number.
test.each<[string, string, () => Promise<unknown>, string[]]>([
  [
    'a ward asks for the deliveries of a unit',
    GROUPS,
    () => loadGroups(Side.clinic, { ...noGroups, birim: [A, B] }),
    ['1 tarih = "14.06.2024 00:00:00"', '2 birimId IN [5,6]', '3 ekraninAcildigiYer = 1'],
  ],
  [
    'the pharmacy names its store, be it none',
    GROUPS,
    () => loadGroups(Side.pharmacy, { ...noGroups, grupNo: [A] }),
    [
      '1 tarih = "14.06.2024 00:00:00"',
      '2 depoId = null',
      '3 orderGrupNumaralari IN [5]',
      '4 ekraninAcildigiYer = 0',
    ],
  ],
  [
    'who took a count over keeps its number',
    HAND_OVERS,
    () => loadHandOvers({ ...noCounts, teslimAlanPersonel: [A] }),
    [
      '1 raporTarihi >= "14.06.2024 00:00:00"',
      '2 raporTarihi <= "14.06.2024 23:59:59"',
      '4 teslimAlanPersonel.id = 5',
    ],
  ],
  [
    'vouchers without a process number leave its place free',
    VOUCHERS,
    () => loadVouchers(vouchers),
    [
      '1 tarih >= "14.06.2024 00:00:00"',
      '2 tarih <= "14.06.2024 23:59:59"',
      '3 formType = "10"',
      '4 depo.id = 5',
      '6 tahakkukDurumu = 0',
    ],
  ],
  [
    'one store is named alone where group numbers are asked for',
    NUMBERS,
    () => getKHGrupNo(requests({ KHGrupNoDurumu: 1 })),
    [
      '- tarih >= "14.06.2024 00:00:00"',
      '- tarih <= "14.06.2024 23:59:59"',
      '- depoId = 5',
      '- gonderenDepo =',
      '- onayDurumu = 0',
      '- khGrupNoDurumu = 1',
      '- khSelectListSecimiIcin = 1',
    ],
  ],
  [
    'one store is a list where lines are asked for',
    LINES,
    () => getStokList(requests()),
    [
      '- tarih >= "14.06.2024 00:00:00"',
      '- tarih <= "14.06.2024 23:59:59"',
      '- depoId IN [5]',
      '- gonderenDepo =',
      '- onayDurumu = 0',
    ],
  ],
])('%s', async (_, path, load, criteria) => {
  const { sent } = fakeService({ [path]: { data: [] } });
  await load();
  // Looks at the first request alone. If none was sent, `body` is undefined and the comparison
  // below fails instead of throwing.
  const [body] = sent.map((request) => request.body as { filter: FilterItem[] });
  expect(body?.filter.map(shown)).toEqual(criteria);
});

// Criteria 1 to 6 are alternatives joined by OR, and 7, the receiving store's id 6, must hold as
// well. The empty objects only require that criteria 2 to 5 exist.
test('materials are looked for by any of their texts, within what the receiving store takes', async () => {
  const { sent } = fakeService({ [MATERIALS]: { data: [] } });
  await searchMaterials({ depo: A, hedefDepo: B }, 'ser');
  // Runs against the same fake, so its body is the second in `sent`: no criteria, while the map
  // still names 7.
  await searchMaterials({ depo: A }, '');
  expect(sent.map(({ body }) => body)).toMatchObject([
    {
      filter: [{ index: 1, value: '%ser' }, {}, {}, {}, {}, { index: 6 }, { index: 7, value: 6 }],
      filterMap: {
        parameterType: 'AND',
        params: [7],
        groups: [{ parameterType: 'OR', params: [1, 2, 3, 4, 5, 6] }],
      },
    },
    { filter: [], filterMap: { parameterType: 'AND', params: [7] } },
  ]);
});

test('a count takes in all items of the store', async () => {
  const items = Array.from({ length: 101 }, (_, id) => ({ id }));
  fakeService({
    // Serves one slice per request and tells the full count, so a loader that stopped after a page
    // shorter than 101 items would fail.
    [ITEMS]: ({ body }: SentRequest) => {
      const { start, limit } = body as { start: number; limit: number };
      return { data: items.slice(start, start + limit), count: items.length };
    },
  });
  expect(await loadStockLines({ depo: [A], ilacOzellik: [] })).toEqual(items);
});

test('a group that is named twice shows once, at its first place', async () => {
  fakeService({ [GROUPS]: { data: [{ id: 7 }, { id: 9 }, { id: 7 }] } });
  expect(await loadGroups(Side.clinic, noGroups)).toEqual([{ id: 7 }, { id: 9 }]);
});

// Without a state all lines show, those lacking a group number first: 1, 3, then 2. State 0 keeps
// 1 and 3, state 1 keeps 2.
test.each<[number | undefined, number[]]>([
  [undefined, [1, 3, 2]],
  [0, [1, 3]],
  [1, [2]],
])('of the lines with and without a group number, state %s shows %j', async (KHGrupNoDurumu, ids) => {
  fakeService({ [LINES]: { data: [{ id: 1 }, { id: 2, khGrupNo: 5301 }, { id: 3, khGrupNo: null }] } });
  expect(await getStokList(requests({ KHGrupNoDurumu }))).toMatchObject(ids.map((id) => ({ id })));
});
