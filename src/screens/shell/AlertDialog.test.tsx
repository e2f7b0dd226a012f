import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { openLink } from '@/core/device/links';
import { type AlertDialogRecord, setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { AlertDialog } from './AlertDialog';

jest.mock('@/core/device/links', () => ({ openLink: jest.fn() }));

const show = (record: AlertDialogRecord) => act(() => void store.dispatch(setAlertDialog(record)));
const press = (text: string) => act(() => void fireEvent.press(screen.getByText(text)));
const isOpen = () => store.getState().appState.alertDialog !== null;

beforeEach(() => {
  render(
    <Provider store={store}>
      <AlertDialog />
      <LayerHost />
    </Provider>,
  );
});

test('a button of the type "None" closes and does nothing else; every other one only does its own step', () => {
  const onPress = jest.fn();
  show({
    Buttons: [
      { Text: 'Sil', Type: 'Ok', onPress },
      { Text: 'Bekle', Type: 'Ok' },
      { Text: 'Kapat', Type: 'None', onPress },
    ],
  });
  press('Sil');
  press('Bekle');
  expect([onPress.mock.calls.length, isOpen()]).toEqual([1, true]);
  press('Kapat');
  expect([onPress.mock.calls.length, isOpen()]).toEqual([1, false]);
});

test('the newest record takes the place of the one before; missing form fields take that of the text', () => {
  show({ ErrorTitle: 'Uyarı', Description: 'ilk' });
  show({
    ErrorTitle: 'Zorunlu Alanlar',
    Description: 'metin',
    isDynamicForm: true,
    dynamicFormData: [{ baslik: 'Kilo' }],
  });
  expect(screen.getByText('Kilo')).toBeTruthy();
  expect([screen.queryByText('ilk'), screen.queryByText('metin')]).toEqual([null, null]);
});

test('the update prompt has one button, which leaves it open', () => {
  show({ isVersion: true, buttonUrl: 'https://store.test/', Buttons: [{ Text: 'Sonra', Type: 'None' }] });
  expect(screen.queryByText('Sonra')).toBeNull();
  press('Tamam');
  expect(openLink).toHaveBeenCalledWith('https://store.test/');
  expect(isOpen()).toBe(true);
});
