import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { CancelAcceptance, orderKabulIptalRedNeden } from './CancelAcceptance';
import { OrderCard } from './OrderCard';
import { getList, type RadiologyOrderInfo } from './orders';
import type { RadiologyDetailParams } from './patients';

/** The orders of one patient in one unit. One of them can be ticked, to take its acceptance back. */
export function RadiologyDetailList() {
  const { data: patient = {}, filter } = useParams<RadiologyDetailParams>();
  const isUnitKnown = filter?.yapanBirimId !== undefined;
  const reasons = useLoad(orderKabulIptalRedNeden, [], { overlay: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer without a list leaves the rows
  const { data, failure, reload } = useLoad(
    async (): Promise<RadiologyOrderInfo[]> =>
      (await getList(patient, filter as RadiologyDetailParams['filter'])) ?? data ?? [],
    [patient, filter],
    { ready: isUnitKnown, overlay: true },
  );
  const [tickedId, setTickedId] = useState<number>();
  const [changes, setChanges] = useState(0);

  const idOf = ({ hastaHizmet }: RadiologyOrderInfo) => hastaHizmet?.id;
  const ticked = data?.find((info) => tickedId !== undefined && idOf(info) === tickedId);
  const startAfresh = () => {
    setTickedId(undefined);
    setChanges((count) => count + 1);
  };

  if (!isUnitKnown) return <Label text="İstemleri görmek için listede yapan birimi seçiniz." type="medium" />;
  if (failure !== undefined && !data) return <LoadFailure onRetry={reload} />;
  if (!data || data.length === 0) return null;
  return (
    <View style={styles.orders}>
      {data.map((info, index) => (
        <OrderCard
          // After a change all cards are closed again.
          key={`${idOf(info) ?? index} ${changes}`}
          info={info}
          ticked={info === ticked}
          onTick={() => setTickedId(info === ticked ? undefined : idOf(info))}
        />
      ))}
      <CancelAcceptance
        orderId={ticked?.order?.id}
        reasons={reasons}
        onCancelled={reload}
        onEnd={startAfresh}
      />
    </View>
  );
}

const styles = StyleSheet.create({ orders: { gap: 12, marginTop: 8 } });
