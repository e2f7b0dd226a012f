import { useEffect, useRef } from 'react';
import { isEmpty } from '@/components/engines/form/inputs';
import type { HeldForm } from '@/components/engines/form/useFormState';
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

/**
 * Fills each of them as its value arrives; the function that it returns waits until all have ended. A saved record keeps what
 * was worked out then: the present bed or haemoglobin is not the one of that time.
 */
export function useSqlInputs(
  fields: readonly FormField[],
  patient: FormPatient,
  form: HeldForm,
  editing: boolean,
): () => Promise<void> {
  const queries = useRef<Promise<unknown>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each query runs once, when the form opens
  useEffect(() => {
    let open = true;
    const fill = async (question: FormField) => {
      const value = await askValue(question, patient);
      const { alan } = question;
      // What the service finds is a change like a typed one.
      if (open && !isEmpty(value) && !form.touched.has(alan)) form.change({ [alan]: value });
    };
    // A failure has been told; the field keeps what it holds.
    queries.current = Promise.allSettled(
      sqlInputs(fields)
        .filter(({ alan }) => !editing || isEmpty(form.inputs[alan]))
        .map(fill),
    );
    return () => {
      open = false;
    };
  }, []);
  return async () => {
    await queries.current;
  };
}
