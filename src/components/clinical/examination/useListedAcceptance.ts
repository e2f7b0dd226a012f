import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { POLYCLINIC_FORM } from '@/core/service/polyclinicRecordUpdate';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientState } from '@/core/state/openPatient';

/**
 * A consultation's `kabul` as its list showed it, 0 without a row. While the row waits for its acceptance, the service
 * is asked to check it; the answer changes nothing here.
 */
export function useListedAcceptance({ birimSevk }: PolyclinicRecordEnvelope): number {
  const row = usePatientState((state) => state.polyclinicRow);
  const kabul = Number(row?.kabul);
  useLoad(
    () =>
      dataOf(
        HttpClient.Post('polyclinic/get/checkAcceptance', {
          birimSevk: { id: birimSevk?.id },
          varsayilanDoktorId: 0,
          cagirilanZuvikFormu: Number(POLYCLINIC_FORM),
        }),
      ),
    [birimSevk?.id],
    { ready: kabul === 0 && birimSevk?.id !== undefined },
  );
  return row ? kabul : 0;
}
