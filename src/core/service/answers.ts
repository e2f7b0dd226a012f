import axios, { type AxiosRequestConfig } from 'axios';
import { signOut } from '@/core/session/signOut';
import {
  type MedicationGuideItem,
  type MedicationGuideState,
  setAlertDialog,
  setSocketMessageId,
} from '@/core/state/appState';
import { ask, notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { raiseQuestion, TREATMENT_CHECK } from '@/core/treatment/question';
import { errorBody, type ServerMessage } from './envelope';
import { NOT_DONE, noticeFailure, noticeUnexpected, noticeUnread } from './failures';

const STOCK_CHECK = 'checkStockInput/';
const QUESTION_PREFIX = 'Soruya Cevap Veriniz => ';
const PAGE_MARK = '<!DOCTYPE html PUBLIC';
const NO_IMAGE = 'Bu isteme ait Pacs görüntüsü bulunamadı';
const FINDINGS = ['Hasta Anamnezinde', 'sut etkileşim tanımlarından'];
/** The screens of orders put these answers to the user themselves, and go on with a yes. */
const SUBSTANCE_CHECK = /\/check\w+CausativeSubstance\//;

const { dispatch } = store;

/**
 * The guide answers a question by repeating the check that raised it, so the question brings its check along. One
 * that another request raised brings none: a check of earlier doses must never be confirmed in its place.
 */
function openGuide(source: object, { url, data }: AxiosRequestConfig, shown: Partial<MedicationGuideState>) {
  const medicationPostData = url?.endsWith(TREATMENT_CHECK) ? JSON.stringify(data) : '';
  // Beside what was recorded a question holds nothing back; beside the answer of a check it does.
  const holdsBack = Boolean(shown.medicationInputKey) || /check/i.test(url ?? '');
  raiseQuestion(source, { ...shown, medicationPostData, holdsBack });
}

function readList(text: string): MedicationGuideItem[] {
  const list: unknown = JSON.parse(text).data;
  if (!Array.isArray(list)) throw new Error('No list of interactions');
  return list;
}

function contentOf(text: string): Partial<MedicationGuideState> {
  try {
    return { medicationGuideData: readList(text) };
  } catch {
    // A question that nobody sees would let a dose pass: it is shown as it came.
    return { medicationData: text };
  }
}

/** A note never hides another dialog, which may hold a verdict or a question: it joins that one. */
export function tellNotes(notes: readonly string[]) {
  const open = store.getState().appState.alertDialog;
  if (!open || open.isDynamicForm) return notice('Uyarı', notes.join('\n'));
  const { Description = '' } = open;
  const further = notes.filter((note) => !Description.includes(note));
  dispatch(setAlertDialog({ ...open, Description: [Description, ...further].filter(Boolean).join('\n') }));
}

/** Notes of good answers, by the answer's body, and the timer of the dialog that tells them. */
const notesOf = new WeakMap<object, { notes: string[]; dialog: ReturnType<typeof setTimeout> }>();

/**
 * What the service has noted beside a good answer, for a caller who tells of its success in a dialog of its own, which
 * would take the place of theirs.
 */
export function takeNotes({ data }: { data: unknown }): string[] {
  const { notes = [], dialog } = notesOf.get(Object(data)) ?? {};
  clearTimeout(dialog);
  return notes;
}

/**
 * Passes the messages of a successful answer on to the user. Whatever they hold, the answer itself stands:
 * a message that can't be read must not make a finished save look like a failed one.
 */
export function showMessages(body: unknown, request: AxiosRequestConfig): void {
  const messages = (body as { messages?: ServerMessage[] } | null | undefined)?.messages;
  if (!Array.isArray(messages)) return;

  const notes = messages
    .filter((entry) => entry?.messageType === 'INFO' && entry.message)
    .map((entry) => entry.message);
  if (notes.length > 0) {
    const dialog = setTimeout(() => tellNotes(notes), request.url?.includes(STOCK_CHECK) ? 1500 : 300);
    notesOf.set(body as object, { notes, dialog });
  }

  const question = messages.filter((entry) => entry?.messageType === 'INPUT' && entry.message).at(-1);
  if (question)
    openGuide(body as object, request, {
      ...contentOf(question.message),
      socketMessageId: question.messageId ?? '',
    });
}

/** What the service says of an allergy or of breast milk in place of a failure. */
export const isFinding = (message = '') => FINDINGS.some((fragment) => message.includes(fragment));

interface ServiceQuestion {
  messageType?: string;
  message?: string;
  inputKey?: string;
}

const isYesNo = ({ messageType }: ServiceQuestion) => messageType === 'QUESTION_YES_NO';

function readQuestion(failure: unknown): ServiceQuestion & { message: string } {
  const { errorMessage = '' } = errorBody(failure);
  const question: ServiceQuestion = JSON.parse(errorMessage.replace(QUESTION_PREFIX, ''));
  const message = String(question.message ?? '');
  return { ...question, message: isYesNo(question) ? message.replaceAll('<br>', '') : message };
}

/** The question that the service leaves to the screen, be it that a drug was ordered today already. */
export function questionIn(failure: unknown): string | undefined {
  try {
    const question = readQuestion(failure);
    return isYesNo(question) ? question.message : undefined;
  } catch {
    return undefined;
  }
}

function askQuestion(failure: object, request: AxiosRequestConfig): void {
  const question = readQuestion(failure);
  const { message } = question;
  if (!isYesNo(question)) {
    const medicationInputKey = String(JSON.parse(question.inputKey ?? '').key);
    const content = message.includes(PAGE_MARK)
      ? { medicationData: message }
      : { medicationGuideData: readList(message) };
    openGuide(failure, request, { ...content, medicationInputKey, socketMessageId: '0' });
    return;
  }
  if (request.url?.includes(STOCK_CHECK) || SUBSTANCE_CHECK.test(request.url ?? '')) return;
  dispatch(setSocketMessageId('0'));
  // The service takes no answer to it: whoever wants the change must hear that it hasn't been made.
  const tell = () => notice('Hata', NOT_DONE);
  ask(
    'Dikkat',
    message,
    [
      { text: 'Evet', onPress: tell },
      { text: 'Hayır', type: 'Cancel' },
    ],
    false,
  );
}

/**
 * Tells the user why a request failed, or asks what the service wants to know. Returns false for what a load keeps
 * quiet about; where the user waits for an outcome, `tellFailure` says it. Of a `quiet` reading only the end of the session
 * is told, and of one that `follows` a change that the change has been recorded, too.
 */
export function reportFailure(
  failure: unknown,
  request: AxiosRequestConfig,
  { quiet = false, follows = false } = {},
): boolean {
  if (axios.isCancel(failure)) return true;
  const { errorCode = '', errorMessage, errorTitle } = errorBody(failure);
  if (quiet && !['CORE-00012', 'EX05'].includes(errorCode)) return true;
  const show = () =>
    follows ? noticeUnread(errorMessage) : noticeFailure(errorTitle ?? '', errorMessage || NOT_DONE);

  switch (errorCode) {
    case 'CORE-00118': // The sign-in screen asks for the default doctor.
      return true;
    case 'CORE-00012':
      ask(
        'Uyarı',
        'Kullanıcı süreniz doldu. Tekrar giriş yapınız.',
        [{ text: 'Tamam', onPress: signOut }],
        false,
      );
      return true;
    case 'CORE-00079':
      console.warn(errorMessage);
      return false;
    case 'CORE-00115':
      try {
        askQuestion(failure as object, request);
        return true;
      } catch {
        console.warn('The service asked a question that cannot be read');
        return false;
      }
    case 'CORE-00001':
      setTimeout(show, 500);
      return true;
  }

  if (!errorCode && !errorMessage) {
    if (follows) noticeUnread();
    else noticeUnexpected();
    return true;
  }
  const isLeftToCaller =
    errorCode === 'CORE-00013' ||
    errorMessage === NO_IMAGE ||
    isFinding(errorMessage) ||
    SUBSTANCE_CHECK.test(request.url ?? '');
  if (isLeftToCaller) return false;
  show();
  if (errorCode === 'EX05') signOut();
  return true;
}
