/*
 * Loads one text of the service by its key and shows it as a web page, or offers a retry if the
 * load fails.
 */
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { WebPage } from '@/core/device/webPage';
import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';

/** What the items of a scale count: a text of the service. */
function FallRiskTable({ name }: { name: string }) {
  // The reply is an object keyed by the requested name, so the same name is used to ask and to
  // read. Until the text is there, WebPage gets undefined.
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

export const ItakiTable = () => <FallRiskTable name="itaki2Bilgilendirme" />;
export const HarizmiTable = () => <FallRiskTable name="harizmi2Bilgilendirme" />;
