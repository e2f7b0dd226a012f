import { useMemo } from 'react';
import { CustomForm } from '@/components/engines/form/CustomForm';
import type { Inputs } from '@/components/engines/form/inputs';
import { withSentNumbers } from '@/components/engines/form/sending';
import { useFormState } from '@/components/engines/form/useFormState';
import { t } from '@/core/texts';
import type { FormField } from './definition';
import type { FormPatient } from './patient';
import { formLines } from './questions';
import { useSqlInputs } from './SqlInput';
import { useVariant } from './variants';

interface AnswerFormProps {
  fields: readonly FormField[];
  /** With what the form opens. */
  answers: Inputs;
  patient: FormPatient;
  editing?: boolean;
  onSave: (answers: Inputs) => void;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form that the service defines, to fill in or to change. */
export function AnswerForm({ fields, answers, patient, editing = false, onSave, onDelete }: AnswerFormProps) {
  const variant = useVariant();
  const form = useFormState(() => answers);
  const { hastaGelisId, hastaId } = patient.subject;
  // A field is drawn anew when it is another object.
  const lines = useMemo(
    () => formLines(fields, { editing, variant, subject: { hastaGelisId, hastaId } }),
    [fields, editing, variant, hastaGelisId, hastaId],
  );
  useSqlInputs(fields, patient, form);

  return (
    <CustomForm
      entries={lines}
      form={form}
      submitText={t('Save')}
      onSubmit={() => onSave(withSentNumbers(lines.flat(), form.inputs, form.stored))}
      onDelete={onDelete}
    />
  );
}
