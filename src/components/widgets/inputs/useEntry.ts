import { useEffect, useRef } from 'react';

/** A hand reader is through by then, and whoever types has stopped. */
const PAUSE = 300;
/** Nobody types so many letters with so few milliseconds for each; no code is shorter. */
const LETTERS = 6;
const LETTER_TIME = 50;

/**
 * Gets what has come into a field. `isRead` tells that a hand reader has brought it; it then comes alone, without the
 * code that stood in the field before.
 */
export type OnEntry = (entry: string, isRead: boolean) => void;

/**
 * Tells what has been entered once nothing more comes, or at once when it comes in one piece. A hand reader types like
 * a keyboard, and is known by its speed.
 */
export function useEntry(text: string, onEntry: OnEntry) {
  const latest = useRef({ text, onEntry });
  latest.current = { text, onEntry };
  const run = useRef({ open: false, held: 0, start: 0, began: 0, last: 0, isRead: false }).current;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Takes each change of the text. */
  const hear = (next: string) => {
    clearTimeout(timer.current);
    const now = Date.now();
    const isBehind = next.startsWith(text);
    if (!isBehind || !run.open) {
      // A lone letter has taken the place of a chosen text.
      run.held = isBehind || next.length > 1 ? text.length : 0;
      run.start = isBehind && text.length >= LETTERS ? text.length : 0;
      run.began = now;
    }
    run.open = true;
    run.last = now;
    const count = next.length - run.held;
    const entry = next.slice(run.start);
    // The phone's keyboard puts in whole words, too, but no numbers.
    run.isRead = count >= LETTERS && now - run.began <= count * LETTER_TIME && /^\S*\d\S*$/.test(entry);

    const end = () => {
      run.open = false;
      // Whoever has left the field meanwhile may have taken the text out of it.
      if (next && latest.current.text === next) latest.current.onEntry(run.isRead ? entry : next, run.isRead);
    };
    if (run.isRead && next.length - text.length >= LETTERS) {
      run.open = false;
      latest.current.onEntry(entry, true);
    } else timer.current = setTimeout(end, PAUSE);
  };

  /** Whether a return key that comes now is the end of a code. */
  const isReading = () => run.isRead && Date.now() - run.last < PAUSE;

  return { hear, isReading };
}
