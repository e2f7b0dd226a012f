import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import type { Check } from './useChecks';
import type { Asking } from './useQuestion';

/** What is checked for a patient: an item of a store, or a medicine that the patient brought along. */
interface Substance {
  referralId: number | undefined;
  stokId?: number;
  ownMedicineId?: number;
}

const NONE = -1;

const pathOf = (
  check: 'checkAllergyCausativeSubstance' | 'checkMilkCausativeSubstance',
  { referralId, stokId = NONE, ownMedicineId = NONE }: Substance,
) => servicePath`stock/get/${check}/${referralId}/${stokId}/${ownMedicineId}`;

/**
 * The service answers a finding as a failure. The user decides whether the order goes on all the same, unless the
 * finding forbids it.
 */
async function isHarmless(
  path: string,
  { ask, tell }: Asking,
  forbids: (finding: string) => boolean = () => false,
) {
  try {
    return (await HttpClient.Get(path)).data.success === true;
  } catch (failure) {
    const { errorMessage } = errorBody(failure);
    if (!errorMessage) return false;
    if (!forbids(errorMessage)) return ask(errorMessage);
    tell(errorMessage);
    return false;
  }
}

/** Allergies to the active substance, then what would reach a breast-fed child. */
export const substanceChecks = (substance: Substance, asking: Asking): Check[] => [
  async () => isHarmless(pathOf('checkAllergyCausativeSubstance', substance), asking),
  async () =>
    isHarmless(pathOf('checkMilkCausativeSubstance', substance), asking, (finding) =>
      finding.startsWith('0'),
    ),
];
