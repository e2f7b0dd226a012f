/*
 * Defines the Edmonton symptom form and what it shares with other palliative scales. One table of
 * symptoms yields both the required entries and the names of the scales they are scored on.
 */
import { pick, search, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { Saving } from '@/components/engines/form/RecordForm';
import { type Staff, staffName } from '@/core/records/person';
import { type KeyedForm, readById, referralOf } from '../keyedForm';

/**
 * Each key is the input's name, followed by its label and the part of the scale's name that
 * differs. `istah` gives 'EdmontonSemptomDegerlendirmeIstahSkalasi'. The order here is the order
 * on the form.
 */
const symptoms = {
  agri: ['Ağrı', 'Agri'],
  iyiHissetme: ['İyi Hissetme', 'IyiHissetme'],
  yorgunluk: ['Yorgunluk', 'Yorgunluk'],
  depresyon: ['Depresyon', 'Depresyon'],
  bulanti: ['Bulantı', 'Bulanti'],
  nefes: ['Nefes', 'Nefes'],
  stres: ['Stres', 'Stres'],
  agizYaralari: ['Ağız Yaraları', 'AgizYaralari'],
  uykuEgilimi: ['Uyku Eğilimi', 'UykuEgilimi'],
  ciltDegisikligi: ['Cilt Değişikliği', 'CiltDegisikligi'],
  istah: ['İştah', 'Istah'],
  kabizlik: ['Kabızlık', 'Kabizlik'],
};

/** The scale on which a symptom is scored. */
export const symptomScale = (symptom: keyof typeof symptoms) =>
  `EdmontonSemptomDegerlendirme${symptoms[symptom][1]}Skalasi`;

/** What the palliative scales share: the staff member who assesses, and the patient beside the referral. */
export const palliative = {
  assessor: search('personel', 'Personel', 'ameliyat_yardimci', 'personelValueExclude'),
  pageSize: 14,
  // Stands in for the default `referralOf` when the body is built, so it has to add the referral
  // itself. A patient already among the inputs is kept; otherwise the open patient's id is used.
  ties: async (sureId: Saving['sureId'], { hasta }: Inputs) => ({
    ...(await referralOf(sureId)),
    hasta: hasta ?? { id: await sureId('patientId') },
  }),
  opening: ({ personel }: { personel?: Staff }) => ({ personelValueExclude: staffName(personel) }),
};

/**
 * `assessor` is an entry, not a property of a form, so it is taken out before the rest is spread
 * and then placed after the symptoms.
 */
const { assessor, ...shared } = palliative;

export const edmonton: KeyedForm = {
  ...shared,
  title: 'EdmontonForm',
  entries: [
    ...Object.entries(symptoms).map(([key, [title = '']]) =>
      pick(key, title, symptomScale(key as keyof typeof symptoms), { required: true }),
    ),
    assessor,
    text('notlar', 'Notlar', { height: 100 }),
  ],
  newest: readById('medical/get/EdmontonSemptom'),
  paths: {
    create: 'medical/create/EdmontonSemptom',
    update: 'medical/update/EdmontonSemptom',
    remove: 'medical/delete/EdmontonSemptom',
  },
  list: 'EdmontonTabView',
};
