import type { Identity } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';

/** The signed-in user as a member of the staff. */
interface OwnStaffRecord {
  id?: number;
  /** The staff kind: 1 is a physician. */
  turu?: number | string;
  kimlik?: Identity;
  kullanici?: { id?: number };
}

const PHYSICIAN = 1;

export const isPhysician = (staff: OwnStaffRecord | undefined) => Number(staff?.turu) === PHYSICIAN;

export const getOwnStaffRecord = () =>
  dataOf(HttpClient.Get<OwnStaffRecord>('personnel/get/getLoginInfoPersonel'));
