import { useDeferredValue, useEffect } from 'react';
import { useFresh } from '@/core/navigation/screen';
import {
  type PatientIds,
  type PatientLoad,
  type PatientLoads,
  useOpenPatient,
  usePatientState,
  WARD_LOADS,
} from '@/core/state/openPatient';
import { isSameStay } from '@/core/state/patientTies';

/** A record can be used without these; the service client has told of their failure. */
const DISPENSABLE: readonly PatientLoad[] = ['surgeryInfo', 'attendance'];

interface RecordLoads extends PatientLoads {
  /** Loads again on each return to the screen. */
  reloadsOnFocus?: boolean;
}

/**
 * Opens the patient of a record's screen and loads anew, once for each opening and when a phone that was put away wakes: a
 * return from a form asks nothing.
 * `incomplete` tells that a request for the record has failed; `reload` tries again.
 */
export function useRecordPatient(
  ids: PatientIds,
  { loads = WARD_LOADS, reloadsOnFocus = false, ...more }: RecordLoads = {},
) {
  const { openPatient } = useOpenPatient();
  const { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu } = ids;

  const reload = async () => {
    await openPatient({ klinikId, birimSevkId, hastaGelisId, hastaGelisKodu }, { loads, ...more });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once for each patient, not at each drawing
  useEffect(() => void reload(), [klinikId, birimSevkId, hastaGelisId, hastaGelisKodu]);
  useFresh(reload, reloadsOnFocus ? 'all' : 'none');

  const isSame = usePatientState((open) => isSameStay(open, ids));
  // The screen opens first, so that the press doesn't stall.
  const isOpen = useDeferredValue(isSame, false) && isSame;
  const incomplete = usePatientState(({ failed }) =>
    loads.some((load) => failed.includes(load) && !DISPENSABLE.includes(load)),
  );
  return { isOpen, incomplete, reload };
}
