import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { changesSoFar } from '@/core/service/outdated';
import { setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import { answer, asking, questions } from '@/testing/interactions';
import { QRCodeList, TreatmentQRCodeList } from './QRCodeList';
import { TreatmentQrCodeVerification } from './QrCodeVerification';

jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));
jest.mock('@/components/clinical/treatment/TreatmentPatientHeader', () => ({
  TreatmentPatientHeader: () => null,
}));

const PACKS = 'definition/list/orderStockDetail';
const LINES = 'definition/list/stockDetails';
const COMPLETE = 'stock/get/isQrCodeCompleted';
const APPLY = 'stock/get/eOrderTreatmentApply';
const codes = (...list: object[]) => ({ data: { stokFaturaKarekodList: list } });
const code = { qrcode: 'x', stokCikisDetay: { id: 1 } };

async function open(Screen: () => React.JSX.Element, params: object, answers: Record<string, unknown>) {
  fakeScreen.params = params;
  const { sent } = fakeService({
    [PACKS]: { data: { stokCikisDetayList: [{ id: 1 }, { id: 2 }] } },
    [LINES]: { data: [1, 2].map((id) => ({ id, stok: { adi: `İLAÇ ${id}` } })) },
    'stock/get/eOrderTreatmentApplyCheck': { success: true },
    [APPLY]: { success: true },
    ...answers,
  });
  render(
    <Provider store={store}>
      <Screen />
      <LayerHost />
    </Provider>,
  );
  await act(async () => undefined);
  return (path: string) => sent.filter((request) => request.path === path).map(({ body }) => body);
}
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const tick = (line: number) => act(async () => fireEvent.press(screen.getByLabelText(`${line}. satır`)));

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
});

test('lines tick themselves once read; nothing is given without one of them, or with a pack unread', async () => {
  const bodies = await open(
    QRCodeList,
    { selectedItems: [{ id: 5 }, { id: 6 }] },
    {
      'stock/list/stockQrCodes/1': codes(code),
      'stock/list/stockQrCodes/2': codes(code),
      [COMPLETE]: { success: false },
    },
  );
  await tick(2);
  expect(screen.getByRole('button', { name: 'Uygula' })).toBeDisabled();
  await tick(2);
  await press('Uygula');
  expect(bodies(COMPLETE)).toEqual([{ idList: [1, 2] }]);
  expect(store.getState().appState.alertDialog?.Description).toMatch(/^Karekod doğrulaması yapılmış/);
  expect(screen.queryByText('Uygulama Formu')).toBeNull();
});

test.each([{ data: {} }, new Refusal({ errorCode: 'X' })])(
  'a line whose codes are unknown can be ticked, one that has none can’t',
  async (reply) => {
    await open(
      QRCodeList,
      { selectedItems: [{ id: 5 }] },
      { 'stock/list/stockQrCodes/1': codes(), 'stock/list/stockQrCodes/2': reply },
    );
    expect(screen.getByLabelText('2. satır')).toBeEnabled();
  },
);

test('doses without packs never list those of others', async () => {
  const bodies = await open(QRCodeList, { selectedItems: [{ id: 5 }] }, { [PACKS]: { data: {} } });
  expect(bodies(LINES)).toEqual([]);
  expect(screen.getByRole('button', { name: 'Uygula' })).toBeDisabled();
});

test('at the bedside the one dose is given at once, and a refusal keeps the list open', async () => {
  const bodies = await open(
    TreatmentQRCodeList,
    { selectedItems: [{ id: 5 }] },
    {
      [COMPLETE]: { success: true },
      [APPLY]: () => (bodies(APPLY).length === 1 ? { success: false } : { success: true }),
    },
  );
  for (const line of [1, 2]) await tick(line);
  await press('Uygula');
  expect(goBack).not.toHaveBeenCalled();
  await press('Uygula');
  expect(bodies(APPLY).at(-1)).toEqual({ eorderPlanDetayList: [{ id: 5 }] });
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('a dose that is refused here is read anew on the screen before', async () => {
  await open(
    QRCodeList,
    { selectedItems: [{ id: 5 }] },
    {
      'stock/list/stockQrCodes/1': codes(code),
      'stock/list/stockQrCodes/2': codes(code),
      [COMPLETE]: { success: true },
      'stock/get/eOrderTreatmentApplyCheck': new Refusal({ errorCode: 'KLINIK-00039' }),
    },
  );
  const before = changesSoFar();
  await press('Uygula');
  expect(changesSoFar()).toBeGreaterThan(before);
});

test.each([questions.asFailure, questions.besideAnswer])(
  'a yes to a question leads on, a no doesn’t',
  async (question) => {
    const bodies = await open(
      TreatmentQRCodeList,
      { selectedItems: [{ id: 5 }] },
      { [COMPLETE]: { success: true }, 'stock/get/eOrderTreatmentApplyCheck': asking(question) },
    );
    for (const line of [1, 2]) await tick(line);
    for (const yes of [false, true]) {
      await press('Uygula');
      expect(bodies(APPLY)).toEqual([]);
      await answer(yes);
    }
    expect(bodies(APPLY)).toEqual([{ eorderPlanDetayList: [{ id: 5 }] }]);
  },
);

describe('reading codes', () => {
  const item = { id: 1, miktar: 2 };
  const read = async (text: string, button = 'Karekod Okut') => {
    await press(button);
    const params = jest.mocked(navigate).mock.lastCall?.[1] as { onBarcodeRead: (text: string) => void };
    await act(async () => params.onBarcodeRead(text));
  };

  test('each pack’s code is saved once, and no more of them than there are packs', async () => {
    const bodies = await open(
      TreatmentQrCodeVerification,
      { item, selectedItems: [{ id: 5 }] },
      {
        'stock/list/stockQrCodes/1': codes(code),
        'stock/update/stockQrCodes': { success: true },
      },
    );
    await read('8699123456789');
    expect(nativeAlert).toHaveBeenCalledWith('Hata', 'Karekod doğrulama hatası');
    await read('010869900000000021Z91728063010B1');
    expect(screen.queryByText('Karekod Okut')).toBeNull();
    await read('010869912345678921A11728063010B1', 'Karekod Başarıyla Okutuldu');
    await read('010869912345678921A11728063010B1', 'Karekod Başarıyla Okutuldu');
    expect(nativeAlert).toHaveBeenLastCalledWith('Hata', 'Bu karekod daha önce okutulmuş.');
    await press('Kaydet');
    expect(bodies('stock/update/stockQrCodes')).toEqual([
      { stokFaturaKarekodList: [{ qrcode: '010869912345678921A11728063010B1', stokCikisDetay: { id: 1 } }] },
    ]);
    expect(navigate).toHaveBeenLastCalledWith('TreatmentQRCodeList', {
      selectedItems: [{ id: 5 }],
    });
  });

  test('codes that could not be loaded don’t count as missing', async () => {
    await open(
      TreatmentQrCodeVerification,
      { item },
      { 'stock/list/stockQrCodes/1': new Refusal({ errorCode: 'X' }) },
    );
    expect(screen.queryByText('Karekod Okut')).toBeNull();
    screen.getByText('Tekrar Dene');
  });
});
