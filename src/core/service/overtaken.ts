import type { AuditFields } from '@/core/records/person';
import { notice } from '@/core/state/dialogs';
import { Told } from './failures';

export const noticeOvertaken = () =>
  notice('Uyarı', 'Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');

/** Ends a change of something that a colleague has changed since it came to view. */
export function refuseOvertaken(): never {
  noticeOvertaken();
  throw new Told('A colleague has changed the record');
}

/** Who has changed it last, and when: two people can change it within one second. */
const lastChange = ({ dtar, dkul }: AuditFields = {}) => JSON.stringify([dtar, dkul?.id]);

/** Deletes a record as its user has seen it: one that a colleague has changed since stays. */
export async function deleteAsSeen<T>(
  seen: object | undefined,
  newest: Promise<object>,
  erase: () => Promise<T>,
): Promise<T> {
  if (lastChange(await newest) !== lastChange(seen)) refuseOvertaken();
  return erase();
}
