import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { FilterValues } from '@/components/filters/filterLines';
import { LayerHost } from '@/components/layers/layers';
import { wholeToday } from '@/core/records/dates';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { AddHavaYoluYonetimiSonrasi } from './airway/forms';
import { surgeryCriteria } from './list/surgeryFilter';
import { useSurgeries } from './list/useSurgeries';
import { StampSheet } from './times/StampSheet';
import { findSurgeries } from './times/surgeryRequests';

jest.mock('@/core/navigation/screen', () => ({ useParams: () => ({ item: { id: 4 } }) }));
jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn() }));

const asked = (filter: FilterValues) =>
  surgeryCriteria({ ...wholeToday(), ...filter })?.map(
    ({ property, operator, value }) => `${property} ${operator} ${value}`,
  );

test('a surgery is looked for by room, doctor or patient; a patient’s number finds it on every day', () => {
  const { start, end } = wholeToday();
  const today = [`sevkTarihi >= ${start}`, `sevkTarihi <= ${end}`];
  expect(asked({ firstName: 'AYŞE', surname: 'KAYA', accepted: '1' })).toBeUndefined();
  expect(asked({ rooms: [3, 4] })).toEqual(['birim.id IN 3,4', ...today]);
  expect(asked({ doctor: { id: 7 }, tableRoom: { id: 1, odaNo: 'A-12' }, surname: 'KAYA ' })).toEqual([
    'personel.id = 7',
    'ameliyat.yatak.oda.odaNo = A-12',
    'hastaGelis.hasta.kimlik.soyadi = KAYA',
    ...today,
  ]);
  expect(asked({ processNumber: '24000016', accepted: '0', rooms: [3], doctor: { id: 7 } })).toEqual([
    'hastaGelis.kodu = 24000016',
    'kabul = 0',
  ]);
});

const panelOf = (kodu: number, adi: string) => ({ hastaGelis: { kodu, hasta: { kimlik: { adi } } } });
const referral = (id: number, requestId?: number) => ({
  id,
  hastaGelis: { id: 50 },
  ameliyat: requestId && { istek: { id: requestId } },
});

async function find(requests: number[], referrals: object[], warned: object = {}) {
  fakeService({
    'surgery/list/surgeryDemands': { data: requests.map((id) => ({ id })) },
    'surgery/list/surgeryRecords': { data: referrals },
    'medical/get/dispatchWarning/50': { data: warned },
    'patientAssent/get/hastaGelisPanelInfoByBirimSevkId/91': { data: panelOf(24, 'AYŞE') },
  });
  const found = await findSurgeries('24');
  return {
    patient: found?.patientData?.hastaGelis?.hasta?.kimlik?.adi,
    referrals: found?.data.map(({ surgeryInfo }) => surgeryInfo?.id),
  };
}

test('times go to the surgery that came of the request, never to its neighbour', async () => {
  expect((await find([1, 2, 3], [referral(91, 3), referral(92, 1)])).referrals).toEqual([92, undefined, 91]);
  expect((await find([1], [referral(91)])).referrals).toEqual([91]);
  expect((await find([1, 2], [referral(91)])).referrals).toEqual([undefined, undefined]);
});

test('the header never names the patient of another process number', async () => {
  const own = await find([1], [referral(91, 1)], { hastaBirimSevk: panelOf(24, 'FATMA') });
  const other = await find([1], [referral(91, 1)], { hastaBirimSevk: panelOf(25, 'HASAN') });
  expect([own.patient, other.patient]).toEqual(['FATMA', 'AYŞE']);
});

test('a time goes to the phase that was pressed last, however late the answers come', async () => {
  const slow = later();
  const { answers, sent } = fakeService({
    'surgery/get/ameliyatSaatGiris/1': { success: true },
    'system/get/getCurrentDateTime': slow.promise,
    'surgery/set/ameliyatSaatGiris': { success: true },
  });
  render(
    <Provider store={store}>
      <StampSheet request={{ id: 1 }} islemNo="24" onSent={jest.fn()} onClose={jest.fn()} />
      <LayerHost />
    </Provider>,
  );
  await act(async () => undefined);
  const press = (text: string, at = 0) =>
    act(async () => {
      fireEvent.press(screen.getAllByText(text).at(at) ?? screen.root);
    });
  await press('Oda Çıkış Saati:');
  answers['system/get/getCurrentDateTime'] = { data: { date: '05.05.2026 10:00:00' } };
  await press('Oda Giriş Saati:');
  await act(async () => slow.settle({ data: { date: '05.05.2026 09:00:00' } }));
  await press('Uygula', -1);
  await press('Uygula');
  expect(sent.at(-1)?.body).toMatchObject({ ameliyatSaatIslem: 2 });
});

test('a page that failed is asked for again, and none is listed twice', async () => {
  const LIST = 'surgery/list/surgeryRecords';
  const page = ({ body }: { body: unknown }) => {
    const { start } = body as { start: number };
    return { data: Array.from({ length: start === 0 ? 30 : 4 }, (_, at) => ({ id: start + at })) };
  };
  const { answers } = fakeService({ [LIST]: page });
  const { result } = renderHook(() => useSurgeries([{ property: 'birim.id', value: '3' }], 1));
  await act(async () => undefined);
  answers[LIST] = new Refusal({ errorMessage: 'Servis meşgul' });
  await act(async () => result.current.loadNext?.());
  expect([result.current.rows.length, result.current.failure !== undefined]).toEqual([30, true]);
  answers[LIST] = page;
  await act(async () => result.current.loadNext?.());
  expect(result.current.rows.map(({ id }) => id)).toEqual(Array.from({ length: 34 }, (_, at) => at));
  expect(result.current.loadNext).toBeUndefined();
});

test('one part of an airway record is changed, whatever others enter in theirs meanwhile', async () => {
  const path = (operation: string) => `surgery/${operation}/guvenliAnesteziHavaYoluYonetimi`;
  const opened = {
    id: 4,
    birimSevk: { id: 9, birim: { id: 2 } },
    ekul: { id: 1 },
    ga: 0,
    uygunTupTespiti: 0,
  };
  const { answers, sent } = fakeService({
    [`${path('get')}/4`]: { data: opened },
    [path('update')]: { success: true },
  });
  render(
    <Provider store={store}>
      <AddHavaYoluYonetimiSonrasi />
    </Provider>,
  );
  await act(async () => undefined);
  answers[`${path('get')}/4`] = { data: { ...opened, ga: 1, laringoskopiList: [{ id: 3, adi: 'Zor' }] } };
  await act(async () => fireEvent.press(screen.getByText('Uygun Tüp Tespiti')));
  await act(async () => fireEvent.press(screen.getByText('Güncelle')));
  expect(sent.find((request) => request.path === path('update'))?.body).toEqual({
    id: 4,
    birimSevk: { id: 9 },
    ga: 1,
    laringoskopiList: [3],
    uygunTupTespiti: 1,
  });
});
