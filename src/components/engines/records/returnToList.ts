import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { goBack, navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';

/** The open details; each tells whether it is the screen in front. */
const details = new Set<() => boolean>();

/** For the screen of one record: it closes together with the form in which the record has been changed. */
export function useClosesWithForm(): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const isInFront = () => navigation?.isFocused() ?? false;
    details.add(isInFront);
    return () => {
      details.delete(isInFront);
    };
  }, [navigation]);
}

/** Closes a form whose work is done, and the detail that it was opened from, which would show what the record was. */
export function closeForm(): void {
  goBack();
  if ([...details].some((isInFront) => isInFront())) goBack();
}

/**
 * From a form or a detail whose work is done to the list of its records, whether that is open or not. The screen
 * closes first, so that the way back never leads to a form that could be sent again.
 */
export function returnToList(route: RouteName, params?: Record<string, unknown>): void {
  closeForm();
  navigate(route, params);
}
