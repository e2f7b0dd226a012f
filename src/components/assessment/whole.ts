import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import type { Inputs } from '../form/inputs';

/** All that the service keeps of one assessment; `noun` as in "nurse/get/nursePatientDiagnosis/7". */
export const loadWhole = <Whole = Inputs>(noun: string, id: number | undefined) =>
  dataOf(HttpClient.Get<Whole>(servicePath`nurse/get/${noun}/${loadedId(id)}`));
