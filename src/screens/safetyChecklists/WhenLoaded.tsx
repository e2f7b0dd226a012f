import type { ReactNode } from 'react';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { Loaded } from '@/core/service/useLoad';

interface WhenLoadedProps<T> {
  loaded: Loaded<T>;
  children: (data: T) => ReactNode;
}

/** Nothing can be filled in over a record that isn't there: a save would put another beside it. */
export function WhenLoaded<T>({ loaded: { data, loading, reload }, children }: WhenLoadedProps<T>) {
  if (data) return children(data);
  return <Container>{!loading && <LoadFailure onRetry={reload} />}</Container>;
}
