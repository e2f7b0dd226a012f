import { useEffect, useRef } from 'react';
import type { Identity } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';

/** A member of the staff, with the account that signs in. */
export interface StaffRecord {
  id?: number;
  /** The staff kind: 1 is a physician. */
  turu?: number | string;
  kimlik?: Identity;
  kullanici?: { id?: number };
}

const PHYSICIAN = 1;

export const isPhysician = (staff: StaffRecord | undefined) => Number(staff?.turu) === PHYSICIAN;

export const getLoginInfoPersonel = () =>
  dataOf(HttpClient.Get<StaffRecord>('personnel/get/getLoginInfoPersonel'));

/**
 * Asks for the signed-in user's own record when the form opens. The returned function waits for it, and asks again where it
 * couldn't be had; then there is none.
 */
export function useOwnStaff(): () => Promise<StaffRecord | undefined> {
  const answer = useRef<Promise<StaffRecord | undefined>>(undefined);
  const ownStaff = () => {
    answer.current ??= getLoginInfoPersonel().catch(() => {
      answer.current = undefined;
      return undefined;
    });
    return answer.current;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, as the form opens
  useEffect(() => void ownStaff(), []);
  return ownStaff;
}
