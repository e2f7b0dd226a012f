/*
 * Tests the screens that enter and change nurse observations, vital findings and fluid records, by
 * typing and pressing as a user would and comparing the requests that result. Navigation, the
 * native alert and the service are replaced by fakes, while the store is the real one and is
 * filled anew before each test. `open` renders a screen with its parameters and prepared answers
 * and hands back `saved`, through which the tests read what was sent. The clock stands still, so
 * dates can be compared as exact texts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { liftOpeningCover } from '@/core/state/busy';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import { AddNurseObservation } from './AddNurseObservation';
import { AddVitalFinding } from './AddVitalFinding';
import { DailyLiquidTrace } from './DailyLiquidTrace';
import { AddLiquidTrace, LiquidTraceDetail } from './liquidTrace';

// Jest lifts these mocks above the imports, so the factory has to require its fake itself and
// can't use an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
// Replaced by a bare mock so that a test can count how often a screen was left: once after a
// successful save, not at all after a refusal.
jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

/**
 * Months count from 0, so this is 1 March 2027 at 00:00:30. A minute back crosses midnight and the
 * end of a month, which would show a date put together from the wrong day.
 */
const NOW = new Date(2027, 2, 1, 0, 0, 30);
const A_MINUTE_AGO = '28.02.2027 23:59:30';

const CREATE = 'nurse/create/nurseObservation';
const UPDATE = 'nurse/update/nurseObservation';
/**
 * Ids follow the position from 1 on: list('Açık', 'Konfüze') gives Açık the id 1 and Konfüze the
 * id 2. The codes expected in the tests rest on this order.
 */
const list = (...names: string[]) => ({ data: names.map((adi, index) => ({ id: index + 1, adi })) });
const lists = {
  'system/list/enumByType/HemsireGozlemBilincDurumu': list('Açık', 'Konfüze'),
  'system/list/enumByType/HemsireGozlemKronik': list('DM', 'HT'),
  'system/list/enumByType/HemsireGozlemAlarm': list('Açık alarm'),
  'system/list/enumByType/CovidDurumu': list('Negatif'),
  'system/list/enumByType/SiviTakipTipi': list('Oral', 'İdrar'),
};

beforeEach(() => {
  // Fixes the date but leaves these timers real, since promises and rendering need them to settle;
  // faked, the awaits in `open` and `press` could hang.
  jest.useFakeTimers({ now: NOW, doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'] });
  // The mocks are shared by the whole module, so without this the calls of an earlier test would
  // count in toHaveBeenCalledTimes.
  jest.clearAllMocks();
  liftOpeningCover();
  store.dispatch(setAlertDialog(null));
  // Two ids of the same person: 12 is what a saved observation carries as `personel`, 5 is
  // compared with `ekul.kullanici` to tell who entered a fluid record.
  store.dispatch(setUser({ personelID: 12, kullanici: { id: 5 } }));
  // The unit stay 42 is what new records are tied to. Stored records in these tests use 41, so a
  // mix-up of the two shows.
  openPatientOf('HomeTab').write({ clinicRecord: { klinik: { birimSevk: { id: 42 } } } });
});
afterEach(() => jest.useRealTimers());

/**
 * Parameters and answers must be in place before the render, because a screen may read both at
 * once. A test's own answers come after the shared lists and replace one of the same path.
 */
async function open(Screen: ComponentType, params: object, answers: Record<string, unknown>) {
  fakeScreen.params = params;
  const { sent } = fakeService({ ...lists, ...answers });
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  // Lets the loads that start with the first render settle before the test touches the screen.
  await act(async () => undefined);
  // A function, so it filters what has been sent up to the moment of the call. Anything but GET
  // counts, which includes lists that are asked for by POST.
  return { saved: () => sent.filter(({ method }) => method !== 'GET') };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Asynchronous unlike `type`, so that the requests a press sets off are settled before the next
 * step.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

describe('a nurse observation', () => {
  // Opens the screen and returns a second function that presses save and gives the record that was
  // sent, or undefined where nothing went out. The test makes its entries between the two calls.
  const save = async () => {
    const { saved } = await open(AddNurseObservation, {}, { [CREATE]: { success: true } });
    return async () => {
      await press('Kaydet');
      return (saved()[0]?.body as { hemsireGozlem: object } | undefined)?.hemsireGozlem;
    };
  };

  test('is sent with what nobody touched as it was, a minute back, tied to the unit stay', async () => {
    const send = await save();
    await press('İdrar Torbası');
    await press('İdrar Torbası');
    expect(await send()).toMatchObject({
      ...{
        nabiz: 0,
        spo: '',
        ates: '0',
        tansiyon2: '0',
        gobekBakimi: 1,
        bilincDurumu: 1,
        kronikList: [],
      },
      ...{ id: null, tur: 'Hemşire Gözlem', tarih: A_MINUTE_AGO },
      ...{ personel: { id: 12 }, birimSevk: { id: 42 } },
    });
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  // The comma is read as a decimal sign, so '36,8' becomes the number 36.8, and a weight that is
  // typed and then cleared falls back to 0.
  test('holds numbers as they are typed, also outside the hinted range', async () => {
    const send = await save();
    type('Ateş', '36,8');
    type('Nabız', '250');
    type('Kilogram', '70');
    type('Kilogram', '');
    // Göbek Bakımı starts at 1 and is switched to 0, İdrar Torbası goes from 0 to 1, and Konfüze
    // selects code 2. HT is added, then DM, then HT is taken out again, which leaves [1].
    for (const card of ['Göbek Bakımı', 'İdrar Torbası', 'Konfüze', 'HT', 'DM', 'HT']) await press(card);
    expect(await send()).toMatchObject({
      ...{
        ates: 36.8,
        nabiz: 250,
        kilo: 0,
        gobekBakimi: 0,
        idrarTorbasi: 1,
        bilincDurumu: 2,
        kronikList: [1],
      },
    });
  });

  test('is not sent with a temperature that is no number', async () => {
    const send = await save();
    // The second character is the letter o, not a zero; the entry must block the save and be named
    // on the screen.
    type('Ateş', '3o');
    expect(await send()).toBeUndefined();
    screen.getByText('Sayı olarak okunamıyor');
  });
});

describe('a vital finding', () => {
  // Measured values arrive as numbers, while untouched ones keep their starting text, such as '0'
  // for `tansiyon` and '' for `agriSkalasi1`.
  test('keeps what was not measured apart from what was', async () => {
    const { saved } = await open(AddVitalFinding, { item: null }, { [CREATE]: { success: true } });
    type('SPO2', '97');
    type('Ateş', '37,4');
    type('Nabız', '31');
    // One step down from 31 gives 0 and not 30, while one step up from the untouched breathing
    // rate gives 1.
    fireEvent.press(screen.getByLabelText('Nabız, azalt'));
    fireEvent.press(screen.getByLabelText('Solunum, artır'));
    await press('Kaydet');
    expect(saved()).toMatchObject([
      {
        path: CREATE,
        body: {
          postopGun: 0,
          hemsireGozlem: {
            ...{ spo: 97, ates: 37.4, nabiz: 0, solukSayi: 1, tansiyon: '0', agriSkalasi1: '' },
            ...{ tur: 'Vital Bulgular', tarih: A_MINUTE_AGO, birimSevk: { id: 42 } },
          },
        },
      },
    ]);
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  // 320 lies above the maximum of 300, so nothing is sent and the field says why; the value isn't
  // cut down to 300. A typed 28 is kept, although stepping down from 31 skips it.
  test('is saved as it was typed, or not at all', async () => {
    const { saved } = await open(AddVitalFinding, { item: null }, { [CREATE]: { success: true } });
    type('Nabız', '320');
    fireEvent(screen.getByLabelText('Nabız'), 'blur');
    await press('Kaydet');
    expect(saved()).toEqual([]);
    screen.getByText('En fazla 300 olabilir');

    // The day after surgery goes out as text with a point, '1.5', while the temperature becomes
    // the number 33.5. A typed pain score of 0 is sent as 0 and so differs from the empty text of
    // an untouched one.
    const typed = { Nabız: '28', Ateş: '33,5', 'Ağrı Skalası': '0', 'Postop/Gün': '1,5' };
    for (const [label, text] of Object.entries(typed)) type(label, text);
    await press('Kaydet');
    expect(saved()[0]?.body).toMatchObject({
      postopGun: '1.5',
      hemsireGozlem: { nabiz: 28, ates: 33.5, agriSkalasi1: 0, kanama: '' },
    });
  });

  test('is filed under the time that was picked', async () => {
    const { saved } = await open(AddVitalFinding, {}, { [CREATE]: { success: true } });
    // The picker itself lies in a layer above the screen.
    const { DateTimeField } = jest.requireActual('@/components/widgets/pickers/DateTimeField');
    // Calls the field's own onChange in place of using the picker; the picked time must replace
    // the default of a minute ago.
    act(() => screen.UNSAFE_getByType(DateTimeField).props.onChange('28.02.2027 08:00:00'));
    await press('Kaydet');
    expect(saved()[0]?.body).toMatchObject({ hemsireGozlem: { tarih: '28.02.2027 08:00:00' } });
  });

  // The fields that the form does not show, such as `beslenmeList`, and the original time and unit
  // stay must survive a change.
  test('goes back whole when it is changed', async () => {
    const item = {
      ...{ id: 9, tarih: '01.02.2027 08:00:00', ates: 38.2, beslenmeList: [{ tur: 3 }], postopGun: 4 },
      ...{ birimSevk: { id: 41, birim: { id: 1 } }, ekul: { id: 6 }, personel: { id: 3 } },
    };
    // Takes the day out of the record because the service answers with it beside `hemsireGozlem`,
    // not inside.
    const { postopGun: day, ...stored } = item;
    const { saved } = await open(
      AddVitalFinding,
      { item },
      {
        'nurse/get/nurseObservation/9': { data: { hemsireGozlem: stored, postopGun: day } },
        [UPDATE]: { success: true },
      },
    );
    fireEvent.press(screen.getByLabelText('Ateş, azalt'));
    await press('Kaydet');
    // What should come back: the stored record without `ekul`, with the day beside it again. The
    // temperature is one step lower, 38.1 after 38.2, and `personel` is now the signed-in 12 in
    // place of 3.
    const { ekul: _, postopGun, ...record } = item;
    expect(saved()).toMatchObject([{ method: 'PUT', path: UPDATE }]);
    expect(saved()[0]?.body).toMatchObject({
      postopGun,
      hemsireGozlem: { ...record, ates: 38.1, personel: { id: 12 } },
    });
    // Needs a check of its own, since toMatchObject passes over properties that it isn't told
    // about.
    expect(saved()[0]?.body).not.toHaveProperty('hemsireGozlem.ekul');
    expect(goBack).toHaveBeenCalledTimes(1);
  });
});

describe('a fluid record', () => {
  const TRACE = 'medical/create/liquidTraceRecord';
  const dialog = () => store.getState().appState.alertDialog;

  // The balance is taken minus given, 12 - 20 = -8. Where either side is empty or unreadable, as
  // '2x' is, that side and the balance are null, and the record is still sent.
  test.each([
    ['12', '20', [12, 20, -8]],
    ['', '', [null, null, null]],
    ['2x', '100', [null, 100, null]],
  ])('taken "%s", given "%s"', async (taken, given, [aldigiSivi, cikardigiSivi, balans]) => {
    const { saved } = await open(AddLiquidTrace, {}, { [TRACE]: { success: true } });
    type('Aldığı Sıvı', taken);
    type('Çıkardığı Sıvı', given);
    await press('Kaydet');
    expect(saved()[0]?.body).toEqual({
      ...{ id: null, birimSevk: { id: 42 }, tarih: formatDateTime(NOW), siviTipi: null, siviCinsi: 'ml' },
      ...{ baslangicSaat: '00:00', bitisSaat: '00:00', aciklama: '', aldigiSivi, cikardigiSivi, balans },
    });
    expect(dialog()).toMatchObject({ IsSuccess: true, Description: 'Sıvı Takip Formu Başarıyla Kaydedildi' });
  });

  // '1.500' could be read as one and a half or as fifteen hundred, so the form asks for it without
  // the point and sends nothing.
  test('a thousand with its point is no single millilitre', async () => {
    const { saved } = await open(AddLiquidTrace, {}, { [TRACE]: { success: true } });
    type('Aldığı Sıvı', '1.500');
    screen.getByText('Noktasız yazınız: 1500');
    await press('Kaydet');
    expect(saved()).toEqual([]);
  });

  // The service's own message wins where there is one; an error code alone gives the general text.
  // The screen stays open in each case.
  test.each([
    [{ success: false }, 'Sıvı Takip Formu Kaydedilemedi'],
    [new Refusal({ errorCode: 'CORE-00010' }), 'Sıvı Takip Formu Kaydedilemedi'],
    [new Refusal({ errorCode: 'CORE-00010', errorMessage: 'Yatış kapalı' }), 'Yatış kapalı'],
  ])('a refusal says why where the service does', async (answer, said) => {
    await open(AddLiquidTrace, {}, { [TRACE]: answer });
    await press('Kaydet');
    expect(dialog()?.Description).toBe(said);
    expect(goBack).not.toHaveBeenCalled();
  });

  // Without an admission date the period starts at midnight of the referral's day, so 21:40:10
  // becomes 00:00:00. It ends with the last second of the current day.
  test.each([
    ['the admission', '27.02.2027 09:15:00', '27.02.2027 09:15:00'],
    ['the day of the visit', undefined, '28.02.2027 00:00:00'],
  ])('counts in the balance from %s on', async (_from, yatisTarihi, start) => {
    openPatientOf('HomeTab').write({
      patient: { hastaGelis: { id: 3 } },
      clinicRecord: { klinik: { yatisTarihi, birimSevk: { id: 42 } } },
      polyclinicRecord: { birimSevk: { sevkTarihi: '28.02.2027 21:40:10' } },
    });
    const { saved } = await open(DailyLiquidTrace, {}, { 'medical/list/liquidTraceRecords': { data: [] } });
    expect(saved()[0]?.body).toMatchObject({
      filter: [{ value: 3 }, { value: start }, { value: '01.03.2027 23:59:59' }],
    });
  });

  // A stored record entered by user 5, the one signed in. Its start time is null, which must not
  // keep it from being saved.
  const trace = {
    ...{
      id: 9,
      tarih: '01.02.2027 08:00:00',
      siviTipi: 2,
      siviCinsi: 'ml',
      aldigiSivi: 0,
      cikardigiSivi: 300,
    },
    ...{ baslangicSaat: null, bitisSaat: '09:00', balans: -300, aciklama: '' },
    ...{ birimSevk: { id: 41 }, ekul: { kullanici: { id: 5 } } },
  };
  const EDIT = 'medical/update/liquidTraceRecord';

  test('is changed under its own referral and time', async () => {
    const { saved } = await open(
      LiquidTraceDetail,
      { data: trace },
      { 'medical/list/liquidTraceRecords': { data: [trace] }, [EDIT]: { success: true } },
    );
    screen.getByText('İdrar');
    type('Aldığı Sıvı', '3,8');
    await press('Kaydet');
    // A fraction such as 3,8 is refused with a message asking for a whole number.
    expect(nativeAlert).toHaveBeenCalledWith('Hata', expect.stringContaining('tam sayı'));
    type('Aldığı Sıvı', '500');
    await press('Kaydet');
    const { ekul: _, ...record } = trace;
    // Takes the last request, because the list the screen loads can also be among those sent. The
    // balance is worked out anew as 500 - 300 = 200, while the time and unit stay 41 remain.
    expect(saved().at(-1)?.body).toEqual({ ...record, aldigiSivi: 500, balans: 200 });
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  // User 6 is not the signed-in 5, so both saving and deleting are refused. In the first case the
  // unit is empty as well, and the message about the owner still comes first. The last case
  // belongs to the right user but lacks an amount.
  test.each([
    [
      'Kaydet',
      { ekul: { kullanici: { id: 6 } }, siviCinsi: '' },
      'Kayıtı sadece ekleyen kullanıcı düzenleyebilir',
    ],
    ['Sil', { ekul: { kullanici: { id: 6 } } }, 'Kayıtı sadece ekleyen kullanıcı düzenleyebilir'],
    ['Kaydet', { aldigiSivi: null }, 'Tüm alanları eksiksiz doldurun'],
  ])('%s is refused for %o', async (button, change, reason) => {
    const { saved } = await open(LiquidTraceDetail, { data: { ...trace, ...change } }, {});
    await press(button);
    expect(nativeAlert).toHaveBeenCalledWith('Hata', reason);
    expect(saved()).toEqual([]);
    expect(dialog()).toBeNull();
  });
});
