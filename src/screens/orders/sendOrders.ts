import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';

/** Creates orders. The service names what it has kept; an answer that names nothing is a refusal. */
export async function sendOrders(eorderList: object[]): Promise<Answer<unknown>> {
  const answer = await HttpClient.Post('stock/update/eorder', { eorderList, anneSutuHareketDetayList: [] });
  return { ...answer, data: { ...answer.data, success: Boolean(answer.data.data) } };
}
