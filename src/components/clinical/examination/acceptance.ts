import type { PatientPanel } from '@/core/records/patient';
import { isEmergencyUnit, type PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { hoursObserved } from './examination';

/** Admissions and cases that only the web application can handle. */
const WEB_ADMISSION = 3;
const WEB_CASE = 5;

const needsWeb = (record: PolyclinicRecordEnvelope, patient: PatientPanel) =>
  record.birimSevk?.hastaGelis?.kabulSekli === WEB_ADMISSION || patient.hastaGelis?.vakaTuru?.id === WEB_CASE;

/** Whether rules stand against accepting the referral here; `ruledUnits` is the organisation's TIBBI50. */
export function hasRuleSet(
  record: PolyclinicRecordEnvelope,
  patient: PatientPanel,
  ruledUnits: string,
): boolean {
  const speciality = record.birimSevk?.birim?.uzmanlikKodu;
  return Boolean(speciality && ruledUnits.includes(speciality)) || needsWeb(record, patient);
}

/** Whether the ambulance's data of the case can be looked up; `caseSystem` is the organisation's POLIKLINIK108. */
export const hasCaseData = ({ birimSevk }: PolyclinicRecordEnvelope, caseSystem: string) =>
  isEmergencyUnit(birimSevk?.birim) &&
  [1, 2].includes(Number(caseSystem)) &&
  (birimSevk?.hastaGelis?.atnProtokol ?? '') !== '';

const RULED_UNITS = ['1574', '3600', '3665', '3666', '1583', '1585'];
const namesRuledUnit = (text = '') => RULED_UNITS.some((code) => text.includes(code));

/** Whether the case has a form that only the web application can fill in. */
export const needsForensicForm = (
  record: PolyclinicRecordEnvelope,
  patient: PatientPanel,
  ruledUnits?: string,
) =>
  namesRuledUnit(ruledUnits) &&
  record.birimSevk?.hastaGelis?.kabulSekli === WEB_ADMISSION &&
  patient.hastaGelis?.vakaTuru?.adi === 'Adli Vaka';

const LONGEST_OBSERVATION = 24;
const INPATIENT = 2;
const EMERGENCY_ADMISSION = 4;

/** Why an accepted examination can't be changed here; nothing when it can. */
export function changeRefusal(record: PolyclinicRecordEnvelope, patient: PatientPanel, ruledUnits: string) {
  const { birimSevk, poliklinik } = record;
  if (
    namesRuledUnit(ruledUnits) &&
    namesRuledUnit(birimSevk?.birim?.uzmanlikKodu) &&
    needsWeb(record, patient)
  )
    return 'WEB uygulama üzerinden işlem yapmalısınız!';
  if (hoursObserved(poliklinik) > LONGEST_OBSERVATION)
    return 'Seçili Hastanın Müşahadeye Alınma Süresi 24 saati Geçmiştir.';
  if (
    patient.hastaGelis?.hastaTuru?.id === INPATIENT ||
    birimSevk?.hastaGelis?.kabulSekli === EMERGENCY_ADMISSION
  )
    return 'Güncelleme işlemlerini geçici süre ile web uygulama üzerinden gerçekleştirebilirsiniz.';
  return undefined;
}
