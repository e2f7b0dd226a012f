/*
 * Loads a patient under a raised cover, then goes to the detail screen with the loaded data and
 * the row's own admission. A ref lets one opening run at a time, while the state tells the screen
 * about it.
 */
import { useCallback, useRef, useState } from 'react';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import { raiseCover } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import type { ClinicRecordRow } from './patientList';

/**
 * Opens a ward patient's record. Its header is there from the first moment on.
 * `beside` runs with each opening, which doesn't wait for it.
 */
export function useOpenRecord(beside: (row: ClinicRecordRow) => void) {
  const { openPatient } = useOpenPatient();
  const [opening, setOpening] = useState(false);
  const { navigate } = useOwnNavigation();
  // A state would still read false in a second tap before the next render; the ref changes at
  // once.
  const running = useRef(false);

  const open = useCallback(
    async (row: ClinicRecordRow) => {
      if (running.current) return;
      running.current = true;
      beside(row);
      const { hastaGelis, klinik } = row;
      setOpening(true);
      const lift = raiseCover();
      // Kept without a fallback, because a missing id goes out as 0 to the load but as '' to the
      // route.
      const birimSevkId = klinik?.birimSevk?.id;
      const patientData = await openPatient({
        klinikId: klinik?.id,
        birimSevkId: birimSevkId ?? 0,
        hastaGelisId: hastaGelis?.id,
        hastaGelisKodu: hastaGelis?.kodu,
      });
      running.current = false;
      setOpening(false);
      lift();
      navigate('PatientDetail', {
        hastaGelisId: hastaGelis?.id ?? '',
        birimSevkId: birimSevkId ?? '',
        klinikId: klinik?.id,
        hastaGelisKodu: hastaGelis?.kodu ?? '',
        step: 1,
        patientData,
        listed: hastaGelis,
      });
    },
    [openPatient, beside, navigate],
  );

  return { open, opening };
}
