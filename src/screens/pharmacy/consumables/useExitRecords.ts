import { useRef } from 'react';
import { HttpClient } from '@/core/service/client';
import { criterion, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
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

const PAGE = 30;

const loadPage = (referralId: number, page: number) =>
  dataOf(
    HttpClient.Post<ExitRecord[] | null>('stock/list/patientExitRecords', {
      filter: [criterion('birimSevk.id', referralId, { index: 1, ...panel })],
      page,
      start: PAGE * (page - 1),
      limit: PAGE,
      sort: sortBy('tarih', 'DESC'),
    }),
  );

const NONE = { rows: [] as ExitRecord[], page: 0 };

/** What a unit has used for its patient, newest first and page by page. */
export function useExitRecords(referralId: number | undefined) {
  const afresh = useRef(false);
  const { data, loading, failure, reload } = useLoad(
    async (): Promise<typeof NONE> => {
      const held = afresh.current ? NONE : (data ?? NONE);
      afresh.current = false;
      const page = held.page + 1;
      const rows = await loadPage(referralId as number, page);
      return rows ? { rows: [...held.rows, ...rows], page } : (data ?? NONE);
    },
    [referralId],
    { ready: referralId !== undefined },
  );
  const { rows, page } = data ?? NONE;
  return {
    rows,
    loading,
    failure,
    /** Only while there may be more. */
    loadNext: !loading && page > 0 && rows.length >= PAGE * page - 1 ? reload : undefined,
    reload: () => {
      afresh.current = true;
      return reload();
    },
  };
}
