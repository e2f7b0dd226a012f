import { act } from '@testing-library/react-native';
import { useEffect, useRef } from 'react';
import { onStale } from '@/core/state/clock';
import { quietly } from '@/core/state/quiet';

/**
 * A screen without a navigator:
 *
 *   jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
 *
 * A test sets `fakeScreen.params` before it draws, calls `comeBack()` for a return to the screen after a change, and
 * `wakeUp()` for a phone that was put away.
 */
export const fakeScreen = { params: {} as object, inFront: true };

type Reloads = Set<() => void>;
const [returns, wakings]: [Reloads, Reloads] = [new Set(), new Set()];

const callAll = (reloads: Reloads) => () =>
  act(async () => {
    for (const reload of [...reloads]) reload();
  });
export const comeBack = callAll(returns);
export const wakeUp = callAll(wakings);

function useReload(reloads: Reloads, reload: () => void) {
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => {
    const listener = () => latest.current();
    reloads.add(listener);
    return () => void reloads.delete(listener);
  }, [reloads]);
}
const useReloadOnFocus = (reload: () => void) => useReload(returns, reload);

function useFresh(reload: () => void, returning = 'all') {
  const latest = useRef(reload);
  latest.current = reload;
  const readQuietly = () => quietly(latest.current);
  useReload(wakings, readQuietly);
  useReload(returns, () => returning !== 'none' && reload());
  // biome-ignore lint/correctness/useExhaustiveDependencies: at midnight the newest reload is called
  useEffect(() => onStale(readQuietly), []);
}

function useOnLeaving(leave: () => void) {
  const latest = useRef(leave);
  latest.current = leave;
  useEffect(() => () => latest.current(), []);
}

export const hooks = {
  useOnLeaving,
  useParams: () => fakeScreen.params,
  useInFront: () => () => fakeScreen.inFront,
  useReloadOnFocus,
  useFresh,
  useScreenTitle: () => undefined,
};
