import { DiagnosisEntry } from '@/components/diagnoses/DiagnosisEntry';
import { newDiagnoses } from '@/components/diagnoses/diagnoses';
import { returnToList } from '@/components/records/returnToList';
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { usePatientState } from '@/core/state/openPatient';

/** What the diet card offers while a patient has no diet: the diagnoses that one is based on. */
export function DietAdd() {
  const stay = usePatientState((state) => state.clinicRecord.klinik);
  return (
    <DiagnosisEntry
      send={(picked) => updateClinicRecord(stay, { hastaTaniInfoList: newDiagnoses(picked) })}
      onSaved={() => returnToList('DiagnosisList')}
    />
  );
}
