import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { setLoadingStatus } from './appState';
import { isQuiet } from './quiet';
import { store } from './store';

interface CoverKind {
  /**
   * Letters still reach the field that has the focus. For loads: they begin between two letters of a search, a
   * password or a scan, and the rest of it must not be lost.
   */
  typingGoesOn?: boolean;
}

/**
 * The busy overlay covers the application for as long as anybody holds it. Each holder lifts only its own cover, so
 * the end of one request never uncovers another.
 */
const holders = new Set<CoverKind>();
const listeners = new Set<() => void>();

const tell = () => {
  for (const listener of listeners) listener();
};

/** Covers the application until the function that it returns is called; for a quiet reading there is no cover. */
export function raiseCover(kind?: CoverKind): () => void {
  if (isQuiet()) return () => undefined;
  const holder = { ...kind };
  holders.add(holder);
  tell();
  return () => {
    if (holders.delete(holder)) tell();
  };
}

/** Covers the application while `work` runs, however it ends. */
export async function covered<T>(work: () => Promise<T>, kind?: CoverKind): Promise<T> {
  const lift = raiseCover(kind);
  try {
    return await work();
  } finally {
    lift();
  }
}

/** A component's own cover: `cover(true)`, `cover(false)`. It ends with the component at the latest. */
export function useCover({ typingGoesOn }: CoverKind = {}): (up: boolean) => void {
  const lift = useRef<() => void>(undefined);
  const gone = useRef(false);
  const cover = useCallback(
    (up: boolean) => {
      if (up && !gone.current) {
        if (!isQuiet()) lift.current ??= raiseCover({ typingGoesOn });
        return;
      }
      lift.current?.();
      lift.current = undefined;
    },
    [typingGoesOn],
  );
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

export const isTypingHeld = () => [...holders].some(({ typingGoesOn }) => !typingGoesOn);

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

export const useTypingHeld = () => useSyncExternalStore(subscribe, isTypingHeld, isTypingHeld);
