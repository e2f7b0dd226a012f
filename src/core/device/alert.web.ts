import type { AlertChoice } from './alert';

interface PageAlert {
  title: string;
  message?: string;
  choices: AlertChoice[];
}

let waiting: PageAlert[] = [];
const listeners = new Set<() => void>();

const change = (next: PageAlert[]) => {
  waiting = next;
  for (const listener of listeners) listener();
};

/** A browser page has no message box of its own that fits; the root of the application draws these. */
export const nativeAlert = (title: string, message?: string, choices?: AlertChoice[]): void =>
  change([...waiting, { title, message, choices: choices?.length ? choices : [{ text: 'Tamam' }] }]);

export const pageAlerts = {
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  first: () => waiting[0],
  answer: (choice: AlertChoice) => {
    change(waiting.slice(1));
    choice.onPress?.();
  },
};
