import { defineArea } from '../engine/area';

/** What the diet screens read besides the clinic record and the definitions of diets and menus. */
export const area = defineArea(({ hospital }) => ({
  codeLists: {
    // Numbered from 0, as the clinic record names its entries.
    DiyetOzellik: { 0: 'Normal', 1: 'Püre', 2: 'Az tuzlu', 3: 'Vejetaryen' },
  },
  answers: {
    'GET Sistem/SelectList/getList/diyetTanimList': () =>
      hospital.diets.map(({ id, adi }) => ({ id, kodu: `D${id}`, adi, tipi: 'Klinik' })),
  },
}));
