/*
 * Fills the `educations` collection through `everyStay`, giving each row one topic picked at
 * random from four, and offers it under one list path.
 */
import { defineArea } from '../engine/area';

/** Education of a ward patient. */
export const area = defineArea(({ everyStay, random }) => ({
  collections: {
    educations: () =>
      everyStay([0, 3], () => ({
        hastaEgitimleri: random.pick([
          'İlaç kullanımı',
          'Düşmeden korunma',
          'El hijyeni',
          'Taburculuk eğitimi',
        ]),
      })),
  },
  lists: {
    'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter': 'educations',
  },
}));
