import { useEffect, useSyncExternalStore } from 'react';
import type { View } from 'react-native';

export interface Place {
  x: number;
  y: number;
}

/** A finger that is in a hurry, or trembles, presses again within this time. */
const HELD_FOR = 500;

let last: Place | undefined;
/** Undefined while the finger is down. */
let liftedAt: number | undefined;
let held: Place | undefined;
const listeners = new Set<() => void>();

const change = (next: Place | undefined) => {
  held = next;
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** The root tells of every press. */
export const fingerDown = (place: Place) => {
  last = place;
  liftedAt = undefined;
};
export const fingerUp = () => {
  liftedAt = Date.now();
};

const timeLeft = () => (liftedAt ?? Date.now()) + HELD_FOR - Date.now();

/**
 * To be called when a press brings something else under the finger: a row that moves up, another button in the same
 * place. There, and nowhere else, the next half second takes no press. Layers, `navigate` and what loads in
 * the place of something else call it themselves.
 */
export function holdSecondPress(): void {
  if (last && timeLeft() > 0) change(last);
}

/**
 * The same after a button has closed what stands below it. At the end of a page all that is left then moves down, and
 * something else lies under the finger; else the button takes the next press at once.
 */
export function holdUnlessUnderFinger(button: View | null): void {
  button?.measureInWindow((x, y, width, height) => {
    const isThere = last && last.x >= x && last.x <= x + width && last.y >= y && last.y <= y + height;
    if (!isThere) holdSecondPress();
  });
}

/** The place that takes no press now. */
export function useHeldPlace(): Place | undefined {
  const place = useSyncExternalStore(
    subscribe,
    () => held,
    () => held,
  );
  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => change(undefined), timeLeft());
    return () => clearTimeout(timer);
  }, [place]);
  return place;
}
