/*
 * Loads the polyclinic record for the referral of the open patient and hands it out together with
 * its loading state.
 */
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { useFresh } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import type { Loaded } from '@/core/service/useLoad';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';

/** The record of the open visit, loaded each time its screen comes into view. */
export function useVisitRecord(): Loaded<PolyclinicRecordEnvelope> {
  const { getPolyclinicRecord } = useOpenPatient();
  const { referralId } = usePatientIds();
  const loaded = usePatientLoad(
    async () => {
      // The cast holds because the load waits until referralId is known.
      const record = await getPolyclinicRecord({ birimSevkId: referralId as number });
      // An empty answer is turned into a failure, so a screen can't mistake it for a loaded
      // record.
      if (!record) throw new Error('The polyclinic record has not been loaded');
      return record;
    },
    [referralId, getPolyclinicRecord],
    referralId !== undefined,
  );
  useFresh(loaded.reload);
  return loaded;
}
