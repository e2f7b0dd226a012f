import { StyleSheet, View } from 'react-native';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { useParams, useScreenTitle } from '@/core/navigation/screen';
import type { RadiologyResultRow } from '@/core/records/rows';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { useShownRecord } from '../useShownRecord';
import { ResultPdfRow } from './ResultPdfRow';
import { resultKind } from './resultKind';
import { Tabs } from './Tabs';

/** What an examination has brought: images and a report, or one document. */
export function RadiologyDetail() {
  const { isRequestAccepted } = useParams<{ isRequestAccepted: boolean }>();
  useScreenTitle(isRequestAccepted ? t('RequestAccepted') : undefined);
  return <RadiologyDetailPoliclinic />;
}

export function RadiologyDetailPoliclinic() {
  const { record } = useShownRecord<RadiologyResultRow>();
  const { risOrderId, accessionNumber } = record;
  // An ordinary examination may carry it as null, and has its images all the same.
  const sftOrderId = 'sftOrderId' in record ? (record.sftOrderId ?? 0) : undefined;
  const kind = resultKind(record);
  return (
    <View style={styles.screen}>
      {kind !== 'images' ? (
        <ResultPdfRow accessionNumber={accessionNumber} kind={kind} />
      ) : risOrderId === undefined ? (
        <EmptyList text="NoResult" />
      ) : (
        <Tabs orderId={risOrderId} sftOrderId={sftOrderId} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: defaultTheme.colors.White } });
