import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { changesSoFar } from '@/core/service/outdated';
import { onStale } from '@/core/state/clock';
import { quietly } from '@/core/state/quiet';

/** The parameters that the screen was opened with; any of them can be missing. */
export function useParams<T extends object>(): Partial<T> {
  return (useRoute().params ?? {}) as Partial<T>;
}

/** A title that the screen decides while it is open. */
export function useScreenTitle(title: string | undefined): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (title !== undefined) navigation.setOptions({ title });
  }, [navigation, title]);
}

/** Tells at any later moment whether the screen is the one in front. */
export function useInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused();
}

/** Does something when the screen goes out of view, at the latest when it closes. */
export function useOnLeaving(leave: () => void): void {
  const latest = useRef(leave);
  latest.current = leave;
  useFocusEffect(useCallback(() => () => latest.current(), []));
}

/** Does something each time the screen comes back into view, not when it first shows. What loads takes `useFresh`. */
export function useReloadOnFocus(act: () => void): void {
  const first = useRef(true);
  const latest = useRef(act);
  latest.current = act;
  useFocusEffect(
    useCallback(() => {
      if (!first.current) latest.current();
      first.current = false;
    }, []),
  );
}

/**
 * Keeps what is on view fresh. A phone that was put away shows what was true then, and so does one on a new day: `reload`
 * then reads quietly, a screen that lies below another one at the return to it. The other returns to the screen read, too:
 * all of them, only those after something has been changed, or may have been, or none.
 */
export function useFresh(reload: () => void, returns: 'all' | 'changed' | 'none' = 'all'): void {
  const navigation = useNavigation();
  const isOwed = useRef(false);
  const left = useRef(changesSoFar());
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(
    () =>
      onStale(() => {
        isOwed.current = !navigation.isFocused();
        if (!isOwed.current) quietly(latest.current);
      }),
    [navigation],
  );
  useReloadOnFocus(() => {
    const isChanged = left.current !== changesSoFar();
    if (returns === 'all' || (returns === 'changed' && isChanged)) latest.current();
    else if (isOwed.current) quietly(latest.current);
    isOwed.current = false;
  });
  useOnLeaving(() => {
    left.current = changesSoFar();
  });
}
