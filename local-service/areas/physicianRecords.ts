import { defineArea } from '../engine/area';

/** Anamneses and epicrises. */
export const area = defineArea(({ everyStay, random }) => ({
  collections: {
    anamneses: () =>
      everyStay([0, 2], ({ klinik, tani }) => ({
        personel: klinik.birimSevk.personel,
        sikayet: `${tani.adi} nedeniyle başvurdu.`,
      })),
    epicrises: () =>
      everyStay(1, ({ klinik }) => {
        if (!klinik.cikisTarihi && !random.chance(0.3)) return undefined;
        const approved = klinik.cikisTarihi !== null;
        return {
          personel: klinik.birimSevk.personel,
          epikriz: {
            durumAciklama: approved ? 'Onaylandı' : 'Onay bekliyor',
            epikrizOnayDurum: approved ? { etar: klinik.cikisTarihi } : null,
          },
        };
      }),
  },
  lists: {
    'medical/get/patientAnamnezRecords': 'anamneses',
    'epicrisis/list/epicrisisRecords': 'epicrises',
  },
}));
