import * as SecureStore from 'expo-secure-store';

/** Entries in the platform's credential store: the only place on the device for tokens and passwords. */
export const secureEntries = {
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value),
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
