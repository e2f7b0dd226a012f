import type { ReactNode } from 'react';
import { useParams } from '@/core/navigation/screen';
import { usePatientIds } from '@/core/state/openPatient';
import { Container } from '../Container';
import { LoadFailure } from '../LoadFailure';
import * as dialysis from './dialysisPatientInfo';
import * as imaging from './imagingPatientHeader';
import { useRecordPatient } from './useRecordPatient';

const headers = { dialysis, imaging };

interface PanelRecordProps {
  unit: keyof typeof headers;
  /** What stands below is about the patient, not only about the referral: it waits until the patient is known. */
  waits?: boolean;
  children: ReactNode;
}

/** The record of a dialysis or imaging patient, whom its route names by admission and referral. */
export function PanelRecord({ unit, waits = false, children }: PanelRecordProps) {
  const { hastaGelisId, birimSevkId = 0 } = useParams<{ hastaGelisId: number; birimSevkId: number }>();
  const { isOpen, incomplete, reload } = useRecordPatient({ hastaGelisId, birimSevkId }, { panel: unit });
  const { admissionId } = usePatientIds();
  const { PatientInfo, Warnings } = headers[unit];
  return (
    <Container useKeyboardAware>
      {isOpen && (
        <>
          <PatientInfo />
          <Warnings />
          {incomplete && <LoadFailure onRetry={reload} />}
          {(!waits || admissionId !== undefined) && children}
        </>
      )}
    </Container>
  );
}
