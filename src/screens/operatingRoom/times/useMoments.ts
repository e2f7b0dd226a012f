import { useEffect, useRef, useState } from 'react';
import { asQuiet } from '@/core/state/quiet';
import { loadMoments, type Moments } from './stamps';

/** The times of some requests, by their ids. A request whose reading fails keeps what it had. */
export function useMoments(requestIds: readonly number[]) {
  const [moments, setMoments] = useState<Readonly<Record<number, Moments>>>({});
  const [accepted, setAccepted] = useState<Readonly<Record<number, Moments>>>({});
  /** Requests whose newest reading has failed: what they have is old. */
  const [failed, setFailed] = useState<readonly number[]>([]);
  const [ready, setReady] = useState(false);
  const newest = useRef(new Map<number, number>());

  /** Whatever was asked before for this request comes too late from now on. */
  const takeTurn = (id: number) => {
    const turn = (newest.current.get(id) ?? 0) + 1;
    newest.current.set(id, turn);
    return turn;
  };
  const put = (id: number, held: Moments) => {
    takeTurn(id);
    setMoments((earlier) => ({ ...earlier, [id]: held }));
    setFailed((earlier) => earlier.filter((one) => one !== id));
  };
  /** Those that the service has just accepted, over what it told before. */
  const add = (id: number, sent: Moments) => {
    takeTurn(id);
    setMoments((earlier) => (earlier[id] ? { ...earlier, [id]: { ...earlier[id], ...sent } } : earlier));
    setAccepted((earlier) => ({ ...earlier, [id]: { ...earlier[id], ...sent } }));
  };
  /** As far as they are known: of times that could never be read, those that have been set here. */
  const knownOf = (id: number) => moments[id] ?? accepted[id];
  const read = async (ids: readonly number[]) => {
    const load = asQuiet(loadMoments);
    for (const id of ids) {
      const turn = takeTurn(id);
      const held = await load(id).catch(() => undefined);
      if (newest.current.get(id) !== turn) continue;
      if (held) put(id, held);
      else setFailed((earlier) => [...earlier, id]);
    }
    setReady(true);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: reads once for each list of requests
  useEffect(() => void read(requestIds), [String(requestIds)]);

  return { moments, failed, knownOf, ready, read, put, add };
}
