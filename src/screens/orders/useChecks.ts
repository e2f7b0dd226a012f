import { useEffect, useRef } from 'react';
import { tellFailure } from '@/core/service/failures';
import { useCover } from '@/core/state/busy';
import { endEarlierQuestion } from '@/core/treatment/guide';
import { type Question, withQuestions } from '@/core/treatment/question';

/** Asks the service, and the user where needed; resolves with whether the order may go on. */
export type Check = () => Promise<boolean>;

const allConfirmed = async (questions: Question[]) =>
  (await Promise.all(questions.map(({ confirmed }) => confirmed))).every(Boolean);

/** A check can also throw before it has asked anything: its path may lack an id. */
async function passes(check: Check): Promise<boolean> {
  try {
    return await check();
  } catch (failure) {
    tellFailure(failure);
    return false;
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
      const [passed, questions] = await withQuestions(() => passes(check));
      if (newest.current !== turn) return false;
      cover(false);
      if (!passed || !(await allConfirmed(questions)) || newest.current !== turn) return false;
    }
    return true;
  };
}
