import { useEffect, useRef } from 'react';
import { useCover } from '@/core/state/busy';
import { interactionsAccepted } from './interactions';

/** Asks the service, and the user where needed; resolves with whether the order may go on. */
export type Check = () => Promise<boolean>;

/**
 * Runs checks one after the other. The first that doesn't pass, or fails, ends them. So does a newer run, and so does
 * leaving the screen: an answer never carries on for an order that it wasn't asked for.
 */
export function useChecks() {
  const newest = useRef(0);
  const cover = useCover();
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );
  return async (checks: readonly Check[]): Promise<boolean> => {
    newest.current += 1;
    const turn = newest.current;
    for (const check of checks) {
      cover(true);
      const passed = await check().catch(() => false);
      if (newest.current !== turn) return false;
      cover(false);
      if (!passed || !(await interactionsAccepted()) || newest.current !== turn) return false;
    }
    return true;
  };
}
