import { WarningChips } from '@/components/patient/Warnings';
import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** What must be known of the open patient before anything is ordered. */
export function ReferralWarnings({ overlay }: { overlay?: boolean }) {
  const { referralId } = usePatientIds();
  const { data } = useLoad(
    () =>
      dataOf(
        HttpClient.Get<Pick<PatientPanel, 'hastaUyari'> | null>(
          servicePath`medical/get/dispatchWarning/${referralId}`,
        ),
      ),
    [referralId],
    { ready: referralId !== undefined, overlay },
  );
  return <WarningChips warnings={data?.hastaUyari ?? []} />;
}
