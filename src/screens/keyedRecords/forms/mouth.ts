/*
 * Describes the mouth assessment: five rated parts add up to a total, and the total picks the band
 * of the scale. The user rates the parts only; derive fills in the band and the total shown.
 */
import { date, type FormItemDescriptor, guide, pick, value } from '@/components/engines/form/fields';
import { type KeyedForm, readById } from '../keyedForm';
import { sumOf } from '../points';

const parts: FormItemDescriptor[] = [
  pick('dudak', 'Dudaklar', 'Dudak'),
  pick('agizmukozasidiseti', 'Ağız Mukozası Diş Eti', 'AgizMukozasiDisEti'),
  pick('dil', 'Dil', 'Dil'),
  pick('dis', 'Diş', 'Dis'),
  pick('tukuruk', 'Tükürük', 'Tukuruk'),
];

/**
 * The limits match the guide shown in the form: 5 is still band 1, 6 and 10 are band 2, 11 and 15
 * band 3, and 16 starts band 4.
 */
const bandOf = (total: number) => (total < 6 ? 1 : total <= 10 ? 2 : total <= 15 ? 3 : 4);

export const mouth: KeyedForm = {
  title: 'AgizDegerlendirmeForm',
  pageSize: 14,
  entries: [
    date('tarih', '*Tarih', { mode: 'datetime', required: true }),
    ...parts,
    pick('olcekDurumu', 'Ağız Ölçek Durumu', 'AgizOlcekDurumu', { disabled: true }),
    value('agizToplamExclude', '', { heading: 'Toplam Puan', total: true }),
    guide('Ağız Değerlendirme Ölçeği Puan Karşılıkları', [
      ['0-5 puan arası: Normal ağız mukozası'],
      ['6-10 puan arası: Hafif disfonksiyon'],
      ['11-15 puan arası: Orta disfonksiyon'],
      ['16-20 puan arası: Şiddetli disfonksiyon'],
    ]),
  ],
  stamped: ['tarih'],
  // With nothing rated, the total is 0 and the band 1, but the total on the screen stays empty.
  derive(inputs) {
    const agizToplam = sumOf(inputs, parts);
    return { agizToplam, agizToplamExclude: agizToplam || '', olcekDurumu: bandOf(agizToplam) };
  },
  newest: readById('medical/get/AgizBakim'),
  paths: {
    create: 'medical/create/AgizBakim',
    update: 'medical/update/AgizBakim',
    remove: 'medical/delete/AgizBakim',
  },
  list: 'AgizDegerlendirmeTabView',
};
