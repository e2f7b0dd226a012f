import { defineArea } from '../engine/area';
import type { Stay } from '../hospital';

/** What a nurse finds and asks when a patient comes to the ward: one form for each age. */
export const area = defineArea(({ hospital, everyStay, random }) => {
  const assessments = (isFor: (age: number) => boolean) => () =>
    everyStay(1, ({ klinik }: Stay) =>
      isFor(klinik.birimSevk.hastaGelis.yas) && random.chance(0.8)
        ? { personel: random.pick(hospital.staffOf('nurse')) }
        : undefined,
    );
  return {
    collections: {
      adultAssessments: { paths: 'nurse/{list}/nursePatientDiagnosis', rows: assessments((age) => age > 18) },
      childAssessments: {
        paths: 'nurse/{list}/HemsireCocukHastaTanilama',
        rows: assessments((age) => age > 0 && age <= 18),
      },
      newbornAssessments: {
        paths: 'nurse/{list}/HemsireYenidoganHastaTanilama',
        rows: assessments((age) => age === 0),
      },
    },
  };
});
