import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Segments } from '@/components/widgets/inputs/Segments';
import { sideMargin } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { pacsHostReplacements } from '@/core/deployment';
import { PdfView } from '@/core/device/pdf';
import { RemotePage, WebPage } from '@/core/device/webPage';
import { useFresh } from '@/core/navigation/screen';
import { formatDate } from '@/core/records/dates';
import { type Staff, staffName } from '@/core/records/person';
import { errorBody } from '@/core/service/envelope';
import {
  getPacsFileExt,
  getRadiologyPacsAddress,
  getRadiologyReportResults,
} from '@/core/service/resultRequests';
import { dataOf, type Loaded, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { viewerAddress } from './viewerAddress';

const { colors } = defaultTheme;

interface RadiologyReport {
  risRaporTuruDefault?: number;
  onayPersonel?: Staff;
  onayTarihi?: string;
  raporTextByRapor?: string;
}

interface TabsProps {
  orderId: number;
  /** Above 0 the image is a document; without it there is none. */
  sftOrderId?: number;
}

/** The archive's images of an examination and the approved report, which comes first once it is there. */
export function Tabs({ orderId, sftOrderId }: TabsProps) {
  const [chosen, choose] = useState<'pacs' | 'report'>();
  const report = useLoad(
    async () =>
      (await dataOf(getRadiologyReportResults<RadiologyReport>(orderId)))?.find(
        ({ risRaporTuruDefault }) => risRaporTuruDefault === 0,
      ),
    [orderId],
  );
  useFresh(report.reload, 'none');
  const isDocument = Number(sftOrderId) > 0;
  const image = useLoad<string | undefined>(
    async () =>
      isDocument ? (await getPacsFileExt(orderId, false)).data : dataOf(getRadiologyPacsAddress(orderId)),
    [orderId, isDocument],
    { ready: sftOrderId !== undefined },
  );
  const selected = chosen ?? (report.data ? 'report' : 'pacs');

  return (
    <>
      <View style={styles.segments}>
        <Segments segments={{ pacs: 'PACS', report: t('Report') }} selected={selected} onSelect={choose} />
      </View>
      {selected === 'report' ? (
        <Report report={report} />
      ) : image.data ? (
        <View style={styles.image}>
          {isDocument ? (
            <PdfView base64={image.data} />
          ) : (
            <RemotePage address={viewerAddress(image.data, pacsHostReplacements)} />
          )}
        </View>
      ) : (
        !image.loading && <NoImage {...image} />
      )}
    </>
  );
}

/** An examination without an image is refused by the service in its own words. */
function NoImage({ failure, reload }: Pick<Loaded<unknown>, 'failure' | 'reload'>) {
  const { errorMessage } = errorBody(failure);
  return failure && !errorMessage ? (
    <LoadFailure onRetry={reload} />
  ) : (
    <EmptyList text={errorMessage ?? 'NoResult'} />
  );
}

function Report({
  report: { data, loading, failure, reload },
}: {
  report: Loaded<RadiologyReport | undefined>;
}) {
  if (failure && !data) return <LoadFailure onRetry={reload} />;
  return (
    <ScrollView contentContainerStyle={styles.report}>
      {failure !== undefined && <LoadFailure onRetry={reload} above />}
      <View style={styles.box}>
        <View style={styles.header}>
          <Label
            text={staffName(data?.onayPersonel)}
            emptyTextPlaceholder="-"
            type="normalMedium"
            numberOfLines={1}
            containerStyle={styles.approver}
          />
          <Label
            text={formatDate(data?.onayTarihi)}
            emptyTextPlaceholder="-"
            type="small"
            numberOfLines={1}
            style={styles.date}
          />
        </View>
        <View style={styles.text}>
          {data ? (
            <WebPage html={data.raporTextByRapor} css="font, span { color: #000 }" />
          ) : (
            !loading && <Label text={t('NoResult')} type="medium" />
          )}
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  segments: { marginHorizontal: sideMargin },
  image: { flex: 1, marginBottom: 5 },
  report: { marginHorizontal: sideMargin, paddingBottom: 24 },
  box: { borderWidth: 0.5, borderColor: colors.RoyalBlue, borderRadius: 14, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 12,
    backgroundColor: '#c7d9ff',
  },
  approver: { flex: 1 },
  date: { opacity: 0.7 },
  text: { padding: 20 },
});
