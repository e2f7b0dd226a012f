import { defineArea } from '../engine/area';

/** Transfers between units, restraint, blood products and education of a ward patient. */
export const area = defineArea(({ everyStay, random, at }) => ({
  collections: {
    unitTransfers: {
      paths: 'nurse/{list}/new/patientTransferTrace',
      rows: () => everyStay([0, 2], () => ({})),
    },
    restraints: {
      paths: 'patient/{list}/hastaKisitlama',
      rows: () => everyStay(1, () => (random.chance(0.15) ? { uygBaslamaTarihi: at(-0.5) } : undefined)),
    },
    bloodProducts: () =>
      everyStay([0, 2], () =>
        random.chance(0.4)
          ? {
              kanMerkeziTalepDetay: { kanMerkeziTalep: { tarihi: at(-0.6) } },
              kanMerkeziStok: {
                kanMerkeziUrun: random.pick([
                  { id: 1, adi: 'Eritrosit süspansiyonu' },
                  { id: 2, adi: 'Taze donmuş plazma' },
                  { id: 3, adi: 'Trombosit süspansiyonu' },
                ]),
              },
              cikisTarihi: at(-0.3),
            }
          : undefined,
      ),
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
    'bloodcenter/transfusion/list/getPatientProductList': 'bloodProducts',
    'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter': 'educations',
  },
}));
