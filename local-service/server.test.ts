/** @jest-environment node */
import { request } from 'node:http';
import { type LocalServiceOptions, startLocalService } from './server';

type Answer = { status: number; body: Record<string, unknown> & { data?: unknown } };
type Running = Awaited<ReturnType<typeof startLocalService>>;

/**
 * Shared by all tests: `send` reads `running` and `token` at the moment of the call, so a test
 * that changes the token has to leave a working one behind.
 */
let running: Running;
let token = '';
const notes: string[] = [];

/**
 * A body, even an empty one, makes it a POST. Answers with an error status resolve like others;
 * only a broken connection or a timeout rejects.
 */
const send = (path: string, body?: unknown, method = body ? 'POST' : 'GET', timeout?: number) =>
  new Promise<Answer>((resolve, reject) => {
    const headers = { 'AUTH-TOKEN': token };
    const sent = request(`${running.url}/${path}`, { method, headers, timeout }, async (answer) => {
      const parts: Buffer[] = [];
      for await (const part of answer) parts.push(part as Buffer);
      resolve({ status: answer.statusCode ?? 0, body: JSON.parse(Buffer.concat(parts).toString()) });
    });
    sent.on('error', reject);
    // Node only reports the timeout and leaves the request open. Destroying it with an error leads
    // to the handler above, which rejects with 'No answer'.
    sent.on('timeout', () => sent.destroy(new Error('No answer')));
    sent.end(body === undefined ? undefined : JSON.stringify(body));
  });
/**
 * `more` comes last, so it can replace the password as well as add fields.
 */
const login = (kullaniciAdi: string, more = {}) =>
  send('api/system/login', { kullaniciAdi, sifre: '1234', organizasyon: 2, ...more });

const start = async (options: LocalServiceOptions = {}) => {
  running = await startLocalService({ note: (text) => notes.push(text), ...options });
  token = String((await login('hemsire')).body.authToken);
};

beforeAll(() => start());
afterAll(() => running.close());
// Undoes the records that the previous test changed. The session survives, as the tests go on with
// the same token.
beforeEach(() => send('control/reset', {}));

test('every area can be read, and no path or collection stands twice', () => {
  // Start-up complaints arrive through `note`, so this has to look before other tests cause notes
  // of their own.
  expect(notes).toEqual([]);
});

test('signing in: wrong password, several organisations, default doctor, second factor', async () => {
  expect(await login('hemsire', { sifre: '12345' })).toMatchObject({
    status: 401,
    body: { errorCode: 'CORE-00002' },
  });
  const organisations = (name: string) =>
    send(`api/administration/list/organizations/${name}`, { server: {} });
  expect((await organisations('gezici')).body.data).toHaveLength(3);
  expect((await organisations('yeni')).body).toMatchObject({ registerActive: true });

  // `login` does not store a token, so the list of doctors below is still asked for with the
  // nurse's session.
  expect((await login('asistan')).body.errorCode).toBe('CORE-00118');
  const doctors = await send('api/personnel/list/getVarsayilanDoktorList', {});
  const [doctor] = doctors.body.data as { id: number }[];
  expect((await login('asistan', { varsayilanDoktorId: doctor?.id })).body).toHaveProperty('authToken');

  expect((await login('ikiadim')).body.twoFa).toBe(1);
  const check = (mesaj: string) =>
    send('api/interactive/update//smsSingleSendReceive', { topluGonderim: [], mesaj });
  // This path answers with the words 'false' and 'true', not with booleans as the other paths do.
  expect((await check('000000')).body.success).toBe('false');
  expect((await check('123456')).body.success).toBe('true');
});

test('a probe learns the address under which it reached the service', async () => {
  expect((await send('api/system/ping')).body.data).toEqual({ baseUrl: `${running.url}/api` });
});

test('without a living session nothing is answered', async () => {
  const former = token;
  token = 'eski';
  expect(await send('api/system/list/nurses', {})).toMatchObject({
    status: 401,
    body: { errorCode: 'CORE-00012' },
  });
  token = former;
  expect((await send('api/system/list/nurses', {})).status).toBe(200);
  // Ends the shared session too, hence the new sign-in at the end for the tests that follow.
  await send('control/expire', {});
  expect((await send('api/system/list/nurses', {})).body.errorCode).toBe('CORE-00012');
  token = String((await login('hemsire')).body.authToken);
});

test('a changed record is whole, signed by the service and gone after a reset', async () => {
  const stay = running.service.hospital.inpatients[0];
  const list = async () => {
    const path = `api/clinic/get/clinicRecord/${stay?.birimSevk.id}`;
    return ((await send(path)).body.data as { klinikVizitList: Record<string, unknown>[] }).klinikVizitList;
  };
  const before = await list();
  // Only the id is sent, while the list must return the physician's full name: the service has to
  // fill in the record itself.
  const personel = { id: stay?.birimSevk.personel.id };
  // The `ekul` sent here must not survive; the signed-in account is expected in its place.
  const note = { id: null, vizitNotu: '<p>İyi</p>', personel, klinik: { id: stay?.id }, ekul: 'x' };
  const created = (await send('api/clinic/create/clinicVisit', note)).body.data as { id: number };
  expect((await list())[0]).toMatchObject({
    id: created.id,
    personel: { adiSoyadi: stay?.birimSevk.personel.adiSoyadi },
    ekul: { kullanici: { kimlik: { adiSoyadi: 'ELİF YILDIRIM' } } },
  });
  // Sends just the id and the changed text. That `klinik` is still there afterwards shows that an
  // update merges and does not replace.
  await send('api/clinic/update/clinicVisit', { id: created.id, vizitNotu: '<p>Daha iyi</p>' });
  const changed = (await list())[0];
  expect(changed).toMatchObject({
    vizitNotu: '<p>Daha iyi</p>',
    dkul: changed?.ekul,
    klinik: { id: stay?.id },
  });
  expect((await send(`api/clinic/delete/clinicVisit/${created.id}`, {})).body.success).toBe(true);
  expect((await send(`api/clinic/delete/clinicVisit/${created.id}`, {})).status).toBe(400);
  expect((await send('api/clinic/update/clinicVisit', { vizitNotu: 'kimliksiz' })).status).toBe(400);
  expect(await list()).toEqual(before);

  await send('api/clinic/create/clinicVisit', note);
  await send('control/reset', {});
  expect(await list()).toHaveLength(before.length);
});

test('an unknown path names itself, in the answer and in the notes', async () => {
  const { status, body } = await send('api/nurse/list/yokBoyleYol', {});
  expect([status, body.errorMessage]).toEqual([404, expect.stringContaining('nurse/list/yokBoyleYol')]);
  // Takes the note out again, so that it does not stay behind in the shared list.
  expect(notes.pop()).toContain('POST nurse/list/yokBoyleYol');
});

test('tests order what comes next, and read what was sent', async () => {
  const path = 'api/system/list/nurses';
  const next = (order: object) => send('control/next', { path: 'system/list/nurses', ...order });
  // The call to another path must not use up the order: both errors are still due afterwards, and
  // the third call succeeds.
  await next({ kind: 'error', errorCode: 'EX05', errorMessage: 'Kapandı', times: 2 });
  expect((await send('api/system/list/birim', {})).status).toBe(200);
  expect(await send(path, {})).toMatchObject({
    status: 400,
    body: { errorCode: 'EX05', errorMessage: 'Kapandı' },
  });
  expect((await send(path, {})).status).toBe(400);
  expect((await send(path, {})).status).toBe(200);

  await next({ kind: 'question', message: 'Devam?<br>' });
  // The question travels inside `errorMessage` as JSON behind a fixed prefix, which has to go
  // before parsing.
  const question = String((await send(path, {})).body.errorMessage).replace('Soruya Cevap Veriniz => ', '');
  expect(JSON.parse(question)).toEqual({ messageType: 'QUESTION_YES_NO', message: 'Devam?<br>' });

  await next({ path: '*/nurses', kind: 'messages', messages: [{ messageType: 'INFO', message: 'Not' }] });
  expect((await send(path, {})).body).toMatchObject({ success: true, messages: [{ message: 'Not' }] });
  await next({ kind: 'success-false' });
  expect((await send(path, {})).body).toMatchObject({ success: false });
  await next({ kind: 'disconnect' });
  await expect(send(path, {})).rejects.toThrow();
  await next({ kind: 'silence' });
  // Without the 100 ms limit this request would stay open, since no answer comes.
  await expect(send(path, {}, 'POST', 100)).rejects.toThrow('No answer');
  await next({ kind: 'delay', ms: 60 });
  const sentAt = Date.now();
  await send(path, { birimSevkId: 7 });
  // Leaves 5 ms of room, because timers and the clock need not agree to the millisecond.
  expect(Date.now() - sentAt).toBeGreaterThanOrEqual(55);

  // The list is the body itself, not under `data`. Its last entry is the call just made, with the
  // path lacking `api/`.
  const received = (await send('control/requests')).body as unknown as { path: string; status: number }[];
  expect(received.at(-1)).toEqual({
    method: 'POST',
    path: 'system/list/nurses',
    query: {},
    body: { birimSevkId: 7 },
    status: 200,
  });
});

test.each([[{ Origin: 'http://elsewhere.test' }], [{ Host: 'elsewhere.test' }]])(
  'a foreign page has no control: %j',
  async (headers) => {
    const status = await new Promise((resolve) => {
      // Made without `send`, which sets its own headers. `resume` discards the body, so that the
      // connection is not held up by unread data.
      request(`${running.url}/control/requests`, { headers }, (answer) =>
        resolve(answer.resume().statusCode),
      ).end();
    });
    expect(status).toBe(403);
  },
);

test('what is kept of the requests stays small', () => {
  const { control } = running.service;
  // Thirty bodies of a million characters exceed the limit together, the last one does so alone.
  // More than ten entries must remain all the same, so one huge request may not push out all the
  // others.
  for (const size of [...Array(30).fill(1_000_000), 30_000_000])
    control.record({ method: 'POST', path: 'x', query: {}, body: 'x'.repeat(size) });
  expect(control.received.length).toBeGreaterThan(10);
  expect(JSON.stringify(control.received).length).toBeLessThan(21_000_000);
});

test('a switch of the hospital can be turned', async () => {
  // `find` picks the record by its fields and `set` overwrites the named ones; the reset below
  // must bring the old value back.
  await send('control/change', {
    collection: 'organisationParams',
    find: { alan: 'STOK126' },
    set: { deger: 'EVET' },
  });
  expect((await send('api/system/get/parameterValue/STOK126')).body.data).toBe('EVET');
  await send('control/reset', {});
  expect((await send('api/system/get/parameterValue/STOK126')).body.data).toBe('HAYIR');
});

test('scales keep the points of their answers, also below zero', async () => {
  // `sort` without a comparison orders numbers as text, which is why -1 stands before -2 in the
  // expected list.
  const entries = async (name: string) =>
    ((await send(`api/system/list/enumByType/${name}`)).body.data as { id: number }[])
      .map(({ id }) => id)
      .sort();
  expect(await entries('NPassSkalaAglama')).toEqual([-1, -2, 0, 1, 2]);
  expect(await entries('HemsireAgriTanilamaAgriSiddeti')).toEqual([1, 2, 3, 4, 5, 6]);
  expect(await entries('EvetHayir')).toEqual([0, 1]);
});
