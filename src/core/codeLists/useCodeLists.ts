import { useEffect, useMemo, useState } from 'react';
import type { EnumItem } from '@/core/records/person';
import { raiseCover } from '@/core/state/busy';
import { type CodeListRequest, type CodeLists, type Keep, loadCodeLists, nameOf } from './loadCodeLists';

type NameOf<Request> = Request extends { name: infer Name extends string } ? Name : Request & string;

interface CodeListOptions {
  /** How long the device keeps the lists; a week when nothing is said. */
  keep?: Keep;
  /** Covers the screen until every list has arrived or failed; a number: at most until so many have arrived. */
  overlay?: boolean | number;
}

const NOT_YET: EnumItem[] = [];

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
  const [arrived, setArrived] = useState<CodeLists>({});

  // biome-ignore lint/correctness/useExhaustiveDependencies: `identity` stands for the requests, which are written anew at each drawing
  useEffect(() => {
    let open = true;
    const lift = overlay ? raiseCover({ typingGoesOn: true }) : undefined;
    const end = () => {
      lift?.();
      open = false;
    };
    let count = 0;
    loadCodeLists(requests, keep, (lists) => {
      count += Object.keys(lists).length;
      if (typeof overlay === 'number' && count >= overlay) lift?.();
      if (open) setArrived((earlier) => ({ ...earlier, ...lists }));
    }).finally(end);
    return end;
  }, [identity, keep, overlay]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  return useMemo(
    () => Object.fromEntries(requests.map(nameOf).map((name) => [name, arrived[name] ?? NOT_YET])),
    [identity, arrived],
  ) as Record<NameOf<Requests[number]>, EnumItem[]>;
}
