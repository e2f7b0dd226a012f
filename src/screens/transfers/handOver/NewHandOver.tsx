import { useRef } from 'react';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useOpenPatient, usePatientState } from '@/core/state/openPatient';
import type { Setting } from './handOverForm';
import { useSetting } from './useSetting';

/** A new hand-over begins with the patient's stay, and from then on nothing that arrives changes it. */
export function NewHandOver({ form }: { form: (setting: Setting) => RecordFormDef }) {
  const setting = useSetting();
  const { loadMissing } = useOpenPatient();
  const isLate = usePatientState(({ running }) => running.includes('clinicRecord'));
  const isMissing = usePatientState(({ failed }) => failed.includes('clinicRecord'));
  const begun = useRef<RecordFormDef>(undefined);
  if (!isLate && !isMissing) begun.current ??= form(setting);
  if (begun.current) return <RecordForm form={begun.current} />;
  return isLate ? <Spinner size="large" /> : <LoadFailure onRetry={() => loadMissing()} />;
}
