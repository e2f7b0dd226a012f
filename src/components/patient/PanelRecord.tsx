import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { type PatientLoad, usePatientIds, usePatientState } from '@/core/state/openPatient';
import * as dialysis from './dialysisPatientInfo';
import * as imaging from './imagingPatientHeader';
import { useRecordPatient } from './useRecordPatient';

const headers = { dialysis, imaging };

interface PanelRecordProps {
  unit: keyof typeof headers;
  /** With `patient` among them, what stands below waits until the patient is known. */
  loads: readonly PatientLoad[];
  /** Loads again on each return to the screen. */
  reloadsOnFocus?: boolean;
  children: ReactNode;
}

/** The record of a dialysis or imaging patient, whom its route names by admission and referral. */
export function PanelRecord({ unit, loads, reloadsOnFocus, children }: PanelRecordProps) {
  const { hastaGelisId, birimSevkId = 0 } = useParams<{ hastaGelisId: number; birimSevkId: number }>();
  const { isOpen, incomplete, reload } = useRecordPatient(
    { hastaGelisId, birimSevkId },
    { loads, reloadsOnFocus },
  );
  const { admissionId } = usePatientIds();
  const isKnown = !loads.includes('patient') || admissionId !== undefined;
  const waits = usePatientState(({ running }) => !isKnown && running.length > 0);
  const { PatientInfo, Warnings } = headers[unit];
  return (
    <Container useKeyboardAware>
      {isOpen && (
        <>
          <PatientInfo />
          <Warnings />
          {waits && <Spinner size="large" style={styles.wait} />}
          {(incomplete || !isKnown) && !waits && <LoadFailure onRetry={reload} above={isKnown} />}
          {isKnown && children}
        </>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({ wait: { marginTop: 48 } });
