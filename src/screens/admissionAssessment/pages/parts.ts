import { text } from '@/components/form/fields';
import { type Choice, holds } from '@/components/form/inputs';

/** The assessment's own code lists share the beginning of their names. */
export const codes = (name: string) => `HemsireHastaTanilama${name}`;

export const choices = (...names: [id: number, adi: string][]): Choice[] =>
  names.map(([id, adi]) => ({ id, adi }));

/** Leaves out entries by id or by name. */
export const without =
  (...unwanted: (number | string)[]) =>
  (entries: readonly Choice[]) =>
    entries.filter(({ id, adi }) => !unwanted.includes(id) && !unwanted.includes(adi));

/** Explains one choice of a list, while that is held. */
export const note = (key: string, list: string, id: number, title = 'Description') =>
  text(key, title, { visible: holds(list, id) });
