import { useEffect, useRef } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { Told, tellFailure } from '@/core/service/failures';
import { noticeRefusal } from '@/core/service/save';
import { useCover } from '@/core/state/busy';
import { endEarlierQuestion } from '@/core/treatment/guide';
import { type Question, withQuestions } from '@/core/treatment/question';

/**
 * Asks the service, and the user where needed; resolves with whether the order may go on. A "no" without a reason is told
 * for it; a check that has told the reason itself ends with `refuse`, and one that the user has said no to with `agreed`.
 */
export type Check = () => Promise<boolean>;

export function refuse(reason: string, title = 'Hata'): never {
  nativeAlert(title, reason);
  throw new Told(reason);
}

export async function agreed(answer: Promise<boolean>): Promise<true> {
  if (await answer) return true;
  throw new Told('The user has said no');
}

const allConfirmed = async (questions: Question[]) =>
  (await Promise.all(questions.map(({ confirmed }) => confirmed))).every(Boolean);

/** Nothing when the check passes, otherwise what tells the user that it doesn't: no press ends without a word. */
async function wordOf(check: Check): Promise<(() => void) | undefined> {
  try {
    return (await check()) ? undefined : () => noticeRefusal();
  } catch (failure) {
    return () => tellFailure(failure);
  }
}

/**
 * Runs checks one after the other. The first that doesn't pass, or fails, ends them. So does a newer run, and so does
 * leaving the screen: an answer never carries on for an order that it wasn't asked for. Interactions that a check
 * brings beside its answer wait for the user's yes to them.
 */
export function useChecks() {
  const newest = useRef(0);
  const cover = useCover();
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );
  return async (checks: readonly Check[]): Promise<boolean> => {
    newest.current += 1;
    const turn = newest.current;
    for (const check of checks) {
      await endEarlierQuestion();
      if (newest.current !== turn) return false;
      cover(true);
      const [sayWhyNot, questions] = await withQuestions(() => wordOf(check));
      if (newest.current !== turn) return false;
      cover(false);
      sayWhyNot?.();
      if (sayWhyNot || !(await allConfirmed(questions)) || newest.current !== turn) return false;
    }
    return true;
  };
}
