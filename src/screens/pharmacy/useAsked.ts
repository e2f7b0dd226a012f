import { useRef } from 'react';
import { useLoad } from '@/core/service/useLoad';

/**
 * A list that the user asks for, each time with what the screen holds at that moment. A question that fails leaves the
 * answer before it, and `ask` resolves with nothing. What was found for other `keys` is gone.
 */
export function useAsked<Question, Answer>(
  /** What it says or clears besides is only for the newest question: others may be typed before its answer comes. */
  load: (question: Question, before: Answer | undefined, isNewest: () => boolean) => Promise<Answer>,
  keys: readonly unknown[] = [],
) {
  const question = useRef<Question>(undefined);
  const answer = useRef<Answer>(undefined);
  const { reload, ...loaded } = useLoad<Answer>(
    async () => {
      const asked = question.current as Question;
      const isNewest = () => question.current === asked;
      answer.current = undefined;
      const found = await load(asked, loaded.data, isNewest);
      if (isNewest()) answer.current = found;
      return found;
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
    keys,
    { overlay: true, onDemand: true },
  );
  /** Puts the last question once more. */
  const again = async () => {
    await reload();
    return answer.current;
  };
  const ask = (next: Question) => {
    question.current = next;
    return again();
  };
  return { ...loaded, ask, again };
}
