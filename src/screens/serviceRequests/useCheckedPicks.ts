import { useEffect, useRef, useState } from 'react';
import { Told } from '@/core/service/failures';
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

  const check = async (pick: Pick, target: RequestTarget, isCurrent = () => true) => {
    const lines = await checkServices([checkOf(pick, target)]);
    if (isCurrent() && lines.some(isRefusedFor(target))) {
      const text = 'WEB uygulama üzerinden işlem gerçekleştirmelisiniz';
      showToast('error', 'Uyarı', text);
      remove(pick);
      throw new Told(text);
    }
    if (isCurrent()) setList((now) => now.map((one) => (one.pick === pick ? { pick, lines } : one)));
    return { pick, lines };
  };

  const preCheckItems = async (picks: readonly Pick[]) => {
    newest.current += 1;
    const turn = newest.current;
    const isCurrent = () => newest.current === turn;
    setList(picks.map((pick) => ({ pick })));
    setChecking(true);
    // A patient whose records don't come has been told of; the save asks for them once more.
    const target = await sureTarget().catch(() => undefined);
    // One whose check fails stays in the list; the save checks it again.
    if (target) await Promise.allSettled(picks.map((pick) => check(pick, target, isCurrent)));
    if (isCurrent()) setChecking(false);
  };

  const remove = (pick: Pick) => setList((now) => now.filter((one) => one.pick !== pick));

  /** The list for a save, with the lines of those, too, whose check has failed before. */
  const checkedList = (target: RequestTarget) =>
    Promise.all(list.map((one) => (one.lines ? one : check(one.pick, target))));

  return { list, picks: list.map(({ pick }) => pick), checking, preCheckItems, checkedList, remove };
}
