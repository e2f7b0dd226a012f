/*
 * Plays through the life of a blood bag on three screens: receipt and its undoing, start,
 * observation, end and deletion of the transfusion. Each test renders a screen with parameters and
 * faked answers, acts as the nurse would, and checks the request bodies and the dialog. Many tests
 * change an answer after the screen has loaded, so that what the nurse sees is out of date; the
 * screen must then notice before it writes. The clock is faked, because recorded times have to be
 * those of the saving press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, type SentRequest } from '@/testing/fakeService';
import { BloodTransfusionList } from './BloodTransfusionList';
import { NewBloodTransfusionForm } from './NewBloodTransfusionForm';
import { NewTransfusionMonitor } from './NewTransfusionMonitor';

jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// Mocked so that tests can assert that no native alert came up, and can press its buttons by hand
// when deleting.
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

const BLOOD = 'bloodcenter/transfusion';
const LIST = `${BLOOD}/list/getPatientProductList`;
const RECEIVE = `${BLOOD}/update/receiveBloodBagByService`;
const UNDO = `${BLOOD}/update/receiveBloodBagBackByService`;
const BAG = `${BLOOD}/get/bagInfo/7`;
const START = `${BLOOD}/create/transfusion`;
const END = `${BLOOD}/create/transfusion2`;
const MONITOR = `${BLOOD}/create/transfusionMonitor`;

/**
 * Undefined both without a dialog and with one that has no description.
 */
const dialog = () => store.getState().appState.alertDialog?.Description;
/** Says yes to the question on view. */
const agree = () => act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
/**
 * Takes the last match, because `LayerHost` is rendered after the screen: a button in an open
 * sheet comes behind one of the same caption on the screen.
 */
const press = (text: string) =>
  act(async () => void fireEvent.press(screen.getAllByText(text).at(-1) as ReactTestInstance));
const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));

/**
 * Returns the `answers` of the fake service, which tests alter to change what the next request
 * gets, and `bodies`, which picks the requests of one path, since the screens send reads as well.
 */
async function open(Screen: ComponentType, params: object, answers: Record<string, unknown>) {
  fakeScreen.params = params;
  const { sent, ...service } = fakeService(answers);
  render(
    <Provider store={store}>
      <Screen />
      <LayerHost />
    </Provider>,
  );
  await act(async () => undefined);
  const bodies = (path: string) =>
    sent.filter((request: SentRequest) => request.path === path).map(({ body }) => body);
  return { ...service, bodies };
}

beforeEach(() => {
  // Months count from 0, so this is 1 February 2024, 10:00 local time. Expected times follow from
  // it: advancing by 3,600,000 ms gives 11:00.
  jest.useFakeTimers({ now: new Date(2024, 1, 1, 10, 0, 0) });
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  // This name is expected later as the first person of a start and as `izleyen` of an observation.
  store.dispatch(setUser({ kullanici: { id: 1, kimlik: { adi: 'ELİF', soyadi: 'YILDIRIM' } } }));
  openPatientOf('HomeTab').write({ patient: { hastaGelis: { id: 1 } } });
});
afterEach(() => jest.useRealTimers());

describe('issued products', () => {
  // The index serves as id, so the first bag has id 0. A check for a truthy id would overlook it.
  const products = ['T0601A', 'T0601B'].map((isbtUniteNo, id) => ({ id, kanMerkeziStok: { isbtUniteNo } }));
  const tick = (name: string) => act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));

  test('are those of the patient whom the header names, not of the one opened before', async () => {
    // The open patient has admission 1 and the parameters name 2; the parameters must win.
    const { bodies } = await open(
      BloodTransfusionList,
      { parentPatientData: { hastaGelis: { id: 2 } } },
      { [LIST]: { data: [] } },
    );
    expect(bodies(LIST)).toMatchObject([{ json: { hastaGelisId: 2 }, limit: 100 }]);
  });

  test('never read as none while the patient’s admission is missing; it is asked for again', async () => {
    // The open patient has an admission id but no loaded `hastaGelis`. An empty list here would
    // read as "no blood issued", so a retry is offered instead, which fetches the panel and then
    // the products.
    openPatientOf('HomeTab').write({ patient: {}, hastaGelisId: 1, birimSevkId: 2 });
    const PANEL = 'patientAssent/get/patientPanelInfoPost/1';
    await open(
      BloodTransfusionList,
      {},
      { [PANEL]: { data: { hastaGelis: { id: 1 } } }, [LIST]: { data: products } },
    );
    await press('Tekrar Dene');
    await tick('T0601A');
  });

  test('the ticked one is received, wherever it stands; without data it isn’t. One that comes with it has its temperature', async () => {
    const { bodies, answers } = await open(
      BloodTransfusionList,
      {},
      { [LIST]: { data: products }, [RECEIVE]: { data: null } },
    );
    // A hand reader writes the next bag behind the one before.
    await type('ISBT ÜNİTE NO', 'T0601A');
    await type('ISBT ÜNİTE NO', 'T0601AT0601B');
    // The filter holds both numbers by now, yet the row of the second bag must be the one found.
    // Its id 1 is expected in the request.
    await tick('T0601B');
    await press('Ürün Teslim Al');
    await type('Çanta Sıcaklık', '37');
    // Closed without saving, so the 37 must be gone when the sheet opens again.
    await act(async () => void fireEvent.press(screen.getByLabelText('Kapat')));
    await act(async () => void (await jest.advanceTimersByTimeAsync(1_000)));
    await press('Ürün Teslim Al');
    expect(screen.getByLabelText('Çanta Sıcaklık').props.value).toBe('');
    await type('Çanta Sıcaklık', '4,5');
    // The sheet stays open for an hour. The receipt must carry 11:00, the time of saving, not
    // 10:00.
    await act(async () => void (await jest.advanceTimersByTimeAsync(3_600_000)));
    await press('Kaydet');
    expect(nativeAlert).not.toHaveBeenCalled();
    // An answer with `data: null` is a failure: the dialog says so, and the sheet stays open for
    // another try.
    expect(dialog()).toBe('İşlem gerçekleştirilemedi');

    answers[RECEIVE] = { data: { id: 1 } };
    await press('Kaydet');
    expect(bodies(RECEIVE).at(-1)).toEqual({ id: 1, tarih: '01.02.2024 11:00:00', cantaSicaklik: '4,5' });

    const slidAway = () => act(async () => void (await jest.advanceTimersByTimeAsync(1_000)));
    const temperatureOfNext = async () => {
      await slidAway();
      await press('Ürün Teslim Al');
      // An open sheet keeps what it shows.
      await wakeUp();
      const { value } = screen.getByLabelText('Çanta Sıcaklık').props;
      await act(async () => void fireEvent.press(screen.getByLabelText('Kapat')));
      await slidAway();
      return value;
    };
    // Bags that come together share a temperature, so the saved 4,5 is offered for the next one.
    // Coming back to the screen ends that, and the field starts empty.
    expect(await temperatureOfNext()).toBe('4,5');
    await comeBack();
    expect(await temperatureOfNext()).toBe('');
  });

  test('a receipt that a colleague has recorded meanwhile is neither written over nor taken back unseen', async () => {
    const { bodies, answers } = await open(BloodTransfusionList, {}, { [LIST]: { data: products } });
    // Changes the first bag in the service only. The screen keeps its older copy until it reads
    // the list again.
    const byNow = (change: object) => {
      answers[LIST] = { data: [{ ...products[0], ...change }, products[1]] };
    };
    const received = { servisTeslimAlmaTarihi: '01.02.2024 09:55:00' };
    await tick('T0601A');
    await press('Ürün Teslim Al');
    // Recorded while the sheet is already open, so the nurse is about to save over a receipt she
    // hasn't seen.
    byNow(received);
    // The second press finds the list read anew behind the sheet.
    for (const _ of [1, 2]) await press('Kaydet');
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);

    await press('Teslim Al İptal');
    // A transfusion has been started between the question and the answer to it. Taking the receipt
    // back now would pull the bag from under it.
    byNow({ ...received, transfuzyon: { id: 70 } });
    await agree();
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);

    // Nor does it count as seen once the phone has woken and read the list.
    byNow({ ...received, transfuzyon: { id: 71 } });
    await wakeUp();
    const takeBack = async () => {
      await press('Teslim Al İptal');
      await agree();
    };
    // The first try after waking is still refused, although the list already holds transfusion 71.
    // Only after that message does the change count as seen, and the second try goes out.
    await takeBack();
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);
    expect([...bodies(RECEIVE), ...bodies(UNDO)]).toEqual([]);
    await takeBack();
    expect(bodies(UNDO)).toEqual([{ id: 0 }]);
  });

  test('a label is found by the number within its code; one that matches no row leaves nothing to go on with', async () => {
    const unnumbered = { id: 2, kanMerkeziStok: { isbtUniteNo: '' } };
    await open(BloodTransfusionList, {}, { [LIST]: { data: [...products, unnumbered] } });
    await tick('T0601A');
    await act(async () => fireEvent.press(screen.getByLabelText('Barkod Okuma')));
    const params = jest.mocked(navigate).mock.calls[0]?.[1] as { onBarcodeRead: (code: string) => void };
    // The scanned code has characters around the unit number, so an exact comparison would find
    // nothing. The single checkbox expected also shows that the unnumbered row isn't taken for a
    // match.
    await act(async () => params.onBarcodeRead('=T0601A00'));
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
    screen.getByText('Ürün Teslim Al');
    await act(async () => params.onBarcodeRead('=T0601C00'));
    expect(dialog()).toBeUndefined();
    expect(screen.queryByRole('checkbox')).toBeNull();
    // T0601A was ticked before. The button must go with its row, or a bag that is no longer in
    // view could be received.
    expect(screen.queryByText('Ürün Teslim Al')).toBeNull();
  });
});

describe('a transfusion', () => {
  const item = { id: 7 };
  const product = { id: 7, kanMerkeziStok: { kanMerkeziUrun: { hacimBilgi: 250 } } };
  const started = { id: 70, transfuzyonDetaylist: [{ transfuzyonEnumId: 302, deger: 'FATMA GÜLER' }] };
  // Called without an argument it gives a bag whose transfusion hasn't been started.
  const bag = (transfuzyon?: object) => ({ data: { talepDetayStok: { ...product, transfuzyon } } });
  const SAVE = 'Transfuzyon Kontrol Kaydet';

  test('starts once two people have confirmed all checks, and only once', async () => {
    const { bodies, answers } = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(), [START]: { data: null } },
    );
    const personel = { id: 5, kimlik: { adiSoyadi: 'MURAT DEMİR' } };
    // Written after the form has opened: the physician's name must still reach the start request,
    // as detail 22.
    act(() =>
      openPatientOf('HomeTab').write({ clinicRecord: { klinik: { birimSevk: { id: 2, personel } } } }),
    );
    const boxes = screen.getAllByRole('checkbox', { name: /[12]\. Kişi$/ });
    // Twelve checks, each confirmed by two people. All but the first box are ticked, to show that
    // 23 aren't enough for the save button to appear.
    expect(boxes).toHaveLength(24);
    for (const box of boxes.slice(1)) await act(async () => fireEvent.press(box));
    expect(screen.queryByText(SAVE)).toBeNull();
    await act(async () => fireEvent.press(boxes[0] as ReactTestInstance));

    await press(SAVE);
    expect(nativeAlert).not.toHaveBeenCalled();

    // Recording the start also removes the bag's answer, so the start succeeds but the reload
    // after it fails. The form must then offer no second start.
    answers[START] = () => {
      delete answers[BAG];
      return { success: true };
    };
    await press(SAVE);
    const [body] = bodies(START) as [{ transfuzyonBilgiDetayList: { id: number; deger?: unknown }[] }];
    const details = body.transfuzyonBilgiDetayList;
    expect(details.filter(({ deger }) => deger === 1)).toHaveLength(24);
    // `startBody` puts the 24 confirmations first, so the details begin at index 24. Detail 23 is
    // the clock part of the start, 10:00.
    expect(details.slice(24)).toEqual([
      { id: 31, deger: 0 },
      { id: 21, deger: 'ELİF YILDIRIM' },
      { id: 302, deger: '' },
      { id: 22, deger: 'MURAT DEMİR' },
      { id: 23, deger: '10:00' },
      { id: 24, deger: '60 Dakika' },
    ]);
    // It was recorded, but can't be loaded.
    expect(screen.queryByText(SAVE)).toBeNull();
    // The service may send null instead of a list; the recorded transfusion must show all the
    // same.
    answers[BAG] = bag({ ...started, transfuzyonDetaylist: null });
    await press('Tekrar Dene');
    screen.getByText('Transfüzyon Sil');
  });

  test('that a colleague has started meanwhile is not started again', async () => {
    const { bodies, answers } = await open(NewBloodTransfusionForm, { item }, { [BAG]: bag() });
    for (const box of screen.getAllByRole('checkbox', { name: /[12]\. Kişi$/ }))
      await act(async () => fireEvent.press(box));
    // The boxes were ticked on a bag that looked unused. The save has to read it again, refuse,
    // and show the colleague's record with its second person.
    answers[BAG] = bag(started);
    await press(SAVE);
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);
    expect(bodies(START)).toEqual([]);
    screen.getByText('FATMA GÜLER');
  });

  test('ends when the nurse says so, not when the screen was opened or the end is saved once more', async () => {
    const { answers, bodies } = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(started), [END]: { success: true } },
    );
    screen.getByText('FATMA GÜLER');
    await act(async () => void (await jest.advanceTimersByTimeAsync(3_600_000)));
    await press('Transfüzyon Kaydet');
    // The question names 11:00, an hour after the form was opened. It comes up because the
    // transfusion isn't marked as completed.
    expect(dialog()).toBe(
      'Transfüzyon 01-02-2024 11:00 itibarıyla tamamlanmadan sonlandırılacak. Devam edilsin mi?',
    );
    expect(bodies(END)).toEqual([]);
    await agree();
    answers[BAG] = bag({ ...started, bitisTarihi: '01.02.2024 11:00:00', sonlandiranKullanici: {} });
    // Saved again twenty minutes later, at 11:20. The end already recorded must stay at 11:00, so
    // both bodies are equal.
    await act(async () => void (await jest.advanceTimersByTimeAsync(1_200_000)));
    await press('Transfüzyon Kaydet');
    const [first, second] = bodies(END);
    expect(second).toEqual(first);
    expect(first).toEqual({
      kanMerkeziTransfuzyon: {
        talepDetayStok: { id: 7 },
        id: 70,
        sonlandiranKullanici: {},
        bitisTarihi: '01.02.2024 11:00:00',
        miktar: 250,
        neden: '',
        tamamlandi: 0,
        reaksiyonGoruldu: 0,
      },
    });
  });

  test('an end or an observation keeps what a colleague has entered since, and is never sent for what is gone', async () => {
    const row = { id: 5, izlemZamani: '01.02.2024 09:00:00', nabiz: 80, ates: 37 };
    const { answers, ...end } = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(started), [END]: { success: true } },
    );
    const ended = { bitisTarihi: '01.02.2024 09:30:00', sonlandiranKullanici: { id: 9 }, tamamlandi: 1 };
    answers[BAG] = bag({ ...started, ...ended });
    // Only the reaction is entered here. The end, its user and the completion come from the
    // colleague's record and must go back unchanged.
    await press('İstenmeyen Olay / Reaksiyon Var');
    await press('Transfüzyon Kaydet');
    // The bag now holds another transfusion, 71 instead of 70, so nothing may be sent; the one
    // body expected is that of the first save.
    answers[BAG] = bag({ id: 71 });
    await press('Transfüzyon Kaydet');
    expect(dialog()).toBe('Kayıt bulunamadı. Lütfen listeyi kontrol ediniz.');
    expect(end.bodies(END)).toMatchObject([{ kanMerkeziTransfuzyon: { ...ended, reaksiyonGoruldu: 1 } }]);

    const late = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(started), [END]: { success: true } },
    );
    // A reason for stopping contradicts the completion recorded meanwhile. This can't be merged,
    // so the save is refused and the form shows the colleague's state.
    await press('Neden');
    await press('HASTA TRANSFÜZYONDAN VAZGEÇTİ');
    late.answers[BAG] = bag({ ...started, ...ended });
    await press('Transfüzyon Kaydet');
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);
    expect(late.bodies(END)).toEqual([]);
    expect(screen.getByRole('checkbox', { name: 'Transfüzyon Tamamlandı:' })).toBeChecked();

    // The row handed over says pulse 80, while the service already has 96. Only the temperature is
    // edited, so the update must carry 96.
    const monitor = await open(
      NewTransfusionMonitor,
      { item: { ...item, transfuzyonId: 70 }, selectedMonitor: row },
      { [BAG]: bag({ ...started, transfuzyonIzlemlist: [{ ...row, nabiz: 96 }] }), [MONITOR]: {} },
    );
    await type('Beden Isısı', '38,5');
    await press('Güncelle');
    // The observation has disappeared from the record, so the second press must send nothing.
    monitor.answers[BAG] = bag({ ...started, transfuzyonIzlemlist: null });
    await press('Güncelle');
    expect(monitor.bodies(MONITOR)).toMatchObject([{ izlemList: [{ id: 5, nabiz: 96, ates: 38.5 }] }]);
  });

  test('is completed with what was entered before, which stays in view and can be taken back', async () => {
    const { bodies } = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(started), [END]: { success: true } },
    );
    const REASON = 'HASTA TRANSFÜZYONDAN VAZGEÇTİ';
    const pickReason = async () => {
      await press('Neden');
      await press(REASON);
      // Gives the sheet time to slide away, so that the next press finds the form.
      await act(async () => void (await jest.advanceTimersByTimeAsync(1_000)));
    };
    await pickReason();
    await press('İstenmeyen Olay / Reaksiyon Var');
    await press('Transfüzyon Tamamlandı:');
    screen.getByText(REASON);
    // Picking the same reason a second time is meant to take it back; the body below has no reason
    // in it.
    await pickReason();
    // A completed transfusion is saved at once, without the question that an early end asks.
    await press('Transfüzyon Kaydet');
    await press('İstenmeyen Olay / Reaksiyon Var');
    screen.getByText('Neden');
    expect(bodies(END)).toMatchObject([
      { kanMerkeziTransfuzyon: { tamamlandi: 1, neden: '', reaksiyonGoruldu: 1 } },
    ]);
  });

  test('stays when its delete is refused, or a colleague has ended it meanwhile', async () => {
    const DELETE = `${BLOOD}/delete/transfusion/70`;
    const { answers, bodies } = await open(
      NewBloodTransfusionForm,
      { item },
      { [BAG]: bag(started), [DELETE]: { success: false } },
    );
    const erase = async () => {
      await press('Transfüzyon Sil');
      // The native alert is mocked, so its confirming button, the second one, is pressed through
      // the recorded call.
      const [, , buttons] = jest.mocked(nativeAlert).mock.lastCall ?? [];
      await act(async () => buttons?.[1]?.onPress?.());
    };
    await erase();
    expect(dialog()).toBe('İşlem gerçekleştirilemedi');
    answers[BAG] = bag({ ...started, bitisTarihi: '01.02.2024 09:30:00' });
    await erase();
    expect(dialog()).toMatch(/^Kayıt bu arada değişmiş/);
    // The form leaves by navigating, so no call means that it is still in view after both
    // refusals. The one request is the first try; the changed record stopped the second before it
    // was sent.
    expect(navigate).not.toHaveBeenCalled();
    expect(bodies(DELETE)).toHaveLength(1);
    // Whoever has seen the end can delete it.
    await erase();
    expect(bodies(DELETE)).toHaveLength(2);
  });

  test('an end, an observation and an undone receipt count only with `success` true', async () => {
    // One set of answers serves all three screens. The listed bag is already received, so that its
    // receipt can be undone.
    const answers = {
      [BAG]: bag(started),
      [LIST]: { data: [{ id: 7, servisTeslimAlmaTarihi: '01.02.2024 09:00:00' }] },
      ...Object.fromEntries([END, MONITOR, UNDO].map((path) => [path, { data: null }])),
    };
    const end = await open(NewBloodTransfusionForm, { item }, answers);
    await press('Transfüzyon Tamamlandı:');
    await press('Transfüzyon Kaydet');
    const monitor = await open(NewTransfusionMonitor, { item: { ...item, transfuzyonId: 70 } }, answers);
    await press('Kaydet');
    const undo = await open(BloodTransfusionList, {}, answers);
    await act(async () => fireEvent.press(screen.getByRole('checkbox')));
    await press('Teslim Al İptal');
    await agree();
    // Each action went out exactly once, yet none may be reported as done.
    expect([...end.bodies(END), ...monitor.bodies(MONITOR), ...undo.bodies(UNDO)]).toHaveLength(3);
    expect(nativeAlert).not.toHaveBeenCalled();
  });

  test('is observed when the observation is saved, not when its form was opened', async () => {
    const { bodies } = await open(
      NewTransfusionMonitor,
      { item: { ...item, transfuzyonId: 70 } },
      { [MONITOR]: { success: true } },
    );
    // The form stays open for 15 minutes, so the observation must be stamped 10:15.
    await act(async () => void (await jest.advanceTimersByTimeAsync(900_000)));
    await press('Kaydet');
    expect(bodies(MONITOR)).toMatchObject([{ izlemList: [{ izlemZamani: '01.02.2024 10:15:00' }] }]);
  });

  test('an observation keeps its id, and what wasn’t measured stays 0', async () => {
    const selectedMonitor = { id: 5, izlemZamani: '01.02.2024 09:00:00', sure: 'eski', ates: 0, nabiz: 80 };
    const { bodies } = await open(
      NewTransfusionMonitor,
      { item: { ...item, transfuzyonId: 70 }, selectedMonitor },
      {
        [BAG]: bag({ ...started, transfuzyonIzlemlist: [selectedMonitor] }),
        [MONITOR]: { success: true },
      },
    );
    // A stored 0 means "not measured": the field shows it as empty, and the update sends 0 again.
    expect(screen.getByLabelText('Beden Isısı').props.value).toBe('');
    await type('Solunum', '16,5');
    await press('Güncelle');
    // The edited observation keeps its time of 09:00 and its `sure`, though the clock says 10:00.
    // The comma in 16,5 becomes a decimal point, and the value goes out as a number.
    expect(bodies(MONITOR)).toEqual([
      {
        kanMerkeziTransfuzyon: { id: 70 },
        izlemList: [
          {
            id: 5,
            izlemZamani: '01.02.2024 09:00:00',
            sure: 'eski',
            tansiyon: '',
            nabiz: 80,
            ates: 0,
            saturasyon: 16.5,
            mudahale: '',
            mean: '',
            izleyen: 'ELİF YILDIRIM',
            aciklama: '',
          },
        ],
      },
    ]);
  });
});
