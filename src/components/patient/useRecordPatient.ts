import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { type PatientIds, referralOnly, useOpenPatient, usePatientState } from '@/core/state/openPatient';
import type { PatientState } from '@/core/state/patientState';

interface RecordParts {
  /** A polyclinic patient has a record of the visit in place of the clinic record. */
  polyclinic?: boolean;
  /** These units know their patients by the admission's own panel; dialysis has no clinic record. */
  panel?: 'dialysis' | 'imaging';
}

/**
 * Keeps the patient of this record the open one of its stack, also when another patient was opened on top of it.
 * `incomplete` tells that part of the record couldn't be loaded; `reload` tries again.
 */
export function useRecordPatient(ids: PatientIds, { polyclinic = false, panel }: RecordParts = {}) {
  const { openPatient, getPolyclinicRecord, getDialysisClinicRecords, current } = useOpenPatient();
  const [loading, setLoading] = useState(false);
  const { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu } = ids;

  const reload = useCallback(async () => {
    setLoading(true);
    const hasClinicRecord = !polyclinic && panel !== 'dialysis';
    await Promise.all([
      openPatient(
        { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu },
        hasClinicRecord ? {} : { clinicRecord: referralOnly(birimSevkId) },
      ),
      polyclinic && getPolyclinicRecord({ birimSevkId }),
      panel && hastaGelisId !== undefined && getDialysisClinicRecords({ hastaGelisId }),
    ]);
    setLoading(false);
  }, [
    openPatient,
    getPolyclinicRecord,
    getDialysisClinicRecords,
    polyclinic,
    panel,
    klinikId,
    birimSevkId,
    hastaGelisId,
    hastaGelisKodu,
  ]);

  const isOwn = useCallback(
    (open: PatientState) => open.birimSevkId === birimSevkId && open.klinikId === (klinikId ?? 0),
    [klinikId, birimSevkId],
  );
  /** What only this kind of record has. */
  const hasOwnPart = useCallback(
    ({ polyclinicRecord, dialysisClinicRecord }: PatientState) =>
      Boolean((!polyclinic || polyclinicRecord) && (!panel || dialysisClinicRecord.hastaGelis)),
    [polyclinic, panel],
  );

  useFocusEffect(
    useCallback(() => {
      const open = current();
      if (!isOwn(open) || !hasOwnPart(open)) void reload();
    }, [current, reload, isOwn, hasOwnPart]),
  );

  const isOpen = usePatientState(isOwn);
  const isComplete = usePatientState(
    (open) =>
      hasOwnPart(open) &&
      Boolean(open.patient.hastaGelis && (polyclinic || panel || open.clinicRecord.klinik)),
  );
  return { isOpen, incomplete: !isComplete && !loading, reload };
}
