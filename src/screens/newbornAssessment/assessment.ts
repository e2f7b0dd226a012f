/*
 * Gathers what the screens of the newborn assessment share: its names at the service, its types,
 * its deletion, and the definitions of its medicines and growth parts. The whole is an object with
 * the nurse's answers under MAIN and other lists beside them. `editable` turns a loaded whole into
 * the shape for sending, and both the form and `growth` go through it.
 */
import type { GrowthDef } from '@/components/clinical/assessment/growth';
import type { MedicinesDef } from '@/components/clinical/assessment/receivedMedicines';
import type { Inputs } from '@/components/engines/form/inputs';
import type { AuditFields, Staff } from '@/core/records/person';
import { changeYenidoganHastaTanilamaRespData } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';

/**
 * Goes into paths, while MAIN is a key inside the data; they differ only in the case of the first
 * letter.
 */
export const noun = 'HemsireYenidoganHastaTanilama';

export const MAIN = 'hemsireYenidoganHastaTanilama';

export type Answers = Inputs & AuditFields & { id?: number | null; kabulEdenHemsire?: Staff };

/** The whole that the service keeps. */
export type NewbornAssessment = Inputs & { [MAIN]?: Answers };

export const deleteAssessment = (id: number) => HttpClient.Delete(servicePath`nurse/delete/${noun}/${id}`);

/** As the service takes it back: with the ids of codes in place of the codes. */
export const editable = (data: Inputs): NewbornAssessment => changeYenidoganHastaTanilamaRespData({ data });

export const medicines: MedicinesDef = {
  noun,
  assessment: MAIN,
  idParam: 'hemsireYenidoganHastaTanilamaId',
  path: `nurse/updateIlacList/${noun}`,
  list: 'ilacTeslimList',
  removed: 'silinecekTeslimIdList',
  drug: 'ilac',
  usedLately: 'son24SaatKullanim',
  form: 'AddNewMedicineNewBorn',
};

export const growth: GrowthDef = {
  noun,
  main: MAIN,
  sentWith({ ilacTeslimList: _, ...assessment }) {
    const { [MAIN]: main = {}, ...rest } = editable(assessment);
    // Drops the audit users and the admitting nurse from what is sent. Without stored answers,
    // MAIN still goes out as an empty object.
    const { ekul: __, dkul: ___, kabulEdenHemsire: ____, ...answers } = main;
    return { ...rest, [MAIN]: answers };
  },
  further: { basCevresi: '* Baş çevresi (cm)' },
  form: 'AddNewBornPatientDevelopmentInformation',
};
