import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { sentBack } from './nulls';
import { getPolyclinicRecord } from './patientRequests';
import { recordOf } from './recordOf';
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

type ChangeOf = PolyclinicRecordChange | ((newest: PolyclinicRecordEnvelope) => PolyclinicRecordChange);

/**
 * Changes the record of a visit: it is read anew, and only what is named changes. What depends on the record is worked
 * out from the one that was read: `save(() => updatePolyclinicRecord(record, (newest) => ({ … })))`.
 */
export const updatePolyclinicRecord = async (
  record: PolyclinicRecordEnvelope,
  change: ChangeOf,
): Promise<Answer<PolyclinicRecordEnvelope | null>> =>
  HttpClient.Post('polyclinic/update/record', await changedPolyclinicRecord(record, change));

/** What it sends, for forms that send by themselves. */
export async function changedPolyclinicRecord(
  { birimSevk: visit }: PolyclinicRecordEnvelope,
  change: ChangeOf,
) {
  const newest = await recordOf(getPolyclinicRecord(loadedId(visit?.id)), 'poliklinik');
  const {
    poliklinik: examination,
    birimSevk: referral,
    zuvikForm = POLYCLINIC_FORM,
    ...beside
  } = typeof change === 'function' ? change(newest) : change;
  const { poliklinik, birimSevk } = newest;
  return {
    poliklinik: {
      id: loadedId(poliklinik?.id),
      ...sentBack(poliklinik, 'kabulTarihi', 'muayeneBitisTarihi', 'yatisTarihi'),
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
  };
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
