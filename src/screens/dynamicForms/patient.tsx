import { type ReactNode, useRef } from 'react';
import type { FormSubject } from '@/components/clinical/dynamicForms/forms';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { Admission, Inpatient, UnitReferral } from '@/core/records/patient';
import { isUnknown, useOpenPatient, usePatientState } from '@/core/state/openPatient';

export interface FormPatient {
  admission?: Admission;
  /** The stay of the open referral. */
  stay?: Inpatient;
  /** The open referral itself: a polyclinic patient has no stay. */
  referral?: UnitReferral;
  birimSevkId: number;
  /** Goes with every request. */
  subject: FormSubject;
}

/** These load a panel of their own for their patient. */
const detailsWithOwnPanel = ['DialysisDetail', 'NuclearMedicineDetail', 'RadiologyDetail'];

/** The patient of the screen that a form was opened from. */
function useFormPatient(detail = ''): FormPatient {
  const { patient, dialysisClinicRecord, clinicRecord, birimSevkId } = usePatientState((state) => state);
  const own = detailsWithOwnPanel.includes(detail) ? dialysisClinicRecord.hastaGelis : undefined;
  const admission = own ?? patient.hastaGelis;
  const { klinik } = clinicRecord;
  const stay = klinik?.birimSevk?.id === birimSevkId ? klinik : undefined;
  const { hastaBirimSevk } = patient;
  return {
    admission,
    stay,
    referral: { ...(hastaBirimSevk?.id === birimSevkId && hastaBirimSevk), ...stay?.birimSevk },
    birimSevkId,
    subject: { hastaGelisId: admission?.id ?? 0, hastaId: admission?.hasta?.id ?? 0 },
  };
}

interface WithFormPatientProps {
  /** The screen that the form was opened from. */
  detail: string | undefined;
  children: (patient: FormPatient) => ReactNode;
}

/**
 * Draws a form once its patient is known, and from then on for that patient as he was: name, unit and whatever else a form
 * takes from the patient's records stand in it from the start.
 */
export function WithFormPatient({ detail, children }: WithFormPatientProps) {
  const patient = useFormPatient(detail);
  const { loadMissing, getDialysisClinicRecords } = useOpenPatient();
  const waits = usePatientState(({ running }) =>
    ['patient', 'clinicRecord', 'dialysisClinicRecord'].some((record) => running.includes(record)),
  );
  const isStayUnknown = usePatientState((state) => isUnknown(state, 'clinicRecord'));
  const hastaGelisId = usePatientState((state) => state.hastaGelisId);
  const known = useRef<FormPatient>(undefined);
  if (!waits && !isStayUnknown && patient.subject.hastaGelisId && patient.subject.hastaId)
    known.current ??= patient;
  if (known.current) return children(known.current);

  const retry = () => {
    void loadMissing();
    if (detailsWithOwnPanel.includes(detail ?? '') && hastaGelisId !== undefined)
      void getDialysisClinicRecords({ hastaGelisId });
  };
  return <Container>{waits ? <Spinner size="large" /> : <LoadFailure onRetry={retry} />}</Container>;
}
