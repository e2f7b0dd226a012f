import type { GrowthDef } from '@/components/clinical/assessment/growth';
import type { MedicinesDef } from '@/components/clinical/assessment/receivedMedicines';
import type { Inputs } from '@/components/engines/form/inputs';
import type { AuditUser } from '@/core/records/person';
import { changeHastaTanilamaRespData } from '@/core/scores';

export const noun = 'nursePatientDiagnosis';

/** The whole that the service keeps; the answers stand in a part of it. */
export interface AdultAssessment extends Inputs {
  hemsireHastaTanilama?: Inputs & { id?: number; ekul?: AuditUser };
  hastaAlerjiInfo?: Inputs;
}

/** As the service takes it back: with the ids of codes in place of the codes. */
export const editable = (data: Inputs): AdultAssessment => changeHastaTanilamaRespData({ data });

export const medicines: MedicinesDef = {
  noun,
  assessment: 'hemsireHastaTanilama',
  path: 'nurse/update/drugList',
  list: 'ilacList',
  removed: 'silinecekIdList',
  drug: 'kendiIlaclari',
  usedLately: 'kullanim24saat',
  isDetailed: true,
  form: 'AddNewMedicine',
};

export const growth: GrowthDef = {
  noun,
  main: 'hemsireHastaTanilama',
  sentWith({ ilacList: _, ilacIadeList: __, ...assessment }, removing) {
    const { hemsireHastaTanilama = {}, ...rest } = editable(assessment);
    const { ekul, dkul, ...answers } = hemsireHastaTanilama;
    return {
      ...rest,
      agriTanilama: {},
      hemsireHastaTanilama: removing ? answers : { ...answers, ekul, dkul },
    };
  },
  form: 'AddPatientDevelopmentInformation',
};
