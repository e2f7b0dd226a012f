import { TrueFalseQuestionView } from '@/components/widgets/inputs/TrueFalseQuestionView';
import { type ControlProps, idOf, isEmpty } from '../inputs';

interface QuestionOptions {
  /** Stands below the question: what is really asked. */
  explanation?: string;
  /** The words on the buttons. */
  yes?: string;
  no?: string;
}

/** Yes or no: holds 1 or 0, and nothing while nobody has answered. */
export function QuestionControl({ field, title, value, write, readOnly }: ControlProps<QuestionOptions>) {
  const held = idOf(value);
  return (
    <TrueFalseQuestionView
      question={title}
      explanation={field.explanation}
      noneAnswer={isEmpty(held)}
      isAnswerTrue={Number(held) === 1}
      onSelectTrue={() => write(1)}
      onSelectFalse={() => write(0)}
      yesButtonText={field.yes}
      noButtonText={field.no}
      disabled={readOnly}
    />
  );
}
