import type { Inputs } from '@/components/engines/form/inputs';
import type { FormKey } from '@/core/codes';
import { isSwitchedOn } from '@/core/session/parameters';
import type { KeyedForm } from '../keyedForm';
import { antibiotic } from './antibiotic';
import { catheter } from './catheter';
import { edmonton } from './edmonton';
import { fall } from './fall';
import { glucose } from './glucose';
import { karnofsky } from './karnofsky';
import { mouth } from './mouth';
import { interventions } from './pain';
import * as pain from './painScales';
import { contractions, partograph } from './partograph';
import { pressureInjury, pressureInjuryPatient } from './pressureInjury';
import { pressureRisk } from './pressureRisk';
import { wound } from './wound';

/** Every kind of record by its key; one can only be told once a parameter is there. */
export const keyedForms: Record<FormKey, KeyedForm | ((record?: Inputs) => Promise<KeyedForm>)> = {
  GLUKOMETRE: glucose,
  BASINCKAYIT: pressureInjury,
  BASINCKAYITDETAIL: pressureInjuryPatient,
  YARADEGERLENDIRME: wound,
  BASINCYARASIRISKDEGERLENDIRME: pressureRisk,
  DUSMEFORM: fall,
  /** A stored record keeps its scale; for a new one the hospital decides. */
  DAVRANISSAL: async ({ davranissalTarih, davranissalTarih2 } = {}) =>
    davranissalTarih2 || (!davranissalTarih && (await isSwitchedOn('HEMSIRELIK6')))
      ? pain.behaviouralVentilated
      : pain.behaviouralObserved,
  VIZUEL: pain.visual,
  FLACC: pain.flacc,
  YUZSKALA: pain.facial,
  PIPP: pain.pipp,
  NPASS: pain.npass,
  CRIES: pain.cries,
  NIPS: pain.nips,
  PSIKIYATRI: pain.psychiatric,
  NRS: pain.numeric,
  NONFARMO: pain.withoutDrugs,
  AGRIMUDAHALELERI: interventions,
  EDMONTON: edmonton,
  KARNOFSKY: karnofsky,
  KATATER: catheter,
  AGIZDEGERLENDIRME: mouth,
  ANTIBIYOTIKTAKIP: antibiotic,
  PARTOGRAF: partograph,
  PARTOGRAFKONTRAKSIYON: contractions,
};
