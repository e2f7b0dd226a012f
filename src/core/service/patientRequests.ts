/*
 * Reads what is known of a patient's stay: surgeries, the patient panel, clinic and polyclinic
 * records, companions and medicines. Each function builds a path or body and returns what
 * HttpClient brings, without handling failures. Ids in a path go through servicePath, which throws
 * before anything is sent if one is missing.
 */
import type { ClinicRecord, Companion, PatientPanel } from '@/core/records/patient';
import type { OwnMedicineDose, TreatmentRecord } from '@/core/records/plannedDose';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from './client';
import type { Answer, ResponseEnvelope } from './envelope';
import { servicePath } from './path';
import { criterion, listBody, panel, sortBy } from './query';

/** A referral to an operating room. */
export interface SurgeryRecord {
  id: number;
  hastaGelis?: { id: number };
  ameliyat?: { ameliyatDurumu?: number | null; istek?: { id?: number } } | null;
}

/** The post-operative day stands beside the list of surgeries. */
type SurgeryAnswer = ResponseEnvelope<SurgeryRecord[]> & { postOp?: number | string };

/**
 * The code may come as text, but the criterion is of type Long, so '12' is sent as 12.
 * SurgeryAnswer is named as well, so that postOp can be read from the answer.
 */
export const getSurgeryInfoByHastaGelisKodu = (hastaGelisKodu: number | string) =>
  HttpClient.Post<SurgeryRecord[], SurgeryAnswer>(
    'surgery/list/surgeryRecords',
    listBody([criterion('hastaGelis.kodu', Number(hastaGelisKodu), panel)], sortBy('id'), 100),
  );

/**
 * The admission's id stands in the path and again in the body. JSON drops birimSevkId when it is
 * undefined.
 */
export const getPatientInfoByHastaGelisId = (
  hastaGelisId: number,
  birimSevkId?: number,
): Promise<Answer<PatientPanel>> =>
  HttpClient.Post(servicePath`patientAssent/get/patientPanelInfoPost/${hastaGelisId}`, {
    id: hastaGelisId,
    birimSevkId,
  });

/**
 * The very same function under a second name, so a change to one changes both.
 */
export const getDialysisInfoByHastaGelisId = getPatientInfoByHastaGelisId;

export const getPatientClinicRecordByClinicId = (birimSevkId: number): Promise<Answer<ClinicRecord>> =>
  HttpClient.Get(servicePath`clinic/get/clinicRecord/${birimSevkId}`);

export const getPolyclinicRecord = (birimSevkId: number): Promise<Answer<PolyclinicRecordEnvelope>> =>
  HttpClient.Get(servicePath`polyclinic/get/record/${birimSevkId}`);

/**
 * This body has no order, page or limit, so it isn't made with listBody.
 */
export const getPatientAttendanceRecordsByClinicId = (birimSevkId: number): Promise<Answer<Companion[]>> =>
  HttpClient.Post('clinic/list/patientAttendanceRecords/', {
    filter: [criterion('birimSevk.id', birimSevkId, panel)],
    birimSevkId,
  });

export const getTreatmentRecordByProcess = (islemNo: string): Promise<Answer<TreatmentRecord>> =>
  HttpClient.Get(servicePath`medical/get/unitDetailByOrderId/${islemNo}`);

/** Asks at once; the returned function brings the answer. */
export const askOwnMedicines = (islemNo: string) =>
  HttpClient.GetAhead<OwnMedicineDose[]>(servicePath`medical/get/getKendiIlaclariByIslemNo/${islemNo}/false`);

/**
 * Calls the returned function right away; to do other work while the answer is on its way, use
 * askOwnMedicines.
 */
export const getOwnMedicinesByProcess = (islemNo: string) => askOwnMedicines(islemNo)();
