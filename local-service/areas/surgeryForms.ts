/*
 * Generates the forms around surgery for stays on wards whose specialty code is in SURGICAL, and
 * ties list and get routes to the collections that hold them. Each collection goes through the
 * stays with everyStay, and its callback returns a row, or undefined for a stay that gets none. An
 * empty object is therefore still a form, only one without fields of its own.
 */
import { defineArea } from '../engine/area';
import type { Stay } from '../hospital';

const OBSTETRICS = '3000';
const SURGICAL = ['2000', '2300', OBSTETRICS];

/** Checks around an operation or a birth: before leaving the ward, the evening before, anaesthesia, transfer. */
export const area = defineArea(({ hospital, everyStay, random, at }) => {
  const ofSurgery = ({ klinik }: Stay) => SURGICAL.includes(klinik.birimSevk.birim.uzmanlikKodu);
  const nurse = () => random.pick(hospital.staffOf('nurse'));

  return {
    collections: {
      surgeryRequests: () =>
        everyStay(1, (stay) =>
          ofSurgery(stay) ? { isteyenBirimSevk: stay.klinik.birimSevk, istekTarihi: at(-1) } : undefined,
        ),
      // The form at index 0 names both nurses, each drawn on its own, so they may be the same
      // person; a later one has onPersonel null.
      preoperativeForms: () =>
        everyStay([1, 2], (stay, index) =>
          ofSurgery(stay) ? { bfrPersonel: nurse(), onPersonel: index === 0 ? nurse() : null } : undefined,
        ),
      lastChecks: () => everyStay(1, (stay) => (ofSurgery(stay) && random.chance(0.5) ? {} : undefined)),
      anaesthesiaEvaluations: () => everyStay(1, (stay) => (ofSurgery(stay) ? {} : undefined)),
      safeBirthChecks: () =>
        everyStay(1, ({ klinik }) =>
          klinik.birimSevk.birim.uzmanlikKodu === OBSTETRICS && random.chance(0.6) ? {} : undefined,
        ),
      surgeryTransfers: () =>
        everyStay(1, (stay) => (ofSurgery(stay) && random.chance(0.6) ? {} : undefined)),
    },
    lists: {
      'surgery/list/surgeryRecordsForClinic': 'surgeryRequests',
      'nurse/list/nurseSurgeries': 'preoperativeForms',
      'surgery/list/lastCheckBeforeSurgery': 'lastChecks',
      'medical/list/anesteziOncesiDegerlendirme': 'anaesthesiaEvaluations',
      'surgery/list/guvenliDogumKontrol': 'safeBirthChecks',
      'medical/list/ameliyatHastaTransfer': 'surgeryTransfers',
    },
    gets: { 'nurse/get/nurseSurgeryDetail/:id': 'preoperativeForms' },
  };
});
