import { useRef } from 'react';
import { navigate } from '@/core/navigation/navigate';
import type { Order } from '@/core/records/order';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import type { Store } from '../stores';
import { useQuestion } from '../useQuestion';
import { stopFormerOrders, stopQuestion } from './orderActions';

const QUESTION = 'Hastanın nakil geldiği serviste devam eden tedavisi mevcut aktarmak istiyormusunz?';

/** The orders that still run from the service which the patient was transferred from. */
export const loadFormerOrders = (referralId: number) =>
  dataOf(HttpClient.Get<Order[] | null>(servicePath`stock/list/eOrderTreatmentStop/3/${referralId}/false`));

/**
 * Asks what is to become of orders that still run from the service which the patient was transferred from. Only the
 * newest check asks: the orders of an earlier one may have been carried over since.
 */
export function useFormerOrders(referralId: number | undefined, reloadOrders: () => void) {
  const { ask, withdraw, dialog } = useQuestion();
  const newest = useRef(0);
  const check = async (step: number, depoBilgisi: Store | null) => {
    newest.current += 1;
    const turn = newest.current;
    withdraw();
    if (referralId === undefined) return;
    const running = await loadFormerOrders(referralId).catch(() => null);
    if (newest.current !== turn || !running?.length) return;
    if (await ask(QUESTION, ''))
      navigate('TreatmentProceduresEorder', { depoBilgisi, patientOldTreatmentsList: running, step });
    else if (await ask(stopQuestion(running)))
      void stopFormerOrders(
        running.map(({ id }) => id),
        { loadRunning: () => loadFormerOrders(referralId), refused: reloadOrders },
      );
  };
  return { check, dialog };
}
