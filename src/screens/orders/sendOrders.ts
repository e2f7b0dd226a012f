/*
 * Posts new or copied orders together in one request and leaves judging the answer to `accepted`,
 * which is told to go by `data`.
 */
import { HttpClient } from '@/core/service/client';
import { accepted } from '@/core/service/save';

interface EorderSaveRequest {
  /** New orders, or copies of listed ones. */
  eorderList: object[];
  anneSutuHareketDetayList: [];
}

export function sendOrders(eorderList: object[]) {
  const request: EorderSaveRequest = { eorderList, anneSutuHareketDetayList: [] };
  return accepted(HttpClient.Post('stock/update/eorder', request), { doneWhen: 'data' });
}
