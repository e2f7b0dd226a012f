import { useEffect } from 'react';
import type { FormState } from '@/components/engines/form/useFormState';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';
import { DynamicFieldType, drawingList, type FormField } from './definition';
import type { FormPatient } from './patient';

/** The text fields whose value the service works out itself. */
export const sqlInputs = (fields: readonly FormField[]) =>
  drawingList(fields).flatMap((line) =>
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

/** Fills each of them as its value arrives. */
export function useSqlInputs(fields: readonly FormField[], patient: FormPatient, form: FormState) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each query runs once, when the form opens
  useEffect(() => {
    let open = true;
    const fill = async (question: FormField) => {
      const value = await askValue(question, patient);
      if (open) form.fill({ [question.alan]: value ?? null });
    };
    // A failure has been told; the field keeps what it holds.
    for (const question of sqlInputs(fields)) fill(question).catch(() => undefined);
    return () => {
      open = false;
    };
  }, []);
}
