import { secureEntries } from '@/core/device/secureEntries';

const ENTRY = 'credentials';

export interface Credentials {
  username: string;
  password: string;
}

/** Keeps the entry of a user who wants to be remembered. A device without a working credential store goes on without remembering. */
export const storeCredentials = (credentials: Credentials): Promise<void> =>
  secureEntries.set(ENTRY, JSON.stringify(credentials)).catch((failure) => {
    console.warn('The credentials cannot be stored', failure);
  });

export const removeCredentials = (): Promise<void> =>
  secureEntries.remove(ENTRY).catch((failure) => {
    console.warn('The credentials cannot be removed', failure);
  });

export async function readCredentials(): Promise<Credentials | undefined> {
  try {
    const entry = await secureEntries.get(ENTRY);
    return entry ? (JSON.parse(entry) as Credentials) : undefined;
  } catch (failure) {
    console.warn('The credentials cannot be read', failure);
    return undefined;
  }
}
