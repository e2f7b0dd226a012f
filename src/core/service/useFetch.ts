import { HttpClient } from './client';
import { dataOf, type Loaded, useLoad } from './useLoad';

type Operation = 'Get' | 'Post' | 'Put' | 'Delete';

/**
 * One answer of the service for a screen, loaded under the busy overlay when the screen opens and when the path
 * changes. `reload` sends the body as it is by then. Without a path (its id isn't known yet) nothing is asked.
 */
export function useFetch<T>(
  path: string | undefined,
  operation: Operation = 'Get',
  body: Record<string, unknown> = {},
): Loaded<T> {
  return useLoad<T>(
    () =>
      dataOf(
        operation === 'Get' ? HttpClient.Get<T>(path ?? '') : HttpClient[operation]<T>(path ?? '', body),
      ),
    [path],
    { ready: path !== undefined, overlay: true },
  );
}
