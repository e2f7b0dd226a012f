import { HttpClient } from '@/core/service/client';

/** How many in-patients, own patients and empty beds there are; a count that the service leaves out is 0. */
export type Counts = readonly [inpatients?: number, own?: number, emptyBeds?: number];

export const noCounts: Counts = [0, 0, 0];

/** After a load that has failed. */
export const unknownCounts: Counts = [];

interface CountAnswer {
  success?: boolean;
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
  const counts = [data?.yatanHastaSayisi, data?.hastalarimSayisi, data?.bosYatakSayisi];
  if (data?.success === false && counts.every((count) => count === undefined))
    throw new Error('The service refused the load');
  const [inpatients = 0, own = 0, emptyBeds = 0] = counts;
  return [inpatients, own, emptyBeds];
}
