import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { setBusy } from '@/core/state/busy';
import { type PatientIds, useOpenPatient, usePatientState } from '@/core/state/openPatient';
import type { PatientState } from '@/core/state/patientState';

/**
 * Keeps the patient of this record the open one of its stack, also when another patient was opened on top of it.
 * `incomplete` tells that part of the record couldn't be loaded; `reload` tries again.
 */
export function useRecordPatient(ids: PatientIds) {
  const { openPatient, current } = useOpenPatient();
  const [loading, setLoading] = useState(false);
  const { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu } = ids;

  const reload = useCallback(async () => {
    setLoading(true);
    await openPatient({ klinikId, birimSevkId, hastaGelisId, hastaGelisKodu });
    setLoading(false);
  }, [openPatient, klinikId, birimSevkId, hastaGelisId, hastaGelisKodu]);

  const isOwn = useCallback(
    (open: PatientState) => open.birimSevkId === birimSevkId && open.klinikId === (klinikId ?? 0),
    [klinikId, birimSevkId],
  );

  useFocusEffect(
    useCallback(() => {
      setBusy(false);
      if (!isOwn(current())) void reload();
    }, [current, reload, isOwn]),
  );

  const isOpen = usePatientState(isOwn);
  const isComplete = usePatientState(({ patient, clinicRecord }) =>
    Boolean(patient.hastaGelis && clinicRecord.klinik),
  );
  return { isOpen, incomplete: !isComplete && !loading, reload };
}
