import { criterion, listBody, sortBy } from '@/core/service/query';
import { listPage, usePages } from '@/core/service/usePages';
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
    (page) =>
      listPage<ExitRecord>(
        'stock/list/patientExitRecords',
        listBody(
          [criterion('birimSevk.id', referralId, { index: 1, ...panel })],
          sortBy('tarih', 'DESC'),
          PAGE_SIZE,
        ),
        page,
      ),
    [referralId],
    { ready: referralId !== undefined },
  );
