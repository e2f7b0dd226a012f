/*
 * Builds the form over any one section of a child assessment from a table of its questions. The
 * table decides the pages and which fields a new section starts with. On saving, a new assessment
 * is sent whole, together with the empty lists of the other sections, while a section of an
 * existing one is merged into a freshly read copy.
 */
import { unanswered } from '@/components/clinical/assessment/entries';
import { type Entry, prompting } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { changedAssessment, MAIN, noPain, paths, type Section } from './assessment';
import { admission } from './pages/admission';
import { arrival } from './pages/arrival';
import { codes } from './pages/cards';
import { discharge } from './pages/discharge';
import { family } from './pages/family';
import { findings } from './pages/findings';
import { baby, mother } from './pages/motherAndBaby';
import { breathing, dailyLife, digestion, movement } from './pages/systems';

interface Questions {
  title?: string;
  /**
   * Each inner array is one page; a section with a single page becomes a form without pages, and
   * its `title` is then not used.
   */
  pages: readonly (readonly Entry[])[];
  /** Fields that hold something before anybody answers, besides the lists; all of them unless told otherwise. */
  starts?: (key: string) => boolean;
}

/**
 * Left out of a new section, so these keys are missing from what is sent until somebody answers
 * them.
 */
const askedLater = ['bebekDogduguYerAciklama', 'dogumuYaptiranAciklama', 'dogumdanSonraAnneSutuAy'];

/**
 * The reverse of the list above: besides the lists, only these fields of their section start with
 * a value.
 */
const alwaysSent = [
  'solunumSikintisi',
  'ustSolunumYoluSayisi',
  'kulakEnfeksiyonuSayisi',
  'sonZamanlarKiloKaybi',
  'kardiyovaskulerSorunAciklama',
  'periferikVaskulerAciklama',
  'gastrointestinAciklama',
  'memeEmmeYogunlugu',
  'uykudaRahatsizlik',
  'banyoAliskanligi',
  'agizBakimAliskanligi',
  'tirasAliskanligi',
];

const questions: Readonly<Record<Section, Questions>> = {
  hemsireCocukHastaTanilama: {
    title: 'Hemşirelik Hasta Tanımları',
    pages: [prompting(family), admission, findings, arrival],
  },
  hemsireCocukHastaAnneBebekBilgi: {
    title: 'Anneye ve bebeğe dair bilgiler',
    pages: [mother, baby].map(prompting),
    starts: (key) => !askedLater.includes(key),
  },
  hemsireCocukHastaSistemSorgulama: {
    title: 'Özellikli Hasta/Sistem Sorgulama',
    pages: [breathing, movement, digestion, dailyLife].map(prompting),
    starts: (key) => alwaysSent.includes(key),
  },
  hemsireCocukHastaTaburculukPlani: { pages: [prompting(discharge)] },
};

/**
 * Goes by the name alone, so a field that holds several codes must have a key ending in `List` to
 * start out as one.
 */
const isList = (key: string) => key.endsWith('List');

function newAnswers(section: Section): Inputs {
  const { pages, starts = () => true } = questions[section];
  return { id: null, ...unanswered(pages.flat(), (key) => isList(key) || starts(key)) };
}

/** A new assessment brings its other sections along, with no more than their lists. */
const otherSections = Object.fromEntries(
  Object.entries(questions)
    .filter(([section]) => section !== MAIN)
    .map(([section, { pages }]) => [section, { id: null, ...unanswered(pages.flat(), isList) }]),
);

/** The form over one section of an assessment; without an assessment it enters a new one. */
export function sectionForm(section: Section, assessmentId?: number): RecordFormDef {
  const { title, pages } = questions[section];
  return {
    ...(pages.length > 1
      ? { pages: () => pages.map((entries) => ({ title, entries })) }
      : { entries: pages.flat() }),
    listLoading: { also: section === MAIN ? [codes('Alerji')] : [] },
    // A stored section without an id counts as not filled in and starts with new answers.
    start: (stored) => (stored.id ? stored : newAnswers(section)),
    stamped: section === MAIN ? ['tarih'] : [],
    stampedBy: 'device',
    // What decides is the id of the assessment, not of the section: a section saved for the first
    // time in an existing assessment is still an update, which is why `paths.create` below can be
    // the update path. `otherSections` has no main section, so spreading it cannot overwrite the
    // answers.
    body: async (all, { sureId, over }) =>
      assessmentId === undefined
        ? {
            [MAIN]: { ...all, birimSevk: { id: await sureId('referralId') } },
            ...otherSections,
            ...noPain,
          }
        : changedAssessment(assessmentId, section, all, over),
    paths: {
      create: assessmentId === undefined ? paths.create : paths.update,
      update: paths.update,
    },
    doneWhen: 200,
    done: () => returnToList('ChildPatientDiagnosisTabView'),
  };
}
