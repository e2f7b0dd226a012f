import type { AuditFields } from '@/core/records/person';
import { notice } from '@/core/state/dialogs';
import { Told } from './failures';
import { noteChange } from './outdated';

export const noticeOvertaken = () =>
  notice('Uyarı', 'Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');

/** Ends a change of something that a colleague has changed since it came to view; `reload` then shows it as it is. */
export function refuseOvertaken(reload?: () => unknown): never {
  // The list, too, was read before that change.
  noteChange();
  noticeOvertaken();
  void reload?.();
  throw new Told('A colleague has changed the record');
}

const textOf = (content: unknown): string =>
  JSON.stringify(content, (_name, value) => (Array.isArray(value) ? value.map(textOf).sort() : value));

/** Whether two readings of a record tell the same. The service may send the entries of a list in another order. */
export const sameBy =
  <T>(telling: (record: T) => object) =>
  (one: T, other: T) =>
    textOf(telling(one)) === textOf(telling(other));

/** Two people can change a record within one second. */
const isSameChange = sameBy(({ dtar, dkul }: AuditFields) => ({ dtar, by: dkul?.id }));

/** Deletes a record as its user has seen it: one that a colleague has changed since stays, and `reload` shows it. */
export async function deleteAsSeen<T>(
  seen: object = {},
  newest: Promise<object>,
  erase: () => Promise<T>,
  reload?: () => unknown,
): Promise<T> {
  if (!isSameChange(await newest, seen)) refuseOvertaken(reload);
  return erase();
}
