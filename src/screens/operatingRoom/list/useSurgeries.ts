import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { criteriaOf, type SurgeryFilter, type SurgeryRow } from './surgeries';

const PAGE_SIZE = 30;

interface Pages {
  rows: readonly SurgeryRow[];
  page: number;
  isLast: boolean;
}

const none: Pages = { rows: [], page: 0, isLast: true };

/** What the filter finds, page by page; each new `turn` asks anew. A failed page is asked for again. */
export function useSurgeries(filter: SurgeryFilter, turn: number) {
  const criteria = criteriaOf(filter);
  const { data, loading, failure, reload } = useLoad(
    async (): Promise<Pages> => {
      const former = data ?? none;
      const page = former.page + 1;
      const found =
        (await dataOf(
          HttpClient.Post<SurgeryRow[] | null>('surgery/list/surgeryRecords', {
            filter: criteria,
            page,
            start: PAGE_SIZE * former.page,
            limit: PAGE_SIZE,
          }),
        )) ?? [];
      return { rows: [...former.rows, ...found], page, isLast: found.length < PAGE_SIZE };
    },
    [criteria, turn],
    { ready: criteria !== undefined, overlay: true },
  );
  const { rows, isLast } = data ?? none;
  return { rows, loading, failure, loadNext: reload, isLast };
}
