import { useState } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { formatDateTime } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { isAnswerLost } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { accepted, saveInSteps } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { idsIn } from '../queries';
import { type OrderGroupDelivery, recordStep } from './orderGroups';
import type { Confirmer } from './ReceiptDialog';

/** Received bag by bag, or in bulk. */
export type ReceiptStep = 4 | 5;

const NOTHING: Record<ReceiptStep, readonly number[]> = { 4: [], 5: [] };
/** Where a group names who has received it. */
const RECEIVER = { 4: 'klinikAlmaYapan', 5: 'topluKlinikAlmaYapan' } as const;
const NOBODY: Confirmer = { name: '', password: '' };

/**
 * Records that the ward has received the `chosen` ones of the groups that were `asked` for: each group once, and under the
 * name of a proven user. What has been received from here is known until others are asked for.
 */
export function useReceipt(
  asked: unknown,
  chosen: readonly OrderGroupDelivery[],
  onReceived: (step: ReceiptStep) => void,
  readGroups: () => Promise<readonly OrderGroupDelivery[] | undefined>,
  /** Ends the receipt when the groups hold more than has been checked. */
  checkContents: (step: ReceiptStep) => Promise<void>,
) {
  const [confirmer, setConfirmer] = useState(NOBODY);
  const [last, setLast] = useState({ of: asked, received: NOTHING });
  const received = last.of === asked ? last.received : NOTHING;
  const open = (step: ReceiptStep) =>
    chosen.filter((group) => !group[RECEIVER[step]] && !received[step].includes(group.id));

  const onTopluKlinikTeslimAl = (step: ReceiptStep) =>
    saveInSteps(async () => {
      const { name, password } = confirmer;
      setConfirmer({ name, password: '' });
      const { data: proof } = await HttpClient.Post(
        servicePath`stock/get/periodDeliveryUserLogin/${name}/${password}`,
      );
      if (proof?.success !== true) {
        setConfirmer({ name, password });
        nativeAlert('Hata', 'Kullanıcı Doğrulanamadı');
        return;
      }
      const wanted = idsIn(open(step));
      const close = (closed: readonly number[]) =>
        setLast({ of: asked, received: { ...received, [step]: [...received[step], ...closed] } });
      /** Which of them somebody has received, as the groups tell by now. */
      const receivedOf = (now: readonly OrderGroupDelivery[]) =>
        wanted.filter((id) => now.some((group) => group.id === id && group[RECEIVER[step]]));

      // A colleague may have been faster.
      const newest = await readGroups();
      if (!newest) return;
      const ids = wanted.filter((id) => !receivedOf(newest).includes(id));
      if (ids.length === 0) {
        close(wanted);
        notice('Uyarı', 'Seçilen kayıtlar daha önce teslim alınmış.');
        return;
      }
      await checkContents(step);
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
          close(receivedOf((await readGroups()) ?? []));
        }
        throw failure;
      });
      setConfirmer(NOBODY);
      close(wanted);
      nativeAlert(t('Success'), t('OperationIsSuccessed'));
      onReceived(step);
    });

  return {
    confirmer,
    setConfirmer,
    /** Whoever was about to confirm a receipt has nothing to do with the next one. */
    giveUp: () => setConfirmer(NOBODY),
    onTopluKlinikTeslimAl,
    /** What is left to receive. */
    open,
    /** The same, or what has been received when that is all that is chosen. */
    toShow: (step: ReceiptStep) => (open(step).length > 0 ? open(step) : chosen),
    received: [...received[4], ...received[5]],
  };
}
