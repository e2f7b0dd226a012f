import type { ReactNode } from 'react';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { NoPatientFound } from '@/components/widgets/lists/NoResultSearch';
import { useFresh } from '@/core/navigation/screen';
import type { FilterItem } from '@/core/service/query';
import { type Page, usePages } from '@/core/service/usePages';
import { useLastFound } from './useLastFound';

export const TOO_LITTLE =
  'Hastaları listelemek için filtrede tarih dışında en az bir alan seçip sorgulayınız.';

interface Inquiry<Row> {
  criteria: readonly FilterItem[];
  /** Criteria on this property alone would bring everybody: nothing is asked. */
  day: string;
  /** Asks anew when it changes. */
  turn: string | number;
  load: (criteria: readonly FilterItem[], page: number) => Promise<Page<Row>>;
}

/** The patients that a unit has asked for. */
export function useInquiry<Row>({ criteria, day, turn, load }: Inquiry<Row>) {
  const ready = criteria.some(({ property }) => property !== day);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const found = usePages((page) => load(criteria, page), [turn, load], {
    ready,
    overlay: true,
  });
  useFresh(found.reload, 'changed');
  const rows: readonly Row[] = useLastFound(found, turn, ready)?.rows ?? [];
  return { ...found, rows, missing: ready ? undefined : TOO_LITTLE };
}

interface FoundRowsProps<Row>
  extends Pick<ReturnType<typeof useInquiry<Row>>, 'rows' | 'loading' | 'failure' | 'retry' | 'loadNext'> {
  /** What has to be chosen first, as long as nothing can be asked. */
  missing?: string;
  renderRow: (row: Row, index: number) => ReactNode;
}

export const FoundRows = <Row,>({
  rows,
  loading,
  failure,
  retry,
  loadNext,
  missing,
  renderRow,
}: FoundRowsProps<Row>) => (
  <>
    {failure !== undefined && <LoadFailure onRetry={retry} above={rows.length} />}
    {rows.map(renderRow)}
    {rows.length === 0 &&
      !loading &&
      failure === undefined &&
      (missing ? <EmptyList text={missing} /> : <NoPatientFound />)}
    <MoreButton loadNext={loadNext} />
  </>
);
