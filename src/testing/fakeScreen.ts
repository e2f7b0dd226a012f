import { act } from '@testing-library/react-native';
import { useEffect, useRef } from 'react';

/**
 * A screen without a navigator:
 *
 *   jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
 *
 * A test sets `fakeScreen.params` before it draws, and calls `comeBack()` for a return to the screen.
 */
export const fakeScreen = { params: {} as object, inFront: true };

const reloads = new Set<() => void>();

export const comeBack = () =>
  act(async () => {
    for (const reload of [...reloads]) reload();
  });

function useReloadOnFocus(reload: () => void) {
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => {
    const listener = () => latest.current();
    reloads.add(listener);
    return () => void reloads.delete(listener);
  }, []);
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
  useReloadOnReturn: () => undefined,
  useReloadInFront: () => undefined,
  useScreenTitle: () => undefined,
};
