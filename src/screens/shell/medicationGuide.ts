import { TREATMENT_CHECK } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import {
  setLastMedicationGuideAnswer,
  setMedicationGuideSendApply,
  setMedicationGuideVisible,
} from '@/core/state/appState';
import { store } from '@/core/state/store';

const interactionNames: Record<number, string> = {
  1: 'İlaç Uyarısı',
  2: 'İlaç Etkileşimi',
  3: 'Icd Tanı Etkileşimi',
  4: 'Besin Etkileşimi',
  5: 'Bulgu Etkileşimi',
  6: 'Hasta Özelliği Etkileşimi',
  7: 'En Yüksek Doz Bilgisi',
};

/** The name of an interaction type. */
export const etkilesimTuru = (type: number | string | undefined): string =>
  interactionNames[Number(type)] ?? 'Etkileşim Uyarıları';

/**
 * Answers the open question of the guide by repeating the treatment check with the answer in a header. The header
 * stays on the client until that check ends, because the saving of a patient's own medicines relies on it.
 * Only the first answer to a question counts.
 */
export async function answerGuide(yes: boolean): Promise<void> {
  const { medicationGuideVisible, medicationPostData } = store.getState().appState;
  if (!medicationGuideVisible) return;

  HttpClient.setAnswerVademecumEtkilesimWarningClient(yes ? '1' : '0');
  const check = HttpClient.Post(TREATMENT_CHECK, medicationPostData ? JSON.parse(medicationPostData) : {});
  store.dispatch(setMedicationGuideVisible(false));
  if (yes) store.dispatch(setLastMedicationGuideAnswer(true));
  try {
    const { data } = await check;
    const asksAgain = store.getState().appState.medicationGuideVisible;
    if (yes && data?.success !== false && !asksAgain) store.dispatch(setMedicationGuideSendApply(true));
  } catch {
    // The user has been told, and the waiting screen doesn't go on.
  } finally {
    HttpClient.removeAnswerVademecumEtkilesimWarningClient();
  }
}
