import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';

/** Whether the hospital lets a nurse go on after a refused check, once she has planned the doses anew. */
export function useWarnAndContinue(): boolean {
  const { data } = useLoad(
    () => dataOf(HttpClient.Get<string | null>('system/get/parameterValue/STOK84')),
    [],
  );
  return data === 'UYAR_DEVAM_ET';
}
