/*
 * Plays whole sign-ins through `startSession` and `signOut` with a faked service, then inspects
 * what they leave in the store, the device storage, the secure entries and the request headers.
 * The tests share one service object and one store. The hook before each test resets only the
 * stock answer, the two sign-in flags, the recorded requests and the calls of `navigate`, so a
 * test that changes another answer affects those after it.
 */
import { secureEntries } from '@/core/device/secureEntries';
import { asyncStorageGetItem, plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { http } from '@/core/service/http';
import { traffic } from '@/core/service/traffic';
import { setIsLoggedIn, setIsTwoFA } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { readCredentials } from './credentials';
import { readLoginInfo, readStoredSite } from './loginInfo';
import { getValueParam } from './parameters';
import { signOut } from './signOut';
import { type LoginResponse, startSession } from './startSession';
import { getToken } from './token';

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));

const site = { name: 'Alvarin', baseUrl: 'http://service.test/api/', ip: '10.0.0.1', port: '80' };
const signIn = {
  credentials: { username: 'hemsire', password: 'gizli-1234' },
  rememberUser: true,
  organisation: { id: 2, adi: 'Şehir Hastanesi', kisaAdi: 'ŞH', seviye: 3 },
  site,
  server: { ip: site.ip, port: site.port },
};
const answer: LoginResponse = {
  authToken: 'oturum-1',
  hazelcastSessionId: 'hz',
  jSessionId: 'js',
  GSM: '0555',
  data: {
    personelID: 7,
    personelPdksKartNo: '4711',
    personelTuru: 2,
    Host: 'http://node',
    ulke: { id: 1, adi: 'Türkiye' },
  },
};

/**
 * A sign-in that gets its token sends three requests: the parameters, the stock setting and the
 * blood groups. Only the stock setting decides whether the session starts.
 */
const service = fakeService({
  'system/get/parametreValueList': { data: [{ alan: 'HEMSIRELIK3', deger: 'EVET' }] },
  'system/get/parameterValue/STOK25': { data: 'HAYIR' },
  'system/list/enumByTypeCoreTag/KanGrubu': { data: [] },
});

const appState = () => store.getState().appState;

const STOCK = 'system/get/parameterValue/STOK25';

beforeEach(() => {
  service.answers[STOCK] = { data: 'HAYIR' };
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsTwoFA(false));
  service.sent.length = 0;
  jest.mocked(navigate).mockClear();
});

test('the device remembers the sign-in, and the password only in the secure entries', async () => {
  // Gives `closePatients` something to close; the last check of this test expects the id to be
  // back at 0.
  openPatientOf('HomeTab').write({ birimSevkId: 5 });
  await startSession(answer, signIn);

  expect(appState()).toMatchObject({
    isLoggedIn: true,
    organisation: 'ŞH',
    socketCookie: 'hazelcast.sessionId=hz;JSESSIONID=js',
    user: { personelID: 7, organisationId: 2 },
  });
  expect(await readLoginInfo()).toMatchObject({
    username: 'hemsire',
    ip: '10.0.0.1',
    host: 'http://node',
    country: { id: 1 },
  });
  expect(await readStoredSite()).toEqual(site);
  expect(await asyncStorageGetItem('webSocketAddress')).toBe('http://node');
  expect(await getValueParam('HEMSIRELIK3')).toBe('EVET');
  expect(JSON.stringify([await asyncStorageGetItem('loginInfo32'), appState()])).not.toContain('gizli-1234');
  expect(await readCredentials()).toEqual(signIn.credentials);
  // All three requests must carry the token, so `startSession` has to hand it to the client before
  // it sends the first.
  expect(service.sent.map(({ headers }) => headers['AUTH-TOKEN'])).toEqual([
    'oturum-1',
    'oturum-1',
    'oturum-1',
  ]);
  // The patient of whoever held the phone before is closed.
  expect(openPatientOf('HomeTab').current().birimSevkId).toBe(0);
});

// Only the number 1 asks for the second factor. The text '1' fails the strict comparison and signs
// in directly, which is why the parameter type is widened here.
test.each<[LoginResponse['twoFa'] | string, boolean]>([
  [1, true],
  ['1', false],
  [0, false],
  [undefined, false],
])('second factor %p: asked for: %s', async (twoFa, asked) => {
  await startSession({ ...answer, twoFa: twoFa as number }, signIn);
  // `startSession` navigates from a timer that it doesn't wait for; this later timer lets that one
  // run first.
  await new Promise((resolve) => setTimeout(resolve));
  expect([appState().isTwoFA, appState().isLoggedIn]).toEqual([asked, !asked]);
  expect(jest.mocked(navigate).mock.calls).toEqual(asked ? [['TwoFactorAuthScreen', { gsm: '0555' }]] : []);
});

// Each case ends in `signOut`. The one without a token returns before it stores anything, so the
// site and server expected below must come from a sign-in made earlier.
test.each<[string, () => Promise<unknown>]>([
  ['a sign-out', () => startSession(answer, signIn).then(signOut)],
  ['an answer without a token', () => startSession({ ...answer, authToken: undefined }, signIn)],
  [
    'a failed stock setting',
    () => {
      // The request fails only after the token, the user and the login record have been written,
      // so `signOut` has all of them to clear.
      service.answers[STOCK] = undefined;
      return startSession(answer, signIn);
    },
  ],
])('nothing of the user is left after %s', async (_, end) => {
  await end();
  // `signOut` starts its removals without waiting for them; they need this turn to finish before
  // the storage is read.
  await new Promise((resolve) => setTimeout(resolve));
  expect(appState()).toMatchObject({ isLoggedIn: false, socketCookie: '', organisation: '' });
  expect(appState().user).toEqual({});
  expect(http.defaults.headers.common['AUTH-TOKEN']).toBe('');
  expect([await getToken(), await asyncStorageGetItem('personelPdksKartNo')]).toEqual([undefined, undefined]);
  // The username and the user's rights are gone, while the site, the server and the choice to be
  // remembered stay for the next sign-in.
  expect(await readLoginInfo()).toEqual({
    selectedHospital: site,
    ...signIn.server,
    rememberUser: true,
  });
  expect(traffic.entries()).toEqual([]);
});

test('no password stays for a user who is not to be remembered', async () => {
  await startSession(answer, signIn);
  // The first sign-in has stored an entry, so this one must remove it and not merely skip storing.
  await startSession(answer, { ...signIn, rememberUser: false });
  expect(await readCredentials()).toBeUndefined();
});

test('nothing of an organisation stays for the next one, also after a sign-out, and its parameters are waited for', async () => {
  const PARAMETERS = 'system/get/parametreValueList';
  const answered = service.answers[PARAMETERS];
  await startSession(answer, signIn);
  // Stands for a setting that belongs to the organisation and is to be forgotten with it.
  await plainStorage.set('musahadeBirimi', '[{"id":1}]');
  signOut();
  await new Promise((resolve) => setTimeout(resolve));
  // The address and organisation id are the same as before, so the stored owner matches and the
  // setting is kept.
  await startSession(answer, signIn);
  expect(await plainStorage.get('musahadeBirimi')).toBeDefined();

  service.answers[PARAMETERS] = new Refusal({ errorCode: 'X' });
  // Id 3 changes the owner, so `forgetFormerOrganisation` runs. The refused parameters don't stop
  // the sign-in, but leave the device without any.
  await startSession(answer, { ...signIn, organisation: { ...signIn.organisation, id: 3 } });
  expect(await plainStorage.get('musahadeBirimi')).toBeUndefined();
  await expect(getValueParam('HEMSIRELIK3')).rejects.toBeDefined();
  // The answer is held back until both values have been asked for. Neither may pass for empty
  // meanwhile; afterwards 'K', which the answer lacks, gives ''.
  const slow = later<unknown>();
  service.answers[PARAMETERS] = slow.promise;
  const values = Promise.all(['HEMSIRELIK3', 'K'].map(getValueParam));
  slow.settle({ data: [{ alan: 'HEMSIRELIK3', deger: 'HAYIR' }] });
  expect(await values).toEqual(['HAYIR', '']);
  // Put back by hand, since the hook before each test restores only the stock answer.
  service.answers[PARAMETERS] = answered;
});

test('an answer without parameters leaves the stored ones', async () => {
  await startSession(answer, signIn);
  // Null is no array, so `loadParameters` returns an empty list without writing over the stored
  // rows.
  service.answers['system/get/parametreValueList'] = { data: null };
  await startSession(answer, signIn);
  expect(await getValueParam('HEMSIRELIK3')).toBe('EVET');
});

test('a device without a working credential store signs in all the same', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // Both the credentials and the token are written through `set`. Each caller catches the
  // rejection, so the sign-in goes on.
  jest.spyOn(secureEntries, 'set').mockRejectedValue(new Error('no store'));
  await startSession(answer, signIn);
  expect(appState().isLoggedIn).toBe(true);
});
