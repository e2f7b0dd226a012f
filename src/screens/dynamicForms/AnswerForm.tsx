import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Container } from '@/components/Container';
import { FormFields } from '@/components/form/FormFields';
import type { Inputs } from '@/components/form/inputs';
import { isInOrder } from '@/components/form/sending';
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
  /** Stands below the button to save. */
  children?: ReactNode;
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
export function AnswerForm({ fields, answers, patient, editing = false, onSave, children }: AnswerFormProps) {
  const variant = useVariant();
  const form = useFormState(() => answers);
  const lines = formLines(fields, { editing, variant, subject: patient.subject });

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
    <Container useKeyboardAware>
      <FormFields lines={lines} form={form} lists={{}} />
      <Button
        type="primary"
        text={t('Save')}
        onPress={() => isInOrder(lines.flat(), form.inputs) && onSave(form.inputs)}
        style={styles.save}
      />
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({ save: { marginTop: 24, marginBottom: 12 } });
