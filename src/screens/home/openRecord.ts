import { navigate } from '@/core/navigation/navigate';
import type { ClinicRecordRow } from './patientList';

/** Opens a ward patient's record, which loads its patient itself. Its header is there from the first moment on. */
export const openRecord = ({ hastaGelis, klinik }: ClinicRecordRow) =>
  navigate('PatientDetail', {
    hastaGelisId: hastaGelis?.id,
    birimSevkId: klinik?.birimSevk?.id,
    klinikId: klinik?.id,
    hastaGelisKodu: hastaGelis?.kodu,
    step: 1,
    listed: hastaGelis,
  });
