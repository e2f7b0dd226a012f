import { useEffect, useRef, useState } from 'react';
import { useInFront, useOnLeaving, useReloadOnFocus } from '@/core/navigation/screen';
import { notice } from '@/core/state/dialogs';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { hidesNotes, openingNotes } from './examination';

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
  const takeAway = useRef<() => void>(undefined);
  useReloadOnFocus(() => {
    if (!once || !takeAway.current) setVisit((count) => count + 1);
  });
  // It names nobody, and must not be read over the next patient.
  useOnLeaving(() => takeAway.current?.());
  const [hasRecord, hasPanel] = [polyclinicRecord !== undefined, patient.hastaGelis !== undefined];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed record tells nothing
  useEffect(() => {
    const notes = openingNotes(polyclinicRecord ?? {}, patient).join('\n');
    if (notes && inFront()) takeAway.current = showToast('error', 'Uyarı', notes);
  }, [hasRecord, hasPanel, visit]);

  const isSecret = useHidesNotes();
  useEffect(() => {
    if (isSecret) notice('Hata', 'Psikiyatri hastaları Doktor Notları hasta mahrumiyeti için gizlendi!');
  }, [isSecret, visit]);
  return null;
}
