import type { EnumItem } from '@/core/records/person';

/** A diagnosis that the hospital uses often. */
export interface Diagnosis {
  id: number;
  kodu?: string;
  adi?: string;
  msvs?: unknown;
}

export interface PickedDiagnosis extends Diagnosis {
  /** Known by its id; its name may be missing. */
  diagnosisType?: Partial<EnumItem>;
}

/** The type that a diagnosis has until another one is picked. */
export const MAIN_TYPE = 2;

export const textOf = ({ kodu, adi }: Diagnosis) => `${kodu ?? ''} - ${adi ?? ''}`;

/** The `hastaTaniInfoList` that adds these diagnoses to a record. */
export const newDiagnoses = (picked: readonly PickedDiagnosis[]) =>
  picked.map(({ id, diagnosisType }) => ({
    hastaTani: { tani: { id }, taniTipi: diagnosisType?.id, taniNedeni: null, birincilTani: null },
    hastaTaniBildirim: { form: null, msvs: null },
  }));
