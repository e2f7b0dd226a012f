import AsyncStorage from '@react-native-async-storage/async-storage';

/** What this window of a browser has written: another one, with another user, changes the same items. */
const written = new Map<string, string | undefined>();
const note = (key: string, value?: string) => key.startsWith('@') && written.set(key, value);

/**
 * Small text items kept on the device. A refused write is dropped and a refused read gives nothing:
 * no screen can do anything about either.
 */
export const plainStorage = {
  async set(key: string, value: string): Promise<void> {
    note(key, value);
    try {
      await AsyncStorage.setItem(key, value);
    } catch {
      // The item keeps its earlier value.
    }
  },
  async get(key: string): Promise<string | undefined> {
    if (written.has(key)) return written.get(key);
    try {
      return (await AsyncStorage.getItem(key)) ?? undefined;
    } catch {
      return undefined;
    }
  },
  async remove(key: string): Promise<void> {
    note(key);
    try {
      await AsyncStorage.removeItem(key);
    } catch {
      // The item stays.
    }
  },
};

/** The application's own items carry "@" in front, apart from the cached lists under plain names. */
export const asyncStorageSetItem = (key: string, value: string) => plainStorage.set(`@${key}`, value);
export const asyncStorageGetItem = (key: string) => plainStorage.get(`@${key}`);
export const asyncStorageRemoveItem = (key: string) => plainStorage.remove(`@${key}`);

/** A stored record, or nothing when it is absent or can't be read. */
export async function readStoredJson<T>(key: string): Promise<T | undefined> {
  const text = await plainStorage.get(key);
  if (!text) return undefined;
  try {
    return JSON.parse(text) as T;
  } catch {
    return undefined;
  }
}
