import { goBack, navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';

/**
 * From a form or a detail whose work is done to the list of its records, whether that is open or not. The screen
 * closes first, so that the way back never leads to a form that could be sent again.
 */
export function returnToList(route: RouteName, params?: Record<string, unknown>): void {
  goBack();
  navigate(route, { ...params, fetch: true });
}
