import { nativeAlert } from '@/core/device/alert';
import type { Order } from '@/core/records/order';
import { HttpClient } from '@/core/service/client';
import { NoRecord, reading } from '@/core/service/failures';
import { loadedId, save } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { orderInWords, startOf } from './orderLines';

type Ids = readonly number[];

const STOP_QUESTION =
  'Dikkat ! Tedavi durdur işlemi yaptığınızda, İşlem geri alınamaz. Eğer durdurduğunuz tedaviyi, tekrar devam ettirmek isterseniz, yeniden order girişi yapmanız gerekmektedir. Seçtiğiniz tedavileri durdurmak istediğinizden emin misiniz?';

const DELETE_QUESTION = 'Seçilen kaydı silmek istediğinizden emin misiniz? ';

const namesOf = (orders: readonly Order[]) =>
  orders.map((order) => [orderInWords(order), startOf(order)].filter(Boolean).join(', ')).join('\n');

export const stopQuestion = (orders: readonly Order[]) => `${namesOf(orders)}\n\n${STOP_QUESTION}`;
export const deleteQuestion = (orders: readonly Order[]) => `${namesOf(orders)}\n\n${DELETE_QUESTION}`;

/** What the service has to say on doses that were given already. */
async function appliedMessage(ids: Ids): Promise<string | undefined> {
  try {
    const answer = await dataOf(
      HttpClient.Post<{ mesaj?: string } | null>('stock/get/appliedTreatmentMessage', ids),
    );
    return answer?.mesaj;
  } catch {
    // The orders are stopped all the same; the user has been told of the failure.
    return undefined;
  }
}

interface Reloads {
  /** After the change. */
  reload: () => void;
  /** The orders may have been changed by a colleague. */
  refused: () => void;
}

export const stopOrders = (ids: Ids, { reload, refused }: Reloads) =>
  save(
    async () => {
      const others = await reading(
        HttpClient.Post('stock/get/treatmentStopOtherRecords', {
          eOrderSecilenKayitlarList: ids.map(loadedId),
        }),
      );
      if (!others.data) throw new Error('The service has not answered the check before the stop');
      return HttpClient.Post('stock/update/stopTreatment/1', ids);
    },
    {
      doneWhen: 'success',
      message: false,
      reload,
      refused,
      async done() {
        const text = await appliedMessage(ids);
        if (text) nativeAlert('Bilgi', text);
      },
    },
  );

export const deleteOrders = (ids: Ids, reloads: Reloads) =>
  save(() => HttpClient.Post('stock/delete/eorderRecords', ids.map(loadedId)), {
    doneWhen: 'success',
    message: false,
    ...reloads,
  });

interface FormerOrders extends Pick<Reloads, 'refused'> {
  loadRunning: () => Promise<readonly Order[] | null>;
}

/** Stops what still runs from the service that the patient came from: not what a colleague has carried over meanwhile. */
export const stopFormerOrders = (ids: Ids, { loadRunning, refused }: FormerOrders) =>
  save(
    async () => {
      const former = ids.map(loadedId);
      const running = await reading(loadRunning());
      if (!former.every((id) => running?.some((order) => order.id === id))) throw new NoRecord();
      return HttpClient.Post('stock/update/stopTreatment/3', former);
    },
    { message: false, done: () => void appliedMessage(ids), refused },
  );
