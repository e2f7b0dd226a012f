import { useRef } from 'react';
import { type LoadOptions, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';

interface Asked<Question, Answer> {
  question: Question;
  found: Answer;
}

interface AskOptions<Question, Answer> extends Pick<LoadOptions, 'inPlace'> {
  /** What was found for others is gone. */
  keys?: readonly unknown[];
  /** What to say of an answer that brings nothing. The one before it then stays on view. */
  nothing?: (found: Answer, question: Question) => string | false;
}

/**
 * A list that the user asks for, each time with what the screen holds at that moment. When a question fails, `ask` resolves
 * with nothing, and the answer to another one goes: its rows would pass for what was asked for.
 */
export function useAsked<Question, Answer>(
  load: (question: Question) => Promise<Answer>,
  { keys = [], nothing, inPlace }: AskOptions<Question, Answer> = {},
) {
  const last = useRef<Question>(undefined);
  const answer = useRef<Answer>(undefined);
  const {
    data: onView,
    round,
    loading,
    failure,
    reload,
  } = useLoad(
    async (): Promise<Asked<Question, Answer>> => {
      const question = last.current as Question;
      answer.current = undefined;
      const next = { question, found: await load(question) };
      const isNewest = last.current === question;
      // Asked once more, the list on view has come to hold nothing by now.
      const missed = question !== onView?.question && nothing?.(next.found, question);
      if (missed && isNewest) notice('Uyarı', missed);
      const shown = (missed && onView) || next;
      if (isNewest) answer.current = shown.found;
      return shown;
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
    keys,
    { overlay: true, onDemand: true, inPlace },
  );
  const ask = async (question: Question) => {
    last.current = question;
    await reload();
    return answer.current;
  };
  const isOther =
    failure !== undefined && !inPlace && JSON.stringify(onView?.question) !== JSON.stringify(last.current);
  const asked = isOther ? last.current : onView?.question;
  return {
    data: isOther ? undefined : onView?.found,
    /** What `data` answers, or what has failed. */
    asked,
    round,
    loading,
    failure,
    ask,
    /** Reads anew what is on view, whatever has been chosen since, or what is on its way. */
    again: () => ask((loading ? undefined : asked) ?? (last.current as Question)),
    /** Puts the question that has failed once more. */
    retry: () => ask(last.current as Question),
  };
}
