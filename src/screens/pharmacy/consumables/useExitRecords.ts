import { HttpClient } from '@/core/service/client';
import { criterion, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePages } from '@/core/service/usePages';
import { panel } from '../queries';

/** Something that a store has issued to a patient. */
export interface ExitRecord {
  id: number;
  stok?: { adi?: string; kodu?: string; turu?: number };
  miktar?: number | null;
  depo?: { adi?: string };
  tarih?: string;
  odemeTuru?: number | null;
  barkodNo?: string | null;
}

const PAGE_SIZE = 30;

/** What a unit has used for its patient, newest first. */
export const useExitRecords = (referralId: number | undefined) =>
  usePages(
    async (page) => {
      const rows =
        (await dataOf(
          HttpClient.Post<ExitRecord[] | null>('stock/list/patientExitRecords', {
            filter: [criterion('birimSevk.id', referralId, { index: 1, ...panel })],
            page,
            start: PAGE_SIZE * (page - 1),
            limit: PAGE_SIZE,
            sort: sortBy('tarih', 'DESC'),
          }),
        )) ?? [];
      // A page that lacks one row may have others after it.
      return { rows, next: rows.length < PAGE_SIZE - 1 ? undefined : page + 1 };
    },
    [referralId],
    { ready: referralId !== undefined },
  );
