import { asyncStorageGetItem } from '@/core/device/storage';

export interface OrganisationParameter {
  alan: string;
  deger: string;
}

/** The value of one organisation parameter as stored at sign-in; "" when there is none. */
export async function getValueParam(key: string): Promise<string> {
  try {
    const rows: OrganisationParameter[] = JSON.parse((await asyncStorageGetItem('parametreValueList')) ?? '');
    return rows.find((row) => row.alan === key)?.deger ?? '';
  } catch {
    return '';
  }
}

/** A switch parameter is on only when its value is exactly "EVET". */
export const isSwitchedOn = async (key: string) => (await getValueParam(key)) === 'EVET';
