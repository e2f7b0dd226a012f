import type { SignedInUser } from '@/core/session/user';
import type { AuditFields } from './person';

/** Only the user who entered a record may change or delete it. */
export function isOwnRecord(record: AuditFields | undefined, user: SignedInUser): boolean {
  const enteredBy = record?.ekul?.kullanici?.id ?? record?.ekul?.id;
  const own = user.kullanici?.id;
  return enteredBy !== undefined && own !== undefined && String(enteredBy) === String(own);
}
