import axios from 'axios';
import { signOut } from '@/core/session/signOut';
import {
  type MedicationGuideItem,
  setAlertDialog,
  setLoadingStatus,
  setMedicationData,
  setMedicationGuideData,
  setMedicationGuideVisible,
  setMedicationInputKey,
  setSocketMessageId,
} from '@/core/state/appState';
import { ask, closeDialog, notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { errorBody, type ServerMessage } from './envelope';

const STOCK_CHECK = 'checkStockInput/';
const QUESTION_PREFIX = 'Soruya Cevap Veriniz => ';
const PAGE_MARK = '<!DOCTYPE html PUBLIC';
const NO_IMAGE = 'Bu isteme ait Pacs görüntüsü bulunamadı';
const QUIET_FRAGMENTS = ['Hasta Anamnezinde', 'sut etkileşim tanımlarından'];

const { dispatch } = store;

function openGuide(messageId: string | number, content: { list: MedicationGuideItem[] } | { page: string }) {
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
export function showMessages(body: unknown, url: string): void {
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
      url.includes(STOCK_CHECK) ? 1500 : 300,
    );
  }

  for (const entry of messages) {
    if (entry?.messageType !== 'INPUT') continue;
    try {
      openGuide(entry.messageId ?? '', { list: readList(entry.message) });
    } catch {
      console.warn('The service sent an interaction list that cannot be read');
    }
  }
}

interface ServiceQuestion {
  messageType?: string;
  message?: string;
  inputKey?: string;
}

function askQuestion(errorMessage: string, url: string): void {
  const question: ServiceQuestion = JSON.parse(errorMessage.replace(QUESTION_PREFIX, ''));
  const message = String(question.message ?? '');
  if (question.messageType !== 'QUESTION_YES_NO') {
    const key = String(JSON.parse(question.inputKey ?? '').key);
    const content = message.includes(PAGE_MARK) ? { page: message } : { list: readList(message) };
    dispatch(setMedicationInputKey(key));
    openGuide('0', content);
    return;
  }
  // The stock entry screen reads this question from the failure and asks it itself.
  if (url.includes(STOCK_CHECK)) return;
  dispatch(setLoadingStatus(false));
  dispatch(setSocketMessageId('0'));
  ask('Dikkat', message.replaceAll('<br>', ''), [{ text: 'Evet' }, { text: 'Hayır', type: 'Cancel' }], false);
}

/** Tells the user why a request failed, or asks what the service wants to know. */
export function reportFailure(failure: unknown, url: string): void {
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
        askQuestion(errorMessage ?? '', url);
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
