import type { UnitReferral } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { Checklist } from './stages';

/** What a surgery is asked for with; its safe-surgery checklist belongs to it. */
export interface SurgeryRequest {
  id: number;
  istekTarihi?: string;
  /** The referral that asks. */
  isteyenBirimSevk?: UnitReferral;
  makro1?: { adi?: string; koduAdi?: string };
}

/** The checklist of a request, with the request's day and unit. */
interface SurgeryChecklistAnswer {
  guvenliCerrahiKontrol?: Checklist | null;
  tarih?: string;
  isteyenBirim?: string;
}

export const surgeryChecklist = (requestId: number) =>
  dataOf(
    HttpClient.Get<SurgeryChecklistAnswer | null>(
      servicePath`surgery/get/secureSurgeryControlByDemandId/${requestId}`,
    ),
  );

/** Empty until a stage has been saved. */
export const loadSurgeryChecklist = async (requestId: number): Promise<Checklist> =>
  (await surgeryChecklist(requestId))?.guvenliCerrahiKontrol ?? {};

/** The requests of one scope, which is a criterion on the referral that asks: "id", "hastaGelis.id" … */
export const loadSurgeryRequests = (scope: string, value: unknown) =>
  dataOf(
    HttpClient.Post<SurgeryRequest[]>('surgery/list/surgeryRecordsForClinic', {
      filter: [criterion(`isteyenBirimSevk.${scope}`, value)],
    }),
  );

/** The request alone, or nothing. */
export async function loadSurgeryRequest(requestId: number): Promise<SurgeryRequest[]> {
  const request = await dataOf(
    HttpClient.Get<SurgeryRequest | null>(servicePath`surgery/get/surgeryDemandDetail/${requestId}`),
  );
  return request?.istekTarihi ? [request] : [];
}

/** The check before anaesthesia is given; a surgery has one at most. */
export interface AnaesthesiaCheck {
  id: number;
  ameliyat?: { id?: number; birimSevk?: UnitReferral };
}

export async function loadAnaesthesiaCheck(surgeryId: number): Promise<AnaesthesiaCheck[]> {
  if (!surgeryId) return [];
  const check = await dataOf(
    HttpClient.Get<AnaesthesiaCheck | null>(servicePath`surgery/get/kayitByAmeliyatId/${surgeryId}`),
  );
  return check ? [check] : [];
}
