import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container, sideMargin } from '@/components/widgets/layout/Container';
import { TabBar } from '@/components/widgets/layout/TabBar';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { notice } from '@/core/state/dialogs';
import { defaultTheme } from '@/core/theme';
import { NoRows } from '../NoRows';
import { useAsked } from '../useAsked';
import { useSelection } from '../useSelection';
import { BagList } from './BagList';
import { BulkLineList } from './BulkLineList';
import { loadBags, loadBulkLines } from './bags';
import { DeliveryFilterSheet } from './DeliveryFilterSheet';
import { GroupList } from './GroupList';
import { type DeliveryFilter, loadGroups, type OrderGroupDelivery, Side } from './orderGroups';
import { ReceiptDialog } from './ReceiptDialog';
import { useDeliveryFilter } from './useDeliveryFilter';
import { type ReceiptStep, useReceipt } from './useReceipt';

const TABS = [
  { key: 'groups', title: 'Grup No List' },
  { key: 'bags', title: 'Detay List' },
  { key: 'lines', title: 'Toplu Detay List' },
];

const BAG_BY_BAG = 4;
const IN_BULK = 5;
const actions: Record<ReceiptStep, string> = {
  [BAG_BY_BAG]: 'Klinik Teslim Al',
  [IN_BULK]: 'Toplu Klinik Teslim al',
};

/** The ward's end of the deliveries: the bags of the chosen order groups are checked and received. */
export function EOrderTeslimSurecleriKlinik() {
  const filter = useDeliveryFilter(Side.clinic);
  const selection = useSelection();
  const [selectedTab, setSelectedTab] = useState(0);
  const [scanned, setScanned] = useState<readonly string[]>([]);
  const [confirming, setConfirming] = useState<ReceiptStep>();

  const groups = useAsked(
    async (
      asked: DeliveryFilter,
      before: OrderGroupDelivery[] | undefined,
    ): Promise<OrderGroupDelivery[]> => {
      const found = await loadGroups(Side.clinic, asked);
      if (found.length > 0) return found;
      notice('Uyarı', 'Aranan kayıt bulunamadı');
      return before ?? [];
    },
  );
  const rows = groups.data ?? [];
  const bags = useAsked(async (groupIds: readonly number[]) => {
    const found = await loadBags(groupIds);
    setScanned([]);
    return found;
  });
  const bulk = useAsked((groupIds: readonly number[]) =>
    loadBulkLines(groupIds, rows.find(({ id }) => id === groupIds[0])?.depoId ?? 0),
  );
  const receipt = useReceipt(
    groups.data,
    selection.ids,
    (step) => void (step === BAG_BY_BAG ? bags : bulk).ask(selection.ids),
    groups.again,
  );

  const onApplyFilter = () => {
    selection.clear();
    void groups.ask(filter.filter);
  };
  const ofTab = [undefined, bags, bulk];
  const list = ofTab[selectedTab];
  const select = async (next: number) => {
    const wanted = ofTab[next];
    if (!wanted) setSelectedTab(next);
    else if (selection.ids.length > 0 && (await wanted.ask(selection.ids))) setSelectedTab(next);
  };

  return (
    <View style={styles.screen}>
      <TabBar routes={TABS} active={selectedTab} onPress={select} style={styles.tabs} />
      <Container key={selectedTab} useScrollView>
        {selectedTab === 0 && (
          <>
            <DeliveryFilterSheet {...filter} onApply={onApplyFilter} />
            {rows.length === 0 ? (
              <NoRows failure={groups.failure} onRetry={groups.again} hint={!groups.data && filter.hint} />
            ) : (
              <GroupList groups={rows} side={Side.clinic} selection={selection} />
            )}
          </>
        )}
        {list && !list.data && <LoadFailure onRetry={list.again} />}
        {selectedTab === 1 && (
          <BagList
            bags={bags.data ?? []}
            scanned={scanned}
            received={receipt.isDone(BAG_BY_BAG)}
            onScanned={(barcode) => setScanned((now) => (now.includes(barcode) ? now : [...now, barcode]))}
            onReceive={() => setConfirming(BAG_BY_BAG)}
          />
        )}
        {selectedTab === 2 && (
          <BulkLineList
            lines={bulk.data ?? []}
            received={receipt.isDone(IN_BULK)}
            onReceive={() => setConfirming(IN_BULK)}
          />
        )}
      </Container>
      <ReceiptDialog
        action={confirming && actions[confirming]}
        confirmer={receipt.confirmer}
        onChange={receipt.setConfirmer}
        onDismiss={() => setConfirming(undefined)}
        onConfirm={() => {
          setConfirming(undefined);
          if (confirming) void receipt.onTopluKlinikTeslimAl(confirming);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: defaultTheme.colors.White },
  tabs: { paddingHorizontal: sideMargin },
});
