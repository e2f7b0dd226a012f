import { type ReactNode, useRef } from 'react';
import type { FilterItem } from '@/core/service/query';
import { useLoad } from '@/core/service/useLoad';
import { LoadFailure } from '../LoadFailure';
import { NoPatientFound } from '../NoResultSearch';

interface Inquiry<Row> {
  criteria: readonly FilterItem[];
  /** Criteria on this property alone would bring everybody: nothing is asked. */
  day: string;
  /** Asks anew when it changes. */
  turn: string | number;
  load: (criteria: readonly FilterItem[]) => Promise<readonly Row[] | null | undefined>;
}

/** The patients that a unit has asked for. They stay until others arrive. */
export function useInquiry<Row>({ criteria, day, turn, load }: Inquiry<Row>) {
  const { data, loading, failure, reload } = useLoad(
    async () => (await load(criteria)) ?? [],
    [criteria, turn],
    {
      ready: criteria.some(({ property }) => property !== day),
      overlay: true,
    },
  );
  const latest = useRef<readonly Row[]>([]);
  if (data) latest.current = data;
  return { rows: latest.current, loading, failure, reload };
}

interface FoundRowsProps<Row> extends ReturnType<typeof useInquiry<Row>> {
  renderRow: (row: Row, index: number) => ReactNode;
}

export const FoundRows = <Row,>({ rows, loading, failure, reload, renderRow }: FoundRowsProps<Row>) => (
  <>
    {failure !== undefined && <LoadFailure onRetry={reload} />}
    {rows.map(renderRow)}
    {rows.length === 0 && !loading && failure === undefined && <NoPatientFound />}
  </>
);
