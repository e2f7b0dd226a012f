import { useState } from 'react';

/** Whether this has held at any time since the screen opened. */
export function useOnceTrue(holds: boolean): boolean {
  const [held, setHeld] = useState(holds);
  if (holds && !held) setHeld(true);
  return held || holds;
}
