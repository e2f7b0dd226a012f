import type { UnitReferral } from '@/core/records/patient';
import type { AuditFields } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { asQuiet } from '@/core/state/quiet';

/** Packs of one drug that the store has given out for a dose. */
export interface PackLine extends AuditFields {
  id: number;
  /** How many packs, each with a code of its own. */
  miktar?: number;
  stok?: { adi?: string; barkodNo?: string | number };
  birimSevk?: UnitReferral;
}

/** The code of a pack as the service keeps it. */
interface SavedCode {
  id?: number;
  qrcode?: string | null;
  gtin?: string;
  sn?: string;
  bn?: string;
  xd?: string;
  stokCikisDetay?: unknown;
}

const byId = (value: unknown) => [criterion('id', value, { ...panel, operator: 'IN' })];

/** Nothing when the answer holds no list. */
export const loadCodes = async ({ id }: PackLine): Promise<SavedCode[] | undefined> => {
  const answer = await dataOf(
    HttpClient.Post<{ stokFaturaKarekodList?: SavedCode[] } | null>(
      servicePath`stock/list/stockQrCodes/${id}`,
      listBody(byId([id]), sortBy('id'), 100),
    ),
  );
  return answer?.stokFaturaKarekodList;
};

/** Asks which packs belong to the doses. */
export const askForPacks = async (doseIds: readonly number[]): Promise<number[]> => {
  const answer = await dataOf(
    HttpClient.Post<{ stokCikisDetayList?: { id: number }[] } | null>('definition/list/orderStockDetail', {
      eOrderPlanDetayIdList: doseIds,
    }),
  );
  return (answer?.stokCikisDetayList ?? []).map(({ id }) => id);
};

export async function loadPacks(doseIds: readonly number[]): Promise<PackLine[]> {
  const linesOf = asQuiet((ids: readonly number[]) =>
    HttpClient.Post<PackLine[]>('definition/list/stockDetails', listBody(byId(ids), sortBy('id'), 100)),
  );
  const ids = await askForPacks(doseIds);
  // A list of no ids would ask for the packs of everybody.
  if (ids.length === 0) return [];
  return (await dataOf(linesOf(ids))) ?? [];
}
