import type { ReactNode } from 'react';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useLoad } from '@/core/service/useLoad';
import { isUnknown, type NamedRecord, useOpenPatient, usePatientState } from '@/core/state/openPatient';

interface KnownPatientProps {
  /** What has to be known. */
  records: readonly NamedRecord[];
  children: ReactNode;
}

/** Around a form that depends on who the patient is, as by age or unit: there is none before the records tell. */
export function KnownPatient({ records, children }: KnownPatientProps) {
  const isAwaited = usePatientState((open) => records.some((record) => isUnknown(open, record)));
  const { known } = useOpenPatient();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the screen names its records once
  const { failure, retry } = useLoad(() => known(...records), [], { ready: isAwaited, overlay: true });
  if (!isAwaited) return children;
  return <Container>{failure ? <LoadFailure onRetry={retry} /> : null}</Container>;
}
