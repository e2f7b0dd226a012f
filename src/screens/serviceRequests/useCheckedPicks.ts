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

export const isRefusedFor =
  ({ unitGroup }: RequestTarget) =>
  ({ hizmetTurGrubu, makroKodu = '' }: CheckedLine) =>
    (Number(hizmetTurGrubu) === BOUND_SERVICES && Number(unitGroup) !== BOUND_UNITS) ||
    ALWAYS_WEB.includes(makroKodu);

/**
 * The services of a request that is being put together. Each is checked when it is picked; those that only the web
 * application can ask for leave the list.
 */
export function useCheckedPicks<Pick>(
  sureTarget: () => Promise<RequestTarget>,
  checkOf: (pick: Pick, target: RequestTarget) => object,
) {
  const [list, setList] = useState<readonly CheckedPick<Pick>[]>([]);
  const [checking, setChecking] = useState(false);
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const check = async (pick: Pick, target: RequestTarget, isCurrent: () => boolean) => {
    let lines: CheckedLine[];
    try {
      lines = await checkServices([checkOf(pick, target)]);
    } catch {
      // It stays in the list; the save checks it again, by `isRefusedFor` too.
      return;
    }
    if (!isCurrent()) return;
    if (lines.some(isRefusedFor(target))) {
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
    // A patient whose records don't come has been told of; the save asks for them once more.
    const target = await sureTarget().catch(() => undefined);
    if (target) await Promise.all(picks.map((pick) => check(pick, target, isCurrent)));
    if (isCurrent()) setChecking(false);
  };

  const remove = (pick: Pick) => setList((now) => now.filter((one) => one.pick !== pick));

  return { list, picks: list.map(({ pick }) => pick), checking, preCheckItems, remove };
}
