import type { UnitReferral } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import type { FilterItem } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePages } from '@/core/service/usePages';
import type { Surgery } from '../surgery';

/** A referral to an operating room, with what is recorded of the surgery so far. */
export interface SurgeryRow extends UnitReferral {
  id: number;
  ameliyat?: Surgery | null;
  /** There once the request has a safe-surgery checklist. */
  guvenliCerrahiKontrol?: unknown;
}

const PAGE_SIZE = 30;

/** What has been asked for; each new `turn` asks anew. */
export const useSurgeries = (filter: FilterItem[] | undefined, turn: number) =>
  usePages(
    async (page) => {
      const rows =
        (await dataOf(
          HttpClient.Post<SurgeryRow[] | null>('surgery/list/surgeryRecords', {
            filter,
            page,
            start: PAGE_SIZE * (page - 1),
            limit: PAGE_SIZE,
          }),
        )) ?? [];
      return { rows, next: rows.length < PAGE_SIZE ? undefined : page + 1 };
    },
    [filter, turn],
    { ready: filter !== undefined, overlay: true },
  );
