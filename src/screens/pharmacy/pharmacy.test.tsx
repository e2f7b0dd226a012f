/*
 * Runs whole pharmacy screens against a fake service and checks what they send, show and refuse.
 * `open` renders a screen with a table of answers by path; the test then presses and types as a
 * user would, and reads the requests with `sentTo`. That table stays live: a test changes it
 * midway to play a colleague who has changed the same record, a service that refuses, or an answer
 * that never comes. Alerts and navigation are mocks, while dialogs are read from the real store,
 * which `beforeEach` resets because the tests share it.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { asyncStorageSetItem } from '@/core/device/storage';
import { goBack, navigate } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { liftOpeningCover } from '@/core/state/busy';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { later, Refusal } from '@/testing/fakeService';
import { open as openScreen, press, settled, type } from '@/testing/unhurriedUser';
import { ConsumableList } from './consumables/ConsumableList';
import { EOrderTeslimSurecleri } from './delivery/EOrderTeslimSurecleri';
import { EOrderTeslimSurecleriKlinik } from './delivery/EOrderTeslimSurecleriKlinik';
import { AnaDepolaraCikisListesi } from './issues/AnaDepolaraCikisListesi';
import { StokCikisFisiForm } from './issues/StokCikisFisiForm';
import { StokCikislari } from './issues/StokCikislari';
import { StokMalzemeList } from './issues/StokMalzemeList';
import { EOrderVerificationDetail } from './returns/EOrderVerificationDetail';
import { StokDevirTeslimForm } from './stockCount/StokDevirTeslimForm';
import { StokDevirTeslimListesi } from './stockCount/StokDevirTeslimListesi';
import { DigerDepolardanIstem } from './storeRequests/DigerDepolardanIstem';
import { useAsked } from './useAsked';

// The 14th of June 2024, half past nine, as months count from 0. Expected dates and the choice
// between planned doses rest on this day.
jest.useFakeTimers({ now: new Date(2024, 5, 14, 9, 30) });

// `goBack` tells whether a screen has been left, and the calls of `navigate` hold the callback
// that `scan` needs.
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/core/device/scanner', () => ({ CodeScanner: () => null }));
jest.mock('./delivery/useHeaderBack', () => ({ useHeaderBack: () => undefined }));
// The factory loads the module itself, since Jest lifts `jest.mock` above the imports, whose names
// can't be used here yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

/**
 * Answers the lists of wards and stores that several screens ask for. A test's own answers come
 * last and so win over these.
 */
const open = (Screen: ComponentType, answers: Record<string, unknown>, params: object = {}) => {
  // Set before rendering, as the screen reads its parameters from the first render on.
  fakeScreen.params = params;
  return openScreen(<Screen />, {
    'system/list/polyclinicUnits': { data: [{ id: 5, adi: 'DAHİLİYE' }] },
    'system/list/clinicUnits': { data: [] },
    'system/list/stockWarehouse': {
      data: [
        { id: 8, adi: 'ANA DEPO' },
        { id: 9, adi: 'SERUM DEPOSU' },
      ],
    },
    ...answers,
  });
};

/**
 * Plays the scanner screen: hands the text to the callback that the last `navigate` call was
 * given. A press that opens the scanner has to come first, and the last call counts because older
 * ones hold callbacks of earlier renders.
 */
const scan = async (text: string) => {
  const [, params] = jest.mocked(navigate).mock.calls.at(-1) as [
    string,
    { onBarcodeRead: (text: string) => void },
  ];
  await act(async () => params.onBarcodeRead(text));
};
/**
 * Takes the last element of that name, as a page and the sheet above it may have buttons with the
 * same text. A name that isn't there throws, so false means a button that was found and is not
 * disabled.
 */
const isDisabled = (name: string) =>
  screen.getAllByLabelText(name).at(-1)?.props.accessibilityState?.disabled === true;
/**
 * The text that a field shows, again of the last one with this label.
 */
const held = (label: string) => screen.getAllByLabelText(label).at(-1)?.props.value;
/**
 * Throws where there is no checkbox at all, so an empty result means that boxes are there and none
 * is ticked.
 */
const ticks = () =>
  screen.getAllByRole('checkbox').filter(({ props }) => props.accessibilityState?.checked === true);
/**
 * Text of the application's own dialog, undefined when none is open. Messages that go through
 * `nativeAlert` are not found here.
 */
const dialog = () => store.getState().appState.alertDialog?.Description;
/** Answers the question of the dialog, which another part of the application draws. */
const answer = async (text: string) => {
  // Without a dialog or a button of this text nothing happens, so the expectations after it have
  // to prove that the answer was given. What the handler returns is awaited by `act`.
  await act(async () =>
    store
      .getState()
      .appState.alertDialog?.Buttons?.find(({ Text }) => Text === text)
      ?.onPress?.(),
  );
  await settled();
};

beforeAll(liftOpeningCover);
// Calls, dialog and user outlive a test unless they are reset. `clearAllMocks` forgets calls but
// keeps implementations. The user's id 9 comes back in the requests of the bedside returns.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ kullanici: { id: 9, kullaniciAdi: 'elif' } }));
});

test('a phone that wakes asks what the user has asked last, also when no answer has come', async () => {
  const load = jest.fn(async (question: string) => question);
  const { result } = renderHook(() => useAsked(load));
  await act(() => result.current.ask('Dahiliye'));
  // Holds back one call only. The next one, made by `again`, falls back to the function that
  // echoes its question.
  load.mockReturnValueOnce(later<string>().promise);
  // Not awaited, as this answer never comes.
  act(() => void result.current.ask('Cerrahi'));
  await act(() => result.current.again());
  expect(result.current).toMatchObject({ asked: 'Cerrahi', data: 'Cerrahi' });
});

// Two groups of the same round, 7 for one ward and 9 for another, each from a store of its own,
// are received by somebody who proves who he is.
describe('a delivery to the ward', () => {
  const RECEIPT = 'stock/update/eOrderDeliveryDate';
  // The slash in the user name has to arrive escaped, or it would split the path.
  const CHECK = 'stock/get/periodDeliveryUserLogin/eli%2Ff/1234';
  const GROUPS = 'stock/list/orderStockGroupNoDeliveries';
  const LINES = 'stock/list/orderStockGroupNoBulkDeliveryDetails';
  const BAGS = 'stock/list/orderStockGroupNoDeliveryDetails';
  // The bags are three rows but two codes, since 24X1 holds two items. Tests refer back to this
  // table to restore an answer or to build a changed one.
  const answers = {
    'stock/list/orderStockGroupNo': { data: [] },
    [GROUPS]: {
      data: [
        { id: 7, yatakBirimAdi: 'DAHİLİYE', orderGrupNoAdi: 'Sabah', depoId: 3 },
        { id: 9, yatakBirimAdi: 'CERRAHİ', orderGrupNoAdi: 'Sabah', depoId: 4 },
      ],
    },
    [BAGS]: {
      data: ['24X1', '25X1', '24X1'].map((posetBarkodu) => ({ posetBarkodu, stokAdi: 'ASPİRİN' })),
    },
    [LINES]: { data: [{ id: 1, stokAdi: 'ASPİRİN', grupStokBilgisi: 'k' }] },
    [CHECK]: { success: true },
    [RECEIPT]: { success: true },
  };
  // Leaves the screen with both groups ticked, 9 before 7. The list has them the other way round,
  // so `[9, 7]` in a request shows the order of the ticks.
  const openGroups = async (more: Record<string, unknown> = {}) => {
    const service = await open(EOrderTeslimSurecleriKlinik, { ...answers, ...more });
    await press('Filtre');
    // Without a ward there is nothing to ask for yet.
    expect(isDisabled('Sorgula')).toBe(true);
    await press('Birim');
    await press('DAHİLİYE');
    await press('Kapat');
    await press('Sorgula');
    await press('CERRAHİ, Sabah');
    await press('DAHİLİYE, Sabah');
    return service;
  };
  // Fills in the login and confirms. The pattern fits the buttons of the single and of the bulk
  // receipt.
  const confirm = async () => {
    await type('ZUVIK Kullanıcı Adı', 'eli/f');
    await type('Şifre', '1234');
    await press(/^(Toplu )?Klinik Teslim [Aa]l$/);
  };

  // Scans have to outlast switching between the views, and the bags are read once more before the
  // receipt goes out.
  test('is received bag by bag once every bag has been scanned', async () => {
    const { sentTo, answers: served } = await openGroups();
    await press('Detay List');
    // The first and the last code count. 24x1 is wrong because case matters, and the second 24X1
    // has been scanned already, which gives the two alerts below in this order.
    for (const code of ['24X1', '24x1', '24X1', '25X1']) {
      await press('Poşet Barkodu');
      await scan(code);
      // Neither a look at the groups nor a delivery more or less puts the bags back.
      await press('Grup No List');
      await press('DAHİLİYE, Sabah');
      await press('Detay List');
    }
    expect(jest.mocked(nativeAlert).mock.calls).toEqual([
      ['Hata', 'Barkod hatalı'],
      ['Hata', 'Bu barkod daha önce okutuldu'],
    ]);
    // Two, not three: the bags are counted by their different codes.
    expect(screen.getByText('2/2')).toBeTruthy();
    // One more has been added since.
    const two = served[BAGS];
    // The bag 26X1 comes in unseen. Confirming finds it, sends nothing and raises the count to 2
    // of 3.
    served[BAGS] = { data: ['24X1', '25X1', '26X1'].map((posetBarkodu) => ({ posetBarkodu })) };
    await press('Klinik Teslim al');
    await confirm();
    expect(sentTo(RECEIPT)).toEqual([]);
    expect(screen.getByText('2/3')).toBeTruthy();
    await press('Poşet Barkodu');
    await scan('26X1');
    // Now there is a bag less than was scanned. The receipt needs the bags that are there, so the
    // spare scan doesn't hinder it.
    served[BAGS] = two;
    await press('Klinik Teslim al');
    await confirm();
    // Type 4 is the receipt bag by bag. The pattern leaves the last digit of the minute open, as
    // the fake clock may have moved on a little.
    expect(sentTo(RECEIPT)).toEqual([
      {
        islemTuru: 4,
        tarih: expect.stringMatching(/^14\.06\.2024 09:3\d:\d\d$/),
        islemYapilacakKayitlarList: [9, 7],
        kullaniciAdi: 'eli/f',
      },
    ]);
    // After the receipt the scans are used up, and the next one starts from nothing.
    expect(screen.getByText('0/2')).toBeTruthy();
    served[GROUPS] = { data: answers[GROUPS].data.map((group) => ({ ...group, klinikAlmaYapan: 'ELİF' })) };
    await wakeUp();

    // Neither its ticks nor whoever received it are there for the next one.
    await press('Grup No List');
    expect(ticks()).toEqual([]);
    await press('DAHİLİYE, Sabah');
    await press('Toplu Detay List');
    await press('Toplu Klinik Teslim al');
    // After a success the login is forgotten, name included, so the next user can't sign with it.
    expect(held('ZUVIK Kullanıcı Adı')).toBe('');
    expect(held('Şifre')).toBe('');
  });

  // The first group has been received before the screen was opened, the last one is received by a
  // colleague while its lines are on view.
  test('is received with all that was on view, and takes no receipt from somebody else', async () => {
    const received = { id: 5, yatakBirimAdi: 'GÖZ', orderGrupNoAdi: 'Sabah', topluKlinikAlmaYapan: 'HEKİM' };
    const [inner, surgery] = answers[GROUPS].data;
    const { sentTo, answers: served } = await openGroups({ [GROUPS]: { data: [received, inner, surgery] } });
    await press('GÖZ, Sabah');
    await press('Toplu Detay List');
    // Keeps the values of the filter and leaves out the one that only names the screen. What
    // remains are the group ids and the store.
    const asked = (sentTo(LINES) as { filter: { property: string; value: unknown }[] }[]).map(({ filter }) =>
      filter.flatMap(({ property, value }) => (property === 'ekraninAcildigiYer' ? [] : [value])),
    );
    // One request for each store, 4 and then 3, both with the two ids. The group that was received
    // already brings none.
    expect(asked).toEqual([
      [[9, 7], 4],
      [[9, 7], 3],
    ]);
    // Meanwhile a colleague receives one of them.
    served[GROUPS] = { data: [received, inner, { ...surgery, topluKlinikAlmaYapan: 'HEKİM' }] };
    await press('Toplu Klinik Teslim al');
    await confirm();
    // Group 9 has got a name since it was shown and is left out, so that the colleague's receipt
    // isn't written over.
    expect(sentTo(RECEIPT)).toMatchObject([{ islemYapilacakKayitlarList: [7] }]);
  });

  // Goes through a login that is refused, one that gets no answer and one that is accepted.
  test('is booked in bulk for a proven user only, and only once', async () => {
    const { sentTo, answers: served } = await openGroups({ [CHECK]: { success: false } });
    await press('Toplu Detay List');
    await press('Toplu Klinik Teslim al');
    await confirm();
    expect(nativeAlert).toHaveBeenCalledWith('Hata', 'Kullanıcı Doğrulanamadı');
    expect(sentTo(RECEIPT)).toEqual([]);

    await press('Toplu Klinik Teslim al');
    // A clear refusal keeps both fields, so that a typing error can be corrected.
    expect([held('ZUVIK Kullanıcı Adı'), held('Şifre')]).toEqual(['eli/f', '1234']);
    // Without an answer nobody knows who comes next.
    served[CHECK] = undefined;
    await confirm();
    await press('Toplu Klinik Teslim al');
    // The name stays, the password goes.
    expect([held('ZUVIK Kullanıcı Adı'), held('Şifre')]).toEqual(['eli/f', '']);
    served[CHECK] = { success: true };
    await confirm();
    // Type 5 is the bulk receipt, where the one bag by bag is 4.
    expect(sentTo(RECEIPT)).toMatchObject([{ islemTuru: 5, islemYapilacakKayitlarList: [9, 7] }]);
    expect(isDisabled('Toplu Klinik Teslim al')).toBe(true);

    // A query that finds nothing leaves the groups before it, and nothing on them tells of the receipt.
    served[GROUPS] = { data: [] };
    await press('Grup No List');
    await press('Filtre');
    await press('Sorgula');
    await press('CERRAHİ, Sabah');
    await press('Toplu Detay List');
    // The groups on view carry no sign of the receipt, so the lock has to come from what the
    // screen itself has sent.
    expect(isDisabled('Toplu Klinik Teslim al')).toBe(true);
  });

  // Whether the button comes back is decided by the groups as they are read after the lost answer,
  // not by the failure.
  test('that may have been received is received again only where the groups say that it wasn’t', async () => {
    const { answers: served } = await openGroups();
    await press('Toplu Detay List');
    const receive = async (topluKlinikAlmaYapan: string | null) => {
      // Returns nothing, which counts as a lost answer, and sets what the groups will say from
      // then on.
      served[RECEIPT] = () => {
        served[GROUPS] = { data: answers[GROUPS].data.map((group) => ({ ...group, topluKlinikAlmaYapan })) };
      };
      await press('Toplu Klinik Teslim al');
      await confirm();
      expect(dialog()).toContain('kaydedilmiş olabilir');
    };
    // No name on the groups means that nothing was booked, so receiving again is allowed. With a
    // name the button stays locked.
    await receive(null);
    expect(isDisabled('Toplu Klinik Teslim al')).toBe(false);
    await receive('ELİF');
    expect(isDisabled('Toplu Klinik Teslim al')).toBe(true);
  });

  // One long session at the pharmacist's screen. Each part goes on with the groups and the time
  // that the part before it has left.
  test('is prepared at the moment when the pharmacist says so, not when the screen was opened', async () => {
    const { sentTo, answers: served } = await open(EOrderTeslimSurecleri, {
      ...answers,
      [GROUPS]: new Refusal({ errorMessage: 'Zaman aşımı' }),
    });
    await press('Filtre');
    for (const choice of ['Depo', 'ANA DEPO', 'Birim', 'DAHİLİYE', 'Kapat', 'Sorgula']) await press(choice);
    // The closed filter has forgotten the ward, but the question hasn't.
    served[GROUPS] = answers[GROUPS];
    await press('Tekrar Dene');
    // The retry has to repeat the failed question in full, ward included.
    const [first, again] = sentTo(GROUPS);
    expect(again).toEqual(first);
    // Takes away the message of the failed query, so that the check for no dialog further down
    // means something.
    store.dispatch(setAlertDialog(null));
    await press('DAHİLİYE, Sabah');
    await press('Toplu Detay Listesi');

    // The user types on before the answer comes: nothing is said about what is no longer asked.
    const slow = later<unknown>();
    // The answer for A1 is held back, while the one for A12 comes at once. When the empty one
    // arrives late, it must not be reported.
    served[LINES] = slow.promise;
    await type('Yer Raf Sıra No ile Ara', 'A1');
    served[LINES] = answers[LINES];
    await type('Yer Raf Sıra No ile Ara', 'A12');
    await act(async () => slow.settle({ data: [] }));
    expect(dialog()).toBeUndefined();

    // A lost answer leaves it to the lines to tell how many pieces are off the shelf.
    served[LINES] = { data: [{ ...answers[LINES].data[0], raftanIndirilenMiktar: 1 }] };
    // No answer is set for this request, so it fails, yet the lines that are read afterwards show
    // the new amount.
    await press('Raftan İndir +');
    // Stands as an expectation: the query throws when the text isn't there.
    screen.getByText('Raftan İndirilen Miktar: ');
    // The next press is meant for the same line.
    expect(sentTo(LINES).at(-1)).toEqual(sentTo(LINES).at(-2));

    // A moment that was picked for other groups is none of these.
    await press('Eczacı Hazırladı Yap');
    await press(/^Tarih, /);
    // Moves the time away from now and applies it, then the sheet is closed without a booking.
    await press('Saat, azalt');
    await press('Uygula');
    await press('Kapat');
    await press('Grup No Listesi');
    // This press takes the tick off again and the next one ticks the other ward, so the choice is
    // a different one from here on.
    await press('DAHİLİYE, Sabah');
    await press('CERRAHİ, Sabah');
    await press('Toplu Detay Listesi');

    // An hour goes by between opening the lines and booking them. A moment fixed earlier would
    // show up in `tarih`.
    await act(async () => jest.advanceTimersByTime(3_600_000));
    // The first 16 characters are day, hour and minute, as in "14.06.2024 09:30". Seconds may
    // differ.
    const now = formatDateTime().slice(0, 16);
    await press('Eczacı Hazırladı Yap');
    await press('Uygula');
    expect(sentTo(RECEIPT)).toMatchObject([{ islemTuru: 1, tarih: expect.stringContaining(now) }]);
    // After the booking the groups are loaded again by the question that was asked first.
    expect(sentTo(GROUPS).at(-1)).toEqual(first);

    // What a colleague prepares meanwhile keeps his name.
    await press('Tümünü Seç');
    await press('Toplu Detay Listesi');
    const [inner, surgery] = answers[GROUPS].data;
    // Ward 9 gets a name after both were ticked, so only 7 is sent.
    served[GROUPS] = { data: [inner, { ...surgery, eczaciHazirladiYapan: 'SELİN' }] };
    await press('Eczacı Hazırladı Yap');
    await press('Uygula');
    // The empty object stands for the receipt checked above. The length of the list still counts,
    // so there are exactly two.
    expect(sentTo(RECEIPT)).toMatchObject([{}, { islemYapilacakKayitlarList: [7] }]);
    // Whoever has seen his name may correct it.
    await press('CERRAHİ, Sabah');
    await press('Toplu Detay Listesi');
    await press('Eczacı Hazırladı Yap');
    await press('Uygula');
    // Now the name was on view when the group was ticked, and the same booking goes through.
    expect(sentTo(RECEIPT).at(-1)).toMatchObject({ islemYapilacakKayitlarList: [9] });
  });
});

// Lines that another store has sent are ticked and approved after a question. They are compared
// with what was on view before anything is sent.
describe('stock from other stores', () => {
  const LINES = 'stock/list/stokOrderServisKabulStokOrderServisKabulList';
  const APPROVE = 'stock/approval/stokGirisServisDepo';
  // `onay` is 0 for a line that waits and 1 for an approved one.
  const line = (id: number, stokAdi: string, onay = 0) => ({
    id,
    stokAdi,
    onay,
    miktar: 3,
    istemMiktar: '3',
  });
  const rows = [line(1, 'SERUM'), line(2, 'MORFİN'), line(3, 'ASPİRİN', 1)];
  // Ends with the question open, so each test decides with `answer` or `approve` what happens
  // next.
  const openLines = async () => {
    const service = await open(DigerDepolardanIstem, {
      'system/list/organisationParams/STOK115': { data: [{ deger: '0' }] },
      'stock/list/stokOrderServisKabulDepoDepoKhGrupNoKayitList2': { data: [] },
      [LINES]: { data: rows },
    });
    await press('Filtre');
    await press('Depo');
    await press('ANA DEPO');
    await press('Kapat');
    await press('Sorgula');
    // Ticked from the last to the first, so that `[3, 2, 1]` in the request shows the order of the
    // ticks.
    for (const { stokAdi } of rows.toReversed()) await press(stokAdi);
    await press('Onay Ver');
    return service;
  };
  /** Approves, and tells how the service answers that, and the lines from then on. */
  const approve = async (answers: Record<string, unknown>, reply: unknown, lines: unknown) => {
    // The lines change only when the approval arrives. Changed earlier, they would be found
    // different by the check before it, and nothing would be sent.
    answers[APPROVE] = () => {
      answers[LINES] = lines;
      return reply;
    };
    await answer('Evet');
  };

  test('is taken in once, and what did not go through is named', async () => {
    const messages = [{ messageType: 'INFO', message: 'Soğuk zincir' }];
    const { sentTo, answers } = await openLines();
    expect(dialog()).toContain('Seçilen kayıt sayısı: 3');
    // Holds back the lines that are read after the approval: which of them failed can be told only
    // when these are there.
    const slow = later<unknown>();
    await approve(answers, { success: true, exception: { message: 'Eksik' }, messages }, slow.promise);
    await act(async () => slow.settle({ data: [line(2, 'MORFİN')] }));
    expect(sentTo(APPROVE)).toEqual([{ list: [3, 2, 1] }]);
    // Put together from the service's messages, then its exception, then the ticked lines that
    // still wait. SERUM is gone from the list and so isn't named.
    expect(dialog()).toBe('Soğuk zincir\n\nEksik\n\nOnaylanamayan ürünler:\nMORFİN');
    // Nothing is ticked any more, so the same lines can't be sent a second time.
    expect(isDisabled('Onay Ver')).toBe(true);
  });

  test('is not on view as that of another store, whose lines have failed to load', async () => {
    const { answers } = await openLines();
    await answer('Hayır');
    // The new store gives no lines. Those of the old one must go nevertheless, or they could be
    // approved under the wrong store.
    answers[LINES] = new Refusal({ errorMessage: 'Zaman aşımı' });
    await press('Filtre');
    await press('Depo: ANA DEPO');
    await press('Depo');
    await press('SERUM DEPOSU');
    await press('Kapat');
    await press('Sorgula');
    expect(screen.queryByText('SERUM')).toBeNull();
    expect(isDisabled('Onay Ver')).toBe(true);
  });

  // Two things are told apart here: the approval has worked, only reading the lines afterwards has
  // failed.
  test('is told as taken in when its lines can’t be read again, and can’t be approved twice', async () => {
    const { answers } = await openLines();
    await approve(answers, { success: true }, new Refusal({ errorMessage: 'Okunamadı' }));
    expect(nativeAlert).toHaveBeenCalledWith('Başarılı', 'İşlem Başarılı');
    // Lines whose state is unknown are taken off the screen until a retry brings them.
    expect(screen.queryByText('SERUM')).toBeNull();
    answers[LINES] = { data: [line(2, 'MORFİN')] };
    await press('Tekrar Dene');
    screen.getByText('MORFİN');
  });

  test('shows its new state also after a failure, before it can be approved again', async () => {
    const { answers } = await openLines();
    // The service reports a failure, yet SERUM has gone from the lines. The screen follows the
    // lines and still shows the failure.
    await approve(answers, new Refusal({ errorMessage: 'Zaman aşımı' }), { data: [line(2, 'MORFİN')] });
    expect(screen.queryByText('SERUM')).toBeNull();
    expect(dialog()).toBe('Zaman aşımı');
  });

  test('is not taken in with an amount that the sender has corrected since it came to view', async () => {
    const { sentTo, answers } = await openLines();
    // The amount was 3 when the line was ticked and is 2 by the time of the answer.
    answers[LINES] = { data: [{ ...line(1, 'SERUM'), miktar: 2 }, ...rows.slice(1)] };
    await answer('Evet');
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
    expect(sentTo(APPROVE)).toEqual([]);

    // Once more, while the phone lies in a pocket.
    answers[LINES] = { data: [{ ...line(1, 'SERUM'), miktar: 1 }, ...rows.slice(1)] };
    await wakeUp();
    // Waking has loaded the amount 1 unasked, so the first try is still refused and sends nothing.
    // The second one, after the user has been told, is sent.
    for (const sent of [0, 1]) {
      await press('Onay Ver');
      await answer('Evet');
      expect(sentTo(APPROVE)).toHaveLength(sent);
    }
  });
});

// Amounts are kept as typed, by item, and are merged with what the service holds at the moment of
// saving.
describe('a stock count', () => {
  const SAVE = 'stock/save/stock/StokDevirTeslim';
  const field = (name: string) => `Stok Sayım Miktarı: ${name}`;

  test('keeps the store and the kind that were asked for, and amounts as they were typed', async () => {
    const ITEMS = 'stock/list/post/stock/StokDevirTeslim';
    // SERUM brings a counted amount, ASPİRİN has none and must be typed.
    const items = [
      { stok: { id: 1, adi: 'SERUM' }, kalan: 7.5, sayimMiktari: 7.5 },
      { stok: { id: 2, adi: 'ASPİRİN' }, kalan: 3, jenerikKalan: null },
    ];
    const { sentTo, answers } = await open(StokDevirTeslimForm, {
      'system/list/post/stokDevirTeslimSayimTurleri': {
        data: [
          { id: 4, adi: 'Nöbet' },
          { id: 5, adi: 'Yıl Sonu' },
        ],
      },
      'system/list/enumByTypeCoreTag/VarYok': { data: [] },
      'system/list/enumByType/StokIlacOzellik': { data: [] },
      'system/list/enumByTypeCoreTag/EvetHayir': { data: [] },
      [ITEMS]: { data: items },
      [SAVE]: { success: true },
    });
    // The first press opens the filter, the second one asks. With neither kind nor store it ends
    // in the message below.
    await press('Sorgula');
    await press('Sorgula');
    expect(dialog()).toBe('Lütfen Sayım Türü ve Depo Seçiniz.');
    await press('Sorgula');
    await press('Depo');
    await press('ANA DEPO');
    await press('Sayım Türü');
    await press('Nöbet');
    await press('Sorgula');

    // The same store is asked for once more, for fewer items and for all: the count goes on, with items that have moved.
    await type(field('ASPİRİN'), '3');
    // First ASPİRİN is missing from the answer, then it is back, in another place. Its "3" must
    // survive both, which it wouldn't if amounts were kept by position.
    for (const found of [items.slice(0, 1), items.toReversed()]) {
      answers[ITEMS] = { data: found };
      await press('Sorgula');
      await press('Sorgula');
    }
    // SERUM was never typed: its 7.5 is shown with a decimal comma.
    expect([held(field('ASPİRİN')), held(field('SERUM'))]).toEqual(['3', '7,5']);

    // Another store brings no lines: nobody counts it in these, which come back as they were.
    const choose = async (store: string, other: string) => {
      await press('Sorgula');
      await press(`Depo: ${store}`);
      await press('Depo');
      await press(other);
    };
    // A failure and an empty list have to behave alike: the old lines disappear, but what was
    // typed for them comes back with their store.
    for (const none of [new Refusal({ errorMessage: 'Zaman aşımı' }), { data: [] }]) {
      answers[ITEMS] = none;
      await choose('ANA DEPO', 'SERUM DEPOSU');
      await press('Sorgula');
      expect(screen.queryByLabelText(field('ASPİRİN'))).toBeNull();
      answers[ITEMS] = { data: items.toReversed() };
      await choose('SERUM DEPOSU', 'ANA DEPO');
      await press('Sorgula');
      expect(held(field('ASPİRİN'))).toBe('3');
    }

    // Another store and kind are chosen, but not asked for.
    await choose('ANA DEPO', 'SERUM DEPOSU');
    await press('Sayım Türü: Nöbet');
    await press('Yıl Sonu');
    await press('Kapat');

    // Empty, zero and no number are refused by one and the same message. The single request
    // checked below shows that none of them was sent.
    for (const wrong of ['', '0', 'abc']) {
      await type(field('ASPİRİN'), wrong);
      await press('Kaydet');
      expect(dialog()).toBe('Stok sayım miktarı 0 veya boş olamaz.');
    }
    await type(field('ASPİRİN'), '2,5');
    await press('Kaydet');
    // The typed "2,5" goes out as the text "2.5", while the untouched 7.5 stays a number. ASPİRİN
    // comes first because the last answer had the items reversed. The ids are null as this count
    // is new.
    expect(sentTo(SAVE)).toMatchObject([
      {
        depo: { id: 8 },
        sayimTuru: { id: 4 },
        stokDevirTeslimDetayList: [
          {
            id: null,
            stok: { id: 2 },
            sayimMiktari: '2.5',
            jenerikKalan: null,
            stokDevirTeslim: { id: null },
          },
          { id: null, stok: { id: 1 }, sayimMiktari: 7.5, stokDevirTeslim: { id: null } },
        ],
      },
    ]);
    expect(goBack).toHaveBeenCalled();
  });

  const LINES = 'stock/get/kayitListByStokDevirTeslimID/50';
  const COUNTS = 'stock/list/post/StokDevirTeslim';
  const count = { id: 50, depo: { id: 8 }, sayimTuru: { id: 4 }, raporTarihi: '13.06.2024 08:00:00' };
  // The item's id is ten times the line's, so that one taken for the other shows up.
  const line = (id: number, sayimMiktari: number | null) => ({
    id,
    stok: { id: id * 10, adi: `STOK ${id}` },
    sayimMiktari,
  });
  // Opens count 50 with the amounts 4, 5 and 6, and types into two of its lines.
  const openRecord = async () => {
    const service = await open(
      StokDevirTeslimForm,
      {
        'system/list/post/stokDevirTeslimSayimTurleri': { data: [] },
        'system/list/enumByTypeCoreTag/VarYok': { data: [] },
        'system/list/enumByType/StokIlacOzellik': { data: [] },
        'system/list/enumByTypeCoreTag/EvetHayir': { data: [] },
        [LINES]: { data: [line(1, 4), line(2, 5), line(3, 6)] },
        [COUNTS]: { data: [count] },
        [SAVE]: { success: true },
      },
      { item: count },
    );
    await type(field('STOK 1'), '7');
    // The same number as before, so this line has been touched but not changed.
    await type(field('STOK 3'), '6');
    return service;
  };

  test('takes back no amount that a colleague has corrected meanwhile', async () => {
    const { sentTo, answers } = await openRecord();
    answers[LINES] = { data: [line(3, 60), line(1, 40), line(2, 50)] };
    await press('Güncelle');
    expect(sentTo(SAVE)).toMatchObject([
      {
        stokDevirTeslimDetayList: [
          { id: 3, sayimMiktari: 60 },
          { id: 1, sayimMiktari: '7', stokDevirTeslim: { id: 50 } },
          { id: 2, sayimMiktari: 50 },
        ],
      },
    ]);
  });

  test('that a colleague has taken over meanwhile is corrected only by who has been told', async () => {
    const { sentTo, answers } = await openRecord();
    // The count itself has got a receiver, while its lines are as before. The first try tells
    // that, the second one counts as informed consent and is sent.
    answers[COUNTS] = { data: [{ ...count, teslimAlanPersonel: { id: 4 } }] };
    await press('Güncelle');
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
    expect(sentTo(SAVE)).toEqual([]);
    await press('Güncelle');
    expect(sentTo(SAVE)).toHaveLength(1);
  });

  test('that may have been saved is saved as it then stands', async () => {
    const { sentTo, answers } = await openRecord();
    // The amount 7 is stored, but the answer gets lost, so the screen can't know it from the
    // request.
    answers[SAVE] = () => {
      answers[LINES] = { data: [line(1, 7), line(2, 5), line(3, 6)] };
    };
    await press('Güncelle');
    expect(dialog()).toContain('kaydedilmiş olabilir');
    // The amount is put back to what it was when the form was opened.
    await type(field('STOK 1'), '4');
    await press('Güncelle');
    expect(sentTo(SAVE).at(-1)).toMatchObject({
      stokDevirTeslimDetayList: [{ sayimMiktari: '4' }, { sayimMiktari: 5 }, {}],
    });
  });

  test('that has been deleted meanwhile is not sent', async () => {
    const { sentTo, answers } = await openRecord();
    // No lines at all means that the count is gone. The typed amount stays in its field.
    answers[LINES] = { data: null };
    await press('Güncelle');
    expect(sentTo(SAVE)).toEqual([]);
    expect(dialog()).toBe('Kayıt bulunamadı. Lütfen listeyi kontrol ediniz.');
    expect(screen.getByLabelText(field('STOK 1')).props.value).toBe('7');
  });
});

// Ticks and rows belong to the store they were asked for, and with them goes the button that acts
// on them.
test('vouchers of one store are gone as soon as another is chosen', async () => {
  const LIST = 'stock/get/StokCikisServisDepoAnaDepoTransfer/getKayitList';
  const { sentTo } = await open(AnaDepolaraCikisListesi, {
    'system/list/organisationParams/STOK115': { data: [{ deger: '1' }] },
    [LIST]: { data: [{ id: 70, kodu: 12, khGrupNo: 5 }] },
    'stock/set/depoAmbar/calismaDepo': { success: true },
  });
  await press('Stok Depo Listesi');
  await press('ANA DEPO');
  await press('Filtre');
  await press('Sorgula');
  await press('Fiş 12');
  await press('Stok Depo Listesi');
  await press('SERUM DEPOSU');
  expect(screen.queryByText('Porter Aldı Yap')).toBeNull();
  expect(screen.queryByLabelText('Fiş 12')).toBeNull();
  // Choosing the other store asks for nothing by itself; that takes a new query.
  expect(sentTo(LIST)).toHaveLength(1);
});

// Follows one voucher through a take by the porter and a row of changes by colleagues, each made
// after the tick.
test('a porter takes the ticked vouchers as they were seen', async () => {
  const LIST = 'stock/get/StokCikisServisDepoAnaDepoTransfer/getKayitList';
  const TAKE = 'stock/update/KagitsizHastane/depoDepoTeslimSurecleriKaydet';
  // The setting lies in the phone's storage here, so no answer for it is needed from the service.
  await asyncStorageSetItem('parametreValueList', JSON.stringify([{ alan: 'STOK115', deger: 'EVET' }]));
  // Two vouchers, 12 and 13, stand under the same number 5. Only the first is ticked.
  const { sentTo, answers } = await open(AnaDepolaraCikisListesi, {
    [LIST]: { data: [5, 5].map((khGrupNo, at) => ({ id: 70 + at, kodu: 12 + at, khGrupNo })) },
    [TAKE]: { message: '1 grup' },
    'stock/set/depoAmbar/calismaDepo': { success: true },
  });
  for (const button of ['Stok Depo Listesi', 'ANA DEPO', 'Filtre', 'Sorgula', 'Fiş 12']) await press(button);
  await press('Porter Aldı Yap');
  // The hand-over names the group number, not the voucher's id.
  expect(sentTo(TAKE)).toMatchObject([{ islemTuru: 3, islemYapilacakKayitlarList: [5] }]);

  // What a colleague has written meanwhile is not written over.
  const NUMBER = 'stock/update/StokCikisServisDepoImhaHek/khGrupNo';
  // The last column is how many requests have gone to that path so far, so the 1 is the take above
  // and nothing is added. Each row starts from the state before it: the voucher is ticked with
  // number 7, then it gets 8, and so on.
  for (const [button, change, path, sent] of [
    ['Seç. Grup N Oluştur', { khGrupNo: 7 }, `${NUMBER}Uret`, 0],
    // Other vouchers may stand under the new number, too.
    ['Porter Aldı Yap', { khGrupNo: 8 }, TAKE, 1],
    ['Porter Aldı Yap', { khGrupNo: 8, porterAlmaETar: '14.06.2024 09:00:00' }, TAKE, 1],
    // The goods of this number have left.
    ['Seç. Grup N Boşalt', { khGrupNo: 8, eczaneKabulETar: '14.06.2024 09:10:00' }, `${NUMBER}Bosalt`, 0],
  ] as const) {
    // A tick after the reload takes the voucher as it now stands for the new starting point.
    await press('Fiş 12');
    answers[LIST] = { data: [{ id: 70, kodu: 12, ...change }] };
    await press(button);
    expect(sentTo(path)).toHaveLength(sent);
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
  }
  // Nor is what came to view by itself, until it has been looked at.
  await press('Fiş 12');
  answers[LIST] = { data: [{ id: 70, kodu: 12, khGrupNo: 8, porterAlmaETar: '14.06.2024 09:20:00' }] };
  // The list is loaded while the tick stands. The tick still vouches only for what was seen when
  // it was given, so the take is refused.
  await wakeUp();
  await press('Porter Aldı Yap');
  expect(sentTo(TAKE)).toHaveLength(1);
  await press('Fiş 12');
  await press('Porter Aldı Yap');
  // Ticked again with the porter's time on view, the same take goes through.
  expect(sentTo(TAKE)).toHaveLength(2);
});

// Goes through an amount that is no number, a voucher that has left, and a refusal by the service.
// None of them may cost the user what was typed.
test('a material whose amount is refused stays as it was entered', async () => {
  const ADD = 'stock/update/StokCikisServisDepoAnaDepoTransfer';
  const VOUCHER = 'stock/get/StokCikisServisDepoAnaDepoTransfer/70';
  const { sentTo, answers } = await open(
    StokMalzemeList,
    {
      'stock/list/equipments2/5/4': {
        data: [
          { id: 1, stokId: 11, stokAdi: 'SERUM', depoId: 5, birimId: 2 },
          { id: 2, stokId: 12, stokAdi: 'MORFİN', depoId: 5, birimId: 2 },
        ],
      },
      [VOUCHER]: { data: { id: 70, porterAlmaETar: '14.06.2024 09:00:00' } },
      [ADD]: new Refusal({ errorMessage: 'Yeterli stok yok' }),
    },
    { item: { id: 70, tarih: '14.06.2024 08:00:00', depo: { id: 5 } } },
  );
  await press('SERUM');
  // The second character is the letter o, not a zero.
  await type('Miktar', '1o');
  expect(isDisabled('Kaydet')).toBe(true);
  await type('Miktar', '12,5');
  // The porter has left without it.
  await press('Kaydet');
  expect(sentTo(ADD)).toEqual([]);
  answers[VOUCHER] = { data: { id: 70 } };
  await press('Kaydet');
  // The material is named by its `stokId` 11, not by the row's id 1, and the comma has become a
  // point.
  expect(sentTo(ADD)).toMatchObject([
    { stokCikisDetayList: [{ stok: { id: 11 }, fis: { id: 70 }, miktar: '12.5', onay: null }] },
  ]);
  expect(held('Miktar')).toBe('12,5');
  expect(goBack).not.toHaveBeenCalled();
  // It is for this material only.
  for (const [material, amount] of [
    ['SERUM', '12,5'],
    ['MORFİN', ''],
  ] as const) {
    await press('Kapat');
    await press(material);
    expect(held('Miktar')).toBe(amount);
  }
});

describe('with a colleague at the same voucher', () => {
  const NAME = 'StokCikisServisDepoAnaDepoTransfer';
  // An amount of 0 marks a line that is not approved yet, so `items(20)` is the approved one.
  const items = (miktar: number) => ({ stokCikisDetayList: [{ id: 7, stok: { adi: 'SERUM' }, miktar }] });

  // Each row names what is read before deleting, how it looks at first and then, and the path that
  // must stay unused.
  test.each([
    {
      what: 'a voucher that has got a number',
      Screen: StokCikisFisiForm,
      read: `stock/get/${NAME}/70`,
      seen: { id: 70 },
      now: { id: 70, khGrupNo: 5401 },
      presses: ['Sil'],
      erase: `stock/delete/${NAME}/70`,
    },
    {
      what: 'an item that has been approved',
      Screen: StokCikislari,
      read: `stock/getKayitDetayList/${NAME}/70`,
      seen: items(0),
      now: items(20),
      presses: ['SERUM', 'Çıkış Sil'],
      erase: `stock/update/${NAME}`,
    },
  ])('$what meanwhile is not deleted', async ({ Screen, read, seen, now, presses, erase }) => {
    // `read` comes after the plain voucher: in the first case both are the same path, and the
    // later entry wins.
    const { sentTo, answers } = await open(
      Screen,
      {
        'system/list/stockStorageUnauthorized2': { data: [] },
        'system/list/enumByType/VemrStokHareketTuruCikis': { data: [] },
        [`stock/get/${NAME}/70`]: { data: { id: 70 } },
        [read]: { data: seen },
        [erase]: { success: true },
      },
      { itemId: 70, item: { id: 70 } },
    );
    for (const name of presses) await press(name);
    // The change falls between the question and its answer, so a check made before asking would
    // miss it.
    answers[read] = { data: now };
    await answer('Evet');
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
    expect(sentTo(erase)).toEqual([]);
  });

  // Here the phone has loaded the change by itself before the button is pressed. In one case it is
  // in the lines, in the other in the voucher that holds them.
  test.each<[string, string, object]>([
    ['an item that has been approved', `stock/getKayitDetayList/${NAME}/70`, items(20)],
    [
      'one of a voucher that has been accepted',
      `stock/get/${NAME}/70`,
      { id: 70, eczaneKabulETar: '14.06.2024' },
    ],
  ])('%s while the phone slept is deleted only by who has been told', async (_, read, now) => {
    const erase = `stock/update/${NAME}`;
    const { sentTo, answers } = await open(
      StokCikislari,
      {
        [`stock/get/${NAME}/70`]: { data: { id: 70 } },
        [`stock/getKayitDetayList/${NAME}/70`]: { data: items(0) },
        [erase]: { success: true },
      },
      { item: { id: 70 } },
    );
    await press('SERUM');
    answers[read] = { data: now };
    await wakeUp();
    await press('Çıkış Sil');
    await answer('Evet');
    expect(sentTo(erase)).toEqual([]);
    // Ticked anew, with the change on view, the same line may be deleted.
    await press('SERUM');
    await press('Çıkış Sil');
    await answer('Evet');
    expect(sentTo(erase)).toHaveLength(1);
  });
});

// The drugs of one bag are verified by scan, returned with a reason, or a return is taken back.
// Each step is checked against the lines as they are at that moment.
describe('drugs that go back from the bedside', () => {
  const LINES = 'stock/list/eOrderHastaIade';
  const VERIFY = 'clinic/update/updateHemsireIlacDogrulama';
  const RETURN = 'stock/set/eOrderHastaIade/true';
  // All lines share one barcode, so a scan alone doesn't tell which dose is meant and the screen
  // has to choose.
  const line = (id: number, more: object = {}) => ({
    id,
    stok: { adi: `İLAÇ ${id}`, barkodNo: 869111 },
    ...more,
  });
  const verified = { eOrderIadeDogrulayanKullanici: 'ELİF' };
  // Opens the return and scans its bag, after which the lines are there.
  const openBag = async (lines: object[]) => {
    const service = await open(
      EOrderVerificationDetail,
      {
        'system/list/enumByType/StokOrderIadeNeden': { data: [{ id: 2, adi: 'Taburcu' }] },
        'system/list/enumByType/StokOrderIadeDurum': { data: [{ id: 1, adi: 'Bekliyor' }] },
        [LINES]: { data: lines },
        [VERIFY]: { success: true },
        [RETURN]: { success: true },
      },
      { islemNo: '24' },
    );
    await type('Poşet Barkodu', '24X7');
    return service;
  };
  // Leaving the field is what hands over the code, as a scanner that types into it would end its
  // entry.
  const scanDrug = async (code: string) => {
    const field = 'İlaç / Karışım Barkodu ile Doğrula';
    await type(field, code);
    fireEvent(screen.getAllByLabelText(field).at(-1)!, 'blur');
    await settled();
  };

  test('are verified one by one, also when the next scan is faster than the service', async () => {
    // A dose that was given isn't the one that goes back.
    const { sentTo, answers } = await openBag([line(3), line(5), line(4)]);
    const slow = later<unknown>();
    // The lines are held back, so the second scan comes while the first one still waits for them.
    answers[LINES] = slow.promise;
    // A colleague has given it meanwhile.
    const given = line(3, { ...verified, uygulamaDurumu: 1 });
    answers[VERIFY] = () => {
      const isLast = sentTo(VERIFY).length > 1;
      answers[LINES] = { data: [given, line(5, isLast ? verified : {}), line(4, verified)] };
      return { success: true };
    };
    await scanDrug('869111');
    await scanDrug('869111');
    await act(async () => slow.settle({ data: [given, line(5), line(4)] }));
    await settled();
    // One request for each scan, and not the same dose twice. 4 goes before 5 although the list
    // has them the other way round, and 3 is passed over.
    expect(sentTo(VERIFY)).toEqual(
      [4, 5].map((id) => ({
        eOrderPlanDetayList: [{ id }],
        dogrulamaIslemTuru: 1,
        kullanici: { id: 9 },
      })),
    );
    // A message box would take the next code.
    expect(nativeAlert).not.toHaveBeenCalled();
    // All three are verified by now, so a further scan finds the barcode but nothing left to do.
    await scanDrug('869111');
    expect(dialog()).toBe('869111 numaralı barkod doğrulanmış.');
    await act(async () => store.dispatch(setAlertDialog(null)));
    await scanDrug('8699999');
    expect(dialog()).toBe('8699999 numaralı barkod bulunamadı.');
  });

  test('are not verified by an answer that does not say so', async () => {
    const { answers } = await openBag([line(4)]);
    // An answer does come, but it has no `success` in it.
    answers[VERIFY] = { data: null };
    await scanDrug('869111');
    expect(nativeAlert).not.toHaveBeenCalled();
  });

  test('are returned with a reason, which a refusal keeps, and not twice', async () => {
    const { sentTo, answers } = await openBag([line(4), line(5, verified)]);
    await press('İLAÇ 4, seç');
    expect(isDisabled('İADE ET')).toBe(true);
    await press('İLAÇ 5, seç');
    // A colleague scans another one while the phone lies in a pocket.
    answers[LINES] = { data: [line(4, verified), line(5, verified)] };
    await wakeUp();
    await press('İADE ET');
    expect(isDisabled('Tamam')).toBe(true);
    await press('İade Nedeni');
    await press('Taburcu');
    await type('Açıklama', 'Evine gitti');
    // The first try is refused. The sheet has to keep reason and remark for the second.
    answers[RETURN] = new Refusal({ errorMessage: 'Eczane kapalı' });
    await press('Tamam');
    answers[RETURN] = () => {
      answers[LINES] = { data: [line(4), line(5, { ...verified, orderIade: 1, orderIadeNeden: 2 })] };
      return { success: true };
    };
    await press('Tamam');
    const sent = {
      eorderPlanDetayList: [{ id: 5, orderIadeNeden: 2, orderIadeAciklama: 'Evine gitti' }],
      kullanici: { id: 9 },
    };
    expect(sentTo(RETURN)).toEqual([sent, sent]);
    await press('İLAÇ 5, seç');
    expect(screen.queryByLabelText('Açıklama')).toBeNull();
    expect([isDisabled('İADE ET'), isDisabled('İADE İPTAL ET')]).toEqual([true, false]);
  });

  test('stay as a colleague has left them meanwhile', async () => {
    const CANCEL = 'stock/set/eOrderHastaIadeIptal';
    const { sentTo, answers } = await openBag([line(5, verified)]);
    answers[CANCEL] = { success: true };
    // The return is recorded after the bag was opened, so the tick below is given to a line that
    // still looked unreturned.
    answers[LINES] = { data: [line(5, { ...verified, orderIade: 1, orderIadeNeden: 2 })] };
    await press('İLAÇ 5, seç');
    await press('İADE İPTAL ET');
    expect(sentTo(CANCEL)).toEqual([]);
    // Whoever has seen the return may take it back.
    await press('İLAÇ 5, seç');
    await press('İADE İPTAL ET');
    expect(sentTo(CANCEL)).toHaveLength(1);
  });

  test('stay when a colleague has given them while the reason was asked for', async () => {
    const { sentTo, answers } = await openBag([line(5, verified)]);
    await press('İLAÇ 5, seç');
    await press('İADE ET');
    await press('İade Nedeni');
    await press('Taburcu');
    // Each change is told once.
    for (const uygulamaDurumu of [1, 2]) {
      answers[LINES] = { data: [line(5, { ...verified, uygulamaDurumu })] };
      await wakeUp();
      await press('Tamam');
      expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
      expect(sentTo(RETURN)).toEqual([]);
    }
    // Nothing has changed since the last message, so the return goes through now.
    await press('Tamam');
    expect(sentTo(RETURN)).toHaveLength(1);
  });

  const at = (hour: string) => ({ planlananUygulamaSaati: `14.06.2024 ${hour}:00` });
  const given = { uygulamaDurumu: 1 };
  // It is half past nine.
  test.each<[string, object[], number]>([
    ['the latest', [line(1, at('14:00')), line(2, at('22:00')), line(3, at('18:00'))], 2],
    ['one whose hour is over', [line(1, at('22:00')), line(2, at('06:00')), line(3, at('08:00'))], 2],
    ['none that was given', [line(1, { ...at('06:00'), ...given }), line(2, at('14:00'))], 2],
    ['a given one where there is no other', [line(2, given), line(1, given)], 1],
  ])('of several doses of a drug, %s goes back', async (_, lines, id) => {
    const { sentTo } = await openBag(lines);
    await scanDrug('869111');
    expect(sentTo(VERIFY)).toMatchObject([{ eOrderPlanDetayList: [{ id }] }]);
  });
});

// Follows one list through paging, a refused and a successful deletion, filtering and a reload
// that fails.
test('only issued items that are on the screen are deleted, with a reason where the hospital wants one', async () => {
  const LIST = 'stock/list/patientExitRecords';
  const DELETE = 'stock/delete/hastaCikisList';
  const rows = (from: number, count: number) =>
    Array.from({ length: count }, (_, at) => ({ id: from + at, stok: { adi: `SERUM ${from + at}` } }));
  await asyncStorageSetItem('parametreValueList', JSON.stringify([{ alan: 'STOK137', deger: 'EVET' }]));
  // The visit's id 77 has to turn up in the filter of the list's requests.
  openPatientOf('HomeTab').write({ clinicRecord: { klinik: { birimSevk: { id: 77 } } } });
  const { sentTo, answers } = await open(ConsumableList, {
    'system/list/enumByType/StokTuru': { data: [] },
    [LIST]: { data: rows(1, 29) },
    [DELETE]: { data: null },
  });
  let first = rows(1, 29);
  // A start other than 0 gets the second page, so a reload from the top still sees the changes
  // made to `first`.
  answers[LIST] = ({ body }: { body: { start: number } }) => ({ data: body.start ? rows(30, 3) : first });
  await press('Daha fazla');
  // The next page starts at 30 although the first one brought only 29 rows: it is counted by page,
  // not by the rows that are there.
  expect(sentTo(LIST)).toMatchObject([{ start: 0 }, { start: 30, filter: [{ value: 77 }] }]);
  await press('SERUM 12');
  await press('SERUM 2');
  await press('Sil');
  // No reason has been given yet, so this press ends in the alert.
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenCalledWith('Açıklama boş geçilemez.');
  await type('Açıklama', 'Yanlış hasta');
  // A colleague has deleted one of them.
  first = first.filter(({ id }) => id !== 12);
  await press('Kaydet');

  // The refusal keeps reason and ticks, as far as their rows are still there.
  answers[DELETE] = { success: true };
  answers[LIST] = { data: rows(1, 3) };
  await press('Kaydet');
  const aciklama = 'Yanlış hasta';
  // The first request names both ticked rows and is refused. By the second, row 12 has left the
  // list and its tick with it.
  expect(sentTo(DELETE)).toEqual([
    { silinecekStokCikisDetayIdList: [12, 2], aciklama },
    { silinecekStokCikisDetayIdList: [2], aciklama },
  ]);
  expect(screen.queryByText('SERUM 12')).toBeNull();
  // Row 2 is still in the list, so the button is locked because the ticks were dropped after the
  // deletion.
  expect(screen.getByRole('button', { name: 'Sil' })).toBeDisabled();

  await press('Filtre');
  await type('Depo Adı', 'ana');
  await press('Uygula');
  // The indexes run on from the visit's criterion. The text gets a leading % and the period starts
  // with the present day.
  expect(sentTo(LIST).at(-1)).toMatchObject({
    filter: [
      { index: 1, value: 77 },
      { index: 2, property: 'depo.adi', value: '%ana' },
      { index: 3, property: 'tarih', value: '14.06.2024 00:00:00' },
    ],
  });

  // A phone that wakes leaves the list as it is; whoever comes back to it sees everything again.
  await wakeUp();
  // Waking repeats the last request, filter included.
  expect(sentTo(LIST).at(-1)).toEqual(sentTo(LIST).at(-2));
  await comeBack();
  // Coming back drops the filter: only the visit's criterion is left.
  expect(sentTo(LIST).at(-1)).toMatchObject({ filter: [{ value: 77 }] });

  // Nothing else tells that the record is gone when the list can't.
  await press('SERUM 1');
  await press('Sil');
  await type('Açıklama', 'Yanlış hasta');
  // The deletion works, but the list can't be read afterwards. Success is told all the same.
  answers[LIST] = new Refusal({ errorMessage: 'Okunamadı' });
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenLastCalledWith('Başarılı', 'İşlem Başarılı');
});

// The visit is known by its id 78, its record is empty. Without the record the list can't be asked
// for, and that must look like a failure to retry, not like an empty list.
test('what was issued to a patient whose record has failed to load is not told as nothing', async () => {
  const LIST = 'stock/list/patientExitRecords';
  openPatientOf('HomeTab').write({ birimSevkId: 78, clinicRecord: {} });
  const { sentTo } = await open(ConsumableList, {
    'system/list/enumByType/StokTuru': { data: [] },
    'clinic/get/clinicRecord/78': { data: { klinik: { id: 1, birimSevk: { id: 78 } } } },
    [LIST]: { data: [{ id: 1, stok: { adi: 'SERUM' } }] },
  });
  expect(sentTo(LIST)).toEqual([]);
  // Loads the record first and, with the visit found in it, the list.
  await press('Tekrar Dene');
  screen.getByLabelText('SERUM');
});

test('what was counted before midnight can be handed over after it', async () => {
  const LIST = 'stock/list/post/StokDevirTeslim';
  const { sentTo } = await open(StokDevirTeslimListesi, {
    'system/list/post/stokDevirTeslimSayimTurleri': { data: [] },
    [LIST]: { data: [] },
  });
  // Five past midnight on the next day, with the screen still open.
  jest.setSystemTime(new Date(2024, 5, 15, 0, 5));
  await act(async () => jest.advanceTimersByTime(10_000));
  // The period runs from the start of yesterday to the end of today, and has moved on without any
  // press.
  expect(sentTo(LIST).at(-1)).toMatchObject({
    filter: [{ value: '14.06.2024 00:00:00' }, { value: '15.06.2024 23:59:59' }],
  });
});

// Taking over a count is refused as long as the user hasn't seen who has taken it over before.
test('a colleague who has taken over a count meanwhile stays named', async () => {
  const LIST = 'stock/list/post/StokDevirTeslim';
  const TAKE = 'stock/setTeslimIslemi/StokDevirTeslim/';
  const count = { id: 50, depo: { id: 1, adi: 'ANA DEPO' }, teslimEdenPersonel: { id: 3 } };
  const { sentTo, answers } = await open(StokDevirTeslimListesi, {
    'system/list/post/stokDevirTeslimSayimTurleri': { data: [] },
    [LIST]: { data: [count] },
  });
  // Be it that the phone has read it by itself.
  for (const [adiSoyadi, meanwhile] of [
    ['AYŞE', settled],
    ['SELİN', wakeUp],
  ] as const) {
    await press('ANA DEPO');
    answers[LIST] = {
      data: [{ ...count, teslimAlanPersonel: { id: adiSoyadi.length, kimlik: { adiSoyadi } } }],
    };
    await meanwhile();
    await press('Teslim Aldım');
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
    expect(sentTo(TAKE)).toEqual([]);
    // The refusal has also brought the colleague's name to the screen.
    screen.getByText(new RegExp(adiSoyadi));
  }
});
