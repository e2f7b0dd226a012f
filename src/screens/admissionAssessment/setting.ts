import { plainStorage } from '@/core/device/storage';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';

/** What decides which questions are asked. */
export interface Setting {
  /** The hospital uses the short form. */
  isShort: boolean;
  /** The hospital grades oedema, and asks how the patient moves instead of which devices there are. */
  isGraded: boolean;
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

export async function loadHospitalSetting(): Promise<Pick<Setting, 'isShort' | 'isGraded'>> {
  const [isGraded, isShort] = await Promise.all([isOn('HEMSIRELIK3'), isOn('HEMSIRELIK7')]);
  return { isGraded, isShort };
}
