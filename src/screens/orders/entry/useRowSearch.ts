import { useEffect, useRef, useState } from 'react';

const ENOUGH = 3;

type Search<Row> = () => Promise<readonly Row[] | null | undefined>;

/**
 * The rows of the newest search. Texts of `ENOUGH` letters are searched for at once; shorter ones leave the rows as
 * they are, and those shorter than `clearsBelow` take them away.
 */
export function useRowSearch<Row>(search: (text: string) => ReturnType<Search<Row>>, clearsBelow = 1) {
  const [text, setText] = useState('');
  const [found, setFound] = useState<readonly Row[]>();
  const [failed, setFailed] = useState<{ retry: () => void }>();
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const show = async (load: Search<Row>) => {
    newest.current += 1;
    const turn = newest.current;
    setFailed(undefined);
    try {
      const rows = await load();
      if (newest.current === turn) setFound((now) => rows ?? now ?? []);
    } catch {
      // The rows of the search before stay.
      if (newest.current === turn) setFailed({ retry: () => void show(load) });
    }
  };
  const type = (next: string) => {
    setText(next);
    if (next.length >= ENOUGH) void show(() => search(next));
    else if (next.length < clearsBelow) {
      newest.current += 1;
      setFailed(undefined);
      setFound(undefined);
    }
  };
  return { text, type, found, show, retry: failed?.retry };
}
