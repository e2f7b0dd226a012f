import { useState } from 'react';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { KnownPatient } from '@/components/engines/records/KnownPatient';
import type { Setting } from './handOverForm';
import { useSetting } from './useSetting';

interface NewHandOverProps {
  form: (setting: Setting) => RecordFormDef;
}

/** A new hand-over begins with the patient's stay, and from then on nothing that arrives changes it. */
export const NewHandOver = (props: NewHandOverProps) => (
  <KnownPatient records={['clinicRecord']}>
    <BegunHandOver {...props} />
  </KnownPatient>
);

function BegunHandOver({ form }: NewHandOverProps) {
  const setting = useSetting();
  const [begun] = useState(() => form(setting));
  return <RecordForm form={begun} />;
}
