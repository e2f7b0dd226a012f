import { HttpClient } from '@/core/service/client';

/** How many in-patients, own patients and empty beds there are; a count that the service leaves out is 0. */
export type Counts = readonly [inpatients: number, own: number, emptyBeds: number];

export const noCounts: Counts = [0, 0, 0];

interface CountAnswer {
  yatanHastaSayisi?: number;
  hastalarimSayisi?: number;
  bosYatakSayisi?: number;
}

export interface PatientAndBedCount {
  birimListesi?: (number | string)[];
  yatakBirimListesi?: (number | string)[];
  personelId?: number | string;
  sevkTarihiBaslangic?: null;
  sevkTarihiBitis?: null;
}

/** The answer comes without the usual envelope. */
export async function countPatients(query: PatientAndBedCount): Promise<Counts> {
  const { data } = await HttpClient.Post<never, CountAnswer>('clinic/get/patientAndBedCount', query);
  return [data.yatanHastaSayisi ?? 0, data.hastalarimSayisi ?? 0, data.bosYatakSayisi ?? 0];
}
