import { setLastMedicationGuideAnswer } from '@/core/state/appState';
import { store } from '@/core/state/store';

const guide = () => store.getState().appState;
const forgetAnswer = () => store.dispatch(setLastMedicationGuideAnswer(null));

/** Interactions that came beside an answer are on view in the guide: the user decides whether to go on. */
export async function interactionsAccepted(): Promise<boolean> {
  if (!guide().medicationGuideVisible) return true;
  // An earlier yes is none to this question.
  forgetAnswer();
  await new Promise<void>((closed) => {
    const stop = store.subscribe(() => {
      if (guide().medicationGuideVisible) return;
      stop();
      closed();
    });
  });
  const accepted = guide().lastMedicationGuideAnswer === true;
  forgetAnswer();
  return accepted;
}
