/** Removes a file that was written only to be read once. */
export function removeTemporaryFile(uri: string): void {
  const { File } = require('expo-file-system') as typeof import('expo-file-system');
  try {
    new File(uri).delete();
  } catch {
    // It is gone already.
  }
}
