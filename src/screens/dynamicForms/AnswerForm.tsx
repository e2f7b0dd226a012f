import { useEffect } from 'react';
import { CustomForm } from '@/components/form/CustomForm';
import type { Inputs } from '@/components/form/inputs';
import { withSentNumbers } from '@/components/form/sending';
import { useFormState } from '@/components/form/useFormState';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { createForm, DynamicFieldType, type FormField } from './definition';
import type { FormPatient } from './patient';
import { formLines } from './questions';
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

/** The service works out the value of some questions itself. */
const queried = (fields: readonly FormField[]) =>
  createForm(fields).flatMap((line) =>
    'question' in line && line.question.tur === DynamicFieldType.text && line.question.acilirKutuSql
      ? [line.question]
      : [],
  );

const askValue = ({ acilirKutuSql }: FormField, { birimSevkId, admission }: FormPatient) =>
  dataOf(
    HttpClient.Post('dynamicScreen/get/sqlResult', {
      sorgu: acilirKutuSql,
      hastaBirimSevkId: birimSevkId,
      hastaGelisId: admission?.id,
      hastaId: admission?.hasta?.id,
    }),
  );

/** A form that the service defines, to fill in or to change. */
export function AnswerForm({ fields, answers, patient, editing = false, onSave, onDelete }: AnswerFormProps) {
  const variant = useVariant();
  const form = useFormState(() => answers);
  const lines = formLines(fields, { editing, variant, subject: patient.subject });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each query runs once, when the form opens
  useEffect(() => {
    let open = true;
    const fill = async (question: FormField) => {
      const value = await askValue(question, patient);
      if (open) form.fill({ [question.alan]: value });
    };
    // A failure has been told; the field keeps what it holds.
    for (const question of queried(fields)) fill(question).catch(() => undefined);
    return () => {
      open = false;
    };
  }, []);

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
