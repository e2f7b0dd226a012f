import type { UnitReferral } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import type { FilterItem } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import type { Surgery } from '../surgery';

/** A referral to an operating room, with what is recorded of the surgery so far. */
export interface SurgeryRow extends UnitReferral {
  id: number;
  ameliyat?: Surgery | null;
  /** There once the request has a safe-surgery checklist. */
  guvenliCerrahiKontrol?: unknown;
}

const PAGE_SIZE = 30;

interface Pages {
  rows: readonly SurgeryRow[];
  page: number;
  isLast: boolean;
}

const none: Pages = { rows: [], page: 0, isLast: true };

/** What has been asked for, page by page; each new `turn` asks anew. A failed page is asked for again. */
export function useSurgeries(filter: FilterItem[] | undefined, turn: number) {
  const { data, failure, reload } = useLoad(
    async (): Promise<Pages> => {
      const former = data ?? none;
      const page = former.page + 1;
      const found =
        (await dataOf(
          HttpClient.Post<SurgeryRow[] | null>('surgery/list/surgeryRecords', {
            filter,
            page,
            start: PAGE_SIZE * former.page,
            limit: PAGE_SIZE,
          }),
        )) ?? [];
      return { rows: [...former.rows, ...found], page, isLast: found.length < PAGE_SIZE };
    },
    [filter, turn],
    { ready: filter !== undefined, overlay: true },
  );
  const { rows, isLast } = data ?? none;
  return { rows, failure, reload, loadNext: isLast ? undefined : reload };
}
