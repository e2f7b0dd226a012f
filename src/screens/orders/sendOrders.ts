import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { kept } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';

/** Creates orders. When the answer got lost they may exist, and what is saved again would be given twice. */
export async function sendOrders(eorderList: object[]) {
  try {
    return await kept(HttpClient.Post('stock/update/eorder', { eorderList, anneSutuHareketDetayList: [] }));
  } catch (failure) {
    const { errorCode, errorMessage } = errorBody(failure);
    if (!errorCode && !errorMessage)
      notice(
        'Uyarı',
        'Yanıt alınamadı, orderlar kaydedilmiş olabilir. Tekrar kaydetmeden önce order listesini kontrol ediniz.',
      );
    throw failure;
  }
}
