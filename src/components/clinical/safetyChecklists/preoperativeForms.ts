import { datePart } from '@/core/records/dates';
import { type Staff, staffName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { NoRecord } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { asQuiet, isQuiet } from '@/core/state/quiet';

/** What nurses check on the evening before a surgery and on its morning: one record with two parts. */
export interface PreoperativeForm extends PatientRecord {
  /** Who entered the evening part and when; then the same of the morning part. */
  bfrPersonel?: Staff;
  bfrTarih?: string;
  onPersonel?: Staff;
  onTarih?: string;
}

export const loadPreoperativeForm = async (id: number) =>
  recordOf(HttpClient.Get<PreoperativeForm>(servicePath`nurse/get/nurseSurgeryDetail/${id}`));

interface ListedPreoperativeForm extends PatientRecord {
  evening: string;
  morning: string;
}

/** A list of the records doesn't name the nurses of both parts. One that can't be read is listed without them. */
export async function withNurses(
  listed: Promise<readonly PatientRecord[] | null>,
): Promise<ListedPreoperativeForm[]> {
  const load = asQuiet(loadPreoperativeForm);
  const isAsked = !isQuiet();
  const records = (await listed) ?? [];
  return Promise.all(
    records.map(async (record) => {
      const whole = await load(record.id).catch((failure) => {
        // Without a connection the names on view stay.
        if (isAsked || failure instanceof NoRecord || errorBody(failure).errorCode) return undefined;
        throw failure;
      });
      return { ...record, evening: staffName(whole?.bfrPersonel), morning: staffName(whole?.onPersonel) };
    }),
  );
}

export const preoperativeColumns = {
  Date: ({ etar }: ListedPreoperativeForm) => datePart(etar),
  'Aksam Ek. Kul': ({ evening }: ListedPreoperativeForm) => evening,
  'Sabah Ek. Kul.': ({ morning }: ListedPreoperativeForm) => morning,
};
