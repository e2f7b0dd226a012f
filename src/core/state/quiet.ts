let quiet = false;

/**
 * For a reading that nobody has asked for: when the phone wakes, and at midnight. Whatever it asks for at once covers
 * nothing and opens no message, and what is on view stays until the answer is there.
 */
export function quietly<T>(read: () => T): T {
  const before = quiet;
  quiet = true;
  try {
    return read();
  } finally {
    quiet = before;
  }
}

/** For a reading in several steps: what it asks after an answer is as quiet as what it has asked first. */
export function asQuiet<Asked extends unknown[], T>(ask: (...asked: Asked) => T): typeof ask {
  return isQuiet() ? (...asked) => quietly(() => ask(...asked)) : ask;
}

/** To be asked before the first `await`. */
export const isQuiet = () => quiet;
