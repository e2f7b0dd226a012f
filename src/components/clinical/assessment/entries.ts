import { type Entry, text } from '@/components/engines/form/fields';
import { type Choice, holds, type Inputs } from '@/components/engines/form/inputs';

// What the questions of all admission assessments have in common.

/** Leaves out entries by id or by name. */
export const without =
  (...unwanted: (number | string)[]) =>
  (entries: readonly Choice[]) =>
    entries.filter(({ id, adi }) => !unwanted.includes(id) && !unwanted.includes(adi));

/** Explains one choice of a list, while that is held. */
export const note = (key: string, list: string, id: number, title = 'Description') =>
  text(key, title, { visible: holds(list, id) });

/** What fields hold before anybody has answered: no choice, no text, no number. */
export const unanswered = (entries: readonly Entry[], has: (key: string) => boolean = () => true): Inputs =>
  Object.fromEntries(
    entries
      .flat()
      .filter(({ key }) => key && has(key))
      .map(({ key, kind }) => [
        key,
        key.endsWith('List') ? [] : ['text', 'date', 'time'].includes(kind) ? '' : 0,
      ]),
  );
