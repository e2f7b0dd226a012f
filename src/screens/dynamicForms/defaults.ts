import type { Inputs } from '@/components/engines/form/inputs';
import { formatDate } from '@/core/records/dates';
import type { FormField } from './definition';
import type { FormPatient } from './patient';
import { sqlInputs } from './SqlInput';

/** The row of the list that the patient was opened from, or the patient's panel. */
export interface OpenedRow {
  id?: number;
  sevkTarihi?: string;
}

type Source = { read(patient: FormPatient, row: OpenedRow): string | number | undefined }['read'];

const asText = (value: string | number | undefined) => (value === undefined ? undefined : String(value));
const identity = ({ admission }: FormPatient) => admission?.hasta?.kimlik;

/** `varsayilanDegerTur` -> where the default answer comes from. */
const sources: Readonly<Record<number, Source>> = {
  1: (patient) => identity(patient)?.tcKimlikNo,
  2: (patient) => identity(patient)?.adiSoyadi,
  3: (_, row) => row.id,
  4: ({ admission }) => asText(admission?.kodu),
  5: ({ stay }, row) => row.sevkTarihi ?? formatDate(stay?.yatisTarihi),
  6: (patient) => formatDate(identity(patient)?.dogumTarihi),
  7: ({ admission }) => admission?.muracaatTarihi,
  8: (patient) => {
    const sex = identity(patient)?.cinsiyet;
    return typeof sex === 'object' ? sex.adi : undefined;
  },
  9: ({ admission }) => asText(admission?.yas),
  10: ({ referral }) => referral?.personel?.kimlik?.adiSoyadi,
  11: ({ referral }) => referral?.birim?.adi,
};

/** What the patient's record lacks is no answer at all; a field without a default starts with null. */
function createDefaultValue(kind: number | undefined, patient: FormPatient, row: OpenedRow) {
  const source = sources[kind ?? 0];
  return source ? source(patient, row) : null;
}

/** With what a new record starts. */
export const defaultAnswers = (
  fields: readonly FormField[],
  patient: FormPatient,
  row: OpenedRow = {},
): Inputs => {
  const queried = new Set(sqlInputs(fields).map(({ id }) => id));
  return Object.fromEntries(
    fields.map(({ id, alan, varsayilanDegerTur }) => [
      alan,
      queried.has(id) ? null : createDefaultValue(varsayilanDegerTur, patient, row),
    ]),
  );
};
