import { useEffect, useRef, useState } from 'react';
import { useReloadOnFocus } from '@/core/navigation/screen';
import { isSwitchedOn } from '@/core/session/parameters';
import { notice } from '@/core/state/dialogs';
import { ownNumbers, staffField } from './staffIdentification';

const NOBODY = { identity: '', card: '' };

/**
 * The gate before a patient's treatment: whoever stands at the bedside shows that she is the signed-in user, by her
 * identity number or her staff card. The number is compared on the device and sent nowhere.
 */
export function useStaffStep() {
  const [step, setStep] = useState({ asked: true, text: '', hint: '', passed: false });
  const own = useRef(NOBODY);

  const getStok126 = async () => {
    const asked = !(await isSwitchedOn('STOK126').catch(() => false));
    const field = await staffField('KANMERKEZI51');
    own.current = await ownNumbers();
    const { identity, card } = own.current;
    if (asked && !identity && !card)
      notice('Uyarı', 'Personel Kart No Kayıtlı Olan Kullancılar İşlem Gerçekleştirebilir!');
    setStep((now) => {
      if (now.passed) return { ...now, asked };
      const { text, hint, passed } = field ?? { text: now.text, hint: 'TC Kimlik No', passed: false };
      return { asked, text, hint, passed: passed || !asked };
    });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: prepared once, when the screen opens
  useEffect(() => void getStok126(), []);
  useReloadOnFocus(getStok126);

  /** Takes a number as it is being typed, or as it was finished or scanned. */
  const personelCheck = (text: string, finished: boolean) => {
    const { identity, card } = own.current;
    const whole = Math.max(identity.length, card.length) || Number.POSITIVE_INFINITY;
    const matches = text !== '' && [identity, card].includes(text);
    if (!finished && text.length < whole && !(matches && text === identity)) {
      setStep((now) => ({ ...now, text, passed: false }));
      return;
    }
    setStep((now) => ({ ...now, text, passed: now.passed || matches }));
    if (!matches)
      notice(
        'Uyarı',
        'Oturum açılan kullanıcısının kartı ya da Tc Kimlik Numarası ile işlem gerçekleştirebilir!',
      );
  };

  /** The next patient's treatment asks for the number again. */
  const leave = () => setStep((now) => ({ ...now, text: '', passed: false }));

  return { ...step, personelCheck, leave };
}
