import type { Entry } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { filterMembers } from '@/core/service/nulls';
import { Page2 } from './pages/admission';
import { Page1 } from './pages/general';
import { Page3 } from './pages/history';
import { Page9, problemPages } from './pages/problems';
import { Page4 } from './pages/systems';

const keysOf = (entries: readonly Entry[]) => entries.flat().map(({ key }) => key);

/** To these "no" is the same as no answer. */
const marks = new Set([
  ...keysOf(problemPages.flat()),
  ...keysOf(Page9),
  'solunumSiyanoz',
  'yardimciSolunum',
]);

/** Answered with one of two cards: here a 0 is the "no" that somebody has picked. */
const questions = new Set(keysOf(Page9.flat().filter(({ kind }) => kind === 'pick')));

const someSetting = { hemsirelik7: false, hemsirelik4: false, isPsychiatry: false, isMale: false };
const sentWhenEmpty = ['kullandigiDil', 'odemDerecelendirmeVarYok', 'kasIskeletTipiYurume'];
/** What the service takes as empty when it is left out. */
const fields = new Set([
  ...[Page1, Page2, Page3, Page4]
    .flatMap((entriesFor) => keysOf(entriesFor(someSetting)))
    .filter((key) => !sentWhenEmpty.includes(key)),
  // Stored records have these, too, though no page asks for them.
  'odemVarligi',
  'hemsireHastaTanilamaOdemEkstremiteList',
  'kasIskeletAciklama',
  'mentalDurumList',
  'alerjiList',
  'alerjiDetay',
  'alerjiBesinAciklama',
  'alerjiIlacAciklama',
]);

/** Here a 0 is an answer that was never given. */
const isUnanswered = (value: unknown) =>
  value === 0 || value === '' || (Array.isArray(value) && value.length === 0);

/** A stored assessment as the form holds it. */
export const heldAnswers = (stored: Inputs) =>
  filterMembers(stored, (key, value) => value || !marks.has(key) || (value === 0 && questions.has(key)));

/** A filled-in assessment as the service wants it. */
export const sentAnswers = (inputs: Inputs) =>
  filterMembers(heldAnswers(inputs), (key, value) => !fields.has(key) || !isUnanswered(value));
