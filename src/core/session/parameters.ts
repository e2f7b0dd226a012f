import { asyncStorageSetItem, readStoredJson } from '@/core/device/storage';
import { HttpClient } from '@/core/service/client';
import { dataOf } from '@/core/service/useLoad';

export interface OrganisationParameter {
  alan: string;
  deger: string;
}

const KEY = 'parametreValueList';

let loading: Promise<OrganisationParameter[]> | undefined;

/** Asks for the parameters of the organisation, and keeps them on the device; an answer without any leaves those there. */
export function loadParameters(): Promise<OrganisationParameter[]> {
  const load = async () => {
    const rows = await dataOf(
      HttpClient.Get<OrganisationParameter[] | null>('system/get/parametreValueList'),
    );
    if (!Array.isArray(rows)) return [];
    await asyncStorageSetItem(KEY, JSON.stringify(rows));
    return rows;
  };
  const request = load().finally(() => {
    if (loading === request) loading = undefined;
  });
  loading = request;
  return request;
}

/**
 * The value of one organisation parameter; "" when there is none. Where the device holds no parameters it waits for
 * them, and rejects when they can't be had: an unknown value must not pass for an empty one.
 */
export async function getValueParam(key: string): Promise<string> {
  const stored = await readStoredJson<OrganisationParameter[]>(`@${KEY}`);
  const rows = Array.isArray(stored) ? stored : await (loading ?? loadParameters());
  return rows.find(({ alan }) => alan === key)?.deger ?? '';
}

/** A switch parameter is on only when its value is exactly "EVET". */
export const isSwitchedOn = async (key: string) => (await getValueParam(key)) === 'EVET';
