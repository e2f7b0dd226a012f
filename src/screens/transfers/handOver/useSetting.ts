/*
 * Gathers the signed-in nurse and the open patient's `klinik` into the setting that the hand-over
 * forms are built from.
 */
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import type { Setting } from './handOverForm';

export function useSetting(): Setting {
  const user = useAppSelector(({ appState }) => appState.user);
  const klinik = usePatientState(({ clinicRecord }) => clinicRecord.klinik);
  return { nurse: { id: user?.personelID, kimlik: user?.kullanici?.kimlik }, klinik };
}
