import { useInFront } from '@/core/navigation/screen';
import { type Answer, errorBody } from '@/core/service/envelope';
import { isAnswerLost, tellFailure } from '@/core/service/failures';
import { accepted, loadedId, saveInSteps } from '@/core/service/save';
import { sendCheck } from './guide';
import { type Checked, TREATMENT_CHECK } from './question';

interface Allowance {
  answer: Answer<unknown>;
  /** It took the user's yes to a question about interactions. */
  confirmed: boolean;
}

interface CheckSteps {
  /** Runs once at most, as a step of a change: the screen is covered until it ends. */
  allowed: (allowance: Allowance) => void | Promise<void>;
  /** After a refusal with a reason, also of the user's yes to a question. The user has been told. */
  refused?: (failure: unknown) => void;
}

/**
 * Asks the service whether these doses may be given now; without doses, whether their packs may be read. It is a step
 * of `saveInSteps`. A question about interactions ends that step, also one beside a good answer: the user's yes to it
 * takes the same steps up again, with the doses of this check, once the service has accepted the yes. After every refusal
 * `reload` reads the doses anew: a colleague may have given them, or a physician have stopped the order.
 */
export function useTreatmentCheck(reload?: () => unknown) {
  const inFront = useInFront();
  return async (doseIds: readonly number[] | undefined, { allowed, refused }: CheckSteps): Promise<void> => {
    const follow = async ({ answer, failure, question }: Checked, confirmed: boolean): Promise<void> => {
      if (question) {
        void question.confirmed.then(
          (yes) => yes && saveInSteps(async () => follow(await yes.repeated, true)),
        );
        return;
      }
      if (!inFront()) return;
      const passed = answer && (await accepted(Promise.resolve(answer)).catch(() => undefined));
      if (passed) return allowed({ answer: passed, confirmed });
      if (failure) tellFailure(failure);
      if (!isAnswerLost(failure)) void reload?.();
      const { errorCode, errorMessage } = errorBody(failure);
      // Where the service hasn't answered, it has warned of nothing.
      if (errorCode || errorMessage) refused?.(failure);
    };
    const body = doseIds && {
      eorderPlanDetayList: doseIds.map((id) => ({ id: loadedId(id) })),
      islemTipi: 5,
    };
    await follow(await sendCheck(TREATMENT_CHECK, body), false);
  };
}
