import { useEffect, useState } from 'react';
import { useReloadOnFocus } from '@/core/navigation/screen';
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

/** Tells at each opening, and not after each save, what the physician must hear of. A return is one, unless `once`. */
export function OpeningNotes({ once = false }) {
  const notes = usePatientState(({ polyclinicRecord = {}, patient }) =>
    openingNotes(polyclinicRecord, patient).join('\n'),
  );
  const [visit, setVisit] = useState(0);
  useReloadOnFocus(() => {
    if (!once) setVisit((count) => count + 1);
  });
  // The notes show again at each visit.
  useEffect(() => {
    if (notes) showToast('error', 'Uyarı', notes);
  }, [notes, visit]);

  const isSecret = useHidesNotes();
  useEffect(() => {
    if (isSecret) notice('Hata', 'Psikiyatri hastaları Doktor Notları hasta mahrumiyeti için gizlendi!');
  }, [isSecret, visit]);
  return null;
}
