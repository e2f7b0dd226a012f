import { HttpClient } from '@/core/service/client';
import { covered } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { type Checked, closeQuestion, isQuestionOpen, questionOf, TREATMENT_CHECK } from './question';

/** The check that carries the newest answer to the service. */
let repeating: Promise<unknown> | undefined;

async function post<T>(path: string, body: unknown): Promise<Checked<T>> {
  try {
    const answer = await HttpClient.Post<T>(path, body);
    return { answer, question: questionOf(answer.data) };
  } catch (failure) {
    return { failure, question: questionOf(failure) };
  }
}

/**
 * Answers the open question by repeating the treatment check with the answer in a header, under a cover. The header
 * stays on the client until that check ends, because the saving of a patient's own medicines relies on it.
 * Only the first answer to a question counts.
 */
export function answerGuide(yes: boolean): void {
  if (!isQuestionOpen()) return;
  const { medicationPostData } = store.getState().appState;
  HttpClient.setAnswerVademecumEtkilesimWarningClient(yes ? '1' : '0');
  const body = medicationPostData ? JSON.parse(medicationPostData) : {};
  const repeated = covered(() =>
    post(TREATMENT_CHECK, body).finally(HttpClient.removeAnswerVademecumEtkilesimWarningClient),
  );
  repeating = repeated;
  closeQuestion(yes ? { repeated } : undefined);
}

/** Before every check: a question that was put away ends as a no, and no earlier answer travels with the new one. */
export async function endEarlierQuestion(): Promise<void> {
  answerGuide(false);
  await repeating;
  HttpClient.removeAnswerVademecumEtkilesimWarningClient();
}

/** Sends a check that the service may answer with a question about interactions. It never rejects. */
export async function sendCheck<T>(path: string, body?: unknown): Promise<Checked<T>> {
  await endEarlierQuestion();
  return post<T>(path, body);
}
