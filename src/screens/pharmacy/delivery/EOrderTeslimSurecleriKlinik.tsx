/*
 * Runs the ward's three tabs: groups are searched and ticked, then received either bag by bag
 * after scanning or all lines in bulk. The ticked ids are looked up in the current groups, and the
 * groups found go to useReceipt, which tells what to show, what is still open and records the
 * receipt. Either list leads to the same dialog, opened by setting the step to confirm. Scanned
 * barcodes are kept apart from the bags, so that reading the bags again doesn't lose them, and
 * checkContents compares the two.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { useFilter } from '@/components/engines/filters/useFilter';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container, sideMargin } from '@/components/widgets/layout/Container';
import { TabBar } from '@/components/widgets/layout/TabBar';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh } from '@/core/navigation/screen';
import { Told } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { defaultTheme } from '@/core/theme';
import { chosenNumber } from '../chosenNumber';
import { ListState } from '../ListState';
import { useAsked } from '../useAsked';
import { useSelection } from '../useSelection';
import { BagList } from './BagList';
import { BulkLineList } from './BulkLineList';
import { loadBags, loadBulkLines } from './bags';
import { DeliveryFilterSheet, filterHint } from './DeliveryFilterSheet';
import { GroupList } from './GroupList';
import { type DeliveryFilter, loadGroups, Side, todaysGroups } from './orderGroups';
import { ReceiptDialog } from './ReceiptDialog';
import { type ReceiptStep, useReceipt } from './useReceipt';

const TABS = [
  { key: 'groups', title: 'Grup No List' },
  { key: 'bags', title: 'Detay List' },
  { key: 'lines', title: 'Toplu Detay List' },
];

/**
 * A step is at once the key into actions and lists and a value tested for truth, as in step &&
 * lists[step], so neither number may be zero.
 */
const BAG_BY_BAG = 4;
const IN_BULK = 5;
const actions: Record<ReceiptStep, string> = {
  [BAG_BY_BAG]: 'Klinik Teslim Al',
  [IN_BULK]: 'Toplu Klinik Teslim al',
};

/** The ward's end of the deliveries: the bags of the chosen order groups are checked and received. */
export function EOrderTeslimSurecleriKlinik() {
  const { edit, inSheet } = useFilter(todaysGroups);
  const filterSheet = useRef<SheetController>(null);
  const selection = useSelection();
  const [selectedTab, setSelectedTab] = useState(0);
  /** Of all bags looked at, whichever groups are chosen by now. */
  const [scans, setScans] = useState<readonly string[]>([]);
  // While this is undefined the dialog stays hidden, because its action is undefined too.
  const [confirming, setConfirming] = useState<ReceiptStep>();

  const groups = useAsked((asked: DeliveryFilter) => loadGroups(Side.clinic, asked), {
    nothing: (found) => found.length === 0 && 'Aranan kayıt bulunamadı',
  });
  const rows = groups.data ?? [];
  // Keeps the order of the ticks. An id that the present groups don't hold yields an empty array,
  // which flatMap drops, so chosen can be shorter than the selection.
  const chosen = selection.ids.flatMap((id) => rows.find((group) => group.id === id) ?? []);
  const bags = useAsked(loadBags);
  const bulk = useAsked(loadBulkLines);
  const lists = { [BAG_BY_BAG]: bags, [IN_BULK]: bulk };
  // Narrows the scans to the bags now on view. With A, B and X scanned and bags A, B and C loaded,
  // this gives A and B.
  const scanned = (bags.data ?? [])
    .map(({ barcode }) => barcode)
    .filter((barcode) => scans.includes(barcode));

  // After a receipt bag by bag the scans have done their work and start afresh; a bulk receipt
  // leaves them. Either way the list of that step is read again.
  const onReceived = (step: ReceiptStep) => {
    if (step === BAG_BY_BAG) setScans([]);
    void lists[step].again();
  };
  /** A bag may have been added while the others were being scanned. */
  const checkContents = async (of: ReceiptStep) => {
    if (of !== BAG_BY_BAG) return;
    const newest = await bags.again();
    if (!newest) throw new Told('The bags could not be read');
    if (newest.some(({ barcode }) => !scanned.includes(barcode))) refuseOvertaken();
  };
  const receipt = useReceipt(groups.asked, chosen, onReceived, groups.again, checkContents);

  const onApplyFilter = (filter: DeliveryFilter) => {
    // Other groups bring other bags, so ticks and scans both go before the new question.
    selection.clear();
    setScans([]);
    void groups.ask(filter);
  };
  // Runs parallel to TABS: the group tab has no step, the other two stand for their way of
  // receiving. A tab added or moved there has to be matched here.
  const steps = [undefined, BAG_BY_BAG, IN_BULK] as const;
  const step = steps[selectedTab];
  const list = step && lists[step];
  // The groups are read again even while a list is on view, because chosen is built from them;
  // before the first search they are left alone.
  useFresh(() => {
    if (groups.data) void groups.again();
    void list?.again();
  }, 'none');
  const select = async (next: number) => {
    // Returning to the groups unticks what has been received and gives up the receipt under way. A
    // list opens only if some chosen group is still among the rows and its question was answered;
    // otherwise the present tab stays.
    const wanted = steps[next];
    if (!wanted) {
      selection.release(receipt.received);
      receipt.giveUp();
      setSelectedTab(next);
    } else if (chosen.length > 0 && (await lists[wanted].ask(receipt.toShow(wanted)))) setSelectedTab(next);
  };

  return (
    <View style={styles.screen}>
      <TabBar routes={TABS} active={selectedTab} onPress={select} style={styles.tabs} />
      <Container key={selectedTab} useScrollView>
        {selectedTab === 0 && (
          <>
            <View style={styles.filter}>
              <FilterButton set={groups.asked !== undefined} onPress={() => filterSheet.current?.present()} />
            </View>
            <ListState
              rows={rows}
              failure={groups.failure}
              onRetry={groups.retry}
              hint={!groups.data && filterHint(Side.clinic)}
            />
            {rows.length > 0 && <GroupList groups={rows} side={Side.clinic} selection={selection} />}
          </>
        )}
        {list?.failure !== undefined && <LoadFailure onRetry={list.retry} above={list.data} />}
        {selectedTab === 1 && (
          <BagList
            bags={bags.data ?? []}
            scanned={scanned}
            received={receipt.open(BAG_BY_BAG).length === 0}
            onScanned={(barcode) => setScans([...scans, barcode])}
            onReceive={() => setConfirming(BAG_BY_BAG)}
          />
        )}
        {selectedTab === 2 && (
          <BulkLineList
            lines={bulk.data ?? []}
            received={receipt.open(IN_BULK).length === 0}
            onReceive={() => setConfirming(IN_BULK)}
          />
        )}
      </Container>
      {inSheet((edited) => (
        <DeliveryFilterSheet
          sheetRef={filterSheet}
          side={Side.clinic}
          filter={edited}
          edit={edit}
          onApply={() => onApplyFilter(edited)}
        />
      ))}
      <ReceiptDialog
        action={confirming && actions[confirming]}
        about={confirming && chosenNumber(receipt.open(confirming))}
        confirmer={receipt.confirmer}
        onChange={receipt.setConfirmer}
        onDismiss={() => {
          // Dismissing also gives up the receipt, while confirming leaves it to run on.
          setConfirming(undefined);
          receipt.giveUp();
        }}
        onConfirm={() => {
          // This changes only the next render. The confirming tested and passed on below is still
          // the step for which the dialog was opened.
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
  filter: { flexDirection: 'row', marginBottom: 12 },
});
