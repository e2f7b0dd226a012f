/*
 * Loads one record by id and hands it to the render function in `children`; until then an empty
 * container stands in, or a retry after a failure.
 */
import type { ReactNode } from 'react';
import type { Answer } from '@/core/service/envelope';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { Container } from '../Container';
import { LoadFailure } from '../LoadFailure';

interface OpenedRecordProps<Record> {
  id: number | undefined;
  load: (id: number) => Promise<Answer<Record | null>>;
  children: (record: Record) => ReactNode;
}

/** Loads what a form is to change. There is no form before it is there. */
export function OpenedRecord<Record>({ id = 0, load, children }: OpenedRecordProps<Record>) {
  const { data, failure, reload } = useLoad(
    async () => {
      const record = await dataOf(load(id));
      // Returned as data, null would leave the container blank with no retry, so it has to count
      // as a failure.
      if (!record) throw new Error(`There is no record ${id}`);
      return record;
    },
    [id],
    { overlay: true },
  );
  if (data) return children(data);
  return <Container>{failure ? <LoadFailure onRetry={reload} /> : null}</Container>;
}
