import { plainStorage } from '@/core/device/storage';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';

/** What decides which questions are asked. */
export interface Setting {
  /** The hospital uses the short form. */
  hemsirelik7: boolean;
  /** The hospital grades oedema, and asks how the patient moves instead of which devices there are. */
  hemsirelik4: boolean;
  isPsychiatry: boolean;
  isMale: boolean;
}

/** Asked for once; from then on the device knows it. */
async function isOn(parameter: string): Promise<boolean> {
  const kept = await plainStorage.get(parameter);
  if (kept) return kept === 'EVET';
  const value = await dataOf(
    HttpClient.Get<string | null>(servicePath`system/get/parameterValue/${parameter}`),
  );
  if (value) await plainStorage.set(parameter, value);
  return value === 'EVET';
}

export async function loadHospitalSetting(): Promise<Pick<Setting, 'hemsirelik7' | 'hemsirelik4'>> {
  return { hemsirelik4: await isOn('HEMSIRELIK3'), hemsirelik7: await isOn('HEMSIRELIK7') };
}
