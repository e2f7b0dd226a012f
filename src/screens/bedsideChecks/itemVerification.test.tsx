/*
 * Runs the four verification screens and the breast milk form against a faked service and the real
 * store. A test opens a screen with prepared answers, types or scans the numbers, presses the
 * button and then looks at the requests sent, the dialog in the store and the mocked navigation.
 * Answers can be swapped between two presses, which stands for a service that has changed its mind
 * or a colleague who was quicker. Store, fake screen and mocks are shared by the tests, so they
 * are reset before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { asyncStorageSetItem } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { datePart, formatDateTime, timePart } from '@/core/records/dates';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, later } from '@/testing/fakeService';
import { BreastMilkApplication } from './BreastMilkApplication';
import {
  BloodProductVerification,
  BreastMilkVerification,
  SampleVerification,
  TpnOrderVerification,
} from './ItemVerification';

// Jest hoists these calls above the imports, so a factory can't use an imported name and has to
// `require` what it needs.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));

const BLOOD = 'bloodcenter/transfusion/getPatientProductAvailabilityCheck';
const SAMPLE = 'report/get/hastaTupUygunlukKontrol';
const NUTRITION = 'system/get/tpnOrderHastaTpnOrderUygunlukKontrol';
/**
 * The path carries bracelet, item and staff number in that order, so the breast milk tests must
 * type exactly 24000040, 7 and 00001 to get this answer.
 */
const MILK = 'stock/list/eorderMobilePractices/24000040/7/00001';
const GIVE = 'medula/breastMilk/breastMilkMobileApp';
const PATIENT = 'clinic/get/patientByTcknOrCode';

const dialog = () => store.getState().appState.alertDialog;
const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const verify = () => act(async () => fireEvent.press(screen.getByText('Doğrula')));

/**
 * `mode` becomes the value of all three staff parameters, whichever of them the screen reads. They
 * are stored before rendering, so that the screen finds them when it starts.
 */
async function open(Screen: ComponentType, answers: Record<string, unknown>, mode = '2') {
  const parameters = ['KANMERKEZI51', 'LIS105', 'SEHIRHASTANESI130'].map((alan) => ({ alan, deger: mode }));
  await asyncStorageSetItem('parametreValueList', JSON.stringify(parameters));
  const service = fakeService(answers);
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  // Lets the promises started by the first render settle before a test touches the fields.
  await act(async () => undefined);
  return service;
}

beforeEach(() => {
  fakeScreen.inFront = true;
  jest.mocked(navigate).mockClear();
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ kullaniciTcNo: '98700000001' }));
});

const text = { operator: '=', type: 'String' };
const number = { operator: '=', type: 'Long' };

// One row for each check built by `judged`. They differ in path, captions, the property that
// carries the item, and its type: the sample's number goes out as Long, the other two as String.
test.each([
  ['blood', BloodProductVerification, BLOOD, 'Hasta Barkodu*', 'Kan Barkodu*', 'torbaIsbtNo', text],
  ['a sample', SampleVerification, SAMPLE, 'Hasta Bileklik', 'Tüp Barkodu', 'barkodNo', number],
  ['nutrition', TpnOrderVerification, NUTRITION, 'Hasta Bileklik', 'TPN Barkod', 'barkodNo', text],
])('%s is good only when the service says so', async (_, Screen, path, bracelet, item, property, kind) => {
  const { sent, answers } = await open(Screen, { [path]: { data: { sonuc: false, hata: 'Süresi dolmuş' } } });
  await type(bracelet, '24000002');
  await type(item, 'T0601');
  await type('Personel Kart No', '00001');
  await verify();
  // The witness criterion is there for blood even when nobody was named; the other checks leave it
  // out altogether.
  expect(sent[0]?.body).toEqual({
    json: [
      { property: 'islemNo', value: '24000002', ...number },
      { property, value: 'T0601', ...kind },
      { property: 'personelKartNo', value: '00001', ...text },
      ...(path === BLOOD ? [{ property: 'personelKartNo2', value: '', ...text }] : []),
    ],
  });
  const refusal = dialog();
  expect(refusal?.Description).toBe('Süresi dolmuş\nHasta Barkodu: 24000002\nBarkod: T0601');
  // `not.toBe(true)` rather than `toBe(false)`: the sample check works without pictures, so its
  // dialog has no `IsSuccess` at all.
  expect(refusal?.IsSuccess).not.toBe(true);

  // None of these holds the boolean `true` in `sonuc`, not even the string 'true', so each must be
  // refused. They give no `hata` either, so the default wording has to step in.
  for (const answer of [{ success: false }, { data: null }, { data: {} }, { data: { sonuc: 'true' } }]) {
    answers[path] = answer;
    await verify();
    expect(dialog()?.ErrorTitle).toBe(refusal?.ErrorTitle);
    expect(dialog()?.Description).toMatch(
      path === BLOOD ? /^Girdiğiniz kan hastaya ait değildir\./ : /^Doğrulama yapılamadı\./,
    );
  }
  answers[path] = { data: { sonuc: true } };
  await verify();
  expect(dialog()?.ErrorTitle).toMatch(/Doğrulandı|Başarılı/);

  // The next one has been scanned into no field.
  const checks = sent.length;
  // A confirmed check must not go out again on a second press.
  await verify();
  expect(sent).toHaveLength(checks);
});

test('an answer that comes after the screen was left says nothing about the next one', async () => {
  const slow = later<unknown>();
  const { sent } = await open(SampleVerification, { [SAMPLE]: slow.promise });
  await type('Hasta Bileklik', '24000002');
  await type('Tüp Barkodu', '77');
  await verify();
  // Pressed again while the first answer is still pending; the single request expected below shows
  // that this one is swallowed.
  await verify();
  // The screen is left before the answer arrives. The verdict is then not run, so even a
  // confirmation opens no dialog.
  fakeScreen.inFront = false;
  await act(async () => slow.settle({ data: { sonuc: true } }));
  expect(dialog()).toBeNull();
  expect(sent).toHaveLength(1);
});

test('short numbers of a blood check count once the staff number is finished', async () => {
  const { sent } = await open(BloodProductVerification, { [BLOOD]: { data: { sonuc: true } } });
  // With the staff number typed but not yet left, the press sends nothing; the blur marks it as
  // finished, and the same numbers then go out.
  await type('Hasta Barkodu*', '123');
  await type('Kan Barkodu*', 'T0601');
  await type('Personel Kart No', '00001');
  await verify();
  expect(sent).toHaveLength(0);
  await act(async () => void fireEvent(screen.getByLabelText('Personel Kart No'), 'blur'));
  await verify();
  expect(sent).toHaveLength(1);
});

test('the user’s own number is filled in, and a second person can then only scan', async () => {
  // Mode '3' fills the staff field from the `kullaniciTcNo` that `beforeEach` puts in the store.
  await open(BloodProductVerification, {}, '3');
  expect(screen.getByDisplayValue('98700000001')).toBeTruthy();
  expect(screen.queryByLabelText('Kullanıcı(Opsiyonel)')?.props.onChangeText).toBeUndefined();
  // The fourth scan button belongs to the witness, after those for bracelet, item and staff. The
  // code is handed back through the callback in the navigation parameters.
  const [, , , scanWitness] = screen.getAllByLabelText('Barkod Okuma');
  await act(async () => void fireEvent.press(scanWitness as ReactTestInstance));
  const params = jest.mocked(navigate).mock.calls[0]?.[1] as { onBarcodeRead: (code: string) => void };
  await act(async () => params.onBarcodeRead('00002'));
  screen.getByText('00002');
});

// Runs with the later bags confirmed and with them refused: the witness must be kept and dropped
// alike in both cases.
test.each([true, false])('who stood by vouches for that patient’s bags alone (%s)', async (sonuc) => {
  const { sent, answers } = await open(BloodProductVerification, { [BLOOD]: { data: { sonuc: false } } });
  await type('Kullanıcı(Opsiyonel)', '00002');
  await type('Personel Kart No', '00001');
  const checkBag = async (bracelet: string, bag: string) => {
    await type('Hasta Barkodu*', bracelet);
    await act(async () => void fireEvent(screen.getByLabelText('Hasta Barkodu*'), 'blur'));
    await type('Kan Barkodu*', bag);
    await verify();
    return dialog()?.Description;
  };
  // A refused bracelet is only put right.
  await checkBag('24000003', 'T0601');
  // The first bracelet was refused, so 24000002 counts as its correction and keeps the witness.
  // The second bag for 24000002 keeps her too; 24000004 is another patient and must go without
  // 00002.
  answers[BLOOD] = { data: { sonuc } };
  await checkBag('24000002', 'T0601');
  await checkBag('24000002', 'T0602');
  expect(await checkBag('24000004', 'T0603')).toContain('Hasta Barkodu: 24000004');
  // Index 3 is `personelKartNo2`, which `judged` appends after bracelet, item and staff.
  const witnesses = sent.map(({ body }) => (body as { json: { value: string }[] }).json[3]?.value);
  expect(witnesses).toEqual(['00002', '00002', '00002', '']);
});

describe('breast milk', () => {
  const dose = { eorderPlanDetId: 5, miktar: 30 };
  const scanned = { bracelet: '24000040', item: '7', staff: '00001', witness: '' };
  const baby = {
    klinik: { id: 1, birimSevk: { id: 2 } },
    hastaGelis: { id: 3, kodu: 24000040 },
  };
  // Besides the doses and the patient, this answers the requests that opening a patient sets off.
  const check = async (doses: object[], patients: object[]) => {
    const service = await open(BreastMilkVerification, {
      [MILK]: { data: doses },
      [PATIENT]: { data: patients },
      'surgery/list/surgeryRecords': { data: [] },
      'clinic/list/patientAttendanceRecords/': { data: [] },
      '/clinic/get/clinicRecord/2': { data: {} },
      'clinic/get/clinicRecord/2': { data: {} },
      'patientAssent/get/patientPanelInfoPost/3': { data: { hastaGelis: { id: 3 } } },
    });
    // Referral 99 stands for the patient opened before. Each test can then tell whether it was
    // replaced by the baby, emptied or left alone.
    openPatientOf('HomeTab').write({ birimSevkId: 99 });
    await type('Bebek Bileklik', '24000040');
    await type('Süt Barkodu', '7');
    await type('Personel Kart No', '00001');
    await verify();
    return service;
  };
  const openReferral = () => store.getState().patientState.HomeTab.birimSevkId;

  test('leads to the dose, with the baby as the open patient', async () => {
    await check([dose], [baby]);
    expect(navigate).toHaveBeenCalledWith('BreastMilkApplication', { ...dose, scanned });
    expect(openReferral()).toBe(2);
  });

  test('leads to the dose that is due, not to one left open since last night', async () => {
    // Places a dose relative to now, since the choice depends on the clock: -0.2 hours is twelve
    // minutes ago. Of doses 12 hours past, 12 minutes past and 3 hours ahead, the second is due.
    const planned = (eorderPlanDetId: number, hours: number) => {
      const moment = formatDateTime(Date.now() + hours * 3_600_000);
      return { eorderPlanDetId, tarih: datePart(moment), planlananUygulamaSaati: timePart(moment) };
    };
    await check([planned(1, -12), planned(2, -0.2), planned(3, 3)], [baby]);
    expect(navigate).toHaveBeenCalledWith(
      'BreastMilkApplication',
      expect.objectContaining({ eorderPlanDetId: 2 }),
    );
  });

  test('for a baby who can’t be named is given all the same, under nobody else’s name', async () => {
    // Without a patient there is no referral id, so `giveMilk` opens an empty one with id 0 and
    // loads nothing. The dose still goes on to the next screen.
    await check([dose], []);
    expect(navigate).toHaveBeenCalledWith('BreastMilkApplication', { ...dose, scanned });
    expect(openReferral()).toBe(0);
  });

  test('that belongs to another baby is refused aloud and changes nothing', async () => {
    // No planned dose means no match, so the open patient must stay 99.
    await check([], [baby]);
    expect(dialog()?.ErrorTitle).toBe('Uyarı');
    expect(navigate).not.toHaveBeenCalled();
    expect(openReferral()).toBe(99);
  });

  test('is recorded in whole millilitres, never cut down to them', async () => {
    // The same parameters that `giveMilk` passes on when it navigates.
    fakeScreen.params = { ...dose, scanned };
    const { sent, answers } = await open(BreastMilkApplication, { [GIVE]: { success: true } });
    const apply = () => act(async () => fireEvent.press(screen.getByText('Uygula')));
    expect(screen.queryByText(/undefined/)).toBeNull();
    await type('Açıklama', 'Kustu');
    // `parseInt` would make 12 of the first two, recording an amount nobody entered. The field has
    // to refuse them, and zero, before any request goes out.
    for (const amount of ['12,5', '12 ml', '0']) {
      await type('Uygulanan Miktar ( Max 30 ml)', amount);
      await apply();
      screen.getByHintText('Sıfırdan büyük bir tam sayı giriniz');
    }
    expect(sent).toEqual([]);
    await type('Uygulanan Miktar ( Max 30 ml)', '30');
    // A colleague has given the dose since the check.
    answers[MILK] = { data: [{ eorderPlanDetId: 6 }] };
    await apply();
    expect(dialog()?.Description).toBe('Bu doz kaydedilmiş olabilir.');
    // With the dose back in the list it counts as still open, so the same press now saves it.
    answers[MILK] = { data: [dose] };
    await apply();
    // The reads of the dose list are filtered out; what remains must be one single save, with the
    // remark typed before the refused amounts.
    expect(sent.filter(({ path }) => path !== MILK)).toMatchObject([
      { body: { miktar: 30, aciklama: 'Kustu' } },
    ]);
  });
});
