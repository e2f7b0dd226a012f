import { notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { questionOf } from '@/core/treatment/question';
import { errorBody } from './envelope';

/** Ends what is under way after the user has been told why, or has said no. */
export class Told extends Error {}

/** A read has brought no record where there must be one. */
export class NoRecord extends Error {}

const told = new WeakSet<object>();
const unanswered = new WeakSet<object>();

/** For the service client. `isLost`: a change may have been made without an answer. */
export function noteFailure(
  failure: unknown,
  { isTold, isLost }: { isTold: boolean; isLost: boolean },
): void {
  if (isTold) told.add(Object(failure));
  if (isLost) unanswered.add(Object(failure));
}

/** A request that only reads has saved nothing, whatever became of its answer. */
export const reading = <T>(request: Promise<T>): Promise<T> =>
  request.catch((failure) => {
    unanswered.delete(Object(failure));
    throw failure;
  });

/** Whether a request went out and no answer of the service came. */
export const isAnswerLost = (failure: unknown) => unanswered.has(Object(failure));

/** Says only that nothing was done, where nobody knows why. */
export const NOT_DONE = 'İşlem gerçekleştirilemedi';

const ANSWER_LOST =
  'Yanıt alınamadı, işlem kaydedilmiş olabilir. Tekrar denemeden önce listeyi kontrol ediniz.';

export const noticeAnswerLost = (hint = '') => notice('Uyarı', `${ANSWER_LOST}\n${hint}`.trim());

const RECORDED = 'İşlem kaydedildi, ancak liste okunamadı.';

/**
 * What has become of a change stays until it has been read. The reload after it may fail, above all where an answer has
 * got lost, and would pass for the end of the change.
 */
export function noticeFailure(title: string, text: string): void {
  const { IsSuccess, Description = '' } = store.getState().appState.alertDialog ?? {};
  const isVerdict = IsSuccess || [ANSWER_LOST, RECORDED].some((verdict) => Description.includes(verdict));
  if (!isVerdict) notice(title, text);
}

/** Screens read anew at once after a change. Nobody has opened anything else by then. */
const AT_ONCE = 500;
let recordedAt: number | undefined;

/** Whether the newest change went through, and only its list tells of that. */
export const noteRecorded = (isUntold: boolean) => {
  recordedAt = isUntold ? Date.now() : undefined;
};

/** Whether a reading that begins now is the first one after such a change. */
export const followsRecorded = () => recordedAt !== undefined && Date.now() - recordedAt < AT_ONCE;

/** The failure of that reading would pass for the end of the change. */
export const noticeUnread = (reason = '') => noticeFailure('Uyarı', `${RECORDED}\n${reason}`.trim());

export const noticeUnexpected = () => noticeFailure('Hata', 'Beklenmeyen bir hata oluştu');

/** For a `catch` around what a press has started: no button ends without a word, and nothing is said twice. */
export function tellFailure(failure: unknown): void {
  // A yes to the question that came in place of the change doesn't make it.
  void questionOf(failure)?.confirmed.then((yes) => yes && notice('Hata', NOT_DONE));
  if (failure instanceof Told || told.has(Object(failure))) return;
  if (failure instanceof NoRecord) {
    notice('Uyarı', 'Kayıt bulunamadı. Lütfen listeyi kontrol ediniz.');
    return;
  }
  const { errorTitle = 'Hata', errorMessage } = errorBody(failure);
  if (errorMessage) {
    notice(errorTitle, errorMessage);
    return;
  }
  console.warn(failure);
  noticeUnexpected();
}
