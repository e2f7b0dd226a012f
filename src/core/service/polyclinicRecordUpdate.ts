import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { loadedId } from './save';

/** The polyclinic's form, by which the service knows who writes a record. */
export const POLYCLINIC_FORM = '100012001';

interface PolyclinicRecordChange {
  /** Fields of the examination itself, such as height and weight. */
  poliklinik?: object;
  /** Fields of the referral, such as the physician's notes. */
  birimSevk?: object;
  /** The form that changes the record, where it isn't the examination. */
  zuvikForm?: string | number | null;
  /** What stands beside them, such as `hastaTaniInfoList`. An empty record changes nothing. */
  [beside: string]: unknown;
}

/**
 * Changes the record of a visit: only what is named changes. Use it within `save`:
 * `save(() => updatePolyclinicRecord(record, { silinecekHastaTaniIdList: [id] }))`.
 */
export async function updatePolyclinicRecord(
  record: PolyclinicRecordEnvelope,
  {
    poliklinik: examination,
    birimSevk: referral,
    zuvikForm = POLYCLINIC_FORM,
    ...beside
  }: PolyclinicRecordChange,
): Promise<Answer<PolyclinicRecordEnvelope | null>> {
  const { poliklinik, birimSevk } = record;
  return HttpClient.Post('polyclinic/update/record', {
    poliklinik: {
      id: loadedId(poliklinik?.id),
      kabulTarihi: poliklinik?.kabulTarihi,
      muayeneBitisTarihi: poliklinik?.muayeneBitisTarihi,
      yatisTarihi: poliklinik?.yatisTarihi,
      zuvikForm,
      ...examination,
    },
    gunubirlikInfo: {},
    yatisInfo: {},
    birimSevk: {
      id: birimSevk?.id,
      birimSevkDoktorNotlar: { id: birimSevk?.birimSevkDoktorNotlar?.id },
      hastaGelis: { id: birimSevk?.hastaGelis?.id },
      ...referral,
    },
    konsultasyon: {},
    poliklinikCozger: {},
    yenidoganGozMuayene: {},
    poliklinikAcilNakil: {},
    varsayilanDoktorId: 0,
    cagirilanZuvikFormu: zuvikForm,
    ...beside,
  });
}

/** What a change of the examination sends back as it is. */
export const unchangedParts = (record: PolyclinicRecordEnvelope) => ({
  gunubirlikInfo: record.gunubirlikInfo ?? {},
  yatisInfo: record.yatisInfo ?? {},
  konsultasyon: record.konsultasyon ?? {},
  poliklinikCozger: record.poliklinikCozger ?? {},
  yenidoganGozMuayene: record.yenidoganGozMuayene ?? {},
  poliklinikAcilNakil: record.poliklinikAcilNakil ?? {},
  varsayilanDoktorId: record.varsayilanDoktorId ?? 0,
});

/** The `doneWhen` of a save that is answered with the examination. */
export const bringsExamination = ({ data }: Answer<PolyclinicRecordEnvelope | null>) =>
  typeof data?.data?.poliklinik?.id === 'number';
