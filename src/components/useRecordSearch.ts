import { useEffect, useRef, useState } from 'react';
import { setBusy } from '@/core/state/busy';
import { type Search, type SearchKind, type SearchRow, searchKinds } from './searchKinds';

const PAUSE = 500;

/**
 * The searches of one widget. At most one waits for a pause in typing; of those under way only the newest counts,
 * so that the rows always belong to the text, but each one uncovers the screen when it ends.
 */
export function useRecordSearch(searchType: SearchKind) {
  const [found, setFound] = useState({ rows: [] as SearchRow[], text: '' });
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(0);

  const now = async (search: Search) => {
    clearTimeout(waiting.current);
    newest.current += 1;
    const turn = newest.current;
    const { request, covers, keep = () => true } = searchKinds[searchType];
    if (covers) setBusy(true);
    let rows: SearchRow[] | undefined;
    try {
      const list: unknown = (await request(search)).data?.data;
      rows = Array.isArray(list) ? (list as SearchRow[]).filter(keep) : [];
    } catch {
      // The rows of the search before stay; the user has been told why there are no new ones.
    }
    if (turn === newest.current) setFound((before) => ({ rows: rows ?? before.rows, text: search.text }));
    setBusy(false);
  };

  const afterPause = (run: () => void) => {
    clearTimeout(waiting.current);
    waiting.current = setTimeout(run, PAUSE);
  };

  useEffect(
    () => () => {
      newest.current += 1;
      clearTimeout(waiting.current);
    },
    [],
  );

  return { ...found, now, afterPause };
}
