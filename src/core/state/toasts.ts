import { useSyncExternalStore } from 'react';

export type ToastKind = 'success' | 'error' | 'error2' | 'warning' | 'info' | 'tomatoToast';

export interface Toast {
  kind: ToastKind;
  title: string;
  message?: string;
  /** Shown by the kind "tomatoToast". */
  uuid?: string;
  /** Runs once the press has hidden the toast. */
  onPress?: () => void;
  atBottom?: boolean;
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

/** A short notice that leaves by itself; it takes the place of the one before. */
export function showToast(
  kind: ToastKind,
  title: string,
  message?: string,
  extras?: Pick<Toast, 'uuid' | 'onPress' | 'atBottom'>,
): void {
  change({ kind, title, message, ...extras });
  timer = setTimeout(hideToast, SHOWN_FOR);
}

export const hideToast = () => change(undefined);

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
