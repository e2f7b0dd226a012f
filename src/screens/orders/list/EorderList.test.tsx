/*
 * Runs the order list through whole user paths, with the service, the navigation hooks and the
 * native alert faked, and judges it by the requests sent and what is on view. Each test renders
 * the list through `open`, which hands back an `answers` table that stays live. Changing an entry
 * between two presses plays a colleague's change, a refusal or a recovered connection. Presses and
 * ticks let timers and promises run out before the next step, so the order of the steps is the
 * order in which the screen sees them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { closeDialog } from '@/core/state/dialogs';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient, type PatientState } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { comeBack, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { EorderList } from './EorderList';

jest.useFakeTimers();

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// Jest lifts `jest.mock` above the imports, so the factory has to fetch the fake hooks with
// `require` instead of using an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
// The list is rendered without a navigator, which the real `useIsFocused` needs; the rest of the
// library stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));

const LIST = 'stock/list/eorderRecords';
/**
 * The 3 and the 7 are the unit and the referral of `patient` below, so the path has to change
 * together with that record.
 */
const FORMER = 'stock/list/eOrderTreatmentStop/3/7/false';
const OTHERS = 'stock/get/treatmentStopOtherRecords';
const STOP = 'stock/update/stopTreatment/1';

const birimSevk = { id: 7 };
const bitisTarihi = '01.01.2024 23:59:59';
/**
 * Stock ids are ten times the order ids, so a request for stock 10 can't be mistaken for one about
 * order 1.
 */
const drug = (id: number) => ({
  id,
  turu: 1,
  stokAdi: `İlaç ${id}`,
  stok: { id: id * 10 },
  birimSevk,
  bitisTarihi,
});
/**
 * Moves the fake clock on by a second and lets pending promises finish inside `act`, so that
 * delayed work and the renders it causes are done before the next expectation.
 */
const settled = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
/**
 * Of several equal texts the last one is pressed. `LayerHost` is rendered after the list, so a
 * button in a layer it shows wins over the same words on the screen beneath. A missing text
 * throws.
 */
const press = async (name: string) => {
  fireEvent.press(screen.getAllByText(name).at(-1)!);
  await settled();
};
/**
 * Toggles: a second call for the same order takes the tick away again.
 */
const tick = async (id: number) => {
  fireEvent.press(screen.getByRole('checkbox', { name: `İlaç ${id}` }));
  await settled();
};

const patient = { ...noPatient, clinicRecord: { klinik: { birimSevk: { id: 7, birim: { id: 3 } } } } };

const copy = async () => {
  await press('Order Kopyala');
  await press('Bugüne Kopyala');
};
const stop = async () => {
  await press('Tedavi İşlemleri');
  await press('Tedavi Durdur');
  await press('Evet');
};

/**
 * The patient has to be written before the render, because the list takes its referral from there.
 * The former unit has no orders unless a test says so, which keeps that question from covering the
 * screen.
 */
async function open(answers: Record<string, unknown>, opened: Partial<PatientState> = patient) {
  openPatientOf('HomeTab').write(opened);
  const service = fakeService({ [FORMER]: { data: [] }, ...answers });
  render(
    <Provider store={store}>
      <EorderList />
      <LayerHost />
    </Provider>,
  );
  await settled();
  // Leaves out the two list reads. Checks stay in beside the saves, so an empty result means that
  // nothing else was asked of the service.
  const changes = () =>
    service.sent.filter(({ path }) => ![LIST, FORMER].includes(path)).map(({ path, body }) => [path, body]);
  return { ...service, changes };
}

test('ticks stay with their orders when the list changes; a stop takes its two steps, or none', async () => {
  const directive = { ...drug(3), turu: 2 };
  const { answers, changes } = await open({
    [LIST]: { data: [drug(1), drug(2), directive] },
    [OTHERS]: new Refusal({ errorMessage: 'Olmaz' }),
    [STOP]: { success: null, data: null },
    'stock/get/appliedTreatmentMessage': { data: {} },
  });
  await tick(3);
  answers[LIST] = { data: [drug(2), directive, drug(4)] };
  // Its answer gets lost, so that the list is read again.
  await copy();
  await tick(2);

  await stop();
  // The first entry is the copy. The ids come in the order of ticking, 3 before 2, though the list
  // now shows 2 first. The refused question ends the stop, so no `STOP` request follows.
  expect(changes().slice(1)).toEqual([[OTHERS, { eOrderSecilenKayitlarList: [3, 2] }]]);
  answers[OTHERS] = { data: null };
  await stop();
  // An answer whose `success` is null doesn't count as a stop: both ticks stay for another try.
  expect(screen.queryAllByRole('checkbox', { checked: true })).toHaveLength(2);
  answers[STOP] = { success: true, data: null };
  await stop();
  // Entry 0 is the copy, 1 the refused question, 2 and 3 the stop without success, 4 the question
  // asked again. From 5 on comes the stop that worked, and only this one is followed by the
  // request for the message.
  expect(changes().slice(5)).toEqual([
    [STOP, [3, 2]],
    ['stock/get/appliedTreatmentMessage', [3, 2]],
  ]);
  expect(screen.queryAllByRole('checkbox', { checked: true })).toEqual([]);
});

test('an order that a colleague has deleted is gone once it can’t be stopped', async () => {
  const { answers } = await open({
    [LIST]: { data: [drug(1), drug(2)] },
    [OTHERS]: { data: null },
    [STOP]: new Refusal({ errorMessage: 'Order bulunamadı.' }),
  });
  await tick(1);
  // The order vanishes from the service after it has been ticked, so only a fresh read following
  // the refusal can take its row away.
  answers[LIST] = { data: [drug(2)] };
  await stop();
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
});

// Both ways end with order 1 unticked. Were its tick kept, the stop would send 1 along with 2. The
// parameter `act` is the step under test here and hides the library's `act`.
test.each([
  ['a copy that went through', copy],
  ['a return', comeBack],
])('ticks go with %s: only what is ticked after it is stopped, and by name', async (_, act) => {
  const { changes } = await open({
    [LIST]: {
      data: [
        { ...drug(1), turu: 2 },
        { ...drug(2), doz: '2x0.5' },
      ],
    },
    'stock/update/eorder': { data: [{ id: 3 }] },
    [OTHERS]: { data: null },
    [STOP]: { success: true },
  });
  await tick(1);
  await act();
  await settled();
  await tick(2);
  await press('Tedavi İşlemleri');
  await press('Tedavi Durdur');
  // The question names the one order left, with the dose 2x0.5 written with a decimal comma.
  screen.getByText(/^İlaç 2 \(2x0,5\) Dikkat !/);
  await press('Evet');
  expect(changes()).toContainEqual([STOP, [2]]);
});

test('a filter that is edited and not applied leaves the list as it is, and opens with what is applied', async () => {
  const { sent } = await open({ [LIST]: { data: [drug(1)] } });
  const asked = () => sent.filter(({ path }) => path === LIST).map(({ body }) => body);
  await press('Filtre');
  await press('Order Türü');
  await press('Kendi İlacı');
  await comeBack();
  await settled();
  // One read comes from opening and one from the return. Equal bodies show that the edited order
  // type went into neither.
  expect(asked()).toHaveLength(2);
  expect(asked()[1]).toEqual(asked()[0]);
  fireEvent.press(screen.getByLabelText('Kapat'));
  await settled();
  await press('Filtre');
  expect(screen.getByText('Order Türü')).toBeTruthy();
});

test('orders whose answer got lost are not saved again unawares', async () => {
  const { answers } = await open({ [LIST]: { data: [{ ...drug(1), turu: 2 }] } });
  const told = () => store.getState().appState.alertDialog?.Description;
  await tick(1);
  // No answer is set for the save, so its outcome is unknown and the user is told that the orders
  // may have been saved. A refusal is a definite no, so the second copy shows just the service's
  // own words.
  await copy();
  expect(told()).toMatch(/kaydedilmiş olabilir/);
  act(closeDialog);
  answers['stock/update/eorder'] = new Refusal({ errorMessage: 'Olmaz' });
  await copy();
  expect(told()).toBe('Olmaz');
});

test('what a colleague has stopped meanwhile is copied only with a yes', async () => {
  const directive = { ...drug(1), turu: 2 };
  const { answers, changes } = await open({
    [LIST]: { data: [directive] },
    'stock/update/eorder': { data: [{ id: 2 }] },
  });
  await tick(1);
  // The state changes only at the service, without a return to the screen, so the copy has to read
  // the orders again to notice it. After a no the tick is still there, which lets the second copy
  // start without ticking anew.
  answers[LIST] = { data: [{ ...directive, durum: 2 }] };
  await copy();
  await press('Hayır');
  expect(changes()).toEqual([]);
  await copy();
  await press('Evet');
  expect(changes()).toHaveLength(1);
});

test('a patient whose clinic record is missing doesn’t look like one without orders', async () => {
  const RECORD = 'clinic/get/clinicRecord/5';
  // The orders could be had from the start; it is the missing clinic record alone that holds them
  // back. A retry has to fetch that record first, then the list.
  const { answers } = await open({ [LIST]: { data: [drug(1)] } }, { ...noPatient, birimSevkId: 5 });
  answers[RECORD] = { data: { klinik: { birimSevk: { id: 7 } } } };
  await press('Tekrar Dene');
  expect(screen.getByRole('checkbox', { name: 'İlaç 1' })).toBeTruthy();
});

test('an own medicine is copied once the medicine itself has been checked', async () => {
  // Without a stock id the checks carry -1 in its place and the medicine's own id 55 at the end. A
  // stocked drug has it the other way round, as in 7/10/-1.
  const own = { ...drug(1), turu: 4, stok: {}, eorderKendiIlaclari: { id: 55 } };
  const passes = { success: true };
  const { changes } = await open({
    [LIST]: { data: [own] },
    'stock/get/checkAllergyCausativeSubstance/7/-1/55': passes,
    'stock/get/checkMilkCausativeSubstance/7/-1/55': passes,
    'stock/update/eorder': { data: [{ id: 2 }] },
  });
  await tick(1);
  await copy();
  // The order matters: both substance checks have to pass before the save goes out.
  expect(changes().map(([path]) => path)).toEqual([
    'stock/get/checkAllergyCausativeSubstance/7/-1/55',
    'stock/get/checkMilkCausativeSubstance/7/-1/55',
    'stock/update/eorder',
  ]);
});

test('an order of an earlier stay is copied with the unit and the store of the open one, or not at all', async () => {
  // Ids 2, 90 and 91 belong to the earlier stay. The saved order must carry 7, 3 and 4 instead,
  // while the stock id 10 remains.
  const former = { ...drug(1), birimSevk: { id: 2 }, birim: { id: 90, adi: 'Eski' }, depo: { id: 91 } };
  const STORE = 'stock/get/requestedOrderStockCounts/3';
  const passes = { success: true };
  const { answers, sent } = await open({
    [LIST]: { data: [former] },
    [STORE]: { data: {} },
    'stock/get/stockAvailable/10/4': passes,
    'stock/get/stockDetail/10': { data: { ilacSkRapor: 0 } },
    'stock/get/checkAllergyCausativeSubstance/7/10/-1': passes,
    'stock/get/checkMilkCausativeSubstance/7/10/-1': passes,
    'stock/update/eorder': { data: [{ id: 2 }] },
  });
  await tick(1);
  await copy();
  // A store answer without an id stops the copy with an alert.
  expect(nativeAlert).toHaveBeenLastCalledWith('Hata', 'Depo bulunamadı.');
  answers[STORE] = { data: { depoId: 4, depoAdi: 'Servis' } };
  await copy();
  const place = { birimSevk: { id: 7 }, birim: { id: 3 }, depo: { id: 4 }, stok: { id: 10 } };
  expect(sent.find(({ path }) => path === 'stock/update/eorder')?.body).toMatchObject({
    eorderList: [place],
  });
});

test('a list that can’t be had doesn’t look empty; running orders of the former unit are asked about', async () => {
  const { answers, changes } = await open({ [LIST]: new Refusal({ errorMessage: 'Olmaz' }) });
  expect(screen.getByText('Tekrar Dene')).toBeTruthy();

  answers[FORMER] = { data: [drug(8), drug(9)] };
  answers[LIST] = { data: [] };
  answers['stock/update/stopTreatment/3'] = { success: true };
  await press('Tekrar Dene');
  await press('Hayır');
  screen.getByText(/^İlaç 8 İlaç 9 Dikkat ! Tedavi durdur/);
  await press('Hayır');
  // Waking up doesn't bring a declined question back; returning to the screen does.
  await wakeUp();
  await settled();
  expect(screen.queryByText('Hayır')).toBeNull();
  expect(changes()).toEqual([]);
  await comeBack();
  await press('Hayır');
  // A colleague has carried one of them over.
  answers[FORMER] = { data: [drug(9)] };
  await press('Evet');
  // The question named orders 8 and 9, but only 9 is left when it is answered. The yes no longer
  // fits what was asked, so nothing is stopped.
  expect(changes()).toEqual([]);
  answers[FORMER] = { data: [drug(8), drug(9)] };
  await comeBack();
  await press('Hayır');
  await press('Evet');
  expect(changes()[0]).toEqual(['stock/update/stopTreatment/3', [8, 9]]);
  await comeBack();
  await settled();
  // A yes to the first question leads to the treatment screen with the former orders; the stop is
  // offered only after a no.
  await press('Evet');
  expect(navigate).toHaveBeenCalledWith(
    'TreatmentProceduresEorder',
    expect.objectContaining({ patientOldTreatmentsList: [drug(8), drug(9)], step: 1 }),
  );
});

test('only the newest check asks about the former unit’s orders', async () => {
  const slow = later();
  const { answers } = await open({ [LIST]: { data: [] }, [FORMER]: { data: [drug(8)] } });
  expect(screen.getByText('Hayır')).toBeTruthy();
  answers[FORMER] = slow.promise;
  await comeBack();
  answers[FORMER] = { data: [] };
  await comeBack();
  // The older check answers last and still finds an order. Its answer has to be dropped, or it
  // would reopen a question that the newer check has settled.
  slow.settle({ data: [drug(8)] });
  await settled();
  expect(screen.queryByText('Hayır')).toBeNull();
});
