import { defineArea, refuse } from '../engine/area';
import type { Referral } from '../hospital';

type Examination = {
  id: number;
  birimSevk: Referral;
  muayeneTipi: number;
  triaj: number;
  poliklinik: { id: number };
  sebep: string;
};

const FIRST_RECORD = 1_900_001;

/** Today's referrals to the polyclinics, the emergency unit and observation, and consultations asked of them. */
export const area = defineArea(({ hospital, at, random, collection }) => {
  const observationUnits = hospital.unitsOf('observation');

  const listRow = ({ id, birimSevk, muayeneTipi, triaj, poliklinik, sebep }: Examination, index: number) => {
    const { hastaGelis, birim, personel } = birimSevk;
    const { kimlik } = hastaGelis.hasta;
    return {
      id,
      birimSevkId: id,
      hastaGelisId: hastaGelis.id,
      hastaGelisKodu: hastaGelis.kodu,
      hastaAdiSoyadi: kimlik.adiSoyadi,
      hastaAdi: kimlik.adi,
      hastaSoyadi: kimlik.soyadi,
      hastaTcKimlikNo: kimlik.tcKimlikNo,
      hastaYasi: hastaGelis.yas,
      siraNo: index + 1,
      kabul: birimSevk.kabul,
      poliklinik,
      poliklinikId: poliklinik.id,
      muayeneTipi,
      triaj,
      vakaTuru: hastaGelis.vakaTuru.id,
      sevkTarihi: birimSevk.sevkTarihi,
      baslangicSaati: birimSevk.sevkTarihi.slice(11, 16),
      birimId: birim.id,
      birimAdi: birim.adi,
      personelId: personel.id,
      personelAdiSoyadi: personel.adiSoyadi,
      konsultasyonIsteyenBirim: muayeneTipi === 6 ? sebep : null,
    };
  };

  return {
    collections: {
      examinations: () =>
        hospital.visits.map(({ birimSevk, tani }, index) => {
          const observed = observationUnits.includes(birimSevk.birim);
          return {
            id: birimSevk.id,
            birimSevk,
            muayeneTipi: index % 5 === 4 ? 6 : 1,
            triaj: random.int(1, 3),
            sebep: 'İÇ HASTALIKLARI KLİNİĞİ',
            tani,
            poliklinik: {
              id: observed ? -1 : FIRST_RECORD + index,
              kabulTarihi: birimSevk.kabulTarihi,
              musahadeyeAlindi: observed ? 1 : null,
              musahadeGirisTarihi: observed ? at(-0.1) : null,
              musahadeCikisTarihi: null,
              musahadeBirim: observed ? birimSevk.birim : null,
              musahadeDoktor: observed ? birimSevk.personel : null,
            },
          };
        }),
    },
    lists: {
      'polyclinic/list/records': {
        from: () => collection<Examination>('examinations').rows.map(listRow),
        aliases: { 'pol.musahadeBirim.id': 'poliklinik.musahadeBirim.id' },
      },
    },
    answers: {
      'GET polyclinic/get/record/:birimSevkId': ({ params }) => {
        const found = collection<Examination>('examinations').find(params.birimSevkId);
        const { birimSevk, poliklinik, triaj, sebep } =
          found ?? refuse('Muayene kaydı bulunamadı.', 'CORE-00011', 404);
        return {
          birimSevk,
          hastaBirimSevk: birimSevk,
          poliklinik,
          triaj,
          gunubirlikInfo: { gunubirlik: 0 },
          yatisInfo: { yatis: 0 },
          konsultasyon: { acil: 0, yerinde: 0, istemSebebi: `${sebep} görüş istiyor.`, sonucAciklama: '' },
          hastaTaniInfoList: [],
        };
      },
    },
  };
});
