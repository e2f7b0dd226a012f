/*
 * Tests whole record screens against a fake service that answers by path, with the real store
 * behind them. A test sets the route parameters, opens a screen with its answers, presses what a
 * user would press and then looks at the navigation, the alert or the requests that were sent.
 * Parameters and open patient are shared state, put back before each test, so a test has to change
 * them before it opens its screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { asyncStorageSetItem } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { setAlertDialog } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { comeBack, fakeScreen } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { AddNewForm } from './AddNewForm';
import { AntibiyotikTakipDetail } from './antibiotics';
import { KataterTabView } from './catheters';
import { PainScales } from './PainScales';
import { PartografDetail, PartografTabView } from './partographs';
import { BasincKayitTabView } from './pressureInjuries';
import { BasincKayitItemDetail } from './pressureInjuryForms';

// Jest lifts these mocks above the imports, so the factory can't use an imported name and has to
// require the fake itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

// The store outlives a test, so an alert left by one would be taken for the result of the next.
// The ids differ on purpose of telling them apart: 42 is the unit referral, 7 the admission, 70
// the patient.
beforeEach(() => {
  jest.clearAllMocks();
  fakeScreen.params = {};
  store.dispatch(setAlertDialog(null));
  openPatientOf('HomeTab').write({
    clinicRecord: { klinik: { birimSevk: { id: 42 } } },
    patient: { hastaGelis: { id: 7, hasta: { id: 70 } } },
  });
});

/**
 * Returns the fake service, so that a test can read `sent` and also change `answers` while the
 * screen is open.
 */
async function open(Screen: ComponentType, answers: Record<string, unknown>) {
  const service = fakeService(answers);
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  // An empty async act lets the answers that are already there reach the screen before the test
  // goes on.
  await act(async () => undefined);
  return service;
}

const press = (text: string | RegExp) => act(async () => fireEvent.press(screen.getByText(text)));

test('what an injury tells of the patient opens for the injury ticked last, whichever answer is the last', async () => {
  // Promises the test settles by hand, so it decides the order in which the two answers arrive.
  const [slow, quick] = [later(), later()];
  const rows = [1, 2].map((id) => ({
    id,
    basiTarihi: `0${id}.05.2024 10:00:00`,
    vucutBolge: { adi: 'Kulak' },
  }));
  await open(BasincKayitTabView, {
    'medical/list/indikatorBasi': { data: rows },
    'medical/get/IndikatorBasi/1': slow.promise,
    'medical/get/IndikatorBasi/2': quick.promise,
  });
  const tick = (row: number) => act(async () => fireEvent.press(screen.getByLabelText(`${row}. satır`)));
  await tick(1);
  await press('Detay Bilgiler');
  // The answer for row 1 is still out, so the button must not open a form yet.
  expect(navigate).not.toHaveBeenCalled();
  await tick(2);
  // The answer for row 2 comes first and that for row 1 after it. The late one must not replace
  // the injury that was ticked last.
  await act(async () => quick.settle({ data: { id: 2, diyabet: 1 } }));
  await act(async () => slow.settle({ data: { id: 1 } }));
  await press('Detay Bilgiler');
  expect(navigate).toHaveBeenCalledWith('AddNewForm', {
    formKey: 'BASINCKAYITDETAIL',
    item: { id: 2, diyabet: 1 },
  });
  // Opening the form also takes the tick away.
  expect(screen.getByLabelText('2. satır')).not.toBeChecked();
});

// Runs twice: with an empty uygulamaIdList the update is refused and nothing is sent; with one
// filled in, it goes out.
test('the patient part of an injury is saved with the rest as it was, and only with a whole injury', async () => {
  const whole = { id: 5, vucutBolge: 1, basincOlusYeri: 1, ebatEn: 2, ebatBoy: 3, evre: 1, hedefler: 1 };
  fakeScreen.params = { item: { id: 5 } };
  const update = 'medical/update/indikatorBasi';
  const { answers, sent } = await open(BasincKayitItemDetail, {
    'medical/get/IndikatorBasi/5': { data: { ...whole, uygulamaIdList: [] } },
    'system/list/enumByTypeCoreTag/VarYok': { data: [] },
    [update]: { success: true },
  });
  await press('İlerle');
  await press('Diyabet');
  fireEvent.changeText(screen.getByLabelText('Boy'), '170');
  fireEvent.changeText(screen.getByLabelText('Kilo'), '68');
  // 68 / (1.7 × 1.7) = 23.529, rounded and written with a comma. getByText throws when the text is
  // missing, so the line is a check in itself.
  screen.getByText('23,53');
  await press('Güncelle');
  expect(store.getState().appState.alertDialog?.Description).toMatch('Uygulama');
  expect(sent.filter(({ path }) => path === update)).toEqual([]);

  screen.unmount();
  // ebatEn is emptied at the same time, and the save is still expected to pass with null in it.
  answers['medical/get/IndikatorBasi/5'] = { data: { ...whole, ebatEn: null, uygulamaIdList: [2] } };
  const again = await open(BasincKayitItemDetail, answers);
  await press('İlerle');
  await press('Diyabet');
  await press('Güncelle');
  // If no update was sent, body is undefined and the expectation below fails with a clear message,
  // where destructuring undefined would throw.
  const { body } = again.sent.find(({ path }) => path === update) ?? {};
  // Two entries bear the caption Diyabet; the one pressed is among the factors that delay healing,
  // so diyabetFaktor is 1 and diyabet stays 0. Fields the service did not send arrive with their
  // empty values, and the referral comes from the open patient.
  expect(body).toMatchObject({
    ...whole,
    ebatEn: null,
    diyabet: 0,
    diyabetFaktor: 1,
    entübasyon: 0,
    birimSevk: { id: 42 },
  });
  // The index is shown but not saved.
  expect(body).not.toHaveProperty('vkiExclude');
});

// The parameters are refused at first, so the code of the test is unknown and pressing the button
// sends nothing. Once the stored parameters hold MAKRO70, its value goes out as gelenKod.
test('no glucose result goes out while the code of its test is missing', async () => {
  const PARAMETERS = 'system/get/parametreValueList';
  const create = 'medical/insert/saveLisCihazSonucBeforeHizmet';
  fakeScreen.params = { formKey: 'GLUKOMETRE', item: { ekBilgi: 1, sonuc: '95' } };
  const { sent } = await open(AddNewForm, {
    [PARAMETERS]: new Refusal({}),
    [create]: { success: true },
  });
  // Gives the bodies of all creates so far, not just the latest. The single body expected after
  // the second press therefore also shows that the first press sent nothing late.
  const send = async () => {
    await press('Bitir');
    return sent.filter(({ path }) => path === create).map(({ body }) => body);
  };
  expect(await send()).toEqual([]);
  await asyncStorageSetItem('parametreValueList', '[{"alan":"MAKRO70","deger":"GLUKO"}]');
  expect(await send()).toEqual([expect.objectContaining({ gelenKod: 'GLUKO', sonuc: '95' })]);
});

describe('the choice of a pain scale', () => {
  const closed = jest.fn();
  const RECORD = 'nurse/get/nursePainDiagnosis/3';
  const choose = (data: object | Refusal) =>
    open(() => <PainScales recordId={3} onOpen={closed} />, {
      [RECORD]: data instanceof Refusal ? data : { data },
    });
  // Tells a refusal by the beginning of the alert's text, so another alert doesn't count as one.
  const refused = () => store.getState().appState.alertDialog?.Description?.startsWith('Daha önce eklenmiş');

  // Each row gives the rule, the record as it stands, the scale pressed and whether it is taken. A
  // filled field shows what a record already holds: flaccTarih stands for Flacc and masaj for
  // treatment without drugs, while agriSiddeti alone counts as no scale.
  test.each([
    ['its own scale again', { id: 3, flaccTarih: '01.05.2024' }, 'Flacc', true],
    ['no second scale', { id: 3, flaccTarih: '01.05.2024' }, 'Vizüel Skala', false],
    ['treatment without drugs beside it', { id: 3, flaccTarih: '01.05.2024' }, /^Nonf/, true],
    ['any scale beside treatment without drugs', { id: 3, masaj: true }, 'Vizüel Skala', true],
    ['no other after the scale for ventilated patients', { id: 3, davranissalTarih2: '1' }, 'Flacc', false],
    ['any scale while it holds none', { id: 3, agriSiddeti: 2 }, 'Psikiyatri', true],
  ])('a record takes %s', async (_rule, record, scale, taken) => {
    await choose(record);
    await press(scale);
    expect(Boolean(refused())).toBe(!taken);
    // Number turns the flag into the expected count: one call when the scale is taken, none when
    // it is refused.
    expect(closed).toHaveBeenCalledTimes(Number(taken));
    if (taken) expect(navigate).toHaveBeenCalledWith('AddNewForm', expect.objectContaining({ item: record }));
  });

  test('a record that can’t be read opens no form, which would be one for a new record', async () => {
    await choose(new Refusal({ errorCode: 'X' }));
    expect(screen.queryByText('Flacc')).toBeNull();
    screen.getByText('Tekrar Dene');
  });

  // With these two parameters set to EVET seven choices are left, and Flacc is not among them. The
  // order is checked too.
  test('hospitals do without some scales', async () => {
    const on = ['HEMSIRELIK15', 'HEMSIRELIK18'].map((alan) => ({ alan, deger: 'EVET' }));
    await asyncStorageSetItem('parametreValueList', JSON.stringify(on));
    await choose({ id: 3 });
    expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual([
      'Davranışsal',
      'Vizüel Skala',
      'Pipp Neonatal',
      'N-Pass Skala',
      'Cries Neonatal',
      'Psikiyatri',
      'Nonfarmokolojik Tedavi',
    ]);
  });
});

// From 1 March 10:00 to 4 March 09:00 is 2 days and 23 hours, so 2 is shown and not 3. The list
// answers with another course alone, yet the edit must keep id 4 and offer the delete.
test('an antibiotic course counts its whole days, and one of an earlier admission is changed, not copied', async () => {
  const course = {
    id: 4,
    stok: { id: 9, adi: 'SEFTRİAKSON 1 G' },
    baslangicTarihi: '01.03.2024 10:00:00',
    bitisTarihi: '04.03.2024 09:00:00',
  };
  fakeScreen.params = { item: course };
  await open(AntibiyotikTakipDetail, { 'medical/list/AntibiyotikTakip': { data: [{ id: 5 }] } });
  screen.getByText('Gün');
  screen.getByText('2');
  await press('Düzenle');
  expect(navigate).toHaveBeenCalledWith('AddNewForm', {
    formKey: 'ANTIBIYOTIKTAKIP',
    item: { ...course, aciklama: undefined },
    showDelete: true,
  });
});

// The empty clinic record stands for a patient not yet known. The list would answer with no rows,
// but the text may appear only after the record is back.
test('nobody is said to have no records before it is known who the patient is', async () => {
  const none = 'Hastaya ait girilmiş kayıt bulunamadı.';
  const home = openPatientOf('HomeTab');
  const { clinicRecord } = home.current();
  home.write({ clinicRecord: {} });
  await open(KataterTabView, { 'clinic/list/hastaKataterYeni': { data: [] } });
  expect(screen.queryByText(none)).toBeNull();
  await act(async () => home.write({ clinicRecord }));
  screen.getByText(none);
});

// After coming back the newer partograph stands first in the list. The button must still open the
// form with the older one, whose item goes without its etar.
test('an open partograph stays open when a newer one takes its place in the list', async () => {
  const older = { id: 1, etar: '01.05.2024 10:00:00', kontraksiyonSuresi0101: 2, basSeviyesi15: '1' };
  const { answers } = await open(PartografTabView, { 'medical/list/Patograf': { data: [older] } });
  await press('01.05.2024');
  answers['medical/list/Patograf'] = { data: [{ id: 2, etar: '02.05.2024 10:00:00' }, older] };
  await comeBack();
  await press('Kontraksiyon Süresi');
  const { etar: _, ...item } = older;
  expect(navigate).toHaveBeenCalledWith('AddNewForm', { formKey: 'PARTOGRAFKONTRAKSIYON', item });
});

// The field ending in 04 belongs to the fourth label, and its stored 3 is shown as M.
test('a partograph tells the state of the fluid in the letters of the chart', async () => {
  fakeScreen.params = { item: { id: 1 } };
  await open(PartografDetail, { 'medical/get/Patograf/1': { data: { id: 1, amniyonSivisi04: 3 } } });
  screen.getByText('Amniyon Sıvısı Zarı 4');
  screen.getByText('M');
});
