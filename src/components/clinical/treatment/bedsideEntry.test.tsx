/*
 * Drives `BedsideEntry` through its two steps: staff prove who they are, then a process number is
 * looked up and leads on to the next screen. Parameters and the card number go in through device
 * storage, the user through the shared store. Results are read from the dialog in that store, the
 * paths that reached the fake service and the mocked `navigate`. The store outlives a single test,
 * so whatever a test depends on must be set before it renders.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { asyncStorageSetItem } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { BedsideEntry } from './BedsideEntry';

// Jest lifts these mocks above the imports, so the factory has to require its module itself
// instead of using an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));

const IDENTITY = '98701200001';
const CARD = '55012';
const RECORD = 'medical/get/unitDetailByOrderId/24000002';
const OWN = 'medical/get/getKendiIlaclariByIslemNo/24000002/false';

const dialog = () => store.getState().appState.alertDialog?.Description;
const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const finish = (label: string) => act(async () => fireEvent(screen.getByLabelText(label), 'blur'));
/**
 * The process number field appears once the staff step is passed, so its presence stands for an
 * open gate.
 */
const passed = () => screen.queryByLabelText('İşlem No') !== null;

async function open(
  parameters: Record<string, string>,
  answers: Record<string, unknown> = {},
  anyText = false,
) {
  const rows = Object.entries(parameters).map(([alan, deger]) => ({ alan, deger }));
  // Must be stored before rendering, because the staff step reads its parameters on mount. `{
  // STOK126: 'EVET' }` becomes `[{ alan: 'STOK126', deger: 'EVET' }]`.
  await asyncStorageSetItem('parametreValueList', JSON.stringify(rows));
  const service = fakeService(answers);
  render(
    <Provider store={store}>
      <BedsideEntry opens="EOrderVerificationDetail" anyText={anyText} />
    </Provider>,
  );
  // Lets the promises started on mount settle, so that the gate has its state before a test looks
  // at it.
  await act(async () => undefined);
  return service;
}

beforeEach(async () => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ kullaniciTcNo: IDENTITY }));
  await asyncStorageSetItem('personelPdksKartNo', CARD);
});

// EVET switches the check off, so the gate opens without a number. Mode 9 has no entry in
// `staffField` and falls back to an empty identity field, which keeps the gate shut.
test.each([
  ['EVET', '1', null, '', true],
  ['HAYIR', '1', 'TC Kimlik No', '', false],
  ['HAYIR', '2', 'Personel Kart No', '', false],
  ['HAYIR', '3', 'Personel TC No', IDENTITY, true],
  ['HAYIR', '4', 'Personel Kart No', CARD, true],
  ['', '9', 'TC Kimlik No', '', false],
])(
  'STOK126 "%s", mode %s: the staff field is %s with "%s"',
  async (STOK126, KANMERKEZI51, hint, text, isPassed) => {
    await open({ STOK126, KANMERKEZI51 });
    expect(hint && screen.getByLabelText(hint).props.value).toBe(hint && text);
    expect(passed()).toBe(isPassed);
  },
);

// The identity has 11 digits and the card 5, so a number counts as whole at 11. Ten digits are
// left unjudged, and the eleventh opens the gate without a blur. The card already matches while it
// is typed, but has to wait for the blur.
test('only the signed-in user’s own numbers open the way; typing is judged when the number is whole', async () => {
  const field = 'TC Kimlik No';
  await open({ KANMERKEZI51: '1' });
  await type(field, IDENTITY.slice(0, -1));
  expect([passed(), dialog()]).toEqual([false, undefined]);
  await type(field, IDENTITY);
  expect(passed()).toBe(true);

  await type(field, CARD);
  expect(passed()).toBe(false);
  await finish(field);
  expect([passed(), dialog()]).toEqual([true, undefined]);

  await type(field, '11111');
  await finish(field);
  expect(passed()).toBe(false);
  expect(dialog()).toMatch(/^Oturum açılan kullanıcısının kartı/);
});

test.each([
  ['', 'Lütfen Önce İşlem Numarası Okutunuz.'],
  ['0', 'Lütfen Önce İşlem Numarası Okutunuz.'],
  ['2400a', 'Lütfen Önce İşlem Numarası Kontrol ediniz.'],
])('the process number "%s" asks nothing of the service', async (number, message) => {
  const { sent } = await open({ STOK126: 'EVET' });
  await type('İşlem No', number);
  await finish('İşlem No');
  expect([dialog(), sent]).toEqual([message, []]);
});

test('where the service judges the process number, any text goes to it', async () => {
  const path = 'medical/get/unitDetailByOrderId/2400a';
  const { sent } = await open({ STOK126: 'EVET' }, { [path]: { data: null } }, true);
  await type('İşlem No', '2400a');
  await finish('İşlem No');
  expect(sent[0]).toMatchObject({ path });
});

test('a patient is looked up once, and gets no medicines of the one before', async () => {
  // Held back until after the press on "Sorgula", so the lookup begun by the blur is still running
  // then. The list of paths shows that the press added no request.
  const record = later<unknown>();
  const { sent } = await open(
    { STOK126: 'EVET' },
    { [RECORD]: record.promise, [OWN]: new Refusal({ errorCode: 'X', errorMessage: 'Olmaz' }) },
  );
  // Stands for what an earlier patient left behind. Even though the medicines request is refused,
  // the list must end up empty instead of keeping id 99.
  openPatientOf('HomeTab').write({ kendiIlaclariByIslemNo: [{ id: 99 }] });
  await type('İşlem No', '24000002');
  await finish('İşlem No');
  await act(async () => fireEvent.press(screen.getByText('Sorgula')));
  await act(async () => record.settle({ data: { hastaBirimSevk: { id: 7 } } }));
  expect(sent.map(({ path }) => path)).toEqual([RECORD, OWN]);
  expect(navigate).toHaveBeenCalledWith('EOrderVerificationDetail', { islemNo: '24000002', sevkId: 7 });
  expect(openPatientOf('HomeTab').current().kendiIlaclariByIslemNo).toEqual([]);
});

test('a number without a patient opens nothing, and brings nobody’s medicines', async () => {
  // Settles only after the record has come back without a patient: a late answer holding id 99
  // must not reach the open patient.
  const own = later<unknown>();
  await open({ STOK126: 'EVET' }, { [RECORD]: { data: null }, [OWN]: own.promise });
  await type('İşlem No', '24000002');
  await finish('İşlem No');
  expect(dialog()).toBe('Lütfen Önce İşlem Numarası Kontrol ediniz.');
  await act(async () => own.settle({ data: [{ id: 99 }] }));
  expect(openPatientOf('HomeTab').current().kendiIlaclariByIslemNo).toEqual([]);
  expect(navigate).not.toHaveBeenCalled();
  expect(passed()).toBe(true);
});
