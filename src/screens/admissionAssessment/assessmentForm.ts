import { loadToChange } from '@/components/clinical/assessment/whole';
import type { FormPage } from '@/components/engines/form/FormPages';
import { type Inputs, idOf } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { loadedId } from '@/core/service/save';
import { currentLanguage } from '@/core/texts';
import { heldAnswers, sentAnswers } from './answers';
import { editable, noun } from './assessment';
import { Page2 } from './pages/admission';
import { Page1 } from './pages/general';
import { Page3 } from './pages/history';
import { Page9, problemPages } from './pages/problems';
import { Page4 } from './pages/systems';
import type { Setting } from './setting';

function pagesFor(setting: Setting): FormPage[] {
  const findings = [Page1, Page2, Page3, Page4].map((entriesFor) => ({
    title: 'Hemşirelik Hasta Tanımları',
    entries: entriesFor(setting),
  }));
  const further = setting.hemsirelik7 ? [Page9].filter(() => setting.isPsychiatry) : problemPages;
  return [
    ...findings,
    ...further.map((entries) => ({ title: 'Hastanın Mevcut ve Olası Sorunları', entries })),
  ];
}

/** With four of the lists the form can be begun. Two that no page offers are kept on the device with the others. */
const listLoading = {
  also: ['HemsireHastaTanilamaAlerji', 'HemsireHastaTanilamaNorolojiTipiFelc'],
  overlay: 4,
};

const newAssessment = (): Inputs => ({
  kullandigiDil: currentLanguage() === 'tr' ? 'Türkçe' : 'English',
  cocukSayisi: 0,
  kisitlamaSuresi: 0,
  uykuSaat: 0,
  kronikHastalikVarMi: 0,
  agizBakimList: [0],
});

/** What a nurse finds and asks when an adult comes to the ward. */
export function assessmentForm(setting: Setting): RecordFormDef {
  const pages = pagesFor(setting);
  const start = newAssessment();
  return {
    pages: () => pages,
    listLoading,
    start: (stored) => ({ ...start, ...heldAnswers(stored) }),
    stamped: ['tarih'],
    stampedBy: 'device',
    newest: async ({ id }) =>
      editable(await loadToChange(noun, 'hemsireHastaTanilama', loadedId(id))).hemsireHastaTanilama ?? {},
    async body({ ekul: _, ...section }, { sureId, editing }) {
      const birimSevkId = idOf(section.birimSevk) ?? (await sureId('referralId'));
      return {
        hemsireHastaTanilama: { id: null, birimSevk: { id: birimSevkId }, ...sentAnswers(section) },
        agriTanilama: editing ? {} : { id: null, tarih: section.tarih, girisimSonrasi: '', agriYeri: '' },
        birimSevkId,
      };
    },
    doneWhen: ({ status }) => status === 200,
    paths: { create: 'nurse/create/nursePatientDiagnosis', update: 'nurse/update/nursePatientDiagnosis' },
  };
}
