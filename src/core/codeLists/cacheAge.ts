import { plainStorage } from '@/core/device/storage';

const UNITS = { days: 86_400_000, minutes: 60_000 };

/** How long things kept on the device count as fresh, and the item that holds since when. */
export interface CacheAge {
  stamp: string;
  limit: number;
  unit: keyof typeof UNITS;
}

export const renewCache = (stamp: string) => plainStorage.set(stamp, new Date().toISOString());

/**
 * Only whole days and minutes count: a limit of 7 days ends after 8 times 24 hours. A cache without a stamp is fresh
 * and gets one now. Whoever finds a stale cache renews the stamp once the new data is there, and not before: after a
 * failed request the old data would count as fresh again.
 */
export async function isCacheFresh({ stamp, limit, unit }: CacheAge): Promise<boolean> {
  const since = await plainStorage.get(stamp);
  if (!since) {
    void renewCache(stamp);
    return true;
  }
  const age = Math.floor((Date.now() - Date.parse(since)) / UNITS[unit]);
  return !(age > limit);
}
