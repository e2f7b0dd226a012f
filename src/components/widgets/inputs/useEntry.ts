import { useEffect, useRef } from 'react';

/** A hand reader is through by then, and whoever types has stopped. */
const PAUSE = 300;
/** Nobody types so many letters with so few milliseconds for each; no code is shorter. */
const LETTERS = 5;
const LETTER_TIME = 50;

/**
 * Letters wait while the application is busy drawing, above all on a slow phone. So their speed is told by a clock that
 * stands still then: from one tick to the next it counts no more than this.
 */
const LONGEST_TICK = 20;
const TICK = 10;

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
  const run = useRef({ open: false, held: 0, start: 0, time: 0, isRead: false }).current;
  /** Tells what has come since the run began; there until the pause behind it is over. */
  const finish = useRef<() => void>(undefined);
  const clock = useRef<ReturnType<typeof setInterval>>(undefined);
  useEffect(() => () => clearInterval(clock.current), []);

  /** Takes each change of the text. */
  const hear = (next: string) => {
    clearInterval(clock.current);
    const isBehind = next.startsWith(text);
    const isGone = text.length < run.held;
    if (!isBehind || !run.open || isGone) {
      // A lone letter has taken the place of a chosen text.
      run.held = isBehind || next.length > 1 ? text.length : 0;
      run.start = isBehind && text.length >= LETTERS ? text.length : 0;
      run.time = 0;
    }
    run.open = true;
    const count = next.length - run.held;
    const entry = next.slice(run.start);
    // The phone's keyboard puts in whole words, too, but no numbers.
    run.isRead = count >= LETTERS && run.time <= count * LETTER_TIME && /^\S*\d\S*$/.test(entry);

    finish.current = () => {
      clearInterval(clock.current);
      finish.current = undefined;
      if (!run.open) return;
      run.open = false;
      // Whoever has left the field meanwhile may have taken the text out of it.
      if (next && latest.current.text === next) latest.current.onEntry(run.isRead ? entry : next, run.isRead);
    };
    const heard = Date.now();
    const before = run.time;
    let ticked = heard;
    clock.current = setInterval(() => {
      const now = Date.now();
      run.time += Math.min(now - ticked, LONGEST_TICK);
      ticked = now;
      // One tick more than the first lets in the letters that have been waiting.
      if (now - heard >= PAUSE && run.time - before > LONGEST_TICK) finish.current?.();
    }, TICK);
    if (run.isRead && next.length - text.length >= LETTERS) {
      run.open = false;
      latest.current.onEntry(entry, true);
    }
  };

  /** Whether a return key that comes now is the end of a code, which is then told at once. */
  const endsCode = () => {
    const isCode = run.isRead && finish.current !== undefined;
    if (isCode) finish.current?.();
    return isCode;
  };

  return { hear, endsCode };
}
