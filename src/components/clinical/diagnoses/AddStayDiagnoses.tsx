/*
 * Saves the diagnoses picked in `DiagnosisEntry` into the clinic record of the open referral, then
 * returns to the diagnosis list.
 */
import { returnToList } from '@/components/engines/records/returnToList';
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { useOpenPatient } from '@/core/state/openPatient';
import { DiagnosisEntry } from './DiagnosisEntry';
import { newDiagnoses } from './diagnoses';

/** Adds diagnoses to the open in-patient's record. `beside` goes into the body with them. */
export function AddStayDiagnoses({ beside }: { beside?: object }) {
  // `sureId` is awaited inside `send`, so the referral's id is asked for at each save and not
  // while rendering.
  const { sureId } = useOpenPatient();
  return (
    <DiagnosisEntry
      send={async (picked) =>
        updateClinicRecord(
          { birimSevk: { id: await sureId('referralId') } },
          { ...beside, hastaTaniInfoList: newDiagnoses(picked) },
        )
      }
      onSaved={() => returnToList('DiagnosisList')}
    />
  );
}
