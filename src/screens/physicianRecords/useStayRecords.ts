import { useReloadOnFocus } from '@/core/navigation/screen';
import type { ClinicRecord } from '@/core/records/patient';
import { getClinicRecords } from '@/core/service/resultRequests';
import { dataOf, type Loaded, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** A list that stands in the clinic record of the open stay, loaded each time its screen comes into view. */
export function useStayRecords<Row>(read: (record: ClinicRecord) => Row[] | undefined): Loaded<Row[]> {
  const { referralId } = usePatientIds();
  const loaded = useLoad(
    async () => {
      const rows = read(await dataOf(getClinicRecords(referralId as number)));
      if (!rows) throw new Error('The clinic record came without its list');
      return rows;
    },
    [referralId],
    { ready: referralId !== undefined },
  );
  useReloadOnFocus(loaded.reload);
  // Before the open patient's record is there, nobody can say that there are none.
  return { ...loaded, loading: loaded.loading || referralId === undefined };
}
