import { asyncStorageGetItem } from '@/core/device/storage';
import { getValueParam } from '@/core/session/parameters';
import { store } from '@/core/state/store';

/** The two numbers by which the signed-in user is known; empty where there is none. */
export async function ownNumbers(): Promise<{ identity: string; card: string }> {
  const { user } = store.getState().appState;
  return {
    identity: String(user.kullaniciTcNo ?? ''),
    card: (await asyncStorageGetItem('personelPdksKartNo')) ?? '',
  };
}

export interface StaffField {
  /** What the field starts with. */
  text: string;
  hint: string;
  /** The hospital takes the signed-in user for the one at the bedside. */
  passed: boolean;
}

/**
 * How a hospital wants staff to identify themselves, by the organisation parameter of the kind of check:
 * 1 identity number, 2 staff card, 3 and 4 the same, filled in. Nothing when the parameter says none of these, or
 * couldn't be had: the number must then be given.
 */
export async function staffField(parameter: string): Promise<StaffField | undefined> {
  const mode = Number(await getValueParam(parameter).catch(() => ''));
  const { identity, card } = await ownNumbers();
  const fields: Record<number, StaffField> = {
    1: { text: '', hint: 'TC Kimlik No', passed: false },
    2: { text: '', hint: 'Personel Kart No', passed: false },
    3: { text: identity, hint: 'Personel TC No', passed: true },
    4: { text: card, hint: 'Personel Kart No', passed: true },
  };
  return fields[mode];
}
