import { HttpClient } from '@/core/service/client';
import { accepted } from '@/core/service/save';

export const sendOrders = (eorderList: object[]) =>
  accepted(HttpClient.Post('stock/update/eorder', { eorderList, anneSutuHareketDetayList: [] }), {
    doneWhen: 'data',
  });
