/** @jest-environment node */
import { type AreaFactory, defineArea } from './area';
import { createService } from './service';
import { withUnsent } from './unsent';
import { momentOf, type Row } from './values';

/**
 * A small area with one collection and two fields that come as ids, enough to test the service
 * without the real areas. `Dudak` isn't defined here, unlike `Bakim`.
 */
const care = defineArea(({ everyStay, random, openSession, hospital }) => ({
  open: ['test/session'],
  collections: {
    care: {
      paths: 'medical/{list,get,create,update,delete}/AgizBakim',
      expand: { girisimler: 'Bakim', dudak: 'Dudak' },
      rows: () =>
        everyStay([1, 3], ({ klinik }) => ({ dudak: random.int(1, 3), personel: klinik.birimSevk.personel })),
    },
  },
  codeLists: { Bakim: { '-1': 'Yok', 4: 'Gargara' } },
  answers: { 'test/session': () => openSession(hospital.staffByName('MURAT AKSOY')) },
}));

/**
 * Starts a new service for each call, so records changed by one test don't reach another. The
 * other areas are entered before `care`, which matters for the test of doubled paths.
 */
const start = async (others: [string, AreaFactory][] = []) => {
  const service = createService({
    areas: new Map([...others, ['care', care]]),
    // Months count from 0, so this is 05.05.2026 09:30. The fixed time makes the texts of `etar`
    // predictable.
    now: () => new Date(2026, 4, 5, 9, 30),
  });
  const request = { query: {}, headers: {}, baseUrl: '', body: {} };
  const session = await service.handle({ ...request, method: 'POST', path: 'test/session' });
  const token = (session as unknown as { body: { data: string } }).body.data;
  // A body makes the request a POST, an empty one as well: lists are asked for with {}, single
  // records without a body.
  const ask = async (path: string, body?: unknown) => {
    const reply = await service.handle({
      ...request,
      method: body ? 'POST' : 'GET',
      path,
      body,
      headers: { 'auth-token': token },
    });
    return (reply as unknown as { body: { data: Row[] & Row; count: number } }).body;
  };
  return { ask, service };
};

test('starting records are the same whatever other areas do, and the newest has the highest id', async () => {
  // Draws nine random numbers of its own ahead of `care`. If both took them from one sequence, the
  // rows of `care` would change.
  const greedy = defineArea(({ random }) => ({
    collections: { a: () => random.times(9, () => ({ x: random.int(0, 9) })) },
  }));
  const [plain, beside] = await Promise.all([start(), start([['another', greedy]])]);
  const rowsOf = async ({ ask }: typeof plain) => (await ask('medical/list/AgizBakim', {})).data;
  const rows = await rowsOf(plain);
  // Ids are left out of the comparison; only the contents of the records must agree.
  expect((await rowsOf(beside)).map(({ id: _, ...row }) => row)).toEqual(
    rows.map(({ id: _, ...row }) => row),
  );
  const moments = rows.map(({ tarih }) => Number(momentOf(tarih)));
  // No order is asked for, so the rows come as they are stored; rising moments show that they were
  // sorted by time before they got their ids.
  expect(moments).toEqual([...moments].sort((a, b) => a - b));
});

test('short references and ids of code lists become whole records', async () => {
  const { ask, service } = await start();
  const stay = service.hospital.inpatients[5];
  // Covers the forms a client may send: a bare id, a record with its id as text, and a reference
  // to a stay. The null id must give way to a new one.
  const sent = { id: null, birimSevk: { id: stay?.birimSevk.id }, girisimler: [4, { id: '-1' }], dudak: 2 };
  const { id } = (await ask('medical/create/AgizBakim', sent)).data;
  const record = (await ask(`medical/get/AgizBakim/${id}`)).data;
  expect(record).toMatchObject({
    girisimler: [
      { id: 4, adi: 'Gargara' },
      { id: -1, adi: 'Yok' },
    ],
    dudak: { id: 2 },
    etar: '05.05.2026 09:30:00',
  });
  // All scopes of a patient's records find it.
  const scopes = ['birimSevk.id', 'birimSevk.hastaGelis.id', 'birimSevk.hastaGelis.hasta.id'];
  const [unit, admission] = [stay?.birimSevk.id, stay?.birimSevk.hastaGelis.id];
  // Only the id of `birimSevk` was sent. The two longer paths can find the record only if the
  // whole stay was put in its place.
  for (const [index, value] of [unit, admission, stay?.birimSevk.hastaGelis.hasta.id].entries()) {
    const found = await ask('medical/list/AgizBakim', {
      filter: [{ property: scopes[index], value, operator: '=' }],
    });
    expect(found.data.map((row) => row.id)).toContain(id);
  }
});

test('unsent members are found by filters and outlast a change, but go out in no answer', async () => {
  const stock = defineArea(({ collection }) => ({
    collections: {
      stock: {
        paths: 'stock/{list,update}/item',
        unsent: ['depo', 'lots.price'],
        // `depo` differs between the two records so that a filter can tell them apart, although no
        // answer shows it.
        rows: () => [1, 2].map((id) => ({ id, depo: id, adi: 'Gazlı bez', lots: [{ no: 7, price: 3 }] })),
      },
    },
    answers: { 'stock/first': () => ({ item: withUnsent({ ...collection('stock').find(1) }, ['adi']) }) },
  }));
  const { ask } = await start([['stock', stock]]);
  // `depo` isn't among the changes; the filter on it in the next step shows that the update has
  // kept it.
  await ask('stock/update/item', { id: 2, adi: 'Pamuk' });
  const found = await ask('stock/list/item', { filter: [{ property: 'depo', value: 2, operator: '=' }] });
  expect(found.data).toMatchObject([{ id: 2, adi: 'Pamuk' }]);
  expect(found.data[0]).not.toHaveProperty('depo');
  // `adi` is hidden by this answer alone, `depo` and `price` by the collection: its unsent members
  // stay out even when a handler sends a copy of the record inside another object.
  expect((await ask('stock/first', {})).data).toEqual({ item: { id: 1, lots: [{ no: 7 }] } });
});

test('a failing or doubled area is told and leaves the others alone', async () => {
  // Throws while the area is being set up, not while a request is answered; the service must start
  // all the same.
  const broken = defineArea(() => {
    throw new Error('unfinished');
  });
  const { ask, service } = await start([
    ['broken', broken],
    ['double', defineArea(() => ({ answers: { 'medical/list/AgizBakim': () => [] } }))],
  ]);
  // The exact list also proves that nothing else is noted. The doubled path is told with both
  // places, in the order in which the areas were entered.
  expect(service.notes).toEqual([
    expect.stringContaining('unfinished'),
    'POST medical/list/AgizBakim stands in areas/double.ts and areas/care.ts',
  ]);
  // `care` still answers after both mishaps, with null for an id that no record has.
  expect((await ask('medical/get/AgizBakim/1')).data).toBeNull();
});
