import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { TriageForm } from './TriageForm';
import { loadTriage } from './triage';

/** Enters a new triage record, or changes the one with the given id once that has loaded. */
export function TriageAddOrEdit() {
  const { id } = useParams<{ id: number }>();
  const { data, failure, reload } = useLoad(() => loadTriage(id as number), [id], {
    ready: Boolean(id),
    overlay: true,
  });
  return (
    <Container useKeyboardAware>
      {!id || data ? (
        <TriageForm key={id} triage={data} />
      ) : (
        failure !== undefined && <LoadFailure onRetry={reload} />
      )}
    </Container>
  );
}
