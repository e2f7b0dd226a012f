import { useState } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { formatDateTime } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { isAnswerLost } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { accepted, saveInSteps } from '@/core/service/save';
import { t } from '@/core/texts';
import { type OrderGroupDelivery, recordStep } from './orderGroups';
import type { Confirmer } from './ReceiptDialog';

/** Received bag by bag, or in bulk. */
export type ReceiptStep = 4 | 5;

const NOTHING: Record<ReceiptStep, readonly number[]> = { 4: [], 5: [] };
/** Where a group names who has received it. */
const RECEIVER = { 4: 'klinikAlmaYapan', 5: 'topluKlinikAlmaYapan' } as const;

/**
 * Records that the ward has received the chosen groups: each group once, and under the name of a proven user. Only when
 * the groups have come anew do they tell by themselves how far they are.
 */
export function useReceipt(
  groups: readonly OrderGroupDelivery[] | undefined,
  groupIds: readonly number[],
  onReceived: (step: ReceiptStep) => void,
  readGroups: () => Promise<readonly OrderGroupDelivery[] | undefined>,
) {
  const [confirmer, setConfirmer] = useState<Confirmer>({ name: '', password: '' });
  const [last, setLast] = useState({ of: groups, received: NOTHING });
  const received = last.of === groups ? last.received : NOTHING;
  const open = (step: ReceiptStep) => groupIds.filter((id) => !received[step].includes(id));

  const onTopluKlinikTeslimAl = (step: ReceiptStep) =>
    saveInSteps(async () => {
      const { name, password } = confirmer;
      const { data: proof } = await HttpClient.Post(
        servicePath`stock/get/periodDeliveryUserLogin/${name}/${password}`,
      );
      if (proof?.success !== true) {
        nativeAlert('Hata', 'Kullanıcı Doğrulanamadı');
        return;
      }
      const ids = open(step);
      const close = (of: typeof groups, closed: readonly number[]) =>
        setLast({ of, received: { ...received, [step]: [...received[step], ...closed] } });
      await accepted(
        recordStep({
          islemTuru: step,
          tarih: formatDateTime(),
          islemYapilacakKayitlarList: ids,
          kullaniciAdi: name,
        }),
      ).catch(async (failure) => {
        if (isAnswerLost(failure)) {
          // It may have been recorded: only the groups can tell.
          const now = await readGroups();
          close(now, now?.filter((group) => group[RECEIVER[step]]).map(({ id }) => id) ?? ids);
        }
        throw failure;
      });
      close(groups, ids);
      nativeAlert(t('Success'), t('OperationIsSuccessed'));
      onReceived(step);
    });

  return {
    confirmer,
    setConfirmer,
    onTopluKlinikTeslimAl,
    isDone: (step: ReceiptStep) => open(step).length === 0,
  };
}
