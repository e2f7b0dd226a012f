import axios, { type AxiosRequestConfig } from 'axios';
import { signOut } from '@/core/session/signOut';
import {
  type MedicationGuideItem,
  setAlertDialog,
  setLoadingStatus,
  setMedicationData,
  setMedicationGuideData,
  setMedicationGuideVisible,
  setMedicationInputKey,
  setMedicationPostData,
  setSocketMessageId,
} from '@/core/state/appState';
import { ask, closeDialog, notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { errorBody, type ServerMessage } from './envelope';

/** Asks whether planned doses may be given now. */
export const TREATMENT_CHECK = 'stock/get/eOrderTreatmentApplyCheck';

const STOCK_CHECK = 'checkStockInput/';
const QUESTION_PREFIX = 'Soruya Cevap Veriniz => ';
const PAGE_MARK = '<!DOCTYPE html PUBLIC';
const NO_IMAGE = 'Bu isteme ait Pacs görüntüsü bulunamadı';
const QUIET_FRAGMENTS = ['Hasta Anamnezinde', 'sut etkileşim tanımlarından'];

const { dispatch } = store;

/**
 * The guide answers a question by repeating the check that raised it, so the question brings its check along. One
 * that another request raised brings none: a check of earlier doses must never be confirmed in its place.
 */
function openGuide(
  { url, data }: AxiosRequestConfig,
  messageId: string | number,
  content: { list: MedicationGuideItem[] } | { page: string },
) {
  dispatch(setMedicationPostData(url?.endsWith(TREATMENT_CHECK) ? JSON.stringify(data) : ''));
  dispatch(setSocketMessageId(messageId));
  if ('page' in content) {
    dispatch(setMedicationData(content.page));
  } else {
    dispatch(setMedicationGuideData(content.list));
    dispatch(setMedicationData(''));
  }
  dispatch(setMedicationGuideVisible(true));
}

function readList(text: string): MedicationGuideItem[] {
  const list: unknown = JSON.parse(text).data;
  if (!Array.isArray(list)) throw new Error('No list of interactions');
  return list;
}

/**
 * Passes the messages of a successful answer on to the user. Whatever they hold, the answer itself stands:
 * a message that can't be read must not make a finished save look like a failed one.
 */
export function showMessages(body: unknown, request: AxiosRequestConfig): void {
  const messages = (body as { messages?: ServerMessage[] } | null | undefined)?.messages;
  if (!Array.isArray(messages)) return;

  const notices = messages.filter((entry) => entry?.messageType === 'INFO').map((entry) => entry.message);
  if (notices.length > 0) {
    setTimeout(
      () =>
        dispatch(
          setAlertDialog({
            ErrorTitle: 'Uyarı',
            Description: notices.join('\n'),
            Buttons: [{ Text: 'Tamam', Type: 'Ok', onPress: closeDialog }],
          }),
        ),
      request.url?.includes(STOCK_CHECK) ? 1500 : 300,
    );
  }

  for (const entry of messages) {
    if (entry?.messageType !== 'INPUT') continue;
    try {
      openGuide(request, entry.messageId ?? '', { list: readList(entry.message) });
    } catch {
      // A question that nobody sees would let a dose pass: it is shown as it came.
      openGuide(request, entry.messageId ?? '', { page: entry.message });
    }
  }
}

interface ServiceQuestion {
  messageType?: string;
  message?: string;
  inputKey?: string;
}

function askQuestion(errorMessage: string, request: AxiosRequestConfig): void {
  const question: ServiceQuestion = JSON.parse(errorMessage.replace(QUESTION_PREFIX, ''));
  const message = String(question.message ?? '');
  if (question.messageType !== 'QUESTION_YES_NO') {
    const key = String(JSON.parse(question.inputKey ?? '').key);
    const content = message.includes(PAGE_MARK) ? { page: message } : { list: readList(message) };
    dispatch(setMedicationInputKey(key));
    openGuide(request, '0', content);
    return;
  }
  // The stock entry screen reads this question from the failure and asks it itself.
  if (request.url?.includes(STOCK_CHECK)) return;
  dispatch(setLoadingStatus(false));
  dispatch(setSocketMessageId('0'));
  ask('Dikkat', message.replaceAll('<br>', ''), [{ text: 'Evet' }, { text: 'Hayır', type: 'Cancel' }], false);
}

/** Tells the user why a request failed, or asks what the service wants to know. */
export function reportFailure(failure: unknown, request: AxiosRequestConfig): void {
  if (axios.isCancel(failure)) return;
  const { errorCode, errorMessage, errorTitle } = errorBody(failure);
  const show = () => notice(errorTitle ?? '', errorMessage ?? '');

  switch (errorCode) {
    case 'CORE-00118': // The sign-in screen asks for the default doctor.
      return;
    case 'CORE-00012':
      ask(
        'Uyarı',
        'Kullanıcı süreniz doldu. Tekrar giriş yapınız.',
        [{ text: 'Tamam', onPress: signOut }],
        false,
      );
      return;
    case 'CORE-00079':
      console.warn(errorMessage);
      return;
    case 'CORE-00115':
      try {
        askQuestion(errorMessage ?? '', request);
      } catch {
        console.warn('The service asked a question that cannot be read');
      }
      return;
    case 'CORE-00001':
      setTimeout(show, 500);
      return;
  }

  if (!errorCode && !errorMessage) {
    notice('Hata', 'Beklenmeyen bir hata oluştu');
    return;
  }
  const quiet =
    errorCode === 'CORE-00013' ||
    errorMessage === NO_IMAGE ||
    QUIET_FRAGMENTS.some((fragment) => errorMessage?.includes(fragment));
  if (quiet) return;
  show();
  if (errorCode === 'EX05') signOut();
}
