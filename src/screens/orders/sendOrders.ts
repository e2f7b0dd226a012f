import { HttpClient } from '@/core/service/client';
import { kept } from '@/core/service/save';

/** Creates orders. */
export const sendOrders = (eorderList: object[]) =>
  kept(HttpClient.Post('stock/update/eorder', { eorderList, anneSutuHareketDetayList: [] }));
