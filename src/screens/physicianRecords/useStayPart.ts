import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { useFresh } from '@/core/navigation/screen';
import type { ClinicRecord } from '@/core/records/patient';
import { getClinicRecords } from '@/core/service/resultRequests';
import { dataOf, type Loaded } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** What stands in the clinic record of the open stay, loaded each time its screen comes into view. */
export function useStayPart<Part extends object>(read: (record: ClinicRecord) => Part): Loaded<Part> {
  const { referralId } = usePatientIds();
  const loaded = usePatientLoad(
    async () => read(await dataOf(getClinicRecords(referralId as number))),
    [referralId, read],
    referralId !== undefined,
  );
  useFresh(loaded.reload);
  return loaded;
}
