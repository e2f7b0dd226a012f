/*
 * Plays the nurse at the bedside: the bag's code is read, then that of a drug, and the dose is
 * given, put off or taken back. `open` registers the fake answers, renders the screen and reads
 * the bag, after which a test feeds codes into the text fields and compares the sent bodies and
 * the dialog. Replacing an entry of `answers` stands for what a colleague or the service has
 * changed by the next request. Dialog, question, busy state and screen parameters outlive a
 * rendering and are therefore reset before each test. The clock is the real one except in two
 * groups that depend on pauses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { LayerHost } from '@/components/widgets/layers/layers';
import { DAY, formatDateTime } from '@/core/records/dates';
import type { OwnMedicineDose, PlannedDose } from '@/core/records/plannedDose';
import { setAlertDialog } from '@/core/state/appState';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { closeDialog } from '@/core/state/dialogs';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { dropQuestion } from '@/core/treatment/question';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal, type SentRequest } from '@/testing/fakeService';
import { answer, asking, questions } from '@/testing/interactions';
import { TreatmentVerificationDetail } from './TreatmentVerificationDetail';

jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
// There is no camera here, so the codes come in through the text fields.
jest.mock('@/core/device/scanner', () => ({ CodeScanner: () => null }));

const BAG = 'clinic/list/orderMedicineConfirmations';
const CHECK = 'stock/get/eOrderTreatmentApplyCheck';
const APPLY = 'stock/get/eOrderTreatmentApply';
const VERIFY = 'clinic/update/updateHemsireIlacDogrulama';

const nurse = { id: 3, kimlik: { adiSoyadi: 'ELİF YILDIRIM' } };
/**
 * The name decides the barcode: ASPİRİN has 869111 and other names have 869222. The stock id is
 * ten times the dose's id, so that a mix-up of the two shows in a body. The dose is planned for
 * the present moment of the real clock and thus counts as due.
 */
const dose = (id: number, adi: string, fields: Partial<PlannedDose> = {}): PlannedDose => ({
  id,
  orderOnay: 1,
  tarih: formatDateTime(),
  stok: { id: id * 10, adi, barkodNo: adi === 'ASPİRİN' ? '869111' : '869222' },
  eorderPlan: { eorder: { durum: 1 } },
  ...fields,
});
/**
 * Spread into a dose, it marks the dose as verified by a nurse. Without it the screen doesn't
 * offer to give the dose.
 */
const verified = { hemsireDogrulamaEkul: nurse };

/**
 * Undefined when no dialog is open, so one comparison covers both the text and the silence.
 */
const dialog = () => store.getState().appState.alertDialog?.Description;
const closeWarning = () => act(async () => closeDialog());
/** What was opened last, where a sheet still slides away below it. */
const press = (text: string) =>
  act(async () => void fireEvent.press(screen.getAllByText(text).at(-1) as ReactTestInstance));
/**
 * Brings the whole code in a single change; the group "letter by letter" covers the other way.
 */
const scan = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const scanDrug = (text: string) => scan('İlaç / Karışım Barkodu ile Doğrula', text);

/**
 * Own medicines are handed over twice, in the open patient's state and as the service's answer, so
 * that a reload finds the same ones. The service's time is fixed at 08:05, which makes the
 * recorded `tarih` predictable although the phone's clock runs on. `more` is spread last and wins
 * over the defaults.
 */
async function open(doses: PlannedDose[], more: Record<string, unknown> = {}, own: OwnMedicineDose[] = []) {
  const { sent, answers } = fakeService({
    ...Object.fromEntries(
      [
        'EOrderTuru',
        'StokTuru',
        'EOrderDurum',
        'EOrderUygulamaDurumu',
        'StokOrderDurum',
        'StokIlacKullanimSekli',
        'StokIlacReceteTuru',
        'StokIlacAntibiyotikTuru',
      ].map((name) => [`system/list/enumByType/${name}`, { data: [] }]),
    ),
    'system/list/enumByTypeCoreTag/EvetHayir': { data: [] },
    'system/get/parameterValue/STOK84': { data: 'UYAR_DEVAM_ET' },
    'system/get/getCurrentDateTime': { data: { date: '01.02.2024 08:05:00' } },
    'medical/get/getKendiIlaclariByIslemNo/24000002/false': { data: own },
    'clinic/get/verificationType/24000002/1/869111': 1,
    'stock/get/dataMatrixMandatory/869111': { success: false },
    'stock/update/stokKartlariIcinKarekodZorunluluguVar': { success: false },
    [BAG]: { data: doses },
    [VERIFY]: { success: true },
    [CHECK]: { success: true },
    [APPLY]: { success: true },
    ...more,
  });
  openPatientOf('HomeTab').write({ kendiIlaclariByIslemNo: own });
  render(
    <Provider store={store}>
      <TreatmentVerificationDetail />
      <LayerHost />
    </Provider>,
  );
  // The part before the X is the `islemNo` that beforeEach puts into the screen's parameters.
  // Reading this code loads the bag, so a test starts with one request to BAG already sent.
  await scan('Poşet Barkodu', '24000002X1');
  const bodies = (path: string) =>
    sent.filter((request: SentRequest) => request.path === path).map(({ body }) => body);
  return { answers, bodies };
}

beforeEach(() => {
  fakeScreen.params = { islemNo: '24000002', sevkId: 7 };
  store.dispatch(setAlertDialog(null));
  // A question left open by one test would otherwise still hold back the doses of the next.
  dropQuestion();
  liftOpeningCover();
});

// Seven doses, and just number 5 may be taken: 3 has a barcode that is merely contained in the
// right one, 4 is of another day, 2 is verified, 1 belongs to a stopped order, 7 is due tomorrow
// and 6 is another drug.
test('one scan verifies the open dose of that drug that is due and whose order runs, and only that', async () => {
  const doses = [
    // Its barcode stands within that of the others.
    dose(3, 'KARIŞIM', { stok: { id: 30, adi: 'KARIŞIM', barkodNo: '111' } }),
    dose(5, 'ASPİRİN'),
    dose(4, 'ASPİRİN', { tarih: '01.02.2024 08:00:00' }),
    dose(2, 'ASPİRİN', verified),
    dose(1, 'ASPİRİN', { eorderPlan: { eorder: { durum: 2 } } }),
    dose(7, 'ASPİRİN', { tarih: formatDateTime(Date.now() + DAY) }),
    dose(6, 'PARASETAMOL'),
  ];
  const { bodies } = await open(doses);
  // The drug's barcode 869111 stands in the middle of the longer code of the pack, and so does the
  // 111 of dose 3.
  await scanDrug('0100869111000021AB');
  expect(bodies(VERIFY)).toEqual([{ eOrderPlanDetayList: [{ id: 5 }], dogrulamaIslemTuru: 0 }]);
  // When it opened, just before the change and after it.
  expect(bodies(BAG)).toHaveLength(3);
});

// Dose 5 is verified already and dose 4, though open, is stopped. Reading the drug must neither
// ask the service nor fall back on dose 4, and it raises no warning.
test('of a drug that was verified before nothing is asked or sent again, nor is its stopped order taken', async () => {
  const stopped = { eorderPlan: { eorder: { durum: 2 } } };
  const { bodies } = await open([dose(4, 'ASPİRİN', stopped), dose(5, 'ASPİRİN', verified)]);
  await scanDrug('869111');
  const asked = bodies('clinic/get/verificationType/24000002/1/869111');
  expect([asked, bodies(VERIFY), dialog()]).toEqual([[], [], undefined]);
});

// Of the two entries with the same barcode, number 8 has `durum` 2 and is passed over; number 9
// with 1 is taken. Neither has an `orderOnay`, which must not stop the verification.
test('after a change of dose the own medicine that runs is verified, though nobody has approved it', async () => {
  const own = (id: number, durum: number) => ({ id, adi: 'TİROKSİN', ilacBarkodNo: '869111', durum });
  const { bodies } = await open([], { 'clinic/get/verificationType/24000002/-100/869111': 1 }, [
    own(8, 2),
    own(9, 1),
  ]);
  await scan('Kendi İlaç Barkodu Doğrula', '869111');
  expect(bodies(VERIFY)).toMatchObject([{ eOrderPlanDetayList: [{ id: 9 }] }]);
});

// `tarih` says midnight, the planned hour says 18:00. The card and the warning must both go by the
// planned hour.
test('a dose of another day says so, and is given only after a yes', async () => {
  const { bodies } = await open([
    dose(4, 'ASPİRİN', {
      ...verified,
      tarih: '01.02.2024 00:00:00',
      planlananUygulamaSaati: '01.02.2024 18:00:00',
    }),
  ]);
  screen.getByText('Planlanan Uygulama Saati: 01.02.2024 18:00');
  await press('ASPİRİN');
  await press('UYGULA');
  // Nothing is checked before the yes. The number of hours is left open, because it grows with the
  // real clock.
  expect([bodies(CHECK), dialog()]).toEqual([
    [],
    expect.stringMatching(/^ASPİRİN: 01.02.2024 18:00, \d+ saat önce/),
  ]);
  // The first button is the yes.
  await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
  expect(bodies(APPLY)).toHaveLength(1);
});

// The bag is read again before the change is sent. It shows the dose as given, so no verification
// goes out, and the card takes over the new state.
test('a drug that a colleague has given meanwhile keeps its entry, and the nurse hears of it', async () => {
  const { answers, bodies } = await open([dose(4, 'ASPİRİN')]);
  answers[BAG] = { data: [dose(4, 'ASPİRİN', { ...verified, uygulamaDurumu: 1 })] };
  await scanDrug('0100869111000021AB');
  expect([bodies(VERIFY), dialog()]).toEqual([[], expect.stringMatching(/^Bu arada uygulanmış:\nASPİRİN/)]);
  screen.getByLabelText('Uygulandı');
});

// `undefined` replaces the default success, so the request for the verification has no answer to
// give. The reloaded bag decides, and the button for giving proves that the dose counts as
// verified.
test('after a lost answer the bag tells whether the drug was verified', async () => {
  const { answers } = await open([dose(4, 'ASPİRİN')], { [VERIFY]: undefined });
  answers[BAG] = { data: [dose(4, 'ASPİRİN', verified)] };
  await scanDrug('869111');
  await press('ASPİRİN');
  screen.getByText('UYGULA');
});

// The first verification hangs while the same code is read again. The second reading may not be
// judged by the old bag, or it would name dose 4 twice.
test('a drug that is read while the one before is on its way waits, and verifies the next dose', async () => {
  const slow = later<unknown>();
  const { answers, bodies } = await open([dose(4, 'ASPİRİN'), dose(5, 'ASPİRİN')], {
    [VERIFY]: slow.promise,
  });
  await scanDrug('869111');
  await scanDrug('869111');
  // Set before the first request is settled, so that the waiting code finds dose 4 verified and
  // takes 5.
  answers[BAG] = { data: [dose(4, 'ASPİRİN', verified), dose(5, 'ASPİRİN')] };
  await act(async () => slow.settle({ success: true }));
  expect(bodies(VERIFY)).toMatchObject([4, 5].map((id) => ({ eOrderPlanDetayList: [{ id }] })));
});

// Both codes contain the barcode 869111 and lead to the same question, which is answered with 0,
// not found. The warning quotes the code as it was read, which tells the two apart.
test('the warning about one drug is there until it is closed, also when the next has been read already', async () => {
  const slow = later<unknown>();
  const { answers } = await open([dose(4, 'ASPİRİN')], {
    'clinic/get/verificationType/24000002/1/869111': slow.promise,
  });
  for (const code of ['8691110', '8691112']) await scanDrug(code);
  // The second code gets its answer at once; its warning must still wait until the first has been
  // closed.
  answers['clinic/get/verificationType/24000002/1/869111'] = 0;
  await act(async () => slow.settle(0));
  expect(dialog()).toBe('8691110 Numaralı Barkod Kaydı Bulunamadı');
  await closeWarning();
  expect(dialog()).toBe('8691112 Numaralı Barkod Kaydı Bulunamadı');
});

// `open` answers this question with `success: false`, and the drug can then be verified. An answer
// with null data or a refusal isn't taken for that no; just the refusal has a text to show.
test.each([
  [{ data: null }, undefined],
  [new Refusal({ errorCode: 'CORE-00013', errorMessage: 'Karekod okutunuz' }), 'Karekod okutunuz'],
])('nothing is verified when the question about the pack’s code is answered %o', async (reply, told) => {
  const { bodies } = await open([dose(4, 'ASPİRİN')], { 'stock/get/dataMatrixMandatory/869111': reply });
  await scanDrug('869111');
  expect([bodies(VERIFY), dialog()]).toEqual([[], told]);
});

// The dose has been given, whatever becomes of the reload. Success is told and the failed reading
// is offered for another try.
test('a given dose is told as given also when the bag can’t be read again; the same code reads it anew', async () => {
  const { answers, bodies } = await open([dose(4, 'ASPİRİN', verified)]);
  await press('ASPİRİN');
  delete answers[BAG];
  await press('UYGULA');
  expect(dialog()).toBe('Uygulama işlemi başarılı');
  screen.getByText('Tekrar Dene');

  answers[BAG] = { data: [dose(4, 'ASPİRİN', { ...verified, uygulamaDurumu: 1 })] };
  // The field is emptied first, so that the same code is a change again. The three requests are
  // the opening, the failed reload and this one.
  await scan('Poşet Barkodu', '');
  await scan('Poşet Barkodu', '24000002X1');
  expect(bodies(BAG)).toHaveLength(3);
  expect(screen.queryByText('UYGULA')).toBeNull();
});

// The list of own medicines fails to reload, so the screen goes on with what it has. It must
// remember for itself that the medicine was given, as the service can't tell it.
test('an own medicine stays on view when it can’t be read anew, but isn’t given a second time', async () => {
  const path = 'medical/get/getKendiIlaclariByIslemNo/24000002/false';
  const own = { id: 9, adi: 'TİROKSİN', dogrulamaDurumu: 1 };
  const { answers, bodies } = await open([], {}, [own]);
  await press('TİROKSİN');
  // Verified, though nobody has approved it.
  screen.getByLabelText('Uygulanmadı');
  delete answers[path];
  await wakeUp();
  screen.getByText('Tekrar Dene');
  await press('UYGULA');
  expect([dialog(), bodies(APPLY).length]).toEqual(['Uygulama işlemi başarılı', 1]);
  expect(screen.queryByText('UYGULA')).toBeNull();

  // With the answer held back, the state during the reload can be seen: the screen is busy until
  // it settles.
  const slow = later<unknown>();
  answers[path] = slow.promise;
  await press('Tekrar Dene');
  expect(isBusy()).toBe(true);
  await act(async () => slow.settle({ data: [{ ...own, uygulamaDurumu: 1 }] }));
  screen.getByText('TİROKSİN');
  expect([screen.queryByText('UYGULA'), isBusy()]).toEqual([null, false]);
});

// Runs once for a dose from the bag and once for an own medicine. Both sources are changed
// together, so the same steps fit either name.
test.each(['ASPİRİN', 'TİROKSİN'])(
  'what a colleague has given while the phone was away is taken back only once it is ticked as given: %s',
  async (name) => {
    const cancel = 'stock/update/eOrderTedaviUygulaIptal/Kusuyor';
    const ownPath = 'medical/get/getKendiIlaclariByIslemNo/24000002/false';
    const own = { id: 9, adi: 'TİROKSİN', dogrulamaDurumu: 1 };
    const { answers, bodies } = await open([dose(4, 'ASPİRİN', verified)], { [cancel]: { success: true } }, [
      own,
    ]);
    const tick = () => act(async () => fireEvent.press(screen.getByLabelText(`${name}, seç`)));
    // Ticked while the dose wasn't given. That tick doesn't allow taking back what a colleague
    // gives later.
    await tick();
    answers[BAG] = { data: [dose(4, 'ASPİRİN', { ...verified, uygulamaDurumu: 1 })] };
    answers[ownPath] = { data: [{ ...own, uygulamaDurumu: 1 }] };
    await wakeUp();
    const takeBack = async () => {
      await press('TEDAVİ UYGULANMADI');
      await act(async () => fireEvent.changeText(screen.getByLabelText('Açıklama'), 'Kusuyor'));
      await press('Tamam');
    };
    await takeBack();
    expect([bodies(cancel), dialog()]).toEqual([[], expect.stringMatching(`^Bu arada uygulanmış:\n${name}`)]);
    await closeWarning();
    // The stale tick is gone, so there is nothing to act on until the nurse ticks the dose again
    // and sees it as given.
    expect(screen.getByRole('button', { name: 'TEDAVİ UYGULANMADI' })).toBeDisabled();
    await tick();
    await takeBack();
    // One request in all, from the second attempt, with 4 for the bag's dose or 9 for the own
    // medicine.
    expect(bodies(cancel)).toEqual([[name === 'ASPİRİN' ? 4 : 9]]);
  },
);

// Giving can also happen on another screen. Coming back must read the own medicines again, or the
// button would still be there.
test('an own medicine that was given beside its pack’s code isn’t offered again', async () => {
  const own = { id: 9, adi: 'TİROKSİN', dogrulamaDurumu: 1 };
  const { answers } = await open([], {}, [own]);
  await press('TİROKSİN');
  screen.getByText('UYGULA');
  answers['medical/get/getKendiIlaclariByIslemNo/24000002/false'] = { data: [{ ...own, uygulamaDurumu: 1 }] };
  await comeBack();
  expect(screen.queryByText('UYGULA')).toBeNull();
});

/**
 * A successful answer that carries a remark beside it, unlike a refusal or a question.
 */
const noting = (message: string) => ({ success: true, messages: [{ messageType: 'INFO', message }] });

describe('what the service notes about a dose', () => {
  // Runs after the outer beforeEach. The real clock is put back afterwards, because the other
  // tests rely on it.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  // The async variant also lets promises settle between the timers, which is needed where a
  // request follows a pause.
  const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

  // The last column is both the expected beginning of the message and a switch: an empty one marks
  // the row in which the check is refused and a form has to be filled in.
  test.each([
    ['beside the check, then beside the record', noting('Tansiyona dikkat'), 'Tansiyona dikkat\n'],
    ['in the form after a refusal', new Refusal({ errorCode: 'KLINIK-00051', errorMessage: 'Olmaz' }), ''],
  ])('stands in the message of success: %s', async (_, check, before) => {
    const { answers } = await open([dose(4, 'ASPİRİN', verified)], {
      [CHECK]: check,
      [APPLY]: noting('Stoktan düşülemedi'),
      'stock/update/eOrderPlanDetail1': { success: true },
    });
    await press('ASPİRİN');
    await press('UYGULA');
    // The first form plans the dose anew.
    if (!before) await press('Uygula');
    // The bag answers late on purpose. The message must hold the remarks and the success also when
    // the reload ends after it was due.
    const slow = later<unknown>();
    answers[BAG] = slow.promise;
    if (!before) await press('Uygula');
    await pass(1500);
    await act(async () => slow.settle({ data: [] }));
    await pass(1500);
    // Remarks are gathered in the order in which they came, one per line, with the success at the
    // end.
    expect(dialog()).toBe(`${before}Stoktan düşülemedi\nUygulama işlemi başarılı`);
  });

  // A remark beside the check makes the screen pause before it records the dose, and both halves
  // of this test happen within that pause.
  test('gives nothing to a phone that was put away meanwhile; the time is that of the press', async () => {
    const { answers, bodies } = await open([dose(4, 'ASPİRİN', verified)], { [CHECK]: noting('Dikkat') });
    await press('ASPİRİN');
    await press('UYGULA');
    // Two hours pass on the clock without a timer running, as on a phone that sleeps. When the
    // timer fires at last, nothing is given and the nurse is told so.
    jest.setSystemTime(Date.now() + 2 * 60 * 60 * 1000);
    await pass(1000);
    expect([bodies(APPLY), dialog()]).toEqual([[], 'İşlem gerçekleştirilemedi']);

    await press('UYGULA');
    // The service's time changes during the pause. Recorded is still 08:05, the time fetched when
    // the button was pressed.
    answers['system/get/getCurrentDateTime'] = { data: { date: '01.02.2024 10:00:00' } };
    await pass(1000);
    expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ tarih: '01.02.2024 08:05:00' }] }]);
  });
});

// The dose was given without having been verified. Of the buttons for acting on the ticked dose,
// the one for putting it off is the sole one enabled.
test('a dose that nobody has verified can be delayed only, also when it was given', async () => {
  const ertelemeNotu = 'Kan şekeri 52';
  await open([dose(4, 'ASPİRİN', { uygulamaDurumu: 1, uygulamaSaati: '01.02.2024 08:07:30', ertelemeNotu })]);
  screen.getByText(`Erteleme: ${ertelemeNotu}`);
  await press('ASPİRİN');
  screen.getByText('08:07:30');
  await act(async () => fireEvent.press(screen.getByLabelText('ASPİRİN, seç')));
  const enabled = screen.getAllByRole('button', { name: /UYGULA|ERTELEME|DEĞİŞTİR/, disabled: false });
  expect(enabled).toEqual([screen.getByRole('button', { name: 'TEDAVİ ERTELEME' })]);
});

// Two refusals with different words: 869333 belongs to no dose in the bag, while 869111 belongs to
// one that is already given. Neither sends a verification.
test('a drug that no dose names, or whose doses are all given, is refused aloud', async () => {
  const noBarcode = dose(6, 'SERUM', { stok: { id: 60, adi: 'SERUM', barkodNo: '' } });
  const { bodies } = await open([noBarcode, dose(4, 'ASPİRİN', { uygulamaDurumu: 1 })]);
  await scanDrug('869333');
  expect(dialog()).toBe('İlaç Torbasında Okutulan Barkod Nolu İlaç Bulunmamaktadır');
  await closeWarning();
  await scanDrug('869111');
  expect(dialog()).toBe('Uygulanmış bir tedaviyi tekrar uygulayamazsınız');
  expect(bodies(VERIFY)).toEqual([]);
});

describe('letter by letter', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  /** Writes behind what stands in the field, then pauses. */
  const write = async (label: string, letters: string, pace: number) => {
    for (const letter of letters) {
      // Appends to what the field shows at that moment, as a keyboard does; the screen may have
      // replaced or emptied the text in between.
      await scan(label, screen.getByLabelText(label).props.value + letter);
      await act(async () => void (await jest.advanceTimersByTimeAsync(pace)));
    }
    // The pause after the last letter gives the screen time to take the code as finished.
    await act(async () => void (await jest.advanceTimersByTimeAsync(500)));
  };
  // 120 ms between letters stands for a person typing, 8 ms for a hand reader. The pace is what
  // separates the two here.
  const type = (label: string, letters: string) => write(label, letters, 120);
  const read = (label: string, letters: string) => write(label, letters, 8);
  const [BAG_FIELD, DRUG_FIELD] = ['Poşet Barkodu', 'İlaç / Karışım Barkodu ile Doğrula'];

  // Typed parts add up: 8691, then 86911, still name no dose and raise no warning. With the sixth
  // digit the code is 869111 and is verified without a further key.
  test('a typed drug is judged when it names a dose; a hand reader’s always, and alone', async () => {
    const { bodies } = await open([dose(4, 'ASPİRİN'), dose(5, 'ASPİRİN')]);
    await type(DRUG_FIELD, '8691');
    await type(DRUG_FIELD, '1');
    expect([dialog(), bodies(VERIFY)]).toEqual([undefined, []]);
    await type(DRUG_FIELD, '1');
    expect(bodies(VERIFY)).toHaveLength(1);

    // A code from the reader is judged even if it fits nothing, and it isn't joined to what was
    // typed before.
    await read(DRUG_FIELD, '869333');
    expect(dialog()).toBe('İlaç Torbasında Okutulan Barkod Nolu İlaç Bulunmamaktadır');
    await closeWarning();
    await read(DRUG_FIELD, '869111');
    expect(bodies(VERIFY)).toHaveLength(2);
  });

  // Between two letters the clock moves on by 210 ms, slower than the typing above, while timers
  // advance by just 10. Going by the clock alone would take this reader for a person.
  test('a phone that is busy drawing still knows a hand reader, and keeps two codes apart', async () => {
    const { bodies } = await open([dose(4, 'ASPİRİN'), dose(5, 'ASPİRİN')]);
    const field = screen.getByLabelText(DRUG_FIELD);
    const readSlowly = async (code: string) => {
      for (const letter of code) {
        await scan(DRUG_FIELD, field.props.value + letter);
        jest.setSystemTime(Date.now() + 200);
        await act(async () => void (await jest.advanceTimersByTimeAsync(10)));
      }
    };
    await readSlowly('869333');
    await act(async () => void (await jest.advanceTimersByTimeAsync(500)));
    expect(dialog()).toBe('İlaç Torbasında Okutulan Barkod Nolu İlaç Bulunmamaktadır');
    await closeWarning();

    for (const _drug of [4, 5]) {
      await readSlowly('869111');
      // The end of input closes a code. Without a pause between them, the two codes would
      // otherwise run into one.
      await act(async () => fireEvent(field, 'submitEditing'));
    }
    expect(bodies(VERIFY)).toHaveLength(2);
  });

  // A code with another `islemNo` is refused: the old code returns to the field, the doses stay
  // and nothing is requested. A small x is accepted like a large one.
  test('a bag that a hand reader brings takes the place of the one before, and only this patient’s counts', async () => {
    const { answers, bodies } = await open([dose(4, 'ASPİRİN')]);
    await read(BAG_FIELD, '24000003X1');
    expect(dialog()).toBe('Poşet Barkodundaki işlem no bilgisi ile İşlem Numarası örtüşmüyor.');
    expect(screen.getByDisplayValue('24000002X1')).toBeTruthy();
    screen.getByText('ASPİRİN');
    expect(bodies(BAG)).toHaveLength(1);
    await read(BAG_FIELD, '24000002x1');
    expect(bodies(BAG)).toHaveLength(2);

    // The typed 2 makes the code 24000002X12, and the request for that bag hangs. The old doses
    // vanish at once, so none of them can be given under the new code.
    const slow = later<unknown>();
    answers[BAG] = slow.promise;
    await type(BAG_FIELD, '2');
    expect(screen.getByDisplayValue('24000002X12')).toBeTruthy();
    expect(screen.queryByText('ASPİRİN')).toBeNull();
    answers[BAG] = { data: [dose(8, 'MORFİN')] };
    await read(BAG_FIELD, '24000002X3');
    // The late answer belongs to a bag that has been replaced. MORFİN from the newer request must
    // stay.
    await act(async () => slow.settle({ data: [dose(9, 'İNSÜLİN')] }));
    screen.getByText('MORFİN');
    expect(screen.queryByText('İNSÜLİN')).toBeNull();
  });
});

// The yes for dose 4 is on its way and its answer is slow. Neither the press on MORFİN nor the no
// that follows may use up that yes or send a record for dose 5.
test('a question holds the dose back; a slow yes gives this dose, and no other can come between', async () => {
  const repeated = later<unknown>();
  const { bodies } = await open([dose(4, 'ASPİRİN', verified), dose(5, 'MORFİN', verified)], {
    [CHECK]: asking(questions.besideAnswer, repeated.promise),
  });
  await press('ASPİRİN');
  await press('UYGULA');
  await answer(true);
  await press('MORFİN');
  await press('UYGULA');
  await answer(false);
  expect(bodies(APPLY)).toEqual([]);

  // Once the repeated check succeeds, exactly one record goes out, for the dose that was asked
  // about.
  await act(async () => repeated.settle({ success: true }));
  expect(bodies(APPLY)).toEqual([{ eorderPlanDetayList: [{ id: 4, tarih: '01.02.2024 08:05:00' }] }]);
  expect(dialog()).toBe('Uygulama işlemi başarılı');
});

// Four events after which an earlier tick no longer stands for what the nurse has in hand. The
// tick is on MORFİN, while the event concerns another drug, an unknown code, a new bag or the dose
// itself.
test.each([
  [
    'another drug is verified',
    async (answers: Record<string, unknown>) => {
      answers[BAG] = { data: [dose(4, 'ASPİRİN', verified), dose(5, 'MORFİN', verified)] };
      await scanDrug('869111');
    },
  ],
  ['a drug is read that isn’t in the bag', () => scanDrug('869333')],
  [
    'another bag is read',
    async () => {
      // The second code has the same `islemNo`, so it is accepted as another bag of this patient.
      for (const code of ['', '24000002X2']) await scan('Poşet Barkodu', code);
    },
  ],
  [
    'the dose has been put off',
    async () => {
      await press('TEDAVİ ERTELEME');
      await act(async () => fireEvent.changeText(screen.getByLabelText('Açıklama'), 'Uyuyor'));
      await press('Tamam');
    },
  ],
])('nothing is ticked once %s', async (_, happens) => {
  const { answers } = await open([dose(4, 'ASPİRİN'), dose(5, 'MORFİN', verified)], {
    'stock/update/eOrderDelayNote': { success: true },
  });
  await act(async () => fireEvent.press(screen.getByLabelText('MORFİN, seç')));
  // Shows that the tick has worked; without this line the expectation at the end could hold from
  // the start.
  expect(screen.getByRole('button', { name: 'TEDAVİ UYGULA' })).toBeEnabled();
  await happens(answers);
  expect(screen.getByRole('button', { name: 'TEDAVİ UYGULA' })).toBeDisabled();
});

// The two lists share one selection. Ticking TİROKSİN and then MORFİN leaves dose 5 alone in the
// record.
test('a tick among the bag’s doses takes the place of one among the own medicines', async () => {
  const own = { id: 9, adi: 'TİROKSİN', dogrulamaDurumu: 1 };
  const { bodies } = await open([dose(5, 'MORFİN', verified)], {}, [own]);
  for (const name of ['TİROKSİN', 'MORFİN'])
    await act(async () => fireEvent.press(screen.getByLabelText(`${name}, seç`)));
  await press('TEDAVİ UYGULA');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ id: 5 }] }]);
});

// An undefined last column marks the codes after which no form opens; with KLINIK-00051 the nurse
// can plan anew and then give the dose.
test.each([
  ['KLINIK-00051', [{ id: 4 }]],
  ['KLINIK-00038', undefined],
  ['CORE-00115', undefined],
])(
  'a check refused with %s: the form that goes on is about the refused dose, not the ticked one',
  async (errorCode, given) => {
    const { bodies } = await open([dose(4, 'ASPİRİN', verified), dose(5, 'MORFİN', verified)], {
      [CHECK]: new Refusal({ errorCode, errorMessage: 'Olmaz' }),
      'stock/update/eOrderPlanDetail1': { success: true },
    });
    jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    // MORFİN is ticked but not meant: the refusal concerns ASPİRİN, whose own button was pressed.
    // A form built from the ticks would plan and give dose 5.
    await act(async () => fireEvent.press(screen.getByLabelText('MORFİN, seç')));
    await press('ASPİRİN');
    await press('UYGULA');
    if (!given) {
      expect(screen.queryByText('Uygula')).toBeNull();
      return;
    }
    await press('Uygula');
    // The new plan lists bare ids, [4], while the record below lists objects, [{ id: 4 }].
    expect(bodies('stock/update/eOrderPlanDetail1')).toMatchObject([{ eorderPlanDetayList: [4] }]);
    // This is the second form, the one for giving, which follows the accepted plan; it has to stay
    // with dose 4 as well.
    await press('Uygula');
    expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: given }]);
  },
);
