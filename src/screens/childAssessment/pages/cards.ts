import { after, listed, type Openers, opening } from '@/components/clinical/assessment/openedCodes';
import { picks } from '@/components/engines/form/fields';
import { holds, type Id, type Inputs, includesId } from '@/components/engines/form/inputs';

/** The assessment's own code lists share the beginning of their names. */
export const codes = (name: string) => `enumByType/HemsireCocukHastaTanilama${name}`;

/** Cards of which some open others. Codes that are neither in `first` nor opened by another have no card. */
export function openingCards(
  key: string,
  list: string,
  first: readonly number[],
  openers: Openers,
  opposites?: readonly number[],
) {
  const shows = (id: Id, inputs: Inputs) => {
    const needed = Object.keys(openers).filter((opener) => includesId(openers[Number(opener)], id));
    return needed.length > 0 ? needed.every((opener) => holds(key, opener)(inputs)) : includesId(first, id);
  };
  return picks(key, '', codes(list), {
    cards: 'wide',
    offers: (choices, inputs) => choices.filter(({ id }) => shows(id, inputs)),
    rule: opening(listed(openers), opposites),
  });
}

/** Up to the code `gate`, a choice can always be made; the others only while that code is held. */
export const behind = (key: string, gate: number, opposites?: readonly number[]) => ({
  locked: (id: Id, inputs: Inputs) => after(gate)(gate, id) && !holds(key, gate)(inputs),
  rule: opening(after(gate), opposites),
});
