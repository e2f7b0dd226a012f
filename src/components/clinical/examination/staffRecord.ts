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
