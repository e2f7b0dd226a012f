/*
 * Loads one patient's orders for the filter's unit and period, and lets one be ticked to cancel
 * its acceptance. The ticked id is looked up in the current rows, and useSeen supplies the order
 * as it came to view. Before a cancellation is sent, checkSeen reads the list again and stops it
 * if the order has moved on.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useFresh, useParams } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { CancelAcceptance, orderKabulIptalRedNeden } from './CancelAcceptance';
import { OrderCard } from './OrderCard';
import { getList, type RadiologyOrderInfo } from './orders';
import type { RadiologyDetailParams } from './patients';

/**
 * Without an order id the row object itself is the key, so such a tick holds only while that same
 * object is among the rows.
 */
type RowId = number | RadiologyOrderInfo;

/** An examination without an order stands for itself. */
const idOf = (info: RadiologyOrderInfo): RowId => info.order?.id ?? info;

/** How far the unit has come with an order. */
const isSameOrderProgress = sameBy(({ order, risRapor }: RadiologyOrderInfo) => ({
  kabul: order?.kabul,
  cekimOnayTarihi: order?.cekimOnayTarihi,
  raporDurum: risRapor?.raporDurum,
}));

/** The orders of one patient in one unit. One of them can be ticked, to take its acceptance back. */
export function RadiologyDetailList() {
  const { data: patient = {}, filter } = useParams<RadiologyDetailParams>();
  // Without a unit no orders are asked for: the load isn't ready, and the user is told to pick
  // one.
  const isUnitKnown = filter?.yapanBirimId !== undefined;
  const reasons = useLoad(orderKabulIptalRedNeden, [], { overlay: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer without a list leaves the rows
  const { data, round, failure, reload } = useLoad(
    async (): Promise<RadiologyOrderInfo[]> =>
      (await getList(patient, filter as RadiologyDetailParams['filter'])) ?? data ?? [],
    [patient, filter],
    { ready: isUnitKnown, overlay: true },
  );
  useFresh(reload, 'none');
  const ticked = useIdList<RowId>();
  const open = useIdList<RowId>();
  // Looked up in each render, so an order that a reload no longer brings leaves nothing ticked and
  // the cancel button disabled.
  const tickedOrder = data?.find((info) => ticked.has(idOf(info)));
  const [seen] = useSeen(tickedOrder ? [tickedOrder] : [], round, idOf);
  const checkSeen = async () => {
    const newest = await getList(patient, filter as RadiologyDetailParams['filter']);
    const now = newest?.find(({ order }) => order?.id === seen?.order?.id);
    // If the order had no cekimOnayTarihi when seen and has one now, the two differ and the
    // cancellation stops here.
    if (now && seen && !isSameOrderProgress(now, seen)) refuseOvertaken();
  };

  // The early returns stand below the hooks, which React needs in the same order in each render.
  if (!isUnitKnown) return <Label text="İstemleri görmek için listede yapan birimi seçiniz." type="medium" />;
  // Rows from an earlier load may still be there after a failure, so it is shown above them.
  const failed = failure !== undefined && <LoadFailure onRetry={reload} above={data} />;
  // While the first load runs, failed is false and nothing is drawn.
  if (!data) return failed;
  if (data.length === 0) {
    // The list finds a patient by a number on any day; the orders are those of its period.
    const [from, to] = [filter.startDate, filter.endDate].map(datePart);
    // A period within one day names that day once, a longer one both its ends.
    const period = from === to ? `${from} tarihinde` : `${from} ile ${to} arasında`;
    return <EmptyList text={`${period} istem bulunamadı.`} />;
  }
  return (
    <>
      {failed}
      <VisibleRows
        count={data.length}
        renderRow={(index) => {
          // The count handed over is data.length, so an index below it has a row; the cast tells
          // the compiler.
          const info = data[index] as RadiologyOrderInfo;
          return (
            <View key={index} style={styles.order}>
              <OrderCard
                info={info}
                ticked={ticked.has(idOf(info))}
                onTick={() => ticked.choose(idOf(info))}
                opening={open.opening(idOf(info))}
              />
            </View>
          );
        }}
      />
      <CancelAcceptance
        orderId={tickedOrder?.order?.id}
        checkSeen={checkSeen}
        reasons={reasons}
        reload={reload}
        onEnd={() => {
          // Ticks and opened cards both go, so the next cancellation needs a tick of its own.
          ticked.clear();
          open.clear();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ order: { marginTop: 8, marginBottom: 4 } });
