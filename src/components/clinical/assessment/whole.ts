import type { Inputs } from '@/components/engines/form/inputs';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';

const getWhole = <Whole>(noun: string, id: number | undefined) =>
  HttpClient.Get<Whole>(servicePath`nurse/get/${noun}/${loadedId(id)}`);

/** All that the service keeps of one assessment; `noun` as in "nurse/get/nursePatientDiagnosis/7". */
export const loadWhole = <Whole = Inputs>(noun: string, id: number | undefined) =>
  dataOf(getWhole<Whole>(noun, id));

/** The same for a change, which needs the `main` section. */
export const loadToChange = (noun: string, main: string, id: number | undefined) =>
  recordOf(getWhole<Inputs>(noun, id), main);

/** An entry of a list as it was just read; it may be gone by now. */
export function entryOf<Entry extends { id?: unknown }>(
  list: readonly Entry[] | null | undefined,
  id: unknown,
) {
  const entry = list?.find((other) => String(other.id) === String(id));
  if (!entry) throw new NoRecord();
  return entry;
}
