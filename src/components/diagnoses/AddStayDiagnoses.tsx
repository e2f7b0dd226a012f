/*
 * Connects the general diagnosis entry to the stay of the open patient: picks are converted, sent
 * as an update of that stay, and a save leads back to the diagnosis list.
 */
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { usePatientState } from '@/core/state/openPatient';
import { returnToList } from '../records/returnToList';
import { DiagnosisEntry } from './DiagnosisEntry';
import { newDiagnoses } from './diagnoses';

/** Adds diagnoses to the open in-patient's record. */
export function AddStayDiagnoses() {
  const stay = usePatientState((state) => state.clinicRecord.klinik);
  return (
    <DiagnosisEntry
      send={(picked) => updateClinicRecord(stay, { hastaTaniInfoList: newDiagnoses(picked) })}
      onSaved={() => returnToList('DiagnosisList')}
    />
  );
}
