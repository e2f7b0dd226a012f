import type { GrowthDef } from '@/components/clinical/assessment/growth';
import type { MedicinesDef } from '@/components/clinical/assessment/receivedMedicines';
import { loadToChange } from '@/components/clinical/assessment/whole';
import type { Inputs } from '@/components/engines/form/inputs';
import type { Saving } from '@/components/engines/form/RecordForm';
import type { AuditUser } from '@/core/records/person';
import { changeCocukHastaTanilamaRespData } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';

export const noun = 'KayitHemsireCocukHastaTanilama';

export const MAIN = 'hemsireCocukHastaTanilama';

/** The parts of an assessment that are filled in on forms of their own. */
export type Section =
  | typeof MAIN
  | 'hemsireCocukHastaAnneBebekBilgi'
  | 'hemsireCocukHastaSistemSorgulama'
  | 'hemsireCocukHastaTaburculukPlani';

/** The whole that the service keeps. */
export type ChildAssessment = Inputs & {
  [section in Section]?: Inputs & { id?: number | null; ekul?: AuditUser };
};

export const deleteAssessment = (id: number) => HttpClient.Delete(servicePath`nurse/delete/${noun}/${id}`);

/** As the service takes it back: with the ids of codes in place of the codes. */
export const editable = (data: Inputs): ChildAssessment => changeCocukHastaTanilamaRespData({ data });

export const paths = { create: `nurse/create/${noun}`, update: `nurse/update/${noun}` };

/** It is always sent, and no screen fills it in. */
export const noPain = { agriTanilama: { id: null, tarih: '' } };

/** What is left out of an update stays as it is on the service. */
const withoutLists = ({
  ilacTeslimList: _,
  ilacIadeList: __,
  alerjiEtkenMaddeList: ___,
  hastaGelisimBilgiList: ____,
  ...assessment
}: Inputs) => editable(assessment);

/**
 * An update takes the whole assessment. It is read anew for each, and of the section only the user's own answers change,
 * so that nothing that others have entered since is undone.
 */
export async function changedAssessment(
  id: number | undefined,
  section: Section,
  all: Inputs,
  over: Saving['over'],
): Promise<Inputs> {
  const assessment = withoutLists(await loadToChange(noun, MAIN, id));
  const stored = assessment[section];
  const { alerji: _, ...answers } = stored?.id ? over(stored) : all;
  return { ...assessment, ...noPain, [section]: answers };
}

export const medicines: MedicinesDef = {
  noun,
  assessment: MAIN,
  idParam: 'hemsireCocukHastaTanilamaId',
  path: `nurse/updateIlacList/${noun}`,
  list: 'ilacTeslimList',
  removed: 'silinecekTeslimIdList',
  drug: 'ilac',
  usedLately: 'son24SaatKullanim',
  form: 'AddNewMedicineChild',
};

export const growth: GrowthDef = {
  noun,
  main: MAIN,
  sentWith(assessment, removing) {
    const { [MAIN]: main = {}, ...rest } = withoutLists(assessment);
    const { ekul: _, dkul: __, ...answers } = main;
    return { ...rest, [MAIN]: removing ? answers : main };
  },
  further: { basCevresi: '* Baş çevresi (cm)' },
  form: 'AddChildPatientDevelopmentInformation',
};
