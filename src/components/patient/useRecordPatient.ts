import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { setBusy } from '@/core/state/busy';
import { type PatientIds, referralOnly, useOpenPatient, usePatientState } from '@/core/state/openPatient';
import type { PatientState } from '@/core/state/patientState';

/**
 * Keeps the patient of this record the open one of its stack, also when another patient was opened on top of it.
 * A polyclinic patient has a record of the visit in place of the clinic record.
 * `incomplete` tells that part of the record couldn't be loaded; `reload` tries again.
 */
export function useRecordPatient(ids: PatientIds, { polyclinic = false } = {}) {
  const { openPatient, getPolyclinicRecord, current } = useOpenPatient();
  const [loading, setLoading] = useState(false);
  const { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu } = ids;

  const reload = useCallback(async () => {
    setLoading(true);
    const opened = { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu };
    await Promise.all(
      polyclinic
        ? [
            openPatient(opened, { clinicRecord: referralOnly(birimSevkId) }),
            getPolyclinicRecord({ birimSevkId }),
          ]
        : [openPatient(opened)],
    );
    setLoading(false);
  }, [openPatient, getPolyclinicRecord, polyclinic, klinikId, birimSevkId, hastaGelisId, hastaGelisKodu]);

  const isOwn = useCallback(
    (open: PatientState) => open.birimSevkId === birimSevkId && open.klinikId === (klinikId ?? 0),
    [klinikId, birimSevkId],
  );

  useFocusEffect(
    useCallback(() => {
      setBusy(false);
      const open = current();
      if (!isOwn(open) || (polyclinic && !open.polyclinicRecord)) void reload();
    }, [current, reload, isOwn, polyclinic]),
  );

  const isOpen = usePatientState(isOwn);
  const isComplete = usePatientState(({ patient, clinicRecord, polyclinicRecord }) =>
    Boolean(patient.hastaGelis && (polyclinic ? polyclinicRecord : clinicRecord.klinik)),
  );
  return { isOpen, incomplete: !isComplete && !loading, reload };
}
