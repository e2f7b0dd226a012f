/*
 * Renders a card of notes over a fake service and follows it from an unknown patient to rows, an
 * empty list or a failure. The tests share one store, so the referral id is emptied before each of
 * them, and writing a new id sets the request off. Replies can be swapped between steps, which
 * lets one test play several answers to the same path.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { comeBack } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { RecordCard, type RecordCardDef, recordCard } from './RecordCard';

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// Jest lifts this call above the imports, so the factory has to fetch the fake hooks with require
// itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

interface Note {
  id: number;
  olcek: number;
  ekul: { adi: string };
}

const card = recordCard({
  title: 'Notlar',
  empty: 'Not yok',
  // With ofReferral itself here the empty text would get a prefix, and the exact search for 'Not
  // yok' would miss it.
  ids: ({ referralId }) => [referralId],
  load: (id) => dataOf(HttpClient.Get<Note[]>(servicePath`notes/${id}`)),
  columns: { No: ({ id }) => id, Kullanıcı: ({ ekul }) => ekul.adi },
  onRow: (item) => ['KataterDetail', { item }],
  onSeeAll: () => 'KataterTabView',
  onAdd: () => 'AddNewForm',
});

const home = openPatientOf('HomeTab');
const open = (id?: number) =>
  act(async () => home.write({ ...noPatient, clinicRecord: { klinik: { birimSevk: { id } } } }));
const note = (id: number, adi: string): Note => ({ id, olcek: 4, ekul: { adi } });
const show = (shown: RecordCardDef = card) =>
  render(<RecordCard card={shown} patientData={{ hastaGelis: { id: 5 } }} />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

beforeEach(async () => {
  await open();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});

// Without an id, or with 0 while sendsZero is unset, the card isn't ready and sends nothing.
test('nothing is asked until the patient is known, and nobody else’s records ever show', async () => {
  const slow = later<unknown>();
  const { sent } = fakeService({ 'notes/1': slow.promise, 'notes/2': { data: [note(20, 'Ayşe')] } });
  show();
  await open();
  await open(0);
  expect(sent).toEqual([]);

  await open(1);
  await open(2);
  // The answer for id 1 arrives when 2 is already open, so it must be dropped and not drawn over
  // the rows of 2.
  await act(async () => slow.settle({ data: [note(10, 'Yabancı')] }));
  expect(screen.queryByText('Yabancı')).toBeNull();
  expect(screen.getByText('Ayşe')).toBeTruthy();
});

test('a card waits while its id can still come, and then offers to ask for it again', async () => {
  const record = later<unknown>();
  const { answers } = fakeService({
    'clinic/get/clinicRecord/1': record.promise,
    'notes/1': { data: [note(10, 'Ayşe')] },
  });
  show();
  await act(async () => void home.openPatient({ birimSevkId: 1 }, { loads: ['clinicRecord'] }));
  screen.getByLabelText('Yükleniyor');
  await act(async () => record.settle(new Refusal({ errorCode: 'X' })));
  expect(screen.queryByLabelText('Yükleniyor')).toBeNull();

  answers['clinic/get/clinicRecord/1'] = { data: { klinik: { birimSevk: { id: 1 } } } };
  // One press has to do both: fetch the clinic record again, then load the notes with the id 1
  // that it brings.
  await act(async () => fireEvent.press(screen.getByText('Tekrar Dene')));
  screen.getByText('Ayşe');
});

test('a record where a text is expected leaves its cell blank', async () => {
  fakeService({ 'notes/1': { data: [{ id: 10, ekul: { adi: { id: 3, adi: 'Ayşe' } } }] } });
  show();
  await open(1);
  screen.getByText('10');
});

test('a press hands on the record as the service sent it', async () => {
  fakeService({ 'notes/1': { data: [note(10, 'Ayşe')] } });
  show();
  await open(1);
  fireEvent.press(screen.getByText('Ayşe'));
  // No column shows olcek, so finding it in item proves that the row is picked from the records by
  // index, not rebuilt from its cells.
  expect(navigate).toHaveBeenCalledWith('KataterDetail', {
    item: note(10, 'Ayşe'),
    patientData: { hastaGelis: { id: 5 } },
  });
});

test('a failure never looks like an empty record, and a later one leaves the rows', async () => {
  const { answers } = fakeService({
    'notes/1': new Refusal({ errorCode: 'X', errorMessage: 'Yetkiniz yok' }),
  });
  show({ ...card, tellsReason: true });
  await open(1);
  expect(screen.queryByText('Not yok')).toBeNull();
  expect(screen.getByText('Yetkiniz yok')).toBeTruthy();

  answers['notes/1'] = { data: [note(10, 'Ayşe')] };
  await act(async () => fireEvent.press(screen.getByText('Tekrar Dene')));
  answers['notes/1'] = new Refusal({ errorCode: 'X' });
  await comeBack();
  expect(screen.getByText('Ayşe')).toBeTruthy();

  // null is an answer, not a failure: it counts as no rows, so the empty text replaces those that
  // the failure had left.
  answers['notes/1'] = { data: null };
  await comeBack();
  expect(screen.getByText('Not yok')).toBeTruthy();
});
