import { plainStorage } from '@/core/device/storage';
import { DAY } from '@/core/records/dates';

const LONGEST = 7;

/** Begins a new period for all that is kept under the stamp. */
export const renewCache = (stamp: string) => plainStorage.set(stamp, new Date().toISOString());

/**
 * Only whole days count: a period ends after 8 times 24 hours. A cache without a stamp is fresh and gets one now.
 * Whoever finds a stale cache renews the stamp once the new data is there, and not before: after a failed request
 * the old data would count as fresh again. A stamp that lies ahead is of a clock that was wrong once.
 */
export async function isCacheFresh(stamp: string): Promise<boolean> {
  const since = await plainStorage.get(stamp);
  if (!since) {
    void renewCache(stamp);
    return true;
  }
  const age = Date.now() - Date.parse(since);
  return !(age < 0 || Math.floor(age / DAY) > LONGEST);
}
