import { useSyncExternalStore } from 'react';

export type ToastKind = 'success' | 'error' | 'error2' | 'warning' | 'info' | 'tomatoToast';

interface ToastOptions {
  /** At the foot of the window, in place of its head. */
  atBottom?: boolean;
  /** What a press does beside hiding the toast. */
  onPress?: () => void;
  /** Shown by the kind "tomatoToast". */
  uuid?: string;
}

interface Toast extends ToastOptions {
  kind: ToastKind;
  title: string;
  message?: string;
}

const SHOWN_FOR = 5000;

let shown: Toast | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

const change = (next: Toast | undefined) => {
  clearTimeout(timer);
  shown = next;
  for (const listener of listeners) listener();
};

export const hideToast = () => change(undefined);

/**
 * A short notice that leaves by itself; it takes the place of the one before. The returned function takes it away earlier,
 * and no other.
 */
export function showToast(kind: ToastKind, title: string, message?: string, options?: ToastOptions) {
  const toast: Toast = { kind, title, message, ...options };
  change(toast);
  timer = setTimeout(hideToast, SHOWN_FOR);
  return () => {
    if (shown === toast) hideToast();
  };
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const useToast = () =>
  useSyncExternalStore(
    subscribe,
    () => shown,
    () => shown,
  );
