/*
 * Drives `HttpClient` against a fake service and reads the outcome from what was sent, what the
 * promise gave and what the store shows. Successful answers may leave notes or open the medication
 * guide, while failures become a dialog, a question or silence. The store and the client's headers
 * are shared by the tests, and dialogs partly come from timers, so each test starts with fake time
 * and no open dialog.
 */
import { signOut } from '@/core/session/signOut';
import { getToken, saveToken } from '@/core/session/token';
import { setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { TREATMENT_CHECK } from '@/core/treatment/question';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { HttpClient } from './client';
import { servicePath } from './path';
import { save } from './save';
import { traffic } from './traffic';

/**
 * Reads the state anew at each call; a snapshot kept in a variable would miss later dispatches.
 */
const app = () => store.getState().appState;
const dialog = () => app().alertDialog;

beforeEach(() => {
  jest.useFakeTimers();
  // A dialog left open by an earlier test would take in the notes of the next one, because notes
  // join what is open.
  store.dispatch(setAlertDialog(null));
});
afterEach(() => jest.useRealTimers());

test('a path reaches one address however it is written, and inserted text stays one segment', async () => {
  const { sent } = fakeService({ 'a/b//c': { data: 1 }, 'stock/%2F..%3Fx%3D1': { data: 1 } });
  await HttpClient.Post('//a/b//c');
  await HttpClient.Get(servicePath`stock/${'/..?x=1'}`);
  // Only leading slashes are dropped, so the double slash inside stays. A POST without data sends
  // an empty object, a GET no body at all.
  expect(sent.map(({ method, path, body }) => [method, path, body])).toEqual([
    ['POST', 'a/b//c', {}],
    ['GET', 'stock/%2F..%3Fx%3D1', undefined],
  ]);
  // A missing value must stop the request before it goes out, not become part of an address.
  expect(() => servicePath`clinic/get/${undefined}`).toThrow();
});

test('the traffic inspector never shows a password that travels in a path', async () => {
  const { sent } = fakeService({ 'stock/get/periodDeliveryUserLogin/elif/gizli%2F1': { success: true } });
  await HttpClient.Post(servicePath`stock/get/periodDeliveryUserLogin/${'elif'}/${'gizli/1'}`);
  expect(sent).toHaveLength(1);
  // Both inserted values are hidden, not just the last. The slash inside the password travels as
  // %2F, so it can't split the password and leave half of it readable.
  expect(traffic.entries()[0]?.url).toMatch(/periodDeliveryUserLogin\/•••$/);
});

test('headers set once go with later requests until they are taken back', async () => {
  const { sent } = fakeService({ x: { data: 1 } });
  // Headers go into the defaults of the shared client, not into one request, which is why the
  // second request below still carries the token.
  HttpClient.setTokenIntoClient('abc');
  HttpClient.setAnswerVademecumEtkilesimWarningClient('1');
  await HttpClient.Get('x');
  HttpClient.removeAnswerVademecumEtkilesimWarningClient();
  await HttpClient.Get('x');
  expect(
    sent.map(({ headers }) => [headers['AUTH-TOKEN'], headers['answer-vademecumetkilesimwarning']]),
  ).toEqual([
    ['abc', '1'],
    ['abc', undefined],
  ]);
});

// Covers two ways to end quietly: `list/1` is under way when the session ends, while `list/2` and
// `list/3` are refused before they are sent. The sign-in paths must pass without a token, or
// nobody could sign in again.
test('a loop that outlives the sign-out ends without a word; only what the sign-in asks still goes out', async () => {
  const slow = later<unknown>();
  const signIn = ['administration/list/organizations/elif', 'system/login'];
  const { sent } = fakeService({ 'list/1': slow.promise, [signIn[0] ?? '']: {}, [signIn[1] ?? '']: {} });
  const loop = (async () => {
    // The catch keeps the loop going after a failure, as a careless caller would, so that the
    // client alone has to stop the later requests.
    for (const path of ['list/1', 'list/2', 'list/3']) await HttpClient.Get(path).catch(() => undefined);
  })();
  // Lets the first request go out before the sign-out.
  await jest.advanceTimersByTimeAsync(0);
  signOut();
  // This code normally opens the dialog of an expired session; here it comes too late to do so.
  slow.settle(new Refusal({ errorCode: 'CORE-00012' }));
  await loop;
  for (const path of signIn) await HttpClient.Post(path);
  expect(sent.map(({ path }) => path)).toEqual(['list/1', ...signIn]);
  expect(dialog()).toBeNull();
});

describe('messages of a successful answer', () => {
  const info = (message: string) => ({ messageType: 'INFO', message });

  test.each([
    ['x', 300],
    ['stock/update/checkStockInput/1', 1500],
  ])('%s: notices show together after %i ms', async (path, delay) => {
    // The empty message is dropped and the other two share one dialog, a line each.
    fakeService({ [path]: { data: 1, messages: [info('Bir'), info(''), info('İki')] } });
    await HttpClient.Post(path);
    // One millisecond short of the delay nothing may show yet, which leaves a caller time to open
    // its own dialog.
    jest.advanceTimersByTime(delay - 1);
    expect(dialog()).toBeNull();
    jest.advanceTimersByTime(1);
    expect(dialog()).toMatchObject({ ErrorTitle: 'Uyarı', Description: 'Bir\nİki' });
  });

  test('notices never hide a verdict or a question that is open', async () => {
    fakeService({ x: { data: 1, messages: [info('Bir'), info('İki')] } });
    await HttpClient.Post('x');
    const open = { ErrorTitle: 'Doğrulanamadı', Description: 'Bu kan hastaya ait değil.', IsSuccess: false };
    // Opened while the notes still wait for their timer, so they must join this dialog instead of
    // replacing it.
    store.dispatch(setAlertDialog(open));
    jest.advanceTimersByTime(300);
    // The same notes come a second time; lines already in the description aren't added again.
    await HttpClient.Post('x');
    jest.advanceTimersByTime(300);
    expect(dialog()).toEqual({ ...open, Description: 'Bu kan hastaya ait değil.\nBir\nİki' });
  });

  test('interactions open the guide; those that cannot be read are shown as they came', async () => {
    const input = (message: string) => ({ messageType: 'INPUT', messageId: 9, message });
    fakeService({
      x: { data: 5, messages: [input('{"data":[{"ilac":"A"}]}')] },
      y: { data: 5, messages: [input('Kanama riski')] },
    });
    expect((await HttpClient.Post('x')).data.data).toBe(5);
    const guide = { medicationGuideVisible: true, medicationGuideData: [{ ilac: 'A' }], socketMessageId: 9 };
    expect(app()).toMatchObject({ ...guide, medicationData: '' });
    expect((await HttpClient.Post('y')).data.data).toBe(5);
    // The text isn't JSON, so reading the list throws and the raw message is shown instead of
    // being lost.
    expect(app()).toMatchObject({ medicationGuideVisible: true, medicationData: 'Kanama riski' });
  });
});

describe('failures', () => {
  const question = (record: object) => `Soruya Cevap Veriniz => ${JSON.stringify(record)}`;
  // Turns the rejection into a value, so that a request which wrongly succeeds fails the test. The
  // dialog returned is the one open at once, before any timer has run.
  const fail = async (body: unknown, path = 'x') => {
    fakeService({ [path]: body });
    const failure = await HttpClient.Post(path).then(
      () => undefined,
      (reason) => reason,
    );
    expect(failure).toBeDefined();
    return dialog();
  };

  test.each<[string, unknown, string | null]>([
    ['no answer', undefined, 'Beklenmeyen bir hata oluştu'],
    [
      'a page instead of a record',
      new Refusal('<html>Bad gateway</html>', 502),
      'Beklenmeyen bir hata oluştu',
    ],
    ['a title alone', new Refusal({ errorTitle: 'Dur' }), 'Beklenmeyen bir hata oluştu'],
    ['any code', new Refusal({ errorCode: 'X', errorMessage: 'Kayıt kilitli' }), 'Kayıt kilitli'],
    ['a code that gives no reason', new Refusal({ errorCode: 'X' }), 'İşlem gerçekleştirilemedi'],
    ['the default doctor', new Refusal({ errorCode: 'CORE-00118', errorMessage: 'm' }), null],
    ['a quiet code', new Refusal({ errorCode: 'CORE-00013', errorMessage: 'm' }), null],
    ['a missing image', new Refusal({ errorMessage: 'Bu isteme ait Pacs görüntüsü bulunamadı' }), null],
    [
      'a missing image and more',
      new Refusal({ errorMessage: 'Bu isteme ait Pacs görüntüsü bulunamadı.' }),
      'Bu isteme ait Pacs görüntüsü bulunamadı.',
    ],
    ['a quiet fragment', new Refusal({ errorMessage: 'Hasta Anamnezinde kayıt var' }), null],
  ])('%s', async (_case, body, shown) => {
    // Null stands for silence. The missing-image text is compared as a whole, so one added full
    // stop makes it visible, while the finding about the patient's history matches as a fragment.
    expect((await fail(body))?.Description ?? null).toBe(shown);
  });

  test('what loads keep quiet about is told at the end of a save', async () => {
    fakeService({ x: new Refusal({ errorCode: 'CORE-00013', errorMessage: 'Sonuç onaylanmış' }) });
    // `reportFailure` returns false for this code and shows nothing; `save` has a user waiting and
    // so must tell the reason.
    await save(() => HttpClient.Post('x'));
    expect(dialog()?.Description).toBe('Sonuç onaylanmış');
  });

  test('CORE-00001 speaks after the caller has had its turn', async () => {
    // The message is one that otherwise stays quiet, but this code is handled before that check
    // and shows it after 500 ms.
    expect(
      await fail(new Refusal({ errorCode: 'CORE-00001', errorMessage: 'Hasta Anamnezinde' })),
    ).toBeNull();
    jest.advanceTimersByTime(500);
    expect(dialog()?.Description).toBe('Hasta Anamnezinde');
  });

  test('an expired session ends when the user has read it, EX05 at once', async () => {
    saveToken('t');
    HttpClient.setTokenIntoClient('t');
    const expired = await fail(new Refusal({ errorCode: 'CORE-00012' }, 401));
    // The token is still there: the session ends only when the button, whose action is `signOut`,
    // is pressed.
    expect(await getToken()).toBe('t');
    expired?.Buttons?.[0]?.onPress?.();
    expect(dialog()).toBeNull();
    expect(await getToken()).toBeUndefined();

    saveToken('t');
    // Here the sign-out follows the notice directly, and the notice must survive it.
    expect((await fail(new Refusal({ errorCode: 'EX05', errorMessage: 'Kapandı' })))?.Description).toBe(
      'Kapandı',
    );
    expect(await getToken()).toBeUndefined();
  });

  test('a yes/no question is put to the user, but left to the stock entry that asks it itself', async () => {
    const text = question({ messageType: 'QUESTION_YES_NO', message: 'Emin<br> misiniz?' });
    const refusal = new Refusal({ errorCode: 'CORE-00115', errorMessage: text });
    // The address contains `checkStockInput/`, so the client leaves the question to its caller and
    // opens nothing.
    expect(await fail(refusal, 'stock/checkStockInput/1')).toBeNull();
    expect(await fail(refusal)).toMatchObject({ ErrorTitle: 'Dikkat', Description: 'Emin misiniz?' });
    // A yes changes nothing, and says so.
    dialog()?.Buttons?.[0]?.onPress?.();
    expect(dialog()?.Description).toBe('İşlem gerçekleştirilemedi');
  });

  test.each([
    ['a page', '<!DOCTYPE html PUBLIC "x"><p>', { medicationData: '<!DOCTYPE html PUBLIC "x"><p>' }],
    ['a list', '{"data":[{"ilac":"B"}]}', { medicationData: '', medicationGuideData: [{ ilac: 'B' }] }],
  ])('an interaction question opens the guide with %s', async (_case, message, fields) => {
    // The key is JSON text within the JSON of the question, so it is parsed a second time. The
    // start of a web page in the message decides between raw text and a list.
    const text = question({ messageType: 'GUIDE', inputKey: '{"key":"k1"}', message });
    await fail(new Refusal({ errorCode: 'CORE-00115', errorMessage: text }));
    expect(app()).toMatchObject({ medicationGuideVisible: true, medicationInputKey: 'k1', ...fields });
  });

  test('a question brings the check that raised it, and never an earlier one', async () => {
    const message = question({ messageType: 'GUIDE', inputKey: '{"key":"k1"}', message: '{"data":[]}' });
    const refusal = new Refusal({ errorCode: 'CORE-00115', errorMessage: message });
    fakeService({ [TREATMENT_CHECK]: refusal, 'stock/update/checkStockMultipleInput/1': refusal });
    const ask = async (path: string, body: object) => {
      await HttpClient.Post(path, body).catch(() => undefined);
      return app().medicationPostData;
    };
    // This order matters: the first question leaves its check in the state, and the second, raised
    // by another request, must clear it. Otherwise an answer would repeat the wrong check.
    expect(await ask(TREATMENT_CHECK, { islemTipi: 5 })).toBe('{"islemTipi":5}');
    expect(await ask('stock/update/checkStockMultipleInput/1', { islemTipi: 6 })).toBe('');
  });

  // Deletions have an abort signal of their own, apart from the other requests, so the sign-out
  // has to end both kinds.
  test.each(['Get', 'Delete'] as const)('%s: no late answer ends a later session', async (method) => {
    const slow = later<unknown>();
    fakeService({ x: slow.promise });
    const running = HttpClient[method]('x').catch((failure) => failure);
    signOut();
    slow.settle(new Refusal({ errorCode: 'CORE-00012' }));
    await running;
    expect(dialog()).toBeNull();
  });

  test('cancelling ends what runs without a word, and leaves deletions and later requests alone', async () => {
    // All three requests share this one answer, due after 10 ms, which leaves the first two
    // pending when the cancel comes.
    fakeService({ x: new Promise((resolve) => setTimeout(() => resolve({ data: 1 }), 10)) });
    const running = HttpClient.Get('x').catch((failure) => failure);
    const deletion = HttpClient.Delete('x');
    HttpClient.CancelRequest();
    jest.advanceTimersByTime(10);
    expect(await running).toBeInstanceOf(Error);
    expect((await deletion).status).toBe(200);
    expect(dialog()).toBeNull();
    // A cancel must not spoil the signal for what follows: the next request gets a fresh one.
    expect((await HttpClient.Get('x')).status).toBe(200);
  });
});
