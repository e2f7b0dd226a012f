import type { UnitReferral } from '@/core/records/patient';
import type { FilterItem } from '@/core/service/query';
import { listPage, usePages } from '@/core/service/usePages';
import type { Surgery } from '../surgery';

/** A referral to an operating room, with what is recorded of the surgery so far. */
export interface SurgeryRow extends UnitReferral {
  id: number;
  ameliyat?: Surgery | null;
  /** There once the request has a safe-surgery checklist. */
  guvenliCerrahiKontrol?: unknown;
}

/** What has been asked for; each new `turn` asks anew. */
export const useSurgeries = (filter: FilterItem[] | undefined, turn: number) =>
  usePages(
    (page) => listPage<SurgeryRow>('surgery/list/surgeryRecords', { filter, limit: 30 }, page),
    [filter, turn],
    { ready: filter !== undefined, overlay: true },
  );
