import { useSyncExternalStore } from 'react';
import { setLoadingStatus } from './appState';
import { store, useAppSelector } from './store';

/**
 * Two things keep the busy overlay up: the loading flag of the store, which the last writer decides,
 * and a running save, which nothing but its own end can uncover.
 */
let saving = false;
const listeners = new Set<() => void>();

const setSaving = (next: boolean) => {
  saving = next;
  for (const listener of listeners) listener();
};

/** False while another save runs: the caller must then do nothing. */
export function beginSave(): boolean {
  if (saving) return false;
  setSaving(true);
  return true;
}

export const endSave = () => setSaving(false);

export const isBusy = () => saving || store.getState().appState.loading;

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Whether the overlay shows. */
export function useBusy(): boolean {
  const running = useSyncExternalStore(
    subscribe,
    () => saving,
    () => saving,
  );
  const loading = useAppSelector((state) => state.appState.loading);
  return running || loading;
}

export const setBusy = (busy: boolean) => {
  store.dispatch(setLoadingStatus(busy));
};
