import type { ClinicRecord, Inpatient } from '@/core/records/patient';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { sentBack } from './nulls';
import { getPatientClinicRecordByClinicId } from './patientRequests';
import { recordOf } from './recordOf';
import { loadedId } from './save';

interface ClinicRecordChange {
  /** Fields of the stay itself, such as its diet. */
  klinik?: object;
  /** What belongs to the stay and stands beside it, such as `hastaTaniInfoList`. */
  [beside: string]: unknown;
}

/**
 * Changes the record of a stay: it is read anew, and only what is named changes. What depends on the record is worked out
 * from the one that was read: `save(() => updateClinicRecord(klinik, (newest) => ({ … })))`.
 */
export async function updateClinicRecord(
  stay: Inpatient | undefined,
  change: ClinicRecordChange | ((newest: Inpatient) => ClinicRecordChange),
): Promise<Answer<ClinicRecord>> {
  const { klinik: newest = {} } = await recordOf(
    getPatientClinicRecordByClinicId(loadedId(stay?.birimSevk?.id)),
    'klinik',
  );
  const { klinik, ...beside } = typeof change === 'function' ? change(newest) : change;
  const { klinikKabul, birimSevk, cikisTarihi = '', kontrolTarihi = '' } = newest;
  return HttpClient.Post('clinic/update/clinicRecord', {
    klinik: {
      id: loadedId(newest.id),
      ...sentBack(newest, 'yatisTarihi'),
      cikisTarihi,
      kontrolTarihi,
      klinikKabul: { id: klinikKabul?.id },
      birimSevk: { id: birimSevk?.id, birimSevkDoktorNotlar: { id: birimSevk?.birimSevkDoktorNotlar?.id } },
      ...klinik,
    },
    ...beside,
  });
}
