import { EmptyList } from '@/components/EmptyList';
import { LoadFailure } from '@/components/LoadFailure';

/** Stands where a list has no rows: there are none, or they couldn't be loaded. */
export const NoRows = ({ failure, onRetry }: { failure: unknown; onRetry: () => void }) =>
  failure === undefined ? <EmptyList /> : <LoadFailure onRetry={onRetry} />;
