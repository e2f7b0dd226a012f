import { useEffect } from 'react';
import { useInFront } from '@/core/navigation/screen';
import { TREATMENT_CHECK } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import { accepted } from '@/core/service/save';
import { setMedicationGuideSendApply } from '@/core/state/appState';
import { store, useAppSelector } from '@/core/state/store';

const checkOf = (doseIds: readonly number[]) => ({
  eorderPlanDetayList: doseIds.map((id) => ({ id })),
  islemTipi: 5,
});

/**
 * Asks the service whether these doses may be given now; without doses, whether their packs may be read. What was
 * answered to an earlier question counts for neither.
 */
export function checkTreatment(doseIds?: readonly number[]) {
  HttpClient.removeAnswerVademecumEtkilesimWarningClient();
  store.dispatch(setMedicationGuideSendApply(false));
  return accepted(HttpClient.Post(TREATMENT_CHECK, doseIds && checkOf(doseIds)));
}

/** Also a check that went well can bring a question about interactions. Until it is answered, nothing is given. */
export const isQuestionOpen = () => store.getState().appState.medicationGuideVisible;

/**
 * Goes on when the user has confirmed the interactions of exactly these doses. A yes to the question of another
 * screen, patient or choice of doses is passed over.
 */
export function useConfirmedCheck(doseIds: readonly number[], goOn: () => void): void {
  const inFront = useInFront();
  const confirmed = useAppSelector((state) => state.appState.medicationGuideSendApply);
  useEffect(() => {
    if (!confirmed || !inFront()) return;
    const { medicationPostData } = store.getState().appState;
    store.dispatch(setMedicationGuideSendApply(false));
    if (doseIds.length > 0 && medicationPostData === JSON.stringify(checkOf(doseIds))) goOn();
  }, [confirmed]);
}
