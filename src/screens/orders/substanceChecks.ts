import { isFinding, questionIn } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { Told } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { questionOf } from '@/core/treatment/question';
import { agreed, type Check } from './useChecks';
import type { Asking } from './useQuestion';

/** What is checked for a patient: an item of a store, or a medicine that the patient brought along. */
interface Substance {
  referralId(): Promise<number>;
  stokId?: number;
  ownMedicineId?: number;
}

const NONE = -1;

type Hear = ReturnType<typeof HttpClient.GetAhead<unknown>>;

/**
 * The service answers a finding as a failure. The user decides whether the order goes on all the same, unless the
 * finding forbids it. Nobody may take what has kept the service from checking for a finding.
 */
async function isHarmless(hear: Hear, notChecked: string, { ask, tell }: Asking, forbids = '') {
  try {
    return (await hear()).data.success === true;
  } catch (failure) {
    const { errorMessage } = errorBody(failure);
    if (!errorMessage || questionOf(failure)) throw failure;
    if (forbids && errorMessage.startsWith(forbids)) {
      tell(errorMessage);
      throw new Told(errorMessage);
    }
    const finding = questionIn(failure) ?? (isFinding(errorMessage) && errorMessage);
    return agreed(ask(finding || `${notChecked} ${errorMessage}\nYine de devam etmek istiyor musunuz?`));
  }
}

/**
 * Allergies to the active substance, then what would reach a breast-fed child. Neither needs the other's answer, so both are
 * asked for together, along with what `askMore` asks for.
 */
export function substanceChecks(
  { referralId, stokId = NONE, ownMedicineId = NONE }: Substance,
  asking: Asking,
  askMore?: () => void,
): Check[] {
  let hearMilk: Hear;
  return [
    async () => {
      const id = await referralId();
      const ask = (check: string) =>
        HttpClient.GetAhead(servicePath`stock/get/${check}/${id}/${stokId}/${ownMedicineId}`);
      const hearAllergy = ask('checkAllergyCausativeSubstance');
      hearMilk = ask('checkMilkCausativeSubstance');
      askMore?.();
      return isHarmless(hearAllergy, 'Alerji kontrolü yapılamadı.', asking);
    },
    () => isHarmless(hearMilk, 'Anne sütü kontrolü yapılamadı.', asking, '0'),
  ];
}
