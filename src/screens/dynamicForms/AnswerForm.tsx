import { useMemo, useRef } from 'react';
import { CustomForm } from '@/components/engines/form/CustomForm';
import type { Inputs } from '@/components/engines/form/inputs';
import { withSentNumbers } from '@/components/engines/form/sending';
import { type HeldForm, useFormState } from '@/components/engines/form/useFormState';
import { covered } from '@/core/state/busy';
import { t } from '@/core/texts';
import type { FormField } from './definition';
import type { FormPatient } from './patient';
import { formLines } from './questions';
import { useSqlInputs } from './SqlInput';
import { useVariant } from './variants';

/** The answers to save; with those that a record holds by now, the same with the user's changes. */
export type AnswersOver = (newest?: Inputs) => Inputs;

interface AnswerFormProps {
  fields: readonly FormField[];
  /** With what the form opens. */
  answers: Inputs;
  patient: FormPatient;
  editing?: boolean;
  /** `save` is given the form, too. */
  onSave: (answers: AnswersOver, form: HeldForm) => void;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form that the service defines, to fill in or to change. */
export function AnswerForm({ fields, answers, patient, editing = false, onSave, onDelete }: AnswerFormProps) {
  const variant = useVariant();
  const form = useFormState(() => answers);
  const { hastaGelisId, hastaId } = patient.subject;
  const opened = useRef(answers).current;
  // A field is drawn anew when it is another object.
  const lines = useMemo(
    () => formLines(fields, { editing, variant, subject: { hastaGelisId, hastaId }, answers: opened }),
    [fields, editing, variant, hastaGelisId, hastaId, opened],
  );
  const worksOut = useSqlInputs(fields, patient, form, editing);

  const held = useRef(form);
  held.current = form;
  const submit = async () => {
    // No record goes without what the service is still working out for it.
    await covered(worksOut);
    const { inputs, stored, over } = held.current;
    onSave(
      (newest) =>
        withSentNumbers(lines.flat(), newest ? over(newest, lines.flat()) : inputs, newest ?? stored),
      held.current,
    );
  };

  return (
    <CustomForm
      entries={lines}
      form={form}
      steady
      submitText={t('Save')}
      onSubmit={() => void submit()}
      onDelete={onDelete}
    />
  );
}
