import { useEffect, useRef, useState } from 'react';

const ENOUGH = 3;

/**
 * The rows of the newest search. Texts of `ENOUGH` letters are searched for at once; shorter ones leave the rows as
 * they are, and those shorter than `clearsBelow` take them away.
 */
export function useRowSearch<Row>(
  search: (text: string) => Promise<readonly Row[] | null | undefined>,
  clearsBelow = 1,
) {
  const [text, setText] = useState('');
  const [found, setFound] = useState<readonly Row[]>();
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const show = async (request: ReturnType<typeof search>) => {
    newest.current += 1;
    const turn = newest.current;
    try {
      const rows = await request;
      if (rows && newest.current === turn) setFound(rows);
    } catch {
      // The rows of the search before stay; the user has been told why there are no new ones.
    }
  };
  const type = (next: string) => {
    setText(next);
    if (next.length >= ENOUGH) void show(search(next));
    else if (next.length < clearsBelow) {
      newest.current += 1;
      setFound(undefined);
    }
  };
  return { text, type, found, show };
}
