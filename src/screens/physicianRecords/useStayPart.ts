import { useReloadOnFocus } from '@/core/navigation/screen';
import type { ClinicRecord } from '@/core/records/patient';
import { getClinicRecords } from '@/core/service/resultRequests';
import { dataOf, type Loaded, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** What stands in the clinic record of the open stay, loaded each time its screen comes into view. */
export function useStayPart<Part extends object>(
  read: (record: ClinicRecord) => Part | undefined,
): Loaded<Part> {
  const { referralId } = usePatientIds();
  const loaded = useLoad(
    async () => {
      const part = read(await dataOf(getClinicRecords(referralId as number)));
      if (!part) throw new Error('The clinic record came without this part');
      return part;
    },
    [referralId],
    { ready: referralId !== undefined },
  );
  useReloadOnFocus(loaded.reload);
  // Before the open patient's record is there, nobody can say that there is nothing.
  return { ...loaded, loading: loaded.loading || referralId === undefined };
}
