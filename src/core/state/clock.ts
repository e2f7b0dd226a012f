import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { onceConnected } from '@/core/device/network';
import { DAY, formatDateTime, parseDate, today } from '@/core/records/dates';

const CHECKS = 10_000;

/** The present moment, kept current while it is on the screen. */
export function useNow() {
  const [now, setNow] = useState(() => formatDateTime());
  useEffect(() => watchDay(() => setNow(formatDateTime())), []);
  return now;
}

const dayNumber = () => Math.round((parseDate(today())?.valueOf() ?? 0) / DAY);

type Listener = () => void;

const [watchers, readers] = [new Set<Listener>(), new Set<Listener>()];
let stopWatching: Listener | undefined;
/** Of what is on view. */
let readOn = 0;
let isAway = false;
/** While there is no network to read through. */
let stopWaiting: Listener | undefined;

function readAnew() {
  readOn = dayNumber();
  stopWaiting ??= onceConnected(() => {
    stopWaiting = undefined;
    for (const read of [...readers]) read();
  });
}

function watch() {
  readOn = dayNumber();
  const look = () => {
    for (const tell of [...watchers]) tell();
    if (!isAway && dayNumber() !== readOn) readAnew();
  };
  const clock = setInterval(look, CHECKS);
  // While the device sleeps, the clock stands still.
  const waking = AppState.addEventListener('change', (state) => {
    const wakes = isAway && state === 'active';
    isAway = state === 'background' || (isAway && !wakes);
    look();
    if (wakes) readAnew();
  });
  return () => {
    clearInterval(clock);
    waking.remove();
    stopWaiting?.();
    stopWaiting = undefined;
  };
}

const join = (listeners: Set<Listener>) => (listener: Listener) => {
  stopWatching ??= watch();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (watchers.size + readers.size > 0) return;
    stopWatching?.();
    stopWatching = undefined;
  };
};

const watchDay = join(watchers);

/** A number that grows by 1 each midnight: whoever asks for it is drawn anew on the new day. */
export const useDay = () => useSyncExternalStore(watchDay, dayNumber);

/**
 * Calls when what is on view may have become old: the application has come back from the background, or a new day has
 * begun. Nothing can be read before the device is connected. Returns how to stop.
 */
export const onStale = join(readers);
