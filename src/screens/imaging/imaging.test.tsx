/*
 * Drives the imaging screens as a user would, against a fake service that answers by path and
 * records what was sent. The list tests press and type, then compare the recorded criteria; the
 * order tests swap an entry of `answers` midway to let the service change its mind. The date
 * expectations rest on the frozen clock, and navigation and alerts are mocks whose calls are
 * checked. `fakeScreen.params` has to be set before a screen is opened, as the screen reads its
 * parameters from there.
 */
import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { Refusal, type SentRequest } from '@/testing/fakeService';
import { open as openScreen, press, type } from '@/testing/unhurriedUser';
import { NuclearMedicineList } from './NuclearMedicineList';
import { priorityOf } from './patients';
import { RadiologyDetailList } from './RadiologyDetailList';
import { RadiologyList } from './RadiologyList';

// Months count from 0, so this is 14 June 2024, 09:30. The expected periods below depend on it.
jest.useFakeTimers({ now: new Date(2024, 5, 14, 9, 30) });

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// The module is required inside the factory because Jest lifts these calls above the imports,
// where an imported name could not be used yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

const PATIENTS = 'radiology/list/radiologyPatients';
const patient = { hastaGelisId: 3, birimSevkId: 7, hastaAdiSoyAdi: 'İPEK ILGAZ', hastaGeliskodu: 2401 };
/**
 * The state's id is the string '2', which the list compares as a number with its first state. The
 * patient's unit is known by name alone, 'MR', and has to lead back to unit 31. The second row has
 * no name and must not break the list or its search.
 */
const lists = {
  'system/list/radiologyUnitTemplates': {
    data: [
      { id: 1, birim: { id: 30, adi: 'RÖNTGEN' } },
      { id: 2, birim: { id: 31, adi: 'MR' } },
      { id: 3, birim: null },
    ],
  },
  'system/list/radiologyEnumByType/RisOrderIslemDurum': { data: [{ id: '2', adi: 'Bekliyor' }] },
  [PATIENTS]: { data: [{ ...patient, yapanBirimAdi: 'MR' }, { hastaAdiSoyAdi: null }] },
};

const open = (list: ReactElement, answers: Record<string, unknown> = lists) => openScreen(list, answers);

/** The criteria of each time that the list was asked, as "property operator value". */
const questions = (sent: SentRequest[]) =>
  sent
    .filter(({ path }) => path === PATIENTS)
    .map(({ body }) =>
      (body as { filter: { property: string; operator: string; value: unknown }[] }).filter.map(
        ({ property, operator, value }) => `${property.split('.').at(-1)} ${operator} ${value}`,
      ),
    );
/**
 * The whole day, both ends included, in the form in which the criteria are sent.
 */
const today = ['tarih >= 14.06.2024 00:00:00', 'tarih <= 14.06.2024 23:59:59'];

beforeEach(() => {
  fakeScreen.params = {};
  jest.mocked(navigate).mockClear();
  jest.mocked(nativeAlert).mockClear();
});

test('radiology asks by state and day, by number on any day, and never for everybody', async () => {
  const { sent } = await open(<RadiologyList />);
  // Opening the screen fetches the choices but no patients; the hint stands in their place until
  // Sorgula is pressed.
  expect(questions(sent)).toEqual([]);
  screen.getByText(/^Hastaları listelemek için/);
  await press('Sorgula');
  await press('Filtre');
  await type('TC Kimlik No', '10000000146 ');
  await press('Sorgula');
  await press('Filtre');
  await type('İşlem No', ' 2401x');
  await press('Sorgula');
  // The second question has lost the period, because an identity number counts on any day. In the
  // third the process number has replaced the identity number and leaves out the state too. Typed
  // numbers arrive tidied: ' 2401x' is asked as 2401.
  expect(questions(sent)).toEqual([
    ['risOrderIslemDurum = 2', ...today],
    ['risOrderIslemDurum = 2', 'tcKimlikNo = 10000000146'],
    ['kodu = 2401'],
  ]);

  // Pressing the state together with its value takes it away. Picking it anew puts it in the place
  // of the process number, so the period counts again.
  await press('Filtre');
  await press('İşlem Durumu: Bekliyor');
  await press('İşlem Durumu');
  await press('Bekliyor');
  await press('Sorgula');
  expect(questions(sent).at(-1)).toEqual(['risOrderIslemDurum = 2', ...today]);

  // With the state gone just the period is left, which is not enough to ask by: the count stays at
  // the four questions from before, and the hint is back.
  await press('Filtre');
  await press('İşlem Durumu: Bekliyor');
  await press('Sorgula');
  expect(questions(sent)).toHaveLength(4);
  screen.getByText(/^Hastaları listelemek için/);

  await press('Filtre');
  await press('İşlem Durumu');
  await press('Bekliyor');
  await press('Sorgula');
  // This field searches the rows already on view. '2401 ' matches the process number once trimmed,
  // and 'ılgaz' matches ILGAZ because Turkish pairs the dotless ı with I.
  await type('İşlem No - Adı Soyadı', '2401 ');
  screen.getByLabelText('İPEK ILGAZ');
  await type('İşlem No - Adı Soyadı', 'ılgaz');
  await press('İPEK ILGAZ');
  // No unit was picked, so the id 31 comes from looking up the row's unit name 'MR' among the
  // fetched units.
  expect(navigate).toHaveBeenCalledWith(
    'RadiologyDetail',
    expect.objectContaining({
      birimSevkId: 7,
      filter: { startDate: '14.06.2024 00:00:00', endDate: '14.06.2024 23:59:59', yapanBirimId: 31 },
    }),
  );
  await type('İşlem No - Adı Soyadı', '99');
  expect(screen.queryByLabelText('İPEK ILGAZ')).toBeNull();
});

test('patients that did not fit on the first page are brought by the next', async () => {
  const some = (from: number, count: number) => ({
    data: Array.from({ length: count }, (_, at) => ({ hastaAdiSoyAdi: `HASTA ${from + at}` })),
  });
  // A page holds 100 rows, so a full first page means that there may be more.
  const { sent, answers } = await open(<RadiologyList />, { ...lists, [PATIENTS]: some(1, 100) });
  await press('Sorgula');
  answers[PATIENTS] = some(101, 1);
  await press('Daha fazla');
  // Page 2 starts after the first 100 rows. Its single row does not fill it, so the button for
  // more goes away while the rows of both pages stay.
  expect(sent.at(-1)?.body).toMatchObject({ page: 2, start: 100 });
  for (const name of ['HASTA 1', 'HASTA 101']) screen.getByLabelText(name);
  expect(screen.queryByText('Daha fazla')).toBeNull();
});

// Unlike in the radiology list, a typed number does not lift the period here, and state 1 is asked
// for without being picked.
test('nuclear medicine always asks for accepted patients of the period', async () => {
  const { sent } = await open(<NuclearMedicineList />);
  await type('TC Kimlik No', '10000000146');
  await press('Sorgula');
  await press('Filtre');
  // The next patient's number takes the place of the one before.
  await type('Dosya No', '52');
  await press('Sorgula');
  expect(questions(sent)).toEqual([
    ['risOrderIslemDurum = 1', 'hastaTcKimlikNo = 10000000146', ...today],
    ['risOrderIslemDurum = 1', 'hastaKodu = 52', ...today],
  ]);
});

// The order is part of the question to the service: sorting the rows in hand would put only the
// first page in order.
test('the newest referrals of nuclear medicine come first, also with the first page of many', async () => {
  const { sent } = await open(<NuclearMedicineList />);
  const lastOrder = () => sent.findLast(({ path }) => path === PATIENTS)?.body;
  await press('Sorgula');
  expect(lastOrder()).toMatchObject({ sort: [{ property: 'id', direction: 'DESC' }] });
  await press('Listele');
  await press('Sevk Tarihi (ASC)');
  await press('Uygula');
  expect(lastOrder()).toMatchObject({ sort: [{ property: 'id', direction: 'ASC' }] });
});

// ACIL has place 2, so an `oncelikOrder` of 3 gives no name. AYAKTAN is not in the table and gives
// none either, although its missing place equals the patient's missing order.
test('a kind of patient shows its priority only in its own place of the order', () => {
  expect(priorityOf({ hastaTuru: 'ACIL', oncelikOrder: 2 })).toBe('Acil');
  expect(priorityOf({ hastaTuru: 'ACIL', oncelikOrder: 3 })).toBeUndefined();
  expect(priorityOf({ hastaTuru: 'AYAKTAN' })).toBeUndefined();
});

test('one acceptance is taken back at a time; what the service refuses stays as it was', async () => {
  // Unit 31 and referral 7, then the two numbers sent for a patient whose row has neither `siraNo`
  // nor `protokolNo`.
  const ORDERS = 'radiology/list/getOrderInfoList/31/7/-99999999/-99999998';
  const CANCEL = 'radiology/set/orderKabulIptal';
  // A service can have several orders.
  const order = (id: number) => ({
    hastaHizmet: { id: 10, makro: { koduAdi: `Grafi ${id}` } },
    order: { id, kabul: 1 },
  });
  fakeScreen.params = { data: patient, filter: { startDate: 'a', endDate: 'b', yapanBirimId: 31 } };
  const { sent, answers } = await open(<RadiologyDetailList />, {
    [ORDERS]: () => ({ data: [order(1), order(2)] }),
    'system/list/risKabulRedNeden/': { data: [{ id: 5, adi: 'Hasta gelmedi' }] },
    [CANCEL]: new Refusal({ errorMessage: 'Çekim yapılmış' }),
  });
  const cancel = async () => {
    await press('Grafi 2');
    await press('Kabul İptal');
    // The phone is put away while the reasons are open.
    await wakeUp();
    await press('Hasta gelmedi');
  };
  // Order 1 is pressed first and order 2 after it, both of service 10. The body checked at the end
  // names order 2 alone, so the choice goes by the order's id and holds one at a time.
  await press('Grafi 1');
  await cancel();
  expect(nativeAlert).toHaveBeenLastCalledWith('Uyarı', 'Kabul İptal İşlemi Yapılamadı');
  expect(screen.getByLabelText('Grafi 2')).not.toBeChecked();
  // A colleague may have taken it back already.
  expect(sent.at(-1)).toMatchObject({ path: ORDERS });

  answers[CANCEL] = { data: true };
  // The image has been taken while the reasons were open.
  const cancels = () => sent.filter(({ path }) => path === CANCEL).length;
  await press('Grafi 2');
  await press('Kabul İptal');
  const taken = { ...order(2), order: { id: 2, kabul: 1, cekimOnayTarihi: '14.06.2024 10:00:00' } };
  answers[ORDERS] = { data: [order(1), taken] };
  await wakeUp();
  await press('Hasta gelmedi');
  // The one counted is the refused cancellation from before. Waking up fetched the orders again,
  // and as order 2 now has an image, picking a reason sent nothing.
  expect(cancels()).toBe(1);

  // The orders are still answered with the image taken, so nothing changes between opening the
  // reasons and picking one, and this time the cancellation is sent.
  await cancel();
  expect(nativeAlert).toHaveBeenLastCalledWith('Uyarı', 'Kabul İptal İşlemi Yapıldı');
  expect(sent.slice(-2)).toMatchObject([
    { path: CANCEL, body: [{ orderId: 2, risKabulIptalNedenId: 5 }] },
    { path: ORDERS },
  ]);
});

test('a patient found on another day has no orders in the period, which is named', async () => {
  const filter = { startDate: '13.06.2024 00:00:00', endDate: '14.06.2024 23:59:59', yapanBirimId: 31 };
  fakeScreen.params = { data: patient, filter };
  await open(<RadiologyDetailList />, {
    'radiology/list/getOrderInfoList/31/7/-99999999/-99999998': { data: [] },
    'system/list/risKabulRedNeden/': { data: [] },
  });
  // The message names the days of the period without their hours.
  screen.getByText('13.06.2024 ile 14.06.2024 arasında istem bulunamadı.');
});

test('after midnight the orders of a patient are asked for by the period in which the list has found him', async () => {
  await open(<RadiologyList />);
  await press('Sorgula');
  // Five minutes past midnight the period runs from the start of 14 June to the end of 15 June.
  // The row carries the filter it was loaded with in `asked`, and the detail screen gets its dates
  // from there.
  jest.setSystemTime(new Date(2024, 5, 15, 0, 5));
  await act(async () => jest.advanceTimersByTime(10_000));
  await wakeUp();
  await press('İPEK ILGAZ');
  expect(navigate).toHaveBeenCalledWith(
    'RadiologyDetail',
    expect.objectContaining({
      filter: { startDate: '14.06.2024 00:00:00', endDate: '15.06.2024 23:59:59', yapanBirimId: 31 },
    }),
  );
});
