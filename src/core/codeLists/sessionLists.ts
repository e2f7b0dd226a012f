import type { EnumItem } from '@/core/records/person';

/** The code lists that are kept in memory, by the names they are asked for by. `signOut` empties them. */
export const sessionLists = new Map<string, EnumItem[]>();
