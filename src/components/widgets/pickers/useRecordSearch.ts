import { type RefObject, useEffect, useRef, useState } from 'react';
import { useCover } from '@/core/state/busy';
import { type Search, type SearchKind, type SearchRow, searchKinds } from './searchKinds';

const PAUSE = 500;

/** The rows of the newest search that was answered, and what it searched. */
export interface Found {
  rows: SearchRow[];
  text: string;
  byIdentity?: boolean;
}

/**
 * The searches of one widget. At most one waits for a pause in typing, and of those under way only the newest counts.
 * `failedText` is the text of a newest search that has failed. What is found outlasts the widget in `memory`.
 */
export function useRecordSearch(searchType: SearchKind, memory?: RefObject<Found | undefined>) {
  const [found, setFound] = useState<Found>(memory?.current ?? { rows: [], text: '' });
  if (memory) memory.current = found;
  const [searching, setSearching] = useState(false);
  const [failedText, setFailedText] = useState<string>();
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(0);
  const cover = useCover({ typingGoesOn: true });

  const now = async (search: Search) => {
    clearTimeout(waiting.current);
    newest.current += 1;
    const turn = newest.current;
    const { request, covers, spins, keep = () => true } = searchKinds[searchType];
    if (covers) cover(true);
    if (spins) setSearching(true);
    setFailedText(undefined);
    let rows: SearchRow[] | undefined;
    try {
      const list: unknown = (await request(search)).data?.data;
      rows = Array.isArray(list) ? (list as SearchRow[]).filter(keep) : [];
    } catch {
      // The user has been told why there are no new rows.
    }
    if (turn !== newest.current) return;
    if (rows) setFound({ rows, text: search.text, byIdentity: search.byIdentity });
    else setFailedText(search.text);
    setSearching(false);
    cover(false);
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

  return { ...found, failedText, searching, now, afterPause };
}
