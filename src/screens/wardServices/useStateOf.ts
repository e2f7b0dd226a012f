import { useState } from 'react';

/** State that belongs to the `round` of a load, such as ticks on its rows: the next one starts it anew. */
export function useStateOf<T>(round: number, start: T): [T, (value: T) => void] {
  const [held, setHeld] = useState({ round, value: start });
  return [held.round === round ? held.value : start, (value) => setHeld({ round, value })];
}
