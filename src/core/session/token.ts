/*
 * Keeps the session token in the secure entries. A failed read counts as no token, and `saveToken`
 * returns before its write has ended.
 */
import { secureEntries } from '@/core/device/secureEntries';
import { asyncStorageSetItem } from '@/core/device/storage';

const TOKEN_ENTRY = 'userToken';

export function saveToken(token: string): void {
  secureEntries.set(TOKEN_ENTRY, token).catch(() => undefined);
}

export async function getToken(): Promise<string | undefined> {
  const token = await secureEntries.get(TOKEN_ENTRY).catch(() => null);
  return token || undefined;
}

export async function removeToken(): Promise<void> {
  await secureEntries.remove(TOKEN_ENTRY).catch(() => undefined);
  // Runs even after a failed removal, whose rejection is caught above.
  await asyncStorageSetItem('webSocketAddress', '');
}
