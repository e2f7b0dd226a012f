import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { setLoadingStatus } from './appState';
import { store } from './store';

/**
 * The busy overlay covers the application for as long as anybody holds it. Each holder lifts only its own cover, so
 * the end of one request never uncovers another.
 */
const holders = new Set<object>();
const listeners = new Set<() => void>();

const tell = () => {
  for (const listener of listeners) listener();
};

/** Covers the application until the function that it returns is called. */
export function raiseCover(): () => void {
  const holder = {};
  holders.add(holder);
  tell();
  return () => {
    if (holders.delete(holder)) tell();
  };
}

/** Covers the application while `work` runs, however it ends. */
export async function covered<T>(work: () => Promise<T>): Promise<T> {
  const lift = raiseCover();
  try {
    return await work();
  } finally {
    lift();
  }
}

/** A component's own cover: `cover(true)`, `cover(false)`. It ends with the component at the latest. */
export function useCover(): (up: boolean) => void {
  const lift = useRef<() => void>(undefined);
  const gone = useRef(false);
  const cover = useCallback((up: boolean) => {
    if (up && !gone.current) {
      lift.current ??= raiseCover();
      return;
    }
    lift.current?.();
    lift.current = undefined;
  }, []);
  useEffect(() => {
    gone.current = false;
    return () => {
      gone.current = true;
      cover(false);
    };
  }, [cover]);
  return cover;
}

/** The application starts covered, until the sign-in can be used. */
export const liftOpeningCover = () => {
  store.dispatch(setLoadingStatus(false));
};

let liftSave: (() => void) | undefined;

/** False while another save runs: the caller must then do nothing. */
export function beginSave(): boolean {
  if (liftSave) return false;
  liftSave = raiseCover();
  return true;
}

export function endSave(): void {
  const lift = liftSave;
  liftSave = undefined;
  lift?.();
}

export const isBusy = () => holders.size > 0 || store.getState().appState.loading;

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  const leaveStore = store.subscribe(listener);
  return () => {
    listeners.delete(listener);
    leaveStore();
  };
};

/** Whether the overlay shows. */
export const useBusy = () => useSyncExternalStore(subscribe, isBusy, isBusy);
