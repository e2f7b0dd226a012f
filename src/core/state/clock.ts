import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { DAY, formatDateTime, parseDate, today } from '@/core/records/dates';

const CHECKS = 10_000;

/** The present moment, kept current while it is on the screen. */
export function useNow() {
  const [now, setNow] = useState(() => formatDateTime());
  useEffect(() => {
    const timer = setInterval(() => setNow(formatDateTime()), CHECKS);
    return () => clearInterval(timer);
  }, []);
  return now;
}

const dayNumber = () => Math.round((parseDate(today())?.valueOf() ?? 0) / DAY);

function watchDay(check: () => void) {
  const clock = setInterval(check, CHECKS);
  // While the device sleeps, the clock stands still.
  const waking = AppState.addEventListener('change', check);
  return () => {
    clearInterval(clock);
    waking.remove();
  };
}

/** A number that grows by 1 each midnight: whoever asks for it is drawn anew on the new day. */
export const useDay = () => useSyncExternalStore(watchDay, dayNumber);

/** Calls when the application comes back from the background; returns how to stop. */
export function onReturnToFront(returned: () => void): () => void {
  let away = false;
  const watch = AppState.addEventListener('change', (state) => {
    if (state === 'background') away = true;
    if (!away || state !== 'active') return;
    away = false;
    returned();
  });
  return () => watch.remove();
}
