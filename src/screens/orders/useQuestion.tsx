import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { DialogModal } from '@/components/widgets/layers/DialogModal';

interface Question {
  title?: string;
  text: string;
  buttons: { text: string; onPress: () => void }[];
}

export interface Asking {
  /** Resolves with whether the answer was "Evet". */
  ask(text: string, title?: string): Promise<boolean>;
  /** A finding that lets nobody go on. */
  tell(text: string): void;
}

/** Questions of one screen, shown while it is. Whoever waits for an answer goes on with this one only. */
export function useQuestion(): Asking & { dialog: ReactElement; withdraw(): void } {
  const [question, setQuestion] = useState<Question>();
  const onTop = useIsFocused();
  const button = (text: string, then?: () => void) => ({
    text,
    onPress: () => {
      setQuestion(undefined);
      then?.();
    },
  });
  return {
    ask: (text, title = 'Uyarı') =>
      new Promise((answer) => {
        setQuestion({
          title,
          text,
          buttons: [button('Hayır', () => answer(false)), button('Evet', () => answer(true))],
        });
      }),
    tell: (text) => setQuestion({ title: 'Uyarı', text, buttons: [button('Tamam')] }),
    /** The question goes unanswered: whoever waits for it does nothing. */
    withdraw: () => setQuestion(undefined),
    dialog: (
      <DialogModal
        visible={onTop && question !== undefined}
        title={question?.title}
        description={question?.text}
        dialogButtons={question?.buttons}
      />
    ),
  };
}
