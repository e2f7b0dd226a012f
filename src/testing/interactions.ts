import { act } from '@testing-library/react-native';
import { answerGuide } from '@/core/treatment/guide';
import { Refusal, type SentRequest } from './fakeService';

/** The service's questions about drug interactions, for `fakeService`. */

export const ANSWER_HEADER = 'answer-vademecumetkilesimwarning';

const LIST = '{"data":[{"ilac":"VARFARİN","etkilesimTuru":2}]}';

const refusalWith = (message: string) =>
  new Refusal({
    errorCode: 'CORE-00115',
    errorMessage: `Soruya Cevap Veriniz => ${JSON.stringify({ messageType: 'GUIDE', inputKey: '{"key":"k"}', message })}`,
  });

export const questions = {
  besideAnswer: { success: true, data: [], messages: [{ messageType: 'INPUT', message: LIST }] },
  asFailure: refusalWith(LIST),
  asPage: refusalWith('<!DOCTYPE html PUBLIC><p>Uyarı</p>'),
};

/** A treatment check that asks each time that it comes without an answer. */
export const asking =
  (question: unknown, answered: unknown = { success: true }) =>
  ({ headers }: SentRequest) =>
    headers[ANSWER_HEADER] ? answered : question;

/** As the guide's buttons do. */
export const answer = (yes: boolean) => act(async () => answerGuide(yes));
