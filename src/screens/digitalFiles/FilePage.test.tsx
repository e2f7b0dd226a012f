import { render, screen } from '@testing-library/react-native';
import { useRef } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { pickPicture } from '@/core/device/files';
import { shrinkPicture } from '@/core/device/pictures';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { fakeService } from '@/testing/fakeService';
import { press } from '@/testing/user';
import { FilePage, type FilePicker } from './FilePage';

jest.mock('@/core/device/files', () => ({ pickPicture: jest.fn() }));
jest.mock('@/core/device/pictures', () => ({ shrinkPicture: jest.fn() }));

const picker = jest.mocked(pickPicture);
const shrink = jest.mocked(shrinkPicture);
const onPicture = jest.fn((_picture: string, close: () => void) => close());

function Screen() {
  const page = useRef<FilePicker>(null);
  return (
    <>
      <Text onPress={() => page.current?.start()}>Klasör</Text>
      <FilePage ref={page} bottomSheet={jest.fn()} postFile={onPicture} />
    </>
  );
}

const open = async (limits: object[] = [{ organizasyonId: undefined, deger: '0.5' }]) => {
  const service = fakeService({ 'system/list/organisationParams/SISTEM54': { data: limits } });
  render(
    <Provider store={store}>
      <Screen />
      <LayerHost />
    </Provider>,
  );
  await press('Klasör');
  return service;
};

beforeEach(() => {
  liftOpeningCover();
  jest.clearAllMocks();
  picker.mockResolvedValue('picked');
  shrink.mockResolvedValue({ base64: 'AAAA', quality: 70 });
});

test('the next picture starts at the last quality, under the limit read once', async () => {
  const { sent } = await open();
  await press('Tekrar');
  expect(shrink.mock.calls.map(([, limits]) => limits)).toEqual([
    { box: 800, limit: 524_288, quality: 100 },
    { box: 800, limit: 524_288, quality: 70 },
  ]);
  expect(sent).toHaveLength(1);
  await press('Yükle');
  expect(onPicture).toHaveBeenCalledWith('AAAA', expect.any(Function));
  expect(screen.queryByText('Tekrar')).toBeNull();
});

test.each<[string, () => void]>([
  ['a cancelled pick', () => picker.mockResolvedValue(undefined)],
  ['a picture that never fits', () => shrink.mockResolvedValue(undefined)],
  ['a picture that can’t be read', () => shrink.mockRejectedValue(new Error('No picture'))],
])('%s leaves the screen ready for another try', async (_case, prepare) => {
  prepare();
  await open();
  expect([isBusy(), screen.queryByText('Tekrar')]).toEqual([false, null]);
  picker.mockResolvedValue('picked');
  shrink.mockResolvedValue({ base64: 'AAAA', quality: 100 });
  await press('Klasör');
  expect(screen.queryByText('Tekrar')).toBeTruthy();
});

test('another organisation’s limit opens no picker', async () => {
  await open([{ organizasyonId: 3, deger: 5 }]);
  expect(picker).not.toHaveBeenCalled();
});
