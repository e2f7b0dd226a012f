import { picks } from '@/components/engines/form/fields';
import {
  type Choice,
  holds,
  type Id,
  type Inputs,
  includesId,
  toggle,
} from '@/components/engines/form/inputs';

/** The assessment's own code lists share the beginning of their names. */
export const codes = (name: string) => `enumByType/HemsireCocukHastaTanilama${name}`;

/** A code -> the codes that can be chosen once it is. They go with it. */
type Openers = Readonly<Record<number, readonly number[]>>;

/** Cards of which some open others. Codes that are neither in `first` nor opened by another have no card. */
export function openingCards(
  key: string,
  list: string,
  first: readonly number[],
  openers: Openers,
  /** Shows still fewer. */
  narrows: (cards: readonly Choice[], inputs: Inputs) => readonly Choice[] = (cards) => cards,
) {
  const shows = (id: Id, inputs: Inputs) =>
    includesId(first, id) ||
    Object.entries(openers).some(([opener, opened]) => includesId(opened, id) && holds(key, opener)(inputs));
  return picks(key, '', codes(list), {
    cards: 'wide',
    offers: (choices, inputs) =>
      narrows(
        choices.filter(({ id }) => shows(id, inputs)),
        inputs,
      ),
    rule(held, picked) {
      const ids = toggle(held, picked) as Id[];
      const gone = includesId(ids, picked) ? [] : openers[Number(picked)];
      return ids.filter((id) => !includesId(gone, id));
    },
  });
}

/** Up to the code `gate`, a choice can always be made; the others only while that code is held. */
export const behind = (key: string, gate: number) => (id: Id, inputs: Inputs) =>
  Number(id) > gate && !holds(key, gate)(inputs);
