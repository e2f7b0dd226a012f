/*
 * Runs the screen for giving planned doses against a fake service and judges it mostly by the
 * requests it sends. `open` registers the answers, renders the screen and opens the one card; the
 * helpers then tick doses and press buttons, and `bodies` returns what was sent to a path. A test
 * plays a colleague by replacing an entry of `answers`, which takes effect when the screen next
 * asks. The store, the pending question and the open patient outlive a rendering, so they are set
 * again before each test. The clock is a fake one and stands still until a test moves it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import type { PlannedDose } from '@/core/records/plannedDose';
import { setAlertDialog } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { dropQuestion } from '@/core/treatment/question';
import { wakeUp } from '@/testing/fakeScreen';
import { fakeService, Refusal, type SentRequest } from '@/testing/fakeService';
import { answer, asking, questions } from '@/testing/interactions';
import { TreatmentApplicationFormMain } from './TreatmentApplicationFormMain';

// jest lifts these calls above the imports, so a factory can't use an imported name; the fake
// hooks are therefore required inside it.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
// Draws nothing, so no text of the patient's header can be found by the searches of a test.
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));

/**
 * Paths serve twice: as keys of the fake answers and as the filter of `bodies`. Both compare the
 * whole path.
 */
const LIST = 'stock/list/eorderPracticesSorted';
const CHECK = 'stock/get/eOrderTreatmentApplyCheck';
const APPLY = 'stock/get/eOrderTreatmentApply';

/**
 * The id is also the day in February: dose(3) is planned for 03.02.2024 08:00. Wherever a dose is
 * ticked or its hour compared, the id must therefore have one digit. `fields` is spread last and
 * replaces whole values, so a new `stok` has to bring its own name.
 */
const dose = (id: number, fields: Partial<PlannedDose> = {}): PlannedDose => ({
  id,
  orderOnay: 1,
  tarih: `0${id}.02.2024 08:00:00`,
  planlananUygulamaSaati: `0${id}.02.2024 08:00:00`,
  stok: { id: 1, adi: 'ASPİRİN' },
  eorderPlan: { eorder: { durum: 1 } },
  ...fields,
});
/**
 * Puts the doses into one card that is named after the first of them. An empty list still gives a
 * card, but one without a name.
 */
const group = (childs: PlannedDose[]) => ({ data: [{ stok: childs[0]?.stok, childs }] });

const dialog = () => store.getState().appState.alertDialog;
/**
 * Takes the last match, because LayerHost is drawn behind the screen: with an hour picker above a
 * form, both have an "Uygula" and the picker's is meant. Text must match in full, so "Uygula"
 * doesn't hit "TEDAVİ UYGULA". With no match the search throws, which makes each press a check
 * that the button is there.
 */
const press = (text: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getAllByText(text).at(-1) as ReactTestInstance));
/**
 * Toggles: a second call for the same dose takes the tick away, and several tests use that. The
 * label holds the planned hour, so a dose that stands at another hour needs a search of its own.
 */
const tick = (id: number) =>
  act(async () => fireEvent.press(screen.getByLabelText(`ASPİRİN, 0${id}.02.2024 08:00`)));

/**
 * Returns the live table of answers along with the reader of sent bodies. `more` is spread last
 * and wins over the defaults, also over those for the list and the check.
 */
async function open(doses: PlannedDose[], more: Record<string, unknown> = {}) {
  // These lists of codes are answered as empty; the tests need the requests to succeed, not their
  // content.
  const codes = Object.fromEntries(
    [
      'EOrderTuru',
      'EOrderDurum',
      'EOrderUygulamaDurumu',
      'StokOrderDurum',
      'StokIlacKullanimSekli',
      'StokIlacReceteTuru',
      'StokIlacAntibiyotikTuru',
      'UyariTuru',
    ].map((name) => [`system/list/enumByType/${name}`, { data: [] }]),
  );
  const { sent, answers } = fakeService({
    ...codes,
    'system/list/enumByType/StokTuru': { data: [{ id: 1, adi: 'İlaç' }] },
    'system/list/enumByTypeCoreTag/EvetHayir': { data: [] },
    'system/get/parameterValue/STOK84': { data: 'UYAR_DEVAM_ET' },
    'definition/list/orderStockDetail': { data: {} },
    'stock/update/eOrderPlanDetail': { success: true },
    [LIST]: group(doses),
    [CHECK]: { success: true },
    [APPLY]: { success: true },
    ...more,
  });
  // Forms and pickers are looked for in the same tree as the list, hence the LayerHost beside the
  // screen.
  render(
    <Provider store={store}>
      <TreatmentApplicationFormMain />
      <LayerHost />
    </Provider>,
  );
  // Lets the promises of the first loading settle; before that there is no card to press.
  await act(async () => undefined);
  // The card begins closed and its doses can't be ticked until it is opened. A test that presses
  // the name once more closes it again.
  await press('ASPİRİN');
  // Keeps the order of sending. The length is the number of requests to that path, and an empty
  // array means that none was sent.
  const bodies = (path: string) => sent.filter((request) => request.path === path).map(({ body }) => body);
  return { answers, bodies };
}

// Some refusals are told half a second later: on the real clock that would be in another test.
jest.useFakeTimers();

// Night of 2 February, local time: dose(1) was due 19 hours ago, dose(2) is due in 5 hours and
// dose(3) in 29. clearAllMocks forgets the calls of the test before, so a message or a navigation
// from there can't satisfy an expectation here.
beforeEach(() => {
  jest.clearAllMocks();
  jest.setSystemTime(new Date('2024-02-02T03:00:00'));
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  store.dispatch(setAlertDialog(null));
  dropQuestion();
  // The id 7 is found again in the filter of the list's request, which ties the list to the open
  // patient.
  openPatientOf('HomeTab').write({ birimSevkId: 7 });
});

// Ticks go 3, 1, 2. Dose 1 turns out to be given, so 3 and 2 remain, in that order, in the check
// and in the record alike.
test('doses are checked and given in the order of their ticks, without those given meanwhile', async () => {
  const { answers, bodies } = await open([dose(1), dose(2), dose(3)]);
  for (const id of [3, 1, 2]) await tick(id);
  // Replacing the answer changes nothing on the screen by itself; wakeUp makes the list load
  // again.
  answers[LIST] = group([dose(1, { uygulamaDurumu: 1 }), dose(2), dose(3)]);
  await wakeUp();
  await press('TEDAVİ UYGULA');
  // The third may be meant for another night.
  expect([dialog()?.Description, bodies(CHECK)]).toEqual([
    'ASPİRİN: 03.02.2024 08:00, 29 saat sonra. Yine de devam edilsin mi?',
    [],
  ]);
  // The first button is the yes. Up to here no check was sent, so the warning about the hour comes
  // before the service is asked.
  await act(async () => dialog()?.Buttons?.[0]?.onPress?.());
  await press('Uygula');
  // toEqual fixes the whole body, while toMatchObject below leaves other fields open but still
  // demands the same number and order of doses.
  expect(bodies(CHECK)).toEqual([{ eorderPlanDetayList: [{ id: 3 }, { id: 2 }], islemTipi: 5 }]);
  expect(bodies(APPLY)).toMatchObject([
    {
      eorderPlanDetayList: [
        { id: 3, tarih: '03.02.2024 08:00:00', sonuc: '', orderNo: null },
        { id: 2, tarih: '02.02.2024 08:00:00' },
      ],
    },
  ]);
  expect(bodies(LIST).at(-1)).toMatchObject({
    filter: expect.arrayContaining([
      expect.objectContaining({ property: 'eorderPlan.eorder.birimSevk.id', value: 7 }),
      expect.objectContaining({ property: 'eorderPlan.eorder.stok.turu', value: 1 }),
    ]),
  });
});

const DELAY = 'stock/update/eOrderDelayNote';
const PLAN = 'stock/update/eOrderPlanDetail';
/**
 * changeText hands over the complete new text, so it replaces what stood in the field.
 */
const write = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const close = () => act(async () => fireEvent.press(screen.getByLabelText('Kapat')));

// Both buttons save a note for dose 1 and must drop its tick afterwards; otherwise the record at
// the end would hold 1 and 2 instead of 2 alone.
test.each([
  ['Tedavi Erteleme', 'Açıklama', DELAY],
  ['Plan Bilgi Detay Değiştir', 'Erteleme Açıklama', PLAN],
])('after "%s" the dose isn’t given with the next one', async (button, label, path) => {
  const { bodies } = await open([dose(1), dose(2)], { [path]: { success: true } });
  await tick(1);
  await press(button);
  await write(label, 'Endoskopide');
  await press('Tamam');
  expect(bodies(path)).toMatchObject([{ ertelemeNotu: 'Endoskopide' }]);
  await tick(2);
  // The same form, now for dose 2: it may not show the reason that was written for dose 1.
  await press(button);
  expect(screen.queryByDisplayValue('Endoskopide')).toBeNull();
  await close();
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ id: 2 }] }]);
});

// What was typed belongs to the ticked doses. Closed and reopened for dose 1, the form still shows
// "Kızardı"; for dose 2 it starts empty, so `sonuc` is sent as ''.
test('the form names its doses, also one in a closed card, and begins empty for others', async () => {
  const { bodies } = await open([dose(1), dose(2)]);
  await tick(1);
  // Closes the card. The tick must survive that, and the form must name the dose that can no
  // longer be seen in the list.
  await press('ASPİRİN');
  await press('TEDAVİ UYGULA');
  // A getBy search throws when it finds nothing, so such a bare line is an expectation.
  screen.getByText('ASPİRİN, 01.02.2024 08:00');
  await write('Açıklama', 'Kızardı');
  await close();
  await press('TEDAVİ UYGULA');
  screen.getByDisplayValue('Kızardı');
  await close();
  await press('ASPİRİN');
  // Unticks dose 1 and ticks dose 2.
  for (const id of [1, 2]) await tick(id);
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ id: 2, sonuc: '' }] }]);
});

// A reason of blanks sends nothing and leaves the form open, or the second round would find no
// field to write into. The single body holds the second reason.
test('a dose is postponed with a reason only', async () => {
  const { bodies } = await open([dose(1)], { [DELAY]: { success: true } });
  await tick(1);
  await press('Tedavi Erteleme');
  for (const reason of [' ', 'Uyuyor']) {
    await write('Açıklama', reason);
    await press('Tamam');
  }
  expect(bodies(DELAY)).toMatchObject([{ ertelemeNotu: 'Uyuyor' }]);
});

// The update carries both notes, so the untouched one has to come from a fresh list. Sent from the
// list as first loaded, it would wipe out "Endoskopide".
test('a note that a colleague has written meanwhile stays, where the nurse changes another one', async () => {
  const { answers, bodies } = await open([dose(1)]);
  await tick(1);
  answers[LIST] = group([dose(1, { ertelemeNotu: 'Endoskopide' })]);
  await press('Plan Bilgi Detay Değiştir');
  await write('Planlanan saat açıklama', 'Dönünce');
  await press('Tamam');
  expect(bodies(PLAN)).toEqual([
    { eorderPlanDetayId: 1, ertelemeNotu: 'Endoskopide', planlananSaatNotu: 'Dönünce' },
  ]);
});

// Two doses with different reasons share one field. Untouched, it sends one request per dose with
// that dose's own reason; changed, it sends one request for both.
test('a field that nobody has touched leaves each dose its reason; an emptied one takes it away', async () => {
  const noted = (id: number, ertelemeNotu: string) => dose(id, { ertelemeNotu });
  const { answers, bodies } = await open([noted(1, 'Endoskopide'), noted(2, 'Uyuyor')], {
    [DELAY]: { success: true },
  });
  const postpone = async () => {
    for (const id of [1, 2]) await tick(id);
    await press('Tedavi Erteleme');
  };
  // Dose 1 has another reason by now than the one on the screen. The first body must carry
  // "Diyalizde", not "Endoskopide".
  answers[LIST] = group([noted(1, 'Diyalizde'), noted(2, 'Uyuyor')]);
  await postpone();
  // Writing "B" and emptying the field again, then closing, leaves no entry behind: the reopened
  // form counts as untouched.
  for (const text of ['B', '']) await write('Açıklama', text);
  await close();
  await press('Tedavi Erteleme');
  await press('Tamam');
  await postpone();
  // The same two steps without closing count as a change, so the empty text is saved for both
  // doses.
  for (const text of ['B', '']) await write('Açıklama', text);
  await press('Tamam');
  expect(bodies(DELAY)).toEqual([
    { eorderPlanDetayList: [{ id: 1 }], ertelemeNotu: 'Diyalizde' },
    { eorderPlanDetayList: [{ id: 2 }], ertelemeNotu: 'Uyuyor' },
    { eorderPlanDetayList: [{ id: 1 }, { id: 2 }], ertelemeNotu: '' },
  ]);
});

const given = new Refusal({ errorCode: 'KLINIK-00039', errorId: 'KLINIK39', errorMessage: 'Uygulanmış.' });
// In the second row the service first asks a question and refuses only the repeated check.
test.each([
  ['at once', given],
  ['after a yes', asking(questions.asFailure, given)],
])('a dose that is refused %s because a colleague has given it shows as given', async (_, check) => {
  const { answers } = await open([dose(1)], { [CHECK]: check });
  await tick(1);
  // Has to stand before the press, because the refusal makes the screen read the list again at
  // once.
  answers[LIST] = group([dose(1, { uygulamaDurumu: 1 })]);
  await press('TEDAVİ UYGULA');
  // Only the second row has a question to answer; in the first, `check` is the refusal itself.
  if (check !== given) await answer(true);
  screen.getByLabelText('Uygulandı');
});

// The last column tells whether a form follows. A refusal such as CORE-00001 counts as a warning
// and still leads on, while `success: false` or a further question doesn't.
test.each([
  ['is accepted', { success: true }, true],
  ['is warned about', new Refusal({ errorCode: 'CORE-00001' }), true],
  ['is refused', { success: false }, false],
  ['raises a further question', questions.besideAnswer, false],
])('a question is not passed by; a form opens after a yes that %s', async (_, repeated, opens) => {
  await open([dose(1)], { [CHECK]: asking(questions.asFailure, repeated) });
  await tick(1);
  await press('TEDAVİ UYGULA');
  // Until the question is answered no form may be open, whichever answer comes later.
  expect(screen.queryByText('Uygula')).toBeNull();
  await answer(true);
  expect(screen.queryByText('Uygula') !== null).toBe(opens);
});

// The question about dose 1 is left unanswered. The loop then unticks 1 and ticks 2, and dose 2
// has to get through its own check.
test('a question that was put away doesn’t hold another dose back', async () => {
  const { answers, bodies } = await open([dose(1), dose(2)], { [CHECK]: questions.asPage });
  await tick(1);
  await press('TEDAVİ UYGULA');
  answers[CHECK] = { success: true };
  for (const id of [1, 2]) await tick(id);
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ id: 2 }] }]);
});

// The rows with the code "X" differ in `errorId` alone: KLINIK28 ends the matter, KLINIK40 opens
// the form for planning anew.
test.each([
  [{ errorCode: 'CORE-00115', errorMessage: '{"messageType":"QUESTION_YES_NO"}' }, true],
  [{ errorCode: 'CORE-00001' }, true],
  [{ errorCode: 'X', errorId: 'KLINIK28' }, false],
  [{ errorCode: 'X', errorId: 'KLINIK40' }, true],
  // No answer has warned the nurse.
  [{ errorMessage: undefined }, false],
])('a check refused with %o lets the nurse plan anew: %s', async (refusal, goesOn) => {
  // The refusal is spread behind the default message, so the row with `errorMessage: undefined`
  // really removes it; a key that is left out keeps "Olmaz".
  await open([dose(1)], { [CHECK]: new Refusal({ errorMessage: 'Olmaz', ...refusal }) });
  await tick(1);
  await press('TEDAVİ UYGULA');
  expect(screen.queryByText('Toplu Plan Detay Bilgi Değiştirme Formu') !== null).toBe(goesOn);
});

// Taking back is tried three times. A dose that has left the list stops everything; one that was
// given meanwhile stops everything and is named; after that dose 2 goes alone. The body is a bare
// array of ids, and the note is the last part of the path.
test('what a colleague has given meanwhile is not taken back', async () => {
  const path = 'stock/update/eOrderTedaviUygulaIptal/Uyuyor';
  const { answers, bodies } = await open([dose(1), dose(2)], { [path]: { success: true } });
  for (const id of [1, 2]) await tick(id);
  await press('Tedavi Uygulanmadı');
  await write('Açıklama', 'Uyuyor');
  // A colleague has planned one anew: it stands at another hour.
  answers[LIST] = group([dose(2)]);
  await press('Tamam');
  expect(bodies(path)).toEqual([]);
  answers[LIST] = group([dose(1), dose(2)]);
  // Loads the list with both doses again, so the next step starts from two ticked doses that
  // aren't given.
  await wakeUp();
  await press('Tedavi Uygulanmadı');
  answers[LIST] = group([dose(1, { uygulamaDurumu: 1 }), dose(2)]);
  await press('Tamam');
  expect(bodies(path)).toEqual([]);
  expect(store.getState().appState.alertDialog?.Description).toBe(
    'Bu arada uygulanmış:\nASPİRİN, 01.02.2024 08:00\n\nDiğerleri de kaydedilmedi.',
  );
  // Nothing is written this time: the path with "Uyuyor" is reached because the form has kept the
  // note.
  await press('Tedavi Uygulanmadı');
  await press('Tamam');
  expect(bodies(path)).toEqual([[2]]);
});

// "red/2?" must arrive as red%2F2%3F; unescaped, the slash would start a new part of the path and
// the question mark a query. Escaping leaves dots as they are, which is why "." and ".." are tried
// too.
test('a note with a slash stays one part of the path; given doses are taken back only by themselves', async () => {
  const path = 'stock/update/eOrderTedaviUygulaIptal/red%2F2%3F';
  const { bodies } = await open([dose(1, { uygulamaDurumu: 1 }), dose(2)], { [path]: { success: true } });
  // One given dose and one that isn't are ticked together: the given one is named in the dialog
  // and left out, so the first body is [2].
  await tick(1);
  await tick(2);
  await press('Tedavi Uygulanmadı');
  expect(dialog()?.Description).toBe('Uygulandı olarak kalır:\nASPİRİN, 01.02.2024 08:00');
  // Emptied by hand, so that the null expected inside the loop speaks of the notes and not of this
  // message.
  store.dispatch(setAlertDialog(null));
  for (const note of ['.', '..', 'red/2?']) {
    await act(async () => fireEvent.changeText(screen.getByLabelText('Açıklama'), note));
    await press('Tamam');
    expect(store.getState().appState.alertDialog).toBeNull();
  }
  // The given dose was left out before and is ticked by itself now, which is the one way to take
  // it back.
  await tick(1);
  await press('Tedavi Uygulanmadı');
  await act(async () => fireEvent.changeText(screen.getByLabelText('Açıklama'), 'red/2?'));
  await press('Tamam');
  expect(bodies(path)).toEqual([[2], [1]]);
});

test('a form that has waited for the patient records the present time', async () => {
  const { bodies } = await open([dose(1)]);
  await tick(1);
  await press('TEDAVİ UYGULA');
  // Moves the clock on by one hour, from 03:00 to 04:00, while the form is open. The record must
  // say 04:00, not the time of opening.
  jest.setSystemTime(Date.now() + 3_600_000);
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ uygulamaSaati: formatDateTime() }] }]);
});

// It is 13:00 on 2 February and the dose was due at 20:00 the day before. Picking 21 must mean
// 21:00 on the 1st, as 21:00 on the 2nd hasn't come yet.
test('a dose of longer ago is recorded for its own day, not for the hour that is still to come', async () => {
  const evening = '01.02.2024 20:00:00';
  const { bodies } = await open([dose(1, { tarih: evening, planlananUygulamaSaati: evening })]);
  jest.setSystemTime(new Date(2024, 1, 2, 13));
  await act(async () => fireEvent.press(screen.getByLabelText('ASPİRİN, 01.02.2024 20:00')));
  await press('TEDAVİ UYGULA');
  await press('Order Uygulama Saati');
  await write('Saat', '21');
  // This "Uygula" belongs to the picker and merely puts the hour into the form; the one after the
  // pause saves the form.
  await press('Uygula');
  screen.getByText('01.02.2024 21:00');
  // The picker slides away first.
  await act(async () => void jest.advanceTimersByTime(1000));
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ uygulamaSaati: '01.02.2024 21:00:00' }] }]);
});

// The refused check opens the form for planning anew. Saving it reads the list first, finds the
// dose given and sends no new plan.
test('what a colleague has given while the form was open is not planned anew', async () => {
  const { answers, bodies } = await open([dose(1)], { [CHECK]: new Refusal({ errorCode: 'CORE-00001' }) });
  await tick(1);
  await press('TEDAVİ UYGULA');
  answers[LIST] = group([dose(1, { uygulamaDurumu: 1 })]);
  await press('Uygula');
  expect(bodies('stock/update/eOrderPlanDetail1')).toEqual([]);
  expect(store.getState().appState.alertDialog?.Description).toMatch(/^Bu arada uygulanmış/);
  screen.getByLabelText('Uygulandı');
});

test.each([
  ['was planned for another hour is', [dose(1)], [{ eorderPlanDetayList: [{ id: 1 }] }]],
  ['is gone isn’t', [], []],
])('a dose that %s given after its form has opened', async (_, ofDay, given) => {
  const { answers, bodies } = await open([dose(1)]);
  await tick(1);
  await press('TEDAVİ UYGULA');
  // An answer may be a function of the request. Here the dose is found solely by a request that
  // names the end of its own day, so the screen has to look there before it takes the dose for
  // gone.
  answers[LIST] = ({ body }: SentRequest) =>
    group(JSON.stringify(body).includes('01.02.2024 23:59:59') ? ofDay : []);
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject(given);
});

// The note of a dose that still waits is shown on the closed card; that of a given dose isn't, as
// it explains nothing any more.
test('a closed card tells that its order was stopped, and why a dose waits', async () => {
  const stopped = { ...dose(1, { ertelemeNotu: 'Kan şekeri 52' }), eorderPlan: { eorder: { durum: 2 } } };
  const given = dose(2, { ertelemeNotu: 'Bulantı', uygulamaDurumu: 1 });
  await open([], { [LIST]: { data: [{ ...stopped, childs: [stopped, given] }] } });
  // `open` has opened the card, so this press closes it.
  await press('ASPİRİN');
  expect(screen.queryByText(/Erteleme: Bulantı/)).toBeNull();
  for (const text of ['Durum: Tedavi Durduruldu', '08:00, Erteleme: Kan şekeri 52']) screen.getByText(text);
});

// The change comes between opening the form and saving it. Each state has its own word in the
// message, and the nurse is told that the entry wasn't saved.
test.each<[string, Partial<PlannedDose>]>([
  ['uygulanmış', { uygulamaDurumu: 1 }],
  ['durdurulmuş', { eorderPlan: { eorder: { durum: 2 } } }],
  ['onayı kaldırılmış', { orderOnay: 3 }],
  ['ertelenmiş', { ertelemeNotu: 'Kan şekeri 52' }],
])('a dose that is found "%s" after its form has opened is not given', async (found, change) => {
  const { answers, bodies } = await open([dose(1)]);
  await tick(1);
  await press('TEDAVİ UYGULA');
  answers[LIST] = group([dose(1, change)]);
  await press('Uygula');
  expect(bodies(APPLY)).toEqual([]);
  expect(store.getState().appState.alertDialog?.Description).toBe(
    `Bu arada ${found}:\nASPİRİN, 01.02.2024 08:00\n\nGirişiniz kaydedilmedi.`,
  );
});

// The new note stops the first attempt, so the count stays 0. With the second the nurse knows of
// it, and one record is sent.
test('a dose that was postponed while the phone was away is given with the second press', async () => {
  const { answers, bodies } = await open([dose(1)]);
  await tick(1);
  answers[LIST] = group([dose(1, { ertelemeNotu: 'Kan şekeri 52' })]);
  await wakeUp();
  for (const given of [0, 1]) {
    await press('TEDAVİ UYGULA');
    await press('Uygula');
    expect(bodies(APPLY)).toHaveLength(given);
  }
});

const MOVE = 'stock/update/eOrderPlanDetail1';
/**
 * The check is refused again and again until a test replaces its answer; what is accepted is the
 * new plan.
 */
const refusedOnce = { [CHECK]: new Refusal({ errorCode: 'CORE-00001' }), [MOVE]: { success: true } };

// The number at the end tells how many forms remain after planning. 09:45 at 09:34 is 11 minutes
// off and leads on to giving; 00:30 at 23:40 is 50 minutes off and, like the evening, ends with a
// message.
test.each([
  ['this evening', '09:30', '1 Şubat 2024', '21:45', '01.02.2024 21:45:00', 0],
  ['tonight after midnight', '23:40', '2 Şubat 2024', '00:30', '02.02.2024 00:30:00', 0],
  ['the next quarter of an hour', '09:34', '1 Şubat 2024', '09:45', '01.02.2024 09:45:00', 1],
])('only a dose that is planned for now is given at once: for %s', async (...planned) => {
  const [, present, day, time, tarih, forms] = planned;
  jest.setSystemTime(new Date(`2024-02-01T${present}:00`));
  const { bodies } = await open([dose(1)], refusedOnce);
  await tick(1);
  await press('TEDAVİ UYGULA');
  await press('Order Uygulama Saati');
  await act(async () => fireEvent.press(screen.getByLabelText(day)));
  const [hours = '', minutes = ''] = time.split(':');
  await write('Saat', hours);
  await write('Dakika', minutes);
  await press('Uygula');
  // Cuts the seconds off: 01.02.2024 21:45:00 is shown as 01.02.2024 21:45.
  screen.getByText(tarih.slice(0, -3));
  // The picker slides away first.
  await act(async () => void jest.advanceTimersByTime(1000));
  await press('Uygula');
  // The new plan names the moment twice, once with its date and once as the time alone.
  expect(bodies(MOVE)).toMatchObject([{ tarih, planlananUygulamaSaati: `${time}:00` }]);
  await act(async () => void jest.advanceTimersByTime(1000));
  expect(screen.queryAllByText('Uygula')).toHaveLength(forms);
  if (!forms) {
    const text = `ASPİRİN, 01.02.2024 08:00\n\n${tarih.slice(0, -3)} için planlandı. Henüz uygulanmadı.`;
    expect(nativeAlert).toHaveBeenCalledWith('Uyarı', text);
    return;
  }
  await press('Uygula');
  // Recorded is the present time, 09:34, not the planned 09:45. Just the beginning is compared,
  // because the waits for the picker have moved the clock on by two seconds.
  const uygulamaSaati = expect.stringMatching(`^01.02.2024 ${present}`);
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ uygulamaSaati }] }]);
});

async function pickHour(hours: string, minutes: string) {
  await press('Order Uygulama Saati');
  await write('Saat', hours);
  await write('Dakika', minutes);
  await press('Uygula');
  // The picker slides away first.
  await act(async () => void jest.advanceTimersByTime(1000));
}

// The first save of 17:00 is refused. The second round picks nothing and must send 17:00 again,
// hence two equal bodies.
test('after a refusal the hour that was picked stands in the form again', async () => {
  jest.setSystemTime(new Date('2024-02-01T13:35:00'));
  const { answers, bodies } = await open([dose(1)], {
    ...refusedOnce,
    [MOVE]: new Refusal({ errorCode: 'X', errorMessage: 'Kayıt kilitli.' }),
  });
  await tick(1);
  await press('TEDAVİ UYGULA');
  await pickHour('17', '00');
  await press('Uygula');
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(MOVE)).toMatchObject([1, 2].map(() => ({ tarih: '01.02.2024 17:00:00' })));
  // What was planned is no hour at which a dose was given.
  answers[CHECK] = { success: true };
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ uygulamaSaati: formatDateTime() }] }]);
});

// 13:15 is picked at 13:35. Ten minutes later, at 13:45, it still holds; ninety minutes later, at
// 15:05, the form goes back to the present time.
test.each([
  [10, '13:15:00'],
  [90, '15:05:00'],
])('an hour that was picked %i minutes ago is recorded as %s', async (minutes, recorded) => {
  jest.setSystemTime(new Date('2024-02-01T13:35:00'));
  const { bodies } = await open([dose(1)]);
  await tick(1);
  await press('TEDAVİ UYGULA');
  await pickHour('13', '15');
  await close();
  // Minutes beyond 59 roll over: 13 hours and 125 minutes make 15:05.
  jest.setSystemTime(new Date(2024, 1, 1, 13, 35 + minutes));
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  const uygulamaSaati = `01.02.2024 ${recorded}`;
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ uygulamaSaati }] }]);
});

test('a dose that was planned anew waits unticked at its new hour, with a form of its own', async () => {
  const { answers, bodies } = await open([dose(1), dose(2)], refusedOnce);
  await tick(1);
  await press('TEDAVİ UYGULA');
  await write('Açıklama', 'Hasta aç');
  answers[LIST] = group([dose(1, { planlananUygulamaSaati: '01.02.2024 11:30:00' }), dose(2)]);
  await press('Uygula');
  // The note goes on into the form that follows the new plan, so nobody has to write it twice.
  screen.getByDisplayValue('Hasta aç');
  await close();
  // Moved to 11:30, the dose has lost its tick. Ticked again it counts as a new matter, and its
  // form starts without "Hasta aç".
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
  answers[CHECK] = { success: true };
  await act(async () => fireEvent.press(screen.getByLabelText('ASPİRİN, 01.02.2024 11:30')));
  await press('TEDAVİ UYGULA');
  await press('Uygula');
  expect(bodies(APPLY)).toMatchObject([{ eorderPlanDetayList: [{ id: 1, sonuc: '' }] }]);
});

test('a failed reload can be tried again, and an answer without data says that there are no doses', async () => {
  const { answers } = await open([dose(1)]);
  await tick(1);
  await press('TEDAVİ UYGULA');
  // Without an entry the request fails, which is how the tests play a broken connection.
  delete answers[LIST];
  await press('Uygula');
  answers[LIST] = { success: true, data: null };
  await press('Tekrar Dene');
  screen.getByText(/^Kayıt bulunamadı/);
});

test('doses beyond the first page can be had, also where the service counts each of them', async () => {
  // 199 doses here and one in the other card fill a page of 200, although the answer holds just
  // two cards. Counting cards would hide the button for more.
  const many = {
    stok: { id: 2, adi: 'SERUM' },
    childs: Array.from({ length: 199 }, (_, id) => dose(id + 10)),
  };
  const { answers, bodies } = await open([], { [LIST]: { data: [...group([dose(1)]).data, many] } });
  // The second page brings a single dose, fewer than 200, so no further page is offered.
  answers[LIST] = { data: [{ stok: { id: 3, adi: 'MORFİN' }, childs: [dose(300)] }] };
  await press('Daha fazla');
  expect(bodies(LIST).at(-1)).toMatchObject({ page: 2, start: 200, limit: 200 });
  for (const name of ['SERUM', 'MORFİN']) screen.getByText(name);
  expect(screen.queryByText('Daha fazla')).toBeNull();
});

test('every ticked dose is planned anew; one that is refused stays ticked for the next try', async () => {
  // Counts the requests: the second, for dose 2, is refused, and its repetition is the fourth and
  // passes. Dose 3 is still sent after the refusal, which gives 1, 2, 3, 2.
  let count = 0;
  const { bodies } = await open([dose(1), dose(2), dose(3)], {
    'stock/update/eOrderPlanDetail': () =>
      ++count === 2 ? new Refusal({ errorCode: 'X' }) : { success: true },
  });
  for (const id of [1, 2, 3]) await tick(id);
  await press('Plan Bilgi Detay Değiştir');
  await press('Tamam');
  await press('Plan Bilgi Detay Değiştir');
  await press('Tamam');
  expect(bodies(PLAN)).toMatchObject([1, 2, 3, 2].map((eorderPlanDetayId) => ({ eorderPlanDetayId })));
});

// Such a dose isn't given from this form; the yes leads to the list of packs instead. Two checks
// are sent, the one that raises the question and its repetition.
test('doses whose packs have codes go to the list of packs, also past a question', async () => {
  const { bodies } = await open([dose(1, { stok: { id: 1, adi: 'ASPİRİN', zorunluKarekod: 1 } })], {
    [CHECK]: asking(questions.asFailure),
  });
  await tick(1);
  await press('TEDAVİ UYGULA');
  await press('Karekod Doğrula');
  // The question must hold the change of screen back as well, not just the record.
  expect(navigate).not.toHaveBeenCalled();
  await answer(true);
  expect(bodies(CHECK)).toEqual([{}, {}]);
  expect(navigate).toHaveBeenCalledWith('QRCodeList', {
    selectedItems: [
      {
        id: 1,
        orderOnay: 1,
        orderNo: null,
        tarih: '01.02.2024 08:00:00',
        muadilVerilmeNeden: null,
        zorunluKarekod: 1,
        title: 'ASPİRİN, 01.02.2024 08:00',
      },
    ],
  });
});
