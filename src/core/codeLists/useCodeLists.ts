import { useEffect, useMemo, useState } from 'react';
import type { EnumItem } from '@/core/records/person';
import { raiseCover } from '@/core/state/busy';
import { COMING, failedList } from './choices';
import {
  type CodeListRequest,
  type CodeLists,
  type Keep,
  loadCodeLists,
  nameOf,
  readHeld,
} from './loadCodeLists';

type NameOf<Request> = Request extends { name: infer Name extends string } ? Name : Request & string;

interface CodeListOptions {
  /** How long the device keeps the lists; a week when nothing is said. */
  keep?: Keep;
  /** Covers the screen until every list has arrived or failed; a number: at most until so many have arrived. */
  overlay?: boolean | number;
}

/**
 * The code lists of a form, each under the name it is asked for by and empty until it arrives:
 *
 *     const lists = useCodeLists(['VarYok', 'enumByTypeCoreTag/EvetHayir']);
 *     lists.VarYok
 */
export function useCodeLists<const Requests extends readonly CodeListRequest[]>(
  requests: Requests,
  { keep = 'week', overlay = false }: CodeListOptions = {},
): Record<NameOf<Requests[number]>, EnumItem[]> {
  const identity = JSON.stringify(requests);
  const [held, setHeld] = useState(() => readHeld(requests, keep));

  // biome-ignore lint/correctness/useExhaustiveDependencies: `identity` stands for the requests, which are written anew at each drawing
  useEffect(() => {
    let open = true;
    const isWaiting = requests.some((request) => !held[nameOf(request)]);
    const lift = overlay && isWaiting ? raiseCover({ typingGoesOn: true }) : undefined;
    let count = 0;
    const put = (lists: Record<string, EnumItem[]>) => {
      if (open) setHeld((earlier) => ({ ...earlier, ...lists }));
    };
    const deliver = (lists: CodeLists) => {
      count += Object.keys(lists).length;
      if (typeof overlay === 'number' && count >= overlay) lift?.();
      put(lists);
    };

    let missed: CodeListRequest[] = [];
    const load = (wanted: readonly CodeListRequest[]) =>
      loadCodeLists(wanted, keep, deliver, (request) => {
        missed.push(request);
        put({ [nameOf(request)]: failedList(askAgain) });
      });
    // They have usually failed together: one press brings them all.
    const askAgain = () => {
      const wanted = missed;
      missed = [];
      put(Object.fromEntries(wanted.map((request) => [nameOf(request), COMING])));
      void load(wanted);
    };

    void load(requests).finally(lift);
    return () => {
      lift?.();
      open = false;
    };
  }, [identity, keep, overlay]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  return useMemo(
    () => Object.fromEntries(requests.map(nameOf).map((name) => [name, held[name] ?? COMING])),
    [identity, held],
  ) as Record<NameOf<Requests[number]>, EnumItem[]>;
}
