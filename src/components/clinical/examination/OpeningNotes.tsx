import { useEffect, useRef, useState } from 'react';
import { useInFront, useReloadOnFocus } from '@/core/navigation/screen';
import { notice } from '@/core/state/dialogs';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { hidesNotes, openingNotes } from './examination';
import { useWarning } from './useWarning';

export function useHidesNotes() {
  const ownSpeciality = useAppSelector((state) => state.appState.user.personelUzmanlikKodu);
  const unit = usePatientState((state) => state.polyclinicRecord?.birimSevk?.birim);
  return hidesNotes(unit?.uzmanlikKodu, ownSpeciality);
}

/**
 * Tells what the physician must hear of when the patient is opened, and at each return unless `once`. A save that changes
 * the record is neither: its own word must stay in sight.
 */
export function OpeningNotes({ once = false }) {
  const { polyclinicRecord, patient } = usePatientState((state) => state);
  const [visit, setVisit] = useState(0);
  const inFront = useInFront();
  const warn = useWarning();
  const isTold = useRef(false);
  useReloadOnFocus(() => {
    if (!once || !isTold.current) setVisit((count) => count + 1);
  });
  const [hasRecord, hasPanel] = [polyclinicRecord !== undefined, patient.hastaGelis !== undefined];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed record tells nothing
  useEffect(() => {
    const notes = openingNotes(polyclinicRecord ?? {}, patient).join('\n');
    if (!notes || !inFront()) return;
    isTold.current = true;
    warn(notes);
  }, [hasRecord, hasPanel, visit]);

  const isSecret = useHidesNotes();
  useEffect(() => {
    if (isSecret) notice('Hata', 'Psikiyatri hastaları Doktor Notları hasta mahrumiyeti için gizlendi!');
  }, [isSecret, visit]);
  return null;
}
