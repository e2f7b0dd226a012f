import { defineArea } from '../engine/area';
import type { Row } from '../engine/values';

const plans = [
  'Akut ağrı',
  'Enfeksiyon riski',
  'Düşme riski',
  'Uyku örüntüsünde bozulma',
  'Beslenmede dengesizlik',
  'Sıvı volüm fazlalığı',
];

/** Observations, vital findings, fluid balance and care plans of the ward's nurses. */
export const area = defineArea(({ hospital, everyStay, random }) => ({
  collections: {
    observations: {
      paths: 'nurse/{list}/nurseObservations',
      rows: () =>
        everyStay([3, 12], (_stay, index) => ({
          tur: index % 3 === 0 ? 'Hemşire Gözlem' : 'Vital Bulgular',
          personel: random.pick(hospital.staffOf('nurse')),
          nabiz: random.int(62, 104),
          kilo: random.int(48, 96),
          spo: random.int(92, 99),
          ates: random.decimal(36.1, 38.3),
          tansiyon: random.int(105, 150),
          tansiyon2: random.int(60, 95),
          solukSayi: random.int(12, 22),
          kanSekeri: random.int(80, 190),
          aciklama3: random.pick([
            'Genel durumu iyi.',
            'Gece rahat uyudu.',
            'Ağrısı azaldı, mobilize edildi.',
          ]),
          aliskanlikSigaraPaket: 0,
          bilincDurumu: 1,
          kronikList: [],
          damarYoluAdi: 'Var',
          agriTakibiAdi: random.pick(['Var', 'Yok']),
          kanTransfuzyonuAdi: 'Yok',
          basiYarasiAdi: 'Yok',
          gobekBakimiAdi: 'Yok',
        })),
    },

    liquidTraces: {
      paths: ['medical/{list}/liquidTraceRecords', 'medical/{create,update,delete}/liquidTraceRecord'],
      rows: () =>
        everyStay([0, 8], () => {
          const taken = random.chance(0.6);
          const amount = random.int(1, 10) * 100;
          return {
            siviTipi: taken ? 1 : 2,
            siviCinsi: taken ? random.pick(['İzotonik', 'Su', 'Çorba']) : 'İdrar',
            baslangicSaat: '08:00',
            bitisSaat: '09:00',
            aldigiSivi: taken ? amount : 0,
            cikardigiSivi: taken ? 0 : amount,
            balans: taken ? amount : -amount,
            aciklama: '',
          };
        }),
    },

    carePlans: {
      paths: 'nurse/{list}/nurseCarePlans',
      rows: () =>
        everyStay([0, 3], () => {
          const index = random.int(0, plans.length - 1);
          return {
            tani: { id: index + 1, adi: plans[index] },
            aciklama: '',
            personel: random.pick(hospital.staffOf('nurse')),
          };
        }),
    },
  },
  gets: {
    'nurse/get/nurseObservation/:id': {
      from: 'observations',
      map: (hemsireGozlem) => ({
        hemsireGozlem,
        hastaAlerjiInfo: {
          alerjiBesin: '',
          alerjiDiger: '',
          alerjiEtkenMaddeleri: '',
          alerjiFlaster: '',
          alerjiIlac: '',
        },
      }),
    },
  },
  creates: {
    'nurse/create/nurseObservation': {
      into: 'observations',
      read: ({ hemsireGozlem }) => hemsireGozlem as Row,
    },
  },
}));
