import type { ReactNode } from 'react';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { Answer } from '@/core/service/envelope';
import { type RecordPart, recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import { type Loaded, useLoad } from '@/core/service/useLoad';

interface OpenedRecordProps<Record> {
  id: number | undefined;
  load: (id: number) => Promise<Answer<Record | null>>;
  /** As for `recordOf`. */
  part?: NoInfer<RecordPart<NonNullable<Record>>>;
  /** `loaded` is for what shows the record before it is changed. */
  children: (record: Record, loaded: Loaded<NonNullable<Record>>) => ReactNode;
}

/** Loads what a form is to change. There is no form before it is there. */
export function OpenedRecord<Record>({ id, load, part, children }: OpenedRecordProps<Record>) {
  const loaded = useLoad(async () => recordOf<Record | null>(load(loadedId(id)), part), [id, load, part], {
    overlay: true,
  });
  const { data, failure, reload } = loaded;
  if (data) return children(data, loaded);
  return <Container>{failure ? <LoadFailure onRetry={reload} /> : null}</Container>;
}
