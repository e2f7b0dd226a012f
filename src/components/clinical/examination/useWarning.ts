import { useRef } from 'react';
import { useOnLeaving } from '@/core/navigation/screen';
import { showToast } from '@/core/state/toasts';

/** Warns of the patient on view. The word names nobody, and goes with the screen: it must not be read over the next patient. */
export function useWarning(): (text: string) => void {
  const takeAway = useRef<() => void>(undefined);
  useOnLeaving(() => takeAway.current?.());
  return (text) => {
    takeAway.current = showToast('error', 'Uyarı', text);
  };
}
