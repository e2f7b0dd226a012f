import { useState } from 'react';

/** State that belongs to an answer of the service, such as ticks on its rows: a new answer starts it anew. */
export function useStateOf<T>(answer: unknown, start: T): [T, (value: T) => void] {
  const [held, setHeld] = useState({ answer, value: start });
  return [held.answer === answer ? held.value : start, (value) => setHeld({ answer, value })];
}
