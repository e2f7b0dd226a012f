import { defineArea } from '../engine/area';
import type { Stay } from '../hospital';

/** What a nurse finds and asks when a child or a newborn comes to the ward. */
export const area = defineArea(({ hospital, everyStay, random }) => {
  const assessments = (isFor: (age: number) => boolean) => () =>
    everyStay(1, ({ klinik }: Stay) =>
      isFor(klinik.birimSevk.hastaGelis.yas) && random.chance(0.8)
        ? { personel: random.pick(hospital.staffOf('nurse')) }
        : undefined,
    );
  return {
    collections: {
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
