import { defineArea } from '../engine/area';
import type { Stay } from '../hospital';

const yearsOf = ({ klinik }: Stay) => klinik.birimSevk.hastaGelis.yas;

/** Fall, nutrition and pressure-ulcer risk. */
export const area = defineArea(({ everyStay, random, code }) => ({
  collections: {
    fallRisks: () =>
      everyStay([1, 3], (stay) => {
        const toplamPuan = random.int(2, 18);
        return {
          olcek: yearsOf(stay) > 18 ? 4 : 3,
          toplamPuan,
          riskDurumu: toplamPuan > 9 ? 'Yüksek risk' : 'Düşük risk',
        };
      }),

    nutritionRisks: () =>
      everyStay([0, 7], (stay) => {
        if (yearsOf(stay) < 18) return undefined;
        const gostergePuani = random.int(0, 6);
        return { gostergePuani, sonuc: gostergePuani > 2 ? 'Beslenme riski var' : 'Beslenme riski yok' };
      }),

    childNutritionRisks: () =>
      everyStay([0, 3], (stay) =>
        yearsOf(stay) < 18
          ? {
              boy: Math.round(55 + yearsOf(stay) * 7),
              kilo: Math.round(4 + yearsOf(stay) * 3),
              toplamPuan: random.int(0, 4),
            }
          : undefined,
      ),

    pressureRisks: () =>
      everyStay([0, 2], (stay) => {
        if (yearsOf(stay) < 18) return undefined;
        const toplamPuan = random.int(10, 22);
        return {
          olcekTipi: random.int(1, 2),
          toplamPuan: String(toplamPuan),
          riskDurumu: toplamPuan < 13 ? 'Yüksek riskli' : toplamPuan < 17 ? 'Riskli' : 'Düşük riskli',
        };
      }).map(({ tarih, ...risk }) => ({ ...risk, etar: tarih, riskTarihi: tarih })),
  },
  lists: {
    'indicator/list/patientDropRiskRecords': {
      from: 'fallRisks',
      map: (row) => ({ ...row, olcekAdi: `${code('HastaDusmeRiskOlcek', row.olcek)?.adi} Ölçeği` }),
    },
    'medical/list/nutritionalRiskRecords': 'nutritionRisks',
    'medical/list/nutritionalChildRecords': 'childNutritionRisks',
    'medical/list/indikatorBasiRisk': 'pressureRisks',
  },
}));
