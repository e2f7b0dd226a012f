/** What a record's fields hold: when one is empty, which code it names, and whether two say the same. */

export type Id = number | string;

/** 0 is a value, and so is false. */
export const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/** Records of code lists arrive as `{ id, adi }` or as the bare id. */
export const idOf = (value: unknown): unknown =>
  typeof value === 'object' && value !== null && 'id' in value ? value.id : value;

const isId = (id: unknown): id is Id => typeof id === 'number' || (typeof id === 'string' && id !== '');

/** The ids of a list, or of a single value. */
export const idsOf = (value: unknown): Id[] => [value].flat().map(idOf).filter(isId);

export const isSameId = (one: Id, other: Id) => String(one) === String(other);

/** Whether a list, or a single choice, holds the id. */
export const includesId = (value: unknown, id: Id) => idsOf(value).some((held) => isSameId(held, id));

/** Of a list of codes or records; nothing counts as an empty list. */
export const hasOnlyIds = (list: unknown) =>
  isEmpty(list) || (Array.isArray(list) && list.map(idOf).every(isId));

/** Codes and people count by their id, lists by what they hold in any order, all else by what it is. */
export function isSame(one: unknown, other: unknown): boolean {
  if (isEmpty(one) || isEmpty(other)) return isEmpty(one) && isEmpty(other);
  if (Array.isArray(one) && Array.isArray(other) && hasOnlyIds(one) && hasOnlyIds(other))
    return idsOf(one).every((id) => includesId(other, id)) && idsOf(other).every((id) => includesId(one, id));
  const [id, otherId] = [idOf(one), idOf(other)];
  if (isId(id) && isId(otherId)) return isSameId(id, otherId);
  return JSON.stringify(one) === JSON.stringify(other);
}
