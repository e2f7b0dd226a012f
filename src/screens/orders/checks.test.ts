/*
 * Runs lists of checks through useChecks and compares what passed, which checks were reached and
 * what the user was told. A fake service answers by path, so each test decides what a check hears,
 * and promises that are held open decide when. The first group looks at order, questions and runs
 * that were overtaken; the later tests put the substance checks and the drug questions on top of
 * that. Busy state and the open dialog live in the app's store, outside the hooks, which is why
 * some tests clear them first.
 */
import { act, renderHook } from '@testing-library/react-native';
import { showMessages } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import { isBusy, liftOpeningCover } from '@/core/state/busy';
import { closeDialog, notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { TREATMENT_CHECK } from '@/core/treatment/question';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { answer, questions } from '@/testing/interactions';
import { askAsService, planDemandsDuration } from './entry/drugChecks';
import { substanceChecks } from './substanceChecks';
import { type Check, useChecks } from './useChecks';

// The tests below expect isBusy() to be false once a run has ended, so the opening cover mustn't
// count.
beforeEach(() => liftOpeningCover());

describe('checks run one after the other', () => {
  // Shared by the checks of this group, which close over this one array; it is emptied in place
  // because a new array would leave them writing to the old one.
  const ran: string[] = [];
  // The name is noted before the outcome is known, so a check that fails or is still waiting also
  // shows up in `ran`.
  const check =
    (name: string, passes: () => Promise<boolean>): Check =>
    () => {
      ran.push(name);
      return passes();
    };
  const yes = async () => true;
  // Passes on any truthy answer; the reply that fakeService holds under 'check' decides whether a
  // question comes with it.
  const tells = async () => Boolean(await HttpClient.Post('check'));
  beforeEach(() => {
    ran.length = 0;
  });

  // Each row gives the second check's behaviour, the result of the run and the names reached. A
  // rejected check makes the run resolve to false instead of rejecting, and the third check isn't
  // started after either kind of stop.
  test.each([
    ['all pass', yes, true, ['first', 'second', 'third']],
    ['one doesn’t pass', async () => false, false, ['first', 'second']],
    ['one fails', () => Promise.reject(new Error('no answer')), false, ['first', 'second']],
  ])('%s', async (_, second, passed, names) => {
    const { result } = renderHook(useChecks);
    const run = result.current([check('first', yes), check('second', second), check('third', yes)]);
    expect(await run).toBe(passed);
    expect(ran).toEqual(names);
    expect(isBusy()).toBe(false);
  });

  test.each([true, false])('interactions told beside an answer wait for the user: %s', async (accepts) => {
    const { result } = renderHook(useChecks);
    fakeService({ check: questions.besideAnswer, [TREATMENT_CHECK]: {} });
    const run = result.current([check('tells', tells), check('next', yes)]);
    // An empty act lets the pending promises settle, which brings the run as far as its question.
    // While that is open the screen isn't busy, or the user couldn't answer, and 'next' hasn't
    // begun.
    await act(async () => undefined);
    expect([ran, isBusy()]).toEqual([['tells'], false]);
    await answer(accepts);
    expect(await run).toBe(accepts);
  });

  test('a question that was put away ends its own checks, and holds back no others', async () => {
    const { result } = renderHook(useChecks);
    fakeService({ check: questions.besideAnswer, [TREATMENT_CHECK]: {} });
    // This question gets no answer. Starting the second run is what settles the first one with
    // false, so 'never' is missing from `ran`.
    const first = result.current([check('tells', tells), check('never', yes)]);
    await act(async () => undefined);
    expect(await result.current([check('first', yes), check('second', yes)])).toBe(true);
    expect([await first, ran]).toEqual([false, ['tells', 'first', 'second']]);
  });

  test('an answer that comes after a newer run, or after the screen was left, carries nothing on', async () => {
    const { result, unmount } = renderHook(useChecks);
    // Both answers are held open, to be given after the run that asked for them has lost its
    // claim.
    const [slow, left] = [later<boolean>(), later<boolean>()];
    const first = result.current([check('first', () => slow.promise), check('never', yes)]);
    await act(async () => undefined);
    const second = result.current([check('second', () => left.promise), check('never', yes)]);
    // The first check passes, but a second run has started meanwhile: the first run ends with
    // false, and busy stays true because the second is still waiting.
    await act(async () => slow.settle(true));
    expect(await first).toBe(false);
    expect(isBusy()).toBe(true);
    // Leaving the screen lifts the busy state at once, without waiting for the answer; when that
    // comes as true, it still counts as false.
    act(unmount);
    expect(isBusy()).toBe(false);
    left.settle(true);
    expect(await second).toBe(false);
    expect(ran).toEqual(['first', 'second']);
  });
});

/**
 * The 7 and the 4 in both paths are the referralId and the ownMedicineId that the tests hand to
 * substanceChecks.
 */
const ALLERGY = 'stock/get/checkAllergyCausativeSubstance/7/-1/4';
const MILK = 'stock/get/checkMilkCausativeSubstance/7/-1/4';
const finding = 'Hasta Anamnezinde alerji';
/**
 * A question travels inside an error message, as JSON behind a fixed opening. The <br> in it must
 * be gone when the user reads it: "Emin misiniz?".
 */
const question = 'Soruya Cevap Veriniz => {"messageType":"QUESTION_YES_NO","message":"Emin<br> misiniz?"}';
const refusal = (errorMessage: string, errorCode?: string) => new Refusal({ errorMessage, errorCode });

// `yes` is the answer given to whatever is asked, and `said` holds the expected words in order. A
// finding that forbids the order fails even with a yes, while a check that couldn't be made may be
// passed over by the user.
test.each<[string, path: string, reply: unknown, yes: boolean, passed: boolean, said: string[]]>([
  ['nothing was found', MILK, { success: true }, true, true, []],
  ['the service says neither', MILK, { success: false }, true, false, ['İşlem gerçekleştirilemedi']],
  ['a finding is accepted', ALLERGY, refusal(finding), true, true, [finding]],
  ['a finding is not accepted', ALLERGY, refusal(finding), false, false, [finding]],
  [
    'a finding forbids the order',
    MILK,
    refusal('0 - sut etkileşim tanımlarından'),
    true,
    false,
    ['0 - sut etkileşim tanımlarından'],
  ],
  ['the service asks back', ALLERGY, refusal(question, 'CORE-00115'), true, true, ['Emin misiniz?']],
  [
    'it wasn’t made',
    ALLERGY,
    refusal('Zaman aşımı'),
    true,
    true,
    ['Alerji kontrolü yapılamadı. Zaman aşımı\nYine de devam etmek istiyor musunuz?'],
  ],
  ['nobody answers', MILK, undefined, true, false, ['Beklenmeyen bir hata oluştu']],
])('the check of a substance when %s', async (_, path, reply, yes, passed, words) => {
  // The row's reply stands last and so replaces one of the two successes; the other check passes
  // and adds no words.
  fakeService({ [ALLERGY]: { success: true }, [MILK]: { success: true }, [path]: reply });
  const said: string[] = [];
  const checks = substanceChecks(
    { referralId: async () => 7, ownMedicineId: 4 },
    {
      // Questions and notices go to the same list, so the words show what was said but not by
      // which of the two.
      ask: async (text) => {
        said.push(text);
        return yes;
      },
      tell: (text) => void said.push(text),
    },
  );
  // A dialog left open by an earlier row would otherwise be read as this row's words.
  closeDialog();
  const { result } = renderHook(useChecks);
  expect(await result.current(checks)).toBe(passed);
  // Some words reach the user through the store's dialog instead of `ask` or `tell`; both sources
  // are put together for the comparison.
  const dialog = store.getState().appState.alertDialog?.Description;
  expect([...(dialog ? [dialog] : []), ...said]).toEqual(words);
});

// Three requests go out before the first is answered, but their results are heard one by one. The
// allergy answer is held back, while the detail has a refusal ready that nobody may see yet.
test.each([true, false])('what is asked together is told in turn, and not after a no: %s', async (yes) => {
  const allergy = later<unknown>();
  const { sent } = fakeService({
    [ALLERGY]: allergy.promise,
    [MILK]: { success: true },
    detail: refusal('İlaç detayı okunamadı'),
  });
  closeDialog();
  const told = () => store.getState().appState.alertDialog?.Description;
  // Fails if the detail's refusal has already been shown by the time the allergy question is put.
  const ask = jest.fn(async () => {
    expect(told()).toBeUndefined();
    return yes;
  });
  let hearDetail: ReturnType<typeof HttpClient.GetAhead> | undefined;
  // The third argument sends a request along with the checks; what GetAhead returns is called
  // later, to hear the answer.
  const checks = substanceChecks({ referralId: async () => 7, ownMedicineId: 4 }, { ask, tell: ask }, () => {
    hearDetail = HttpClient.GetAhead('detail');
  });
  const { result } = renderHook(useChecks);
  const run = result.current([...checks, async () => Boolean(await hearDetail?.())]);
  await act(async () => undefined);
  expect(sent.map(({ path }) => path)).toEqual([ALLERGY, MILK, 'detail']);
  allergy.settle(refusal(finding));
  // False in both cases: after a no the run stops at the finding, after a yes it goes on to the
  // refused detail. Only the yes lets that refusal be told.
  expect(await run).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(told()).toBe(yes ? 'İlaç detayı okunamadı' : undefined);
});

test('a plan that is answered without data demands no duration', async () => {
  // The path ends in the first argument and the drug's stokId, so 3 and 4; the row's own id, 1,
  // isn't part of it.
  fakeService({ 'stock/get/orderIcinEkstraBilgi/3/4': { success: false } });
  expect(await planDemandsDuration(3, { id: 1, stokId: 4 })).toBe(false);
});

// One dialog is open at a time. A notice that replaces the question settles it with false, so its
// caller isn't left waiting; a message that is merely added leaves the question and its buttons
// working.
test('a message that takes the place of the stock question counts as a no; a note that joins it doesn’t', async () => {
  const replaced = askAsService('Bugün order edilmiş.');
  notice('Uyarı', 'Ödeme koşulu');
  expect(await replaced).toBe(false);

  const joined = askAsService('Bugün order edilmiş.');
  // Timers are faked only around showMessages, so its wait passes at once and the promise below is
  // awaited with real ones.
  jest.useFakeTimers();
  showMessages({ messages: [{ messageType: 'INFO', message: 'Ödeme koşulu' }] }, {});
  jest.advanceTimersByTime(300);
  jest.useRealTimers();
  const dialog = store.getState().appState.alertDialog;
  expect(dialog?.Description).toBe('Bugün order edilmiş.\nÖdeme koşulu');
  dialog?.Buttons?.[0]?.onPress?.();
  expect(await joined).toBe(true);
});
