/*
 * Opens single records over a fake service and checks what is shown, who may edit or delete, and
 * what a failed or outdated load leaves behind. The listed row comes from fakeScreen.params, the
 * user and the delete question from the store that the tests share. A delete is confirmed by
 * calling the first button of the stored question, not by a press on the screen.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import type { PatientRecord } from '@/core/records/rows';
import { noteChange } from '@/core/service/outdated';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { open, press } from '@/testing/user';
import { RecordDetail, type RecordDetailDef } from './RecordDetail';

jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

interface Dressing extends PatientRecord {
  yeri?: string;
  adet?: number;
}

/**
 * ownerOnly has no text for edit, so others may open the form, too; only deleting is refused to
 * them.
 */
const dressing: RecordDetailDef<Dressing> = {
  load: 'medical/get/dressing',
  fields: { Yeri: 'yeri', Adet: 'adet' },
  edit: (item) => ['AddNewForm', { item }],
  remove: 'medical/delete/dressing',
  ownerOnly: { remove: 'Yalnız ekleyen silebilir.' },
  list: 'KataterTabView',
};
const record = { id: 3, yeri: '', adet: 0, ekul: { kullanici: { id: 5 } } };

beforeEach(() => {
  // The listed row carries nothing but the id, so field values and the owner have to come from the
  // loaded record.
  fakeScreen.params = { item: { id: 3 } };
});

test('a record of several people is not deleted with what a colleague has entered since it came to view', async () => {
  const read = 'medical/get/dressing/3';
  const { answers, sent } = fakeService({ [read]: { data: record }, 'medical/delete/dressing/3': {} });
  store.dispatch(setUser({ kullanici: { id: 5 } }));
  await open(<RecordDetail detail={{ ...dressing, shared: true }} />);
  const erase = async () => {
    await press('Sil');
    await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
    return sent.filter(({ path }) => path === 'medical/delete/dressing/3').length;
  };
  answers[read] = { data: { ...record, yeri: 'Sol kol', dtar: '01.05.2026 10:00:00' } };
  await wakeUp();
  screen.getByText('Sol kol');
  // The first confirmed delete posts nothing, although 'Sol kol' already stands on the screen. The
  // second goes through, and the count, which runs over all that was sent, becomes 1.
  expect(await erase()).toBe(0);
  expect(await erase()).toBe(1);
  // The next test expects no open question, and the shared store would carry this one over.
  store.dispatch(setAlertDialog(null));
});

test('a record is changed once it is there, and deleted only by whoever entered it', async () => {
  const answer = later();
  const service = fakeService({ 'medical/get/dressing/3': answer.promise });
  store.dispatch(setUser({ kullanici: { id: 6 } }));
  render(
    <Provider store={store}>
      <RecordDetail detail={dressing} />
    </Provider>,
  );
  // The button is there while the record loads, but without a record change() returns at once: the
  // listed row alone must not reach the form.
  fireEvent.press(screen.getByText('Düzenle'));
  expect(navigate).not.toHaveBeenCalled();

  await act(async () => answer.settle({ data: record }));
  fireEvent.press(screen.getByText('Düzenle'));
  expect(navigate).toHaveBeenCalledWith('AddNewForm', { item: record });

  // User 6 is signed in and user 5 entered the record, so an alert takes the place of the
  // question.
  fireEvent.press(screen.getByText('Sil'));
  expect(nativeAlert).toHaveBeenCalledWith('Uyarı', 'Yalnız ekleyen silebilir.');
  expect(store.getState().appState.alertDialog).toBeNull();
  act(() => {
    store.dispatch(setUser({ kullanici: { id: 5 } }));
  });
  fireEvent.press(screen.getByText('Sil'));
  expect(store.getState().appState.alertDialog?.Description).toMatch('emin misiniz?');

  // 0 is a value, an empty text is none.
  screen.getByText('Adet');
  expect(screen.queryByText('Yeri')).toBeNull();

  // Without an answer only the record itself can tell whether it is gone.
  service.answers['medical/get/dressing/3'] = { data: null };
  // Reading the record again now gives null, which counts as gone and takes the fields away; a
  // Refusal would leave a loaded record standing.
  await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
  expect(screen.queryByText('Adet')).toBeNull();
});

test('a record that cannot be loaded never looks like an empty one, and can be asked for again', async () => {
  const { answers } = fakeService({ 'medical/get/dressing/3': new Refusal({ errorCode: 'X' }) });
  render(
    <Provider store={store}>
      <RecordDetail detail={{ ...dressing, shows: 'all' }}>
        {({ yeri }) => <Text>{`Yeri: ${yeri || '-'}`}</Text>}
      </RecordDetail>
    </Provider>,
  );
  await waitFor(() => screen.getByText('Tekrar Dene'));
  // The children would draw 'Yeri: -' for a blank record, so finding no Yeri proves that they
  // weren't called.
  expect([/Yeri/, 'Düzenle'].map((text) => screen.queryByText(text))).toEqual([null, null]);

  answers['medical/get/dressing/3'] = { data: { ...record, yeri: 'Sol ayak' } };
  await act(async () => fireEvent.press(screen.getByText('Tekrar Dene')));
  screen.getByText('Yeri: Sol ayak');

  answers['medical/get/dressing/3'] = new Refusal({ errorCode: 'X' });
  await comeBack();
  for (const text of ['Tekrar Dene', 'Yeri: Sol ayak']) screen.getByText(text);
});

test('the row above a record tells what the list alone names, until something has been changed', async () => {
  interface Injury extends PatientRecord {
    bolge?: { adi?: string };
    evre?: number;
  }
  fakeScreen.params = { item: { id: 3, tarih: '02.05.2026', evre: 1, bolge: { id: 7, adi: 'Sol topuk' } } };
  // Cells of the record go over those of the listed row unless they are empty: the null date keeps
  // '02.05.2026', the bare code 7 has no adi and keeps 'Sol topuk', while '0. evre' replaces '1.
  // evre'.
  fakeService({ 'medical/get/injury/3': { data: { id: 3, tarih: null, evre: 0, bolge: 7 } } });
  const headline: RecordDetailDef<Injury>['headline'] = {
    columns: {
      Date: ({ tarih }) => tarih,
      Yer: ({ bolge }) => bolge?.adi,
      Evre: ({ evre }) => `${evre}. evre`,
    },
  };
  const ui = (
    <Provider store={store}>
      <RecordDetail detail={{ load: 'medical/get/injury', headline }} />
    </Provider>
  );
  const { rerender } = render(ui);
  await screen.findByText('0. evre');
  for (const text of ['02.05.2026', 'Sol topuk']) screen.getByText(text);

  // Once the count of changes has moved, the listed row is left out and the record alone fills the
  // table, so the name that only the list knew goes.
  noteChange();
  await comeBack();
  rerender(ui);
  screen.getByText('0. evre');
  expect(screen.queryByText('Sol topuk')).toBeNull();
});
