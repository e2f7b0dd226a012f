/*
 * Opens the shared record form for various form keys and checks what it sends, shows and does
 * afterwards. A test sets the screen's parameters and the service's answers through `open`, edits
 * or presses a button, and then compares the request body, the Redux store or the navigation
 * calls. The signed-in user and the open patient live in shared state and are written afresh
 * before each test. Their ids 42, 7 and 70 come back in the expected bodies, so a change there has
 * to be followed through the expectations.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { Inputs } from '@/components/engines/form/inputs';
import type { FormKey } from '@/core/codes';
import { goBack, navigate } from '@/core/navigation/navigate';
import { braden } from '@/core/scores';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { press } from '@/testing/user';
import { AddNewForm, type AddNewFormParams } from './AddNewForm';
import { updatePostData } from './forms/glucose';

jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

/**
 * The service's clock, from which a new record gets its date.
 */
const NOW = 'system/get/getCurrentDateTime';
/**
 * The 7 is the id of the open patient's `hastaGelis`, set before each test.
 */
const SCORE = 'indicator/get/getIlkDegerlendirmePuan/7';
/**
 * Answers each named code list with a single choice that bears the list's own name.
 */
const lists = (...names: string[]) =>
  Object.fromEntries(
    names.map((name) => [`system/list/enumByType/${name}`, { data: [{ id: 1, adi: name }] }]),
  );

// The store outlives a single test, so a dialog or a busy cover left behind by one would show up
// in the next.
beforeEach(() => {
  jest.clearAllMocks();
  liftOpeningCover();
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ kullanici: { id: 5, kimlik: { adi: 'ELİF', soyadi: 'YILDIRIM' } } }));
  openPatientOf('HomeTab').write({
    clinicRecord: { klinik: { birimSevk: { id: 42 } } },
    patient: { hastaGelis: { id: 7, hasta: { id: 70 } } },
  });
});

/**
 * The parameters have to be in place before the render, during which the form reads them.
 */
async function open(params: AddNewFormParams, answers: Record<string, unknown>) {
  fakeScreen.params = params;
  const service = fakeService(answers);
  render(
    <Provider store={store}>
      <AddNewForm />
    </Provider>,
  );
  // Lets the promises already settled run their course, so that the first answers are in the form
  // before a test goes on.
  await act(async () => undefined);
  // Finds the first request to a path; a test that sends twice has to look through `sent` itself.
  const bodyOf = (path: string) => service.sent.find((request) => request.path === path)?.body;
  return { ...service, bodyOf };
}

/** A result as the laboratory's record holds it. */
const filed = ({ tarih, sonuc, ...result }: Inputs) => ({
  ...result,
  istemTarihi: tarih,
  istemAciklama: sonuc,
});

// The record's own stay, 41, wins over the open one, 42, which steps in where the record names
// none.
test.each([
  ['its own stay', { birimSevk: { id: 41, birim: { id: 3 } } }, 41],
  ['the open stay where it has none', {}, 42],
])('a changed record keeps its date, whatever the hour, and is tied to %s', async (_stay, own, referral) => {
  const record = {
    ...own,
    id: 9,
    tarih: '01.02.2024 08:00:00',
    sonuc: '110',
    ekBilgi: 'AÇ',
    aciklama: '',
  };
  // Held back so that the service's time arrives after the record is on screen. Its 5 May must not
  // replace the record's 1 February.
  const now = later();
  const { bodyOf } = await open(
    { formKey: 'GLUKOMETRE', item: record, updatePostData },
    {
      [NOW]: now.promise,
      'medical/get/glukoHizmetById/9': { data: filed(record) },
      'medical/set/glukoHizmet': { success: true },
    },
  );
  await act(async () => now.settle({ data: { date: '05.05.2024 10:00:00' } }));
  fireEvent.changeText(screen.getByDisplayValue('110'), '5,5');
  await press('Güncelle');
  // The typed '5,5' goes out with a point, and date and result are back under the laboratory's
  // names, the reverse of `filed`. Of the stay just the id is sent: its `birim` is gone.
  expect(bodyOf('medical/set/glukoHizmet')).toEqual({
    id: 9,
    aciklama: '',
    ekBilgi: 'AÇ',
    istemAciklama: '5.5',
    istemTarihi: '01.02.2024 08:00:00',
    birimSevk: { id: referral },
  });
  expect(navigate).toHaveBeenCalledWith('GlukometreTabView', undefined);
});

// '5.6' becomes '5,6' in the field and '5.6' again in the body. Saving untouched must not alter
// the value.
test('a stored number is shown with a comma and goes back as it came', async () => {
  const item = { id: 9, tarih: '01.02.2024 08:00:00', sonuc: '5.6', ekBilgi: 'AÇ' };
  const { bodyOf } = await open(
    { formKey: 'GLUKOMETRE', item, updatePostData },
    { 'medical/get/glukoHizmetById/9': { data: filed(item) }, 'medical/set/glukoHizmet': { success: true } },
  );
  expect(screen.getByLabelText('Sonuç').props.value).toBe('5,6');
  await press('Güncelle');
  expect(bodyOf('medical/set/glukoHizmet')).toMatchObject({ istemAciklama: '5.6' });
});

// `TIME` is declared further down, which works because this body runs after the whole module has
// been read.
test('a changed partograph keeps its hour of rupture and the names that it holds, and gets no others', async () => {
  const kept = {
    id: 9,
    baslamaSaat1: TIME,
    baslamaSaat2: TIME,
    membranRupturuSaat: '14:30',
    izlemDevirAlanPersonelName: 'HAKAN ERDEM',
  };
  const item = { ...kept, izlemYapanPersonel: { id: 3, kimlik: { adiSoyadi: 'ELİF YILDIRIM' } } };
  const { bodyOf } = await open(
    { formKey: 'PARTOGRAF', item },
    { 'medical/get/Patograf/9': { data: item }, 'medical/update/Patograf': { success: true } },
  );
  await press('İlerle');
  await press('İlerle');
  await press('Güncelle');
  // The comparison is of the whole body: a name added for the staff member, who is sent as a bare
  // id, would fail it.
  expect(bodyOf('medical/update/Patograf')).toEqual({
    ...kept,
    izlemYapanPersonel: { id: 3 },
    birimSevk: { id: 42 },
  });
});

// '12o' ends in a letter. The field says so at once, and Bitir opens a dialog that names the field
// instead of saving.
test('what is no number is an error at its field and keeps the form from being sent', async () => {
  const { sent } = await open(
    { formKey: 'GLUKOMETRE', item: { ekBilgi: 'TOK' } },
    { [NOW]: { data: { date: '05.05.2024 10:00:00' } } },
  );
  fireEvent.changeText(screen.getByLabelText('Sonuç'), '12o');
  screen.getByText('Sayı olarak okunamıyor');
  await press('Bitir');
  expect(store.getState().appState.alertDialog?.Description).toBe(
    'Aşağıdaki alanları kontrol ediniz: [Sonuç,]',
  );
  // The question for the time is the sole request, so nothing was saved.
  expect(sent.map(({ path }) => path)).toEqual([NOW]);
});

/**
 * All twelve symptoms are scored 3, which spares the tests from filling them in by hand.
 */
const symptoms = Object.fromEntries(
  'agri iyiHissetme yorgunluk depresyon bulanti nefes stres agizYaralari uykuEgilimi ciltDegisikligi istah kabizlik'
    .split(' ')
    .map((key) => [key, 3]),
);

test('a changed assessment keeps its patient, whose panel need not be there', async () => {
  // Replaces the patient written before the test, so that the id 70 can come from the record
  // alone.
  openPatientOf('HomeTab').write({ patient: {} });
  const item = { id: 9, ...symptoms, hasta: { id: 70 } };
  const { bodyOf } = await open(
    { formKey: 'EDMONTON', item },
    { 'medical/get/EdmontonSemptom/9': { data: item }, 'medical/update/EdmontonSemptom': {} },
  );
  await press('Güncelle');
  expect(bodyOf('medical/update/EdmontonSemptom')).toMatchObject({ hasta: { id: 70 } });
});

// The row has no `birimSevk`, so the list is asked by the open patient, 70, and the record with id
// 9 is used out of its answer.
test('a record that only lists bring is looked for in all stays where its row names none', async () => {
  const item = { id: 9, takilmaTarihi: '01.02.2024 08:00:00', kataterCinsi: 1 };
  const LIST = 'clinic/list/hastaKataterYeni';
  const { bodyOf } = await open(
    { formKey: 'KATATER', item },
    { [LIST]: { data: [item] }, 'clinic/update/hastaKataterYeni': {} },
  );
  await press('Güncelle');
  expect(bodyOf(LIST)).toMatchObject({
    filter: [{ property: 'birimSevk.hastaGelis.hasta.id', value: 70 }],
  });
  expect(bodyOf('clinic/update/hastaKataterYeni')).toMatchObject({ id: 9 });
});

// The first answer is a refusal. The form must let go of its busy state, stay open and keep the
// chosen staff member, or the second attempt would have nothing to send.
test('after a refusal the form is as it was, and can be sent again', async () => {
  const create = 'medical/create/EdmontonSemptom';
  const item = {
    ...symptoms,
    personel: { id: 12, kimlik: { adiSoyadi: 'HÜLYA ÇAKIR' } },
  };
  const { answers, sent, bodyOf } = await open(
    { formKey: 'EDMONTON', item },
    { [create]: new Refusal({ errorCode: 'CORE-00010', errorMessage: 'Olmaz' }) },
  );
  await press('Bitir');
  expect(bodyOf(create)).toMatchObject({ id: null, personel: { id: 12 }, hasta: { id: 70 }, agri: 3 });
  // A key of the form's own that has no place in the record.
  expect(bodyOf(create)).not.toHaveProperty('personelValueExclude');
  expect(isBusy()).toBe(false);
  expect(navigate).not.toHaveBeenCalled();
  screen.getByText('HÜLYA ÇAKIR');

  answers[create] = { success: true };
  await press('Bitir');
  // Two requests in all: the refused one and the one that went through.
  expect(sent.filter(({ path }) => path === create)).toHaveLength(2);
  expect(navigate).toHaveBeenCalledWith('EdmontonTabView', undefined);
});

/**
 * Serves both as the service's time and as the hours of the partograph, so the bodies below can be
 * written out in full.
 */
const TIME = '05.05.2024 10:00:00';
/**
 * The Braden scale has six items. At 2 points each they make the total of '12' expected below,
 * which falls in the high-risk band.
 */
const bradenItems = Object.fromEntries(braden.items.map(([key]) => [key, 2]));

// Form, path, starting values and the body expected from them. The bodies differ in shape: a
// partograph goes without an id, the others send null, and the pressure-sore form sends two
// records in one body, with unanswered factors as null.
test.each<[FormKey, string, Inputs, Inputs]>([
  [
    'PARTOGRAF',
    'medical/create/Patograf',
    { baslamaSaat1: TIME, baslamaSaat2: TIME },
    { birimSevk: { id: 42 }, baslamaSaat1: TIME, baslamaSaat2: TIME },
  ],
  ['NONFARMO', 'nurse/create/nursePainDiagnosis', {}, { id: null, birimSevk: { id: 42 }, tarih: TIME }],
  [
    'BASINCYARASIRISKDEGERLENDIRME',
    'medical/create/indikatorBasiRisk',
    { olcekTipi: 1, ...bradenItems, obezite: 1 },
    {
      indikatorBasiRisk: {
        id: null,
        riskTarihi: TIME,
        olcekTipi: 1,
        ...bradenItems,
        toplamPuan: '12',
        riskDurumu: 'Yüksek risk hergün değerlendir.',
        birimSevk: { id: 42, hastaGelis: { id: 7 } },
      },
      indikatorBasiRiskFaktorleri: expect.objectContaining({ id: null, obezite: 1, sigara: null }),
    },
  ],
])('%s: the whole body of a new record', async (formKey, path, item, body) => {
  const { bodyOf } = await open({ formKey, item }, { [NOW]: { data: { date: TIME } }, [path]: {} });
  await press('Bitir');
  expect(bodyOf(path)).toEqual(body);
});

test.each<[FormKey, string, string]>([
  ['YARADEGERLENDIRME', 'medical/delete/YaraDegerlendirme/9', 'YaraDegerlendirmeTabView'],
  ['ANTIBIYOTIKTAKIP', 'medical/delete/AntibiyotikTakip/9', 'AntibiyotikTakipTabView'],
])('%s: a record is deleted after the question, and its form closes', async (formKey, path, list) => {
  const item = { id: 9, tarih: '01.02.2024 08:00:00', baslangicTarihi: '01.02.2024 08:00:00' };
  const { sent } = await open({ formKey, item, showDelete: true }, { [path]: { success: true } });
  await press('Sil');
  // Pressing Sil just asks the question; the request has to wait for the answer.
  expect(sent).toEqual([]);
  const [yes] = store.getState().appState.alertDialog?.Buttons ?? [];
  // The question is read from the store, and its first button, the one that agrees, is called
  // directly.
  await act(async () => yes?.onPress?.());
  expect(sent.map((request) => request.path)).toEqual([path]);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith(list, undefined);
});

// For a new fall form the service is asked for the stay's first score, which is filled in and
// announced in a dialog unless there is none or the user was faster.
describe('the first fall-risk score', () => {
  const FALL = lists(
    'HastaDusmeBolumTipi',
    'HastaDusmeYaralanmaSiddetTipi',
    'HastaDusmeDusulenYerTipi',
    'DusmeRiskiSkalasi',
    'HastaGrubu',
  );
  const field = () => screen.getByLabelText('İlk Değerlendirme Düşme Risk Skoru');
  const openFall = (score: unknown) => open({ formKey: 'DUSMEFORM' }, { ...FALL, [SCORE]: score });
  const dialog = () => store.getState().appState.alertDialog?.Description ?? '';

  // 0 is a real score: it is shown and announced. -1 means that there is none, so the field stays
  // empty and no dialog opens.
  test.each([
    [0, '0', /Skor:0 /],
    [-1, '', /^$/],
  ])('%s', async (score, shown, said) => {
    await openFall(score);
    await waitFor(() => expect(field().props.value).toBe(shown));
    expect(dialog()).toMatch(said);
  });

  // The 12 arrives after the 8 was typed, so it neither overwrites the field nor opens the dialog.
  test('comes too late to replace what has been typed', async () => {
    const score = later();
    await openFall(score.promise);
    fireEvent.changeText(field(), '8');
    await act(async () => score.settle(12));
    expect(field().props.value).toBe('8');
    expect(dialog()).toBe('');
  });
});
