import { unanswered } from '@/components/clinical/assessment/entries';
import { loadToChange } from '@/components/clinical/assessment/whole';
import { type Inputs, idsOf } from '@/components/engines/form/inputs';
import type { LateInputs, RecordFormDef, Saving } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { withDashes, withoutSeconds } from '@/core/records/dates';
import { staffName, userName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { type Answers, editable, MAIN, noun } from './assessment';
import { birth } from './pages/birth';
import { care } from './pages/care';
import { screening } from './pages/screening';

const startingTexts = [
  'gestasyonHaftasi',
  'kullandigiLisan',
  'anneTc',
  'gorusmeYapilanKisi',
  'gorusmeYapilanKisiYakinlik',
];

/** What the hospital knows of the newborn already; it stands in the answer without an envelope. */
interface KnownAtBirth {
  asiList?: { id?: number }[] | null;
  /** Without seconds. */
  dogumTarihi?: string | null;
  anneTc?: string | null;
}

async function knownAtBirth(referralId: number): Promise<LateInputs> {
  const { data } = await HttpClient.Get<unknown, KnownAtBirth | null>(
    servicePath`nurse/get/${noun}/info/${referralId}`,
  );
  const { asiList, dogumTarihi, anneTc } = data || {};
  // One entry without an id stands for no answer.
  const isKnown = asiList && (asiList.length !== 1 || idsOf(asiList).length === 1);
  return {
    inputs: {
      ...(isKnown && { asilarList: idsOf(asiList) }),
      ...(dogumTarihi && { dogumTarihi: `${dogumTarihi}:00` }),
      ...(typeof anneTc === 'string' && { anneTc }),
    },
  };
}

/**
 * An update takes the whole assessment. It is read anew, and only the user's own answers change, so that nothing that
 * others have entered since is undone. The nurse who admitted the newborn stays.
 */
async function changedAssessment(id: number, over: Saving['over']): Promise<Inputs> {
  const {
    hastaGelisimBilgiList: _,
    ilacTeslimList: __,
    ...assessment
  } = editable(await loadToChange(noun, MAIN, id));
  const stored = assessment[MAIN] ?? {};
  const { kabulEdenHemsire: picked = null, ...answers } = over(stored);
  return {
    ...assessment,
    [MAIN]: { ...answers, ...(!stored.kabulEdenHemsire?.id && { kabulEdenHemsire: picked }) },
  };
}

/** What a nurse finds and asks when a newborn comes to the ward; `stored` are the answers to change. */
export function assessmentForm(stored: Answers = {}): RecordFormDef {
  const pages = [
    { title: 'Hemşirelik Yenidoğan Hasta Tanımları', entries: birth },
    { title: 'Hemşirelik Yenidoğan Hasta Tanımları', entries: care },
    { title: 'Hemşirelik Hasta Tanımları', entries: screening(Boolean(stored.kabulEdenHemsire?.id)) },
  ];
  const entries = pages.flatMap((page) => page.entries);
  const newAnswers = () => ({
    id: null,
    ...unanswered(entries, (key) => key.endsWith('List') || startingTexts.includes(key)),
    kabulEdenHemsire: null,
  });
  return {
    pages: () => pages,
    start: (from: Answers) => ({
      ...(from.id ? from : newAnswers()),
      hemsireExclude: staffName(from.kabulEdenHemsire),
      degistirenExclude: userName(from.dkul),
      degistirmeExclude: from.dtar && withDashes(withoutSeconds(from.dtar)),
    }),
    async later(findId, editing) {
      const referralId = editing ? undefined : await findId('referralId');
      return referralId === undefined ? undefined : knownAtBirth(referralId);
    },
    waitsForLater: !stored.id,
    body: async (sent, { sureId, over }) =>
      stored.id
        ? changedAssessment(stored.id, over)
        : { [MAIN]: { ...sent, birimSevk: { id: await sureId('referralId') } } },
    paths: { create: `nurse/create/${noun}`, update: `nurse/update/${noun}` },
    doneWhen: 200,
    done: () => returnToList('NewBornPatientDiagnosisTabView'),
  };
}
