import type { ClinicRecord, Inpatient } from '@/core/records/patient';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { loadedId } from './save';

interface ClinicRecordChange {
  /** Fields of the stay itself, such as its diet. */
  klinik?: object;
  /** What belongs to the stay and stands beside it, such as `hastaTaniInfoList`. */
  [beside: string]: unknown;
}

/**
 * Changes the record of a stay: only what is named changes. Use it within `save`:
 * `save(() => updateClinicRecord(klinik, { silinecekHastaTaniIdList: [id] }))`.
 */
export async function updateClinicRecord(
  stay: Inpatient | undefined,
  { klinik, ...beside }: ClinicRecordChange,
): Promise<Answer<ClinicRecord>> {
  const { yatisTarihi, klinikKabul, birimSevk } = stay ?? {};
  return HttpClient.Post('clinic/update/clinicRecord', {
    klinik: {
      id: loadedId(stay?.id),
      yatisTarihi,
      cikisTarihi: '',
      kontrolTarihi: '',
      klinikKabul: { id: klinikKabul?.id },
      birimSevk: { id: birimSevk?.id, birimSevkDoktorNotlar: { id: birimSevk?.birimSevkDoktorNotlar?.id } },
      ...klinik,
    },
    ...beside,
  });
}
