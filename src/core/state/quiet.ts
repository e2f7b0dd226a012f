let quiet = false;

/**
 * For a reading that nobody has asked for: when the phone wakes, and at midnight. Whatever it asks for at once covers
 * nothing and opens no message, and what is on view stays until the answer is there.
 */
export function quietly(read: () => void): void {
  quiet = true;
  try {
    read();
  } finally {
    quiet = false;
  }
}

/** To be asked before the first `await`. */
export const isQuiet = () => quiet;
