import { useEffect, useRef, useState } from 'react';
import { showToast } from '@/core/state/toasts';
import { type CheckedLine, checkServices } from './check';
import type { RequestTarget } from './useRequestTarget';

export interface CheckedPick<Pick> {
  pick: Pick;
  /** What the pick expands to; missing while the check runs and after it has failed. */
  lines?: CheckedLine[];
}

/** Services of this group can be asked for here only in units of that one. */
const BOUND_SERVICES = 3;
const BOUND_UNITS = 1;
const ALWAYS_WEB = ['L100220', 'L100000'];

/**
 * The services of a request that is being put together. Each is checked when it is picked; those that only the web
 * application can ask for leave the list.
 */
export function useCheckedPicks<Pick>(target: RequestTarget, checkOf: (pick: Pick) => object) {
  const [list, setList] = useState<readonly CheckedPick<Pick>[]>([]);
  const [checking, setChecking] = useState(false);
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const isRefused = ({ hizmetTurGrubu, makroKodu = '' }: CheckedLine) =>
    (Number(hizmetTurGrubu) === BOUND_SERVICES && Number(target.unitGroup) !== BOUND_UNITS) ||
    ALWAYS_WEB.includes(makroKodu);

  const check = async (pick: Pick, isCurrent: () => boolean) => {
    let lines: CheckedLine[];
    try {
      lines = await checkServices([checkOf(pick)]);
    } catch {
      // It stays in the list; the save checks it again, by `isRefused` too.
      return;
    }
    if (!isCurrent()) return;
    if (lines.some(isRefused)) {
      showToast('error', 'Uyarı', 'WEB uygulama üzerinden işlem gerçekleştirmelisiniz');
      remove(pick);
    } else {
      setList((now) => now.map((one) => (one.pick === pick ? { pick, lines } : one)));
    }
  };

  const preCheckItems = async (picks: readonly Pick[]) => {
    newest.current += 1;
    const turn = newest.current;
    const isCurrent = () => newest.current === turn;
    setList(picks.map((pick) => ({ pick })));
    setChecking(true);
    await Promise.all(picks.map((pick) => check(pick, isCurrent)));
    if (isCurrent()) setChecking(false);
  };

  const remove = (pick: Pick) => setList((now) => now.filter((one) => one.pick !== pick));

  return { list, picks: list.map(({ pick }) => pick), checking, isRefused, preCheckItems, remove };
}
