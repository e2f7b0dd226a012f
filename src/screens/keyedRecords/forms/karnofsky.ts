/*
 * Describes the prognosis form: five required choices, from which derive works out two scores and
 * an expected survival in days. The score functions turn the chosen codes into points, and
 * survival reads the mean of both scores. What it has in common with the other palliative form
 * comes from palliative.
 */
import { type FormItemDescriptor, pick, value } from '@/components/engines/form/fields';
import { type Inputs, isEmpty } from '@/components/engines/form/inputs';
import {
  deliryumPuanHesapla,
  istirahatDispnesiPuanHesapla,
  odemPuanHesapla,
  oralAlimPuanHesapla,
  parametrePuanHesapla,
} from '@/core/scores';
import { type KeyedForm, readById } from '../keyedForm';
import { palliative } from './edmonton';

/**
 * The assessor is taken out so that it can stand between the choices and the results; the rest is
 * spread into the form.
 */
const { assessor, ...shared } = palliative;
const required = true;

/**
 * Serves both as entries and as the list that derive checks for completeness, so an item added
 * here is also waited for.
 */
const items: FormItemDescriptor[] = [
  pick('parametre', 'Parametre', 'KarnofskyPrognostikParametreleri', { required }),
  pick('oralAlim', 'Oral Alım', 'KarnofskyPrognostikOralAlim', { required }),
  pick('odem', 'Ödem', 'KarnofskyPrognostikVarYok', { required }),
  pick('istirahatDispnesi', 'İstirahat Dispnesi', 'KarnofskyPrognostikVarYok', { required }),
  pick('deliryum', 'Deliryum', 'KarnofskyPrognostikVarYok', { required }),
];

type Chosen = Partial<Record<string, number>>;

/** Days that patients with this mean score live on average; none for a mean below 0. */
const survival = (mean: number): Inputs =>
  mean < 0 ? {} : { ortalamaYasamSuresi: mean <= 2 ? '90' : mean <= 4 ? '61' : '12' };

export const karnofsky: KeyedForm = {
  ...shared,
  title: 'KarnofskyForm',
  entries: [
    ...items,
    assessor,
    value('karnofskyPerformansSkoru', '', { heading: 'Karnofsky Performans Skoru', total: true }),
    value('palyatifPerfomansSkoru', '', { heading: 'Palyatif Performans Skoru', total: true }),
    value('ortalamaYasamSuresi', '', { heading: 'Ortalama Yaşam Süresi(Gün)', total: true }),
  ],
  derive(inputs) {
    const { parametre, oralAlim, odem, istirahatDispnesi, deliryum } = inputs as Chosen;
    // No score is given until all five are answered. A code of 0 is an answer and passes.
    if (items.some(({ key }) => isEmpty(inputs[key]))) return {};
    const performance = parametrePuanHesapla(parametre);
    const palliativeScore =
      oralAlimPuanHesapla(oralAlim) +
      odemPuanHesapla(odem) +
      istirahatDispnesiPuanHesapla(istirahatDispnesi) +
      deliryumPuanHesapla(deliryum);
    // A score of 0 becomes the text '0', while the mean uses the plain numbers. Scores of 2.5 and
    // 2 have a mean of 2.25, hence '61' days; two scores of 0 give '90'.
    return {
      karnofskyPerformansSkoru: performance || '0',
      palyatifPerfomansSkoru: palliativeScore || '0',
      ...survival((performance + palliativeScore) / 2),
    };
  },
  newest: readById('medical/get/KarnofskyPrognostik'),
  paths: {
    create: 'medical/create/KarnofskyPrognostik',
    update: 'medical/update/KarnofskyPrognostik',
    remove: 'medical/delete/KarnofskyPrognostik',
  },
  list: 'KarnofskyTabView',
};
