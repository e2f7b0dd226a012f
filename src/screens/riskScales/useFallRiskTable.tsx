import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { WebPage } from '@/core/device/webPage';
import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';

/** What the items of a scale count: a text of the service, asked for when the screen opens. */
export function useFallRiskTable(isItaki: boolean | undefined) {
  const name = isItaki ? 'itaki2Bilgilendirme' : 'harizmi2Bilgilendirme';
  const { data, failure, reload } = useLoad(
    () =>
      dataOf(
        HttpClient.Post<Record<string, { content?: string } | undefined>>('system/list/static', {
          keys: [name],
        }),
      ),
    [name],
  );
  return failure ? <LoadFailure onRetry={reload} /> : <WebPage html={data?.[name]?.content} />;
}
