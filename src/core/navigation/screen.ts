import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { changesSoFar } from '@/core/service/outdated';
import { onReturnToFront } from '@/core/state/clock';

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

/**
 * Loads again when the screen comes back into view and something has been changed in the meantime, or may have been. What
 * the user can change is read again each time: `useReloadOnFocus`.
 */
export function useReloadOnReturn(reload: () => void): void {
  const left = useRef(changesSoFar());
  useReloadOnFocus(() => {
    if (left.current !== changesSoFar()) reload();
  });
  useOnLeaving(() => {
    left.current = changesSoFar();
  });
}

/** Loads again each time the screen comes back into view, not when it first shows. */
export function useReloadOnFocus(reload: () => void): void {
  const first = useRef(true);
  const latest = useRef(reload);
  latest.current = reload;
  useFocusEffect(
    useCallback(() => {
      if (!first.current) latest.current();
      first.current = false;
    }, []),
  );
}

/**
 * Loads again when the application comes back to the front, for a phone that was put away shows what was true then. A
 * screen that lies below another one does so when it comes into view.
 */
export function useReloadInFront(reload: () => void): void {
  const navigation = useNavigation();
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => {
    let isOwed = false;
    const stopWatching = onReturnToFront(() => {
      isOwed = !navigation.isFocused();
      if (!isOwed) latest.current();
    });
    const stopListening = navigation.addListener('focus', () => {
      if (isOwed) latest.current();
      isOwed = false;
    });
    return () => {
      stopWatching();
      stopListening();
    };
  }, [navigation]);
}
