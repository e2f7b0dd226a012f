/*
 * Renders the form screens with the real store against a faked service and faked navigation, and
 * checks what they show and send. `open` answers requests by path, mounts a screen under one of
 * the two tab stacks and hands back the requests sent. The patients are written to both stacks
 * before each test, and `fakeScreen.params` has to be set before `open`, since the screen is
 * rendered there. Promises from `later` let a test decide when an answer arrives.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { goBack, navigate } from '@/core/navigation/navigate';
import { setAlertDialog } from '@/core/state/appState';
import { openPatientOf, PatientStackContext } from '@/core/state/openPatient';
import type { PatientStack } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, later, Refusal, type SentRequest } from '@/testing/fakeService';
import { press } from '@/testing/user';
import { DynamicForm } from './DynamicForm';
import { DynamicFormEdit } from './DynamicFormEdit';
import type { FormField } from './definition';
import { FormTabView } from './FormTabView';

// Jest lifts these calls above the imports, so the factory has to require the fake itself and
// can't use an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

const section: Partial<FormField> = { id: 1, baslik: 'Bulgular', tur: 10, alan: 'bolum' };
/**
 * The section comes first and takes the id 1, so the given fields count from 2 and stand under it;
 * outside a section they would be drawn as headings only. A test's own properties are spread last
 * and win over these.
 */
const form = (...fields: Partial<FormField>[]) => ({
  data: {
    dinamikEkranAlanList: [
      { ...section, zuvikPlatform: 3 },
      ...fields.map((field, index) => ({
        id: index + 2,
        zuvikPlatform: 2,
        dinamikEkranAlan: { id: 1 },
        ...field,
      })),
    ],
  },
});
/**
 * The patient's id is ten times that of the admission (7 gives 70), so a mix-up of the two shows
 * in a request.
 */
const panel = (id: number, adiSoyadi: string) => ({
  hastaGelis: { id, hasta: { id: id * 10, kimlik: { adiSoyadi } } },
});

// The tests share one store, so a dialog left by one would be seen by the next. The two panels
// hold different patients, which shows from which of them a form takes its answers.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  for (const stack of ['HomeTab', 'ModulesTab'] as const)
    openPatientOf(stack).write({
      birimSevkId: 42,
      patient: panel(7, 'Ayşe'),
      dialysisClinicRecord: panel(8, 'Fatma'),
    });
});

async function open(
  Screen: ComponentType,
  answers: Record<string, unknown>,
  stack: PatientStack = 'HomeTab',
) {
  const { sent } = fakeService({
    'dynamicScreen/create/dynamicScreenData': {},
    'dynamicScreen/update/dynamicScreenData': {},
    ...answers,
  });
  render(
    <Provider store={store}>
      <PatientStackContext.Provider value={stack}>
        <Screen />
        <LayerHost />
      </PatientStackContext.Provider>
    </Provider>,
  );
  // Lets answers that are already there, and the state changes they cause, go through before the
  // test looks at the screen.
  await act(async () => undefined);
  return {
    sent,
    // Reads the last request sent, so it has to be called right after a save. The answers travel
    // in `veri` as JSON text and are parsed here to be compared as an object.
    saved: () => {
      const { veri, ...record } = (sent.at(-1) as SentRequest).body as { veri: string };
      return { ...record, veri: JSON.parse(veri) };
    },
  };
}
const kinds = { text: 1, choice: 2, number: 6, check: 7 };

describe('a new record', () => {
  beforeEach(() => {
    fakeScreen.params = { formId: 5, iliski: 42, navigateTo: 'PatientDetail' };
  });

  test('keeps what is typed and what the service works out, however late it answers', async () => {
    const [bed, days] = [later<unknown>(), later<unknown>()];
    // Both queries go to the same path; only the query text in the body tells which promise
    // belongs to which field.
    const ask = ({ body }: { body: unknown }) =>
      ((body as { sorgu: string }).sorgu === 'bed' ? bed : days).promise;
    const { saved } = await open(DynamicForm, {
      'dynamicScreen/get/screen/5': form(
        { alan: 'yatak', baslik: 'Yatak', tur: kinds.text, acilirKutuSql: 'bed' },
        { alan: 'gun', baslik: 'Gün', tur: kinds.text, acilirKutuSql: 'days' },
        { alan: 'ates', baslik: 'Ateş', tur: kinds.number },
        { alan: 'agri', baslik: 'Ağrı', tur: kinds.check, zorunluAlan: 1 },
        { alan: 'ad', baslik: 'Adı', tur: kinds.text, varsayilanDegerTur: 2 },
        { alan: 'gizli', baslik: 'Gizli', tur: kinds.text, gizliAlan: true },
      ),
      'dynamicScreen/get/sqlResult': ask,
    });
    // Typed while both queries are still open: "Gün" has to keep its 4 although the service then
    // answers 3, whereas the untouched "Yatak" takes 106-2.
    fireEvent.changeText(screen.getByLabelText('Gün'), '4');
    fireEvent.changeText(screen.getByLabelText('Ateş'), '36,5');
    await act(async () => {
      bed.settle({ data: '106-2' });
      days.settle({ data: '3' });
    });
    await press('Kaydet');
    // The first save stops at the required card that isn't ticked, and the dialog names it. Once
    // it is ticked, the second save goes through.
    expect(store.getState().appState.alertDialog).toMatchObject({
      ErrorTitle: 'Zorunlu Alanlar',
      dynamicFormData: [{ baslik: 'Ağrı' }],
    });
    await press('Ağrı');
    await press('Kaydet');
    // The section's key is sent with null because defaults are made for each field of the phone,
    // headings included. The hidden field is filtered out beforehand and leaves no key. The typed
    // "36,5" is sent with a point.
    expect(saved()).toEqual({
      dinamikEkran: { id: 5 },
      iliski: 42,
      hastaGelisId: 7,
      hastaId: 70,
      veri: { bolum: null, yatak: '106-2', gun: '4', ates: '36.5', agri: 1, ad: 'Ayşe' },
    });
    expect(goBack).toHaveBeenCalled();
  });

  test('what was ticked and unticked, or picked and picked again, is no answer; a queried option is a number', async () => {
    const { saved } = await open(DynamicForm, {
      'dynamicScreen/get/screen/5': form(
        { alan: 'onam', baslik: 'Onam', tur: kinds.choice, zorunluAlan: 1 },
        { alan: 'hekim', baslik: 'Hekim', tur: kinds.choice, acilirKutuSql: 'doctors' },
        { alan: 'cihaz', baslik: 'Cihaz', tur: kinds.choice, acilirKutuAlan: '3|Aspiratör;4|Yürüteç' },
        { baslik: 'Anahtarı olmayan başlık', tur: 11 },
      ),
      'dynamicScreen/list/sqlItems': { data: [{ id: '7', adi: 'HAKAN ERDEM' }] },
    });
    // After the first pick the field's label starts with "Cihaz, Asp". Picking the same option
    // again clears the field, as it isn't required, so `cihaz` ends as null.
    for (const name of ['Cihaz', 'Aspiratör', /^Cihaz, Asp/, 'Aspiratör']) await press(name);
    // "Onam" has no options and is therefore a card: two presses tick and untick it, and the save
    // has to report it as unanswered.
    for (const name of ['Hekim', 'HAKAN ERDEM', 'Onam', 'Onam', 'Kaydet']) await press(name);
    expect(store.getState().appState.alertDialog).toMatchObject({ dynamicFormData: [{ baslik: 'Onam' }] });
    await press('Onam');
    await press('Kaydet');
    // The id "7" of the queried option has become the number 7, and the heading without an `alan`
    // must not leave a key behind.
    expect(saved().veri).toEqual({ bolum: null, onam: 1, hekim: 7, cihaz: null });
  });

  // Both cases run in the stack that navigates back to the named screen. Only `DialysisDetail` has
  // a panel of its own, so there the form is about Fatma (8 and 80) and not Ayşe (7 and 70).
  test.each([
    ['PatientDetailPoliklinik', 'Ayşe', 7],
    ['DialysisDetail', 'Fatma', 8],
  ])('opened from %s is about the patient of that screen, and returns there', async (navigateTo, ad, id) => {
    fakeScreen.params = { ...fakeScreen.params, navigateTo };
    const { saved } = await open(
      DynamicForm,
      {
        'dynamicScreen/get/screen/5': form(
          { alan: 'ad', baslik: 'Adı', tur: kinds.text, varsayilanDegerTur: 2 },
          { alan: 'harita', baslik: 'Harita', tur: 99 },
        ),
      },
      'ModulesTab',
    );
    // This stack doesn't ask fields of an unknown kind, yet their key still goes out with null.
    expect(screen.queryByLabelText('Harita')).toBeNull();
    await press('Kaydet');
    expect(saved()).toMatchObject({ hastaGelisId: id, hastaId: id * 10, veri: { ad, harita: null } });
    expect(navigate).toHaveBeenCalledWith(navigateTo, expect.anything());
  });
});

describe('a saved record', () => {
  // `veriObject` holds the answers with choices as objects, `veri` the same record as stored, with
  // bare ids. The path ends with the ids of the record, the admission and the patient.
  const answers = (veriObject: unknown, veri: unknown = {}) => ({
    'dynamicScreen/get/screen/5': form(
      { alan: 'onam', baslik: 'Onam', tur: kinds.choice },
      { alan: 'agri', baslik: 'Ağrı', tur: kinds.check },
      { alan: 'evre', baslik: 'Evre', tur: kinds.choice, acilirKutuAlan: '3|Evre 3' },
      { alan: 'not', baslik: 'Not', tur: kinds.text },
      { alan: 'puan', baslik: 'Puan', tur: kinds.number },
      { alan: 'dren', baslik: 'Dren', tur: kinds.check },
      { alan: 'kabul', baslik: 'Kabul', tur: kinds.choice },
    ),
    'dynamicScreen/get/screenData/9/7/70': { data: { id: 9, veri: JSON.stringify(veri), veriObject } },
  });
  beforeEach(() => {
    // The record's referral 41 differs from the open one, 42, so a save that took the open one
    // would be noticed.
    fakeScreen.params = { id: 9, formId: 5, formAlldata: { id: 9, iliski: 41 } };
  });

  test('stays with its referral, and sends only what it holds, also of fields that the phone lacks', async () => {
    const { saved } = await open(
      DynamicFormEdit,
      answers(
        {
          onam: { id: 0, adi: 'Hayır' },
          agri: 1,
          evre: { id: 3, adi: 'Evre 3' },
          not: 'x',
          puan: 0,
          dren: { id: 0, adi: 'Yok' },
          kabul: { id: 1, adi: 'Evet' },
          ilaclar: [{ id: 2, adi: 'FOLFOX-6' }],
        },
        { onam: 0, agri: 1, not: 'x', ilaclar: [2], sure: null },
      ),
    );
    // An object is truthy even with the id 0, so the card has to go by the id.
    expect(screen.getByRole('checkbox', { name: 'Onam' })).not.toBeChecked();
    await press('Ağrı');
    await press('Kabul');
    fireEvent.changeText(screen.getByLabelText('Not'), '');
    await press('Kaydet');
    expect(saved()).toMatchObject({ id: 9, iliski: 41 });
    // The unticked cards and the emptied text lose their keys, while a 0 counts as an answer and
    // stays. No field of the form is called `ilaclar` or `sure`, so both are sent as `veri` held
    // them.
    expect(saved().veri).toEqual({ onam: 0, evre: 3, puan: 0, dren: 0, ilaclar: [2], sure: null });
  });

  // The service would answer 108-1 in both cases; only the record that holds null may take it.
  test.each([
    ['keeps what the service had worked out when it was saved', '106-2', '106-2'],
    ['is given what had not been worked out yet', null, '108-1'],
  ])('%s', async (_name, held, yatak) => {
    fakeScreen.params = { id: 9, formId: 5, formAlldata: { id: 9, iliski: 42 } };
    const { saved } = await open(DynamicFormEdit, {
      'dynamicScreen/get/screen/5': form(
        { alan: 'yatak', baslik: 'Yatak', tur: kinds.text, acilirKutuSql: 'bed' },
        { alan: 'not', baslik: 'Not', tur: kinds.text },
      ),
      'dynamicScreen/get/screenData/9/7/70': {
        data: { id: 9, veri: '{}', veriObject: { yatak: held, not: 'x' } },
      },
      'dynamicScreen/get/sqlResult': { data: '108-1' },
    });
    expect(screen.getByLabelText('Yatak').props.value).toBe(yatak);
    await press('Kaydet');
    expect(saved().veri).toEqual({ yatak, not: 'x' });
  });

  test('shows a number with a comma, and takes none with a point for thousands', async () => {
    const { sent, saved } = await open(DynamicFormEdit, answers({ puan: '3.245' }));
    const number = () => screen.getByLabelText('Puan');
    expect(number().props.value).toBe('3,245');
    fireEvent.changeText(number(), '3.700');
    // Counted just before the press, so that any request at all would be noticed, not only an
    // update.
    const before = sent.length;
    await press('Kaydet');
    expect(sent).toHaveLength(before);
    screen.getByText('Noktasız yazınız: 3700 ya da 3,700');
    fireEvent.changeText(number(), '3700');
    await press('Kaydet');
    expect(saved().veri).toEqual({ puan: '3700' });
  });

  test('that somebody has deleted meanwhile is not sent, and the user is told', async () => {
    // The first read opens the form and later ones find nothing, so the dialog can only appear if
    // the record is read again before it is sent.
    const read = jest
      .fn()
      .mockReturnValueOnce({ data: { id: 9, veri: '{}', veriObject: { not: 'x' } } })
      .mockReturnValue({ data: null });
    const { sent } = await open(DynamicFormEdit, {
      ...answers({}),
      'dynamicScreen/get/screenData/9/7/70': () => read(),
    });
    await press('Kaydet');
    expect(store.getState().appState.alertDialog?.Description).toMatch('Kayıt bulunamadı');
    expect(sent.filter(({ path }) => path.startsWith('dynamicScreen/update'))).toEqual([]);
  });

  test('that a colleague has changed meanwhile is not deleted unseen', async () => {
    const stored = (not: string) => ({ data: { id: 9, veri: JSON.stringify({ not }), veriObject: { not } } });
    const read = jest.fn().mockReturnValueOnce(stored('x')).mockReturnValue(stored('Kramp'));
    const { sent } = await open(DynamicFormEdit, {
      ...answers({}),
      'dynamicScreen/get/screenData/9/7/70': () => read(),
    });
    await press('Sil');
    // The second button confirms. The record is compared with its stored state only after that,
    // and the deletion must then not go out.
    const [, yes] = store.getState().appState.alertDialog?.Buttons ?? [];
    await act(async () => yes?.onPress?.());
    expect(store.getState().appState.alertDialog?.Description).toMatch('Kayıt bu arada değişmiş');
    expect(sent.filter(({ path }) => path.startsWith('dynamicScreen/delete'))).toEqual([]);
  });

  // With `veriObject` null there is nothing to fill the form with; saving would overwrite the
  // stored answers, so only a retry is offered.
  test('can’t be saved without its answers', async () => {
    await open(DynamicFormEdit, answers(null));
    expect(screen.queryByText('Kaydet')).toBeNull();
    screen.getByText('Tekrar Dene');
  });
});

test('a scope lists all its records once its referrals are known', async () => {
  fakeScreen.params = { item: { dinamikEkran: { id: 5, adi: 'Form' } } };
  const referrals = later<unknown>();
  // The first request for the referrals is refused; the one after the retry stays open until the
  // test settles it.
  const dispatch = jest
    .fn()
    .mockReturnValueOnce(new Refusal({ errorCode: 'X' }))
    .mockReturnValue(referrals.promise);
  const row = (id: number, etar: string) => ({ id, iliski: id, etar });
  const { sent } = await open(FormTabView, {
    'medical/list/dispatch/42': () => dispatch(),
    'dynamicScreen/list/screenDataList': ({ body }: SentRequest) => {
      const { filter, start } = body as { filter: [object, { value: unknown }]; start: number };
      const rows = [row(42, '05.03.2024 14:20:00'), row(41, '01.02.2023 08:00:00')];
      // The filter's value is a single id or a list of them, and `flat` covers both.
      const found = rows.filter(({ iliski }) => [filter[1].value].flat().includes(iliski));
      // The service gives out one at a time.
      return { data: found.slice(start, start + 1), count: found.length };
    },
  });
  await press('Tüm Gelişler');
  // The open stay's own record would pass for the only one.
  expect(screen.queryByText('05.03.2024 14:20')).toBeNull();
  await press('Tekrar Dene');
  await act(async () => referrals.settle({ data: { gelisSevkListId: [42], hastaSevkListId: [41, 42] } }));
  // This record comes second, so it shows only if the list goes on loading until it has `count`
  // rows.
  screen.getByText('01.02.2023 08:00');
  // The scope has to take `hastaSevkListId`, [41, 42], and not the [42] of the current admission.
  expect(sent.at(-1)?.body).toMatchObject({
    filter: [
      { property: 'dinamikEkran.id', value: 5, operator: '=' },
      { property: 'iliski', value: [41, 42], operator: 'IN' },
    ],
    sort: [{ property: 'id', direction: 'ASC' }],
    limit: 20,
    hastaGelisId: 7,
    hastaId: 70,
  });
});
