import { useEffect, useState } from 'react';
import { useBusy } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';

/** A hand reader doesn't wait: its codes are taken one after the other, each once the one before has been dealt with. */
export function useInTurn<Code>(take: (code: Code) => void) {
  const [codes, setCodes] = useState<readonly Code[]>([]);
  const busy = useBusy();
  const warned = useAppSelector(({ appState }) => appState.alertDialog !== null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a code is judged by the doses of the moment its turn comes
  useEffect(() => {
    const [code] = codes;
    // The next drug must not take away what has been said of this one.
    if (code === undefined || busy || warned) return;
    setCodes((now) => now.slice(1));
    take(code);
  }, [codes, busy, warned]);
  return (code: Code) => setCodes((now) => [...now, code]);
}
