import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';

interface ListStateProps {
  rows: readonly unknown[];
  failure: unknown;
  onRetry: () => void;
  /** What to choose, while nothing has been asked for. */
  hint?: string | false;
}

/** Says of a list why it has no rows: none were asked for, or there are none; and that its newest reading has failed. */
export function ListState({ rows, failure, onRetry, hint }: ListStateProps) {
  if (failure !== undefined) return <LoadFailure onRetry={onRetry} above={rows.length > 0} />;
  return rows.length === 0 ? <EmptyList text={hint || undefined} /> : null;
}
