import { useState } from 'react';
import type { BedsideParams } from '@/components/treatment/BedsideEntry';
import { useReloadOnFocus } from '@/core/navigation/screen';
import type { PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { criterion } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { type Bag, bagCode, readBagCode } from '@/core/treatment/bagCode';

const loadDoses = ({ process, group }: Bag, sevkId: number | undefined) =>
  dataOf(
    HttpClient.Post<PlannedDose[]>('clinic/list/orderMedicineConfirmations', {
      filter: [
        criterion('orderGrupNo', group, { index: 1 }),
        criterion('islemKodu', process, { index: 2 }),
        criterion('eorderPlan.eorder.birimSevk.id', sevkId),
      ],
      page: 1,
      start: 0,
      limit: 20,
    }),
  );

/**
 * The medication bag at the bedside. Only one of this patient is taken: the code of another's is refused, and the
 * field goes back to the bag whose doses are shown.
 */
export function useBag({ islemNo, sevkId }: Partial<BedsideParams>) {
  const [text, setText] = useState('');
  const [bag, setBag] = useState<Bag>();
  const { data, loading, failure, reload } = useLoad(
    async () => (await loadDoses(bag as Bag, sevkId)) ?? [],
    [bag, sevkId],
    { ready: bag !== undefined },
  );
  useReloadOnFocus(reload);

  const refuse = () => {
    notice('Uyarı', 'Poşet Barkodundaki işlem no bilgisi ile İşlem Numarası örtüşmüyor.');
    setText(bag ? bagCode(bag) : '');
  };
  /** Takes the code as it is being typed: nothing happens until it is whole. */
  const type = (code: string) => {
    setText(code);
    const next = readBagCode(code.trim());
    if (!next) return;
    if (next.process === islemNo) setBag(next);
    else refuse();
  };
  const scan = (code: string) => (readBagCode(code) ? type(code) : refuse());

  return { text, type, scan, bag, doses: data, loading, failure, reload };
}
