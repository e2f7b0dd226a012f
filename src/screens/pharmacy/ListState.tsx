import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';

interface NoRowsProps {
  failure: unknown;
  onRetry: () => void;
  /** What to choose, while nothing has been asked for. */
  hint?: string | false;
}

/** Stands where a list has no rows: none were asked for, there are none, or they couldn't be loaded. */
export const NoRows = ({ failure, onRetry, hint }: NoRowsProps) =>
  failure === undefined ? <EmptyList text={hint || undefined} /> : <LoadFailure onRetry={onRetry} />;
