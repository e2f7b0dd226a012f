import { type Id, idsOf, includesId, toggle, type WriteRule } from '@/components/engines/form/inputs';
import { isSameId } from '@/core/records/values';

/** Whether `code` can be chosen only once `opener` is. */
type Opens = (opener: Id, code: Id) => boolean;

/** A code -> the codes that can be chosen once it is. */
export type Openers = Readonly<Record<number, readonly number[]>>;

export const listed =
  (openers: Openers): Opens =>
  (opener, code) =>
    includesId(openers[Number(opener)], code);

/** All codes that come after `gate` can be chosen once that is. */
export const after =
  (gate: number): Opens =>
  (opener, code) =>
    isSameId(opener, gate) && Number(code) > gate;

/** In most lists of findings the first code says that there are none, and the second opens the others. */
export const NO_OR_YES = [0, 1] as const;

/**
 * For lists in which some codes open others: a code takes along those that it has opened. Of two `opposites`, as "Yok" and
 * "Var" are, the one picked last stays.
 */
export const opening =
  (opens: Opens, opposites: readonly Id[] = [], rule: WriteRule = toggle): WriteRule =>
  (held, picked) => {
    const ids = idsOf(rule(held, picked));
    const denied = includesId(opposites, picked) ? opposites.filter((id) => !isSameId(id, picked)) : [];
    const gone = includesId(ids, picked) ? denied : [picked];
    return ids.filter((id) => !gone.some((code) => isSameId(code, id) || opens(code, id)));
  };
