/*
 * Loads patients for some criteria page by page and draws them with the states around them.
 * `useInquiry` wraps `usePages` and remembers the last rows that came; `FoundRows` takes its
 * result and shows the empty notice only when nothing is loading and nothing failed.
 */
import { type ReactNode, useRef } from 'react';
import type { FilterItem } from '@/core/service/query';
import { type Page, usePages } from '@/core/service/usePages';
import { LoadFailure } from '../LoadFailure';
import { MoreButton } from '../MoreButton';
import { NoPatientFound } from '../NoResultSearch';

interface Inquiry<Row> {
  criteria: readonly FilterItem[];
  /** Criteria on this property alone would bring everybody: nothing is asked. */
  day: string;
  /** Asks anew when it changes. */
  turn: string | number;
  load: (criteria: readonly FilterItem[], page: number) => Promise<Page<Row>>;
}

/** The patients that a unit has asked for. They stay until others arrive. */
export function useInquiry<Row>({ criteria, day, turn, load }: Inquiry<Row>) {
  // Not ready with no criteria or with `day` alone; one criterion on another property is enough.
  const { data, ...found } = usePages((page) => load(criteria, page), [criteria, turn], {
    ready: criteria.some(({ property }) => property !== day),
    overlay: true,
  });
  // Filled during the render that brings the data, so the rows outlast a time without `data` and
  // need no extra render.
  const latest = useRef<readonly Row[]>([]);
  if (data) latest.current = data.rows;
  return { ...found, rows: latest.current };
}

interface FoundRowsProps<Row>
  extends Pick<ReturnType<typeof useInquiry<Row>>, 'rows' | 'loading' | 'failure' | 'retry' | 'loadNext'> {
  /**
   * Handed straight to `map`, so what it returns has to carry its own React key.
   */
  renderRow: (row: Row, index: number) => ReactNode;
}

export const FoundRows = <Row,>({
  rows,
  loading,
  failure,
  retry,
  loadNext,
  renderRow,
}: FoundRowsProps<Row>) => (
  <>
    {failure !== undefined && <LoadFailure onRetry={retry} />}
    {rows.map(renderRow)}
    {rows.length === 0 && !loading && failure === undefined && <NoPatientFound />}
    <MoreButton loadNext={loadNext} />
  </>
);
