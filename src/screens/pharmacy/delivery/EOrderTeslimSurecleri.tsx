/*
 * Runs the pharmacy's two tabs: order groups are searched and ticked in the first, and their stock
 * lines are worked through in the second. The applied filter feeds the groups, the ticked ids feed
 * the lines, and the bottom sheet records all ticked groups as prepared at one moment. Colleagues
 * may work on the same groups, so both a return to the screen and the save read the groups again
 * and compare them with what was on view. After a save, and on the header's back, the ticks are
 * cleared and the groups asked for again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container, sideMargin } from '@/components/widgets/layout/Container';
import { TabBar } from '@/components/widgets/layout/TabBar';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh } from '@/core/navigation/screen';
import { Told } from '@/core/service/failures';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { notice } from '@/core/state/dialogs';
import { defaultTheme } from '@/core/theme';
import { chosenNumber } from '../chosenNumber';
import { DayField } from '../DayField';
import { ListState } from '../ListState';
import { idsIn } from '../queries';
import { toldBy } from '../tellDone';
import { useAsked } from '../useAsked';
import { useSelection } from '../useSelection';
import { DeliveryFilterSheet, filterHint } from './DeliveryFilterSheet';
import { GroupList } from './GroupList';
import {
  type DeliveryFilter,
  loadGroups,
  type OrderGroupDelivery,
  recordStep,
  Side,
  todaysGroups,
} from './orderGroups';
import { StockLineList } from './StockLineList';
import { useHeaderBack } from './useHeaderBack';
import { useStockLines } from './useStockLines';

/**
 * Positions count here: selectedTab 0 is the group list and 1 the stock lines, in the checks below
 * as well as in the tab bar.
 */
const TABS = [
  { key: 'groups', title: 'Grup No Listesi' },
  { key: 'lines', title: 'Toplu Detay Listesi' },
];

/**
 * One of these three names is enough. GroupList takes such a group as done and leaves it out of
 * its tick-all row, though it can still be ticked by itself.
 */
const isOnItsWay = (group: OrderGroupDelivery) =>
  Boolean(group.eczaciHazirladiYapan || group.klinikAlmaYapan || group.topluKlinikAlmaYapan);

/**
 * Looks at the pharmacist's mark alone, unlike isOnItsWay, because the comparisons below ask only
 * who has prepared a group.
 */
const preparedOf = (groups: readonly OrderGroupDelivery[]) =>
  idsIn(groups.filter(({ eczaciHazirladiYapan }) => eczaciHazirladiYapan));

/** The pharmacy's end of the deliveries to the wards: order groups are picked off the shelves and marked prepared. */
export function EOrderTeslimSurecleri() {
  const { edit, inSheet } = useFilter(todaysGroups);
  const filterSheet = useRef<SheetController>(null);
  const groups = useAsked((asked: DeliveryFilter) => loadGroups(Side.pharmacy, asked));
  const rows = groups.data ?? [];
  const selection = useSelection();
  // The store comes from the filter that was applied, not from the one being edited in the sheet,
  // so lines and groups belong to the same question.
  const lines = useStockLines(selection.ids, groups.asked?.depo[0]?.id);
  const [selectedTab, setSelectedTab] = useState(0);
  const now = useNow();
  // Remembers the ids array itself next to the moment. preparedAt compares the two by reference,
  // so a picked time holds only while selection.ids is that very array; after that the running
  // clock counts again.
  const [picked, setPicked] = useState<{ at: string; of: readonly number[] }>();
  /** A moment is picked for the groups that are ticked then. */
  const preparedAt = picked?.of === selection.ids ? picked.at : now;
  const sheet = useRef<SheetController>(null);

  // The ticks belong to the old answer, so they go before the new question is asked.
  const onApplyFilter = (filter: DeliveryFilter) => {
    selection.clear();
    void groups.ask(filter);
  };
  /** To the same ones as before, also when the filter names others by now. */
  const backToGroups = () => {
    setSelectedTab(0);
    selection.clear();
    return groups.again();
  };
  // Back leads from the lines to the groups; on the first tab no handler of its own is given.
  useHeaderBack(selectedTab === 1 ? () => void backToGroups() : undefined);

  // The lines open only with something ticked and after lines.show() has answered with success.
  // Going back by the tab keeps the ticks and asks for nothing, whereas backToGroups clears them
  // and reads again.
  const select = async (next: number) => {
    if (next === 0) setSelectedTab(0);
    else if (selection.ids.length > 0 && (await lines.show())) setSelectedTab(1);
  };
  useFresh(async () => {
    if (selectedTab === 1) return lines.again();
    // Suppose 1, 2 and 3 are ticked and 1 was already seen as prepared. If the new answer has 1
    // and 2 prepared and no longer holds 3, then prepared is [2] and open is [1], so 2 and 3 are
    // released while 1 stays ticked.
    const before = preparedOf(rows);
    const newest = groups.data && (await groups.again());
    // With no groups asked for yet, or no answer this time, there is nothing to compare with and
    // the ticks stay as they are.
    if (!newest) return;
    // They were ticked while they were on view, and still to be prepared.
    const prepared = preparedOf(newest).filter((id) => !before.includes(id));
    const open = idsIn(newest).filter((id) => !prepared.includes(id));
    selection.release(selection.ids.filter((id) => !open.includes(id)));
  }, 'none');
  /** What a colleague has prepared since these groups came to view keeps his name; what was seen as his is corrected. */
  const toPrepare = async () => {
    // With 1, 2 and 3 ticked, 1 seen as prepared, and 1 and 2 prepared by now, the result is [1,
    // 3]: 1 is corrected on purpose, 2 keeps the colleague's entry and 3 is new.
    const seen = preparedOf(rows);
    const since = preparedOf(await loadGroups(Side.pharmacy, groups.asked as DeliveryFilter));
    const ids = selection.ids.filter((id) => seen.includes(id) || !since.includes(id));
    if (ids.length > 0) return ids;
    notice('Uyarı', 'Seçilen kayıtlar daha önce hazırlanmış.');
    void backToGroups();
    // The throw ends the save before recordStep is called, since its argument is still waiting for
    // these ids.
    throw new Told('A colleague has prepared them all');
  };
  // The check runs inside the saved function, so its reading and its refusal are part of the same
  // save as the record. The time is the one shown when the button was pressed.
  const onEczaci = () => {
    sheet.current?.close();
    void save(
      async () =>
        recordStep({
          islemTuru: 1,
          tarih: preparedAt,
          islemYapilacakKayitlarList: await toPrepare(),
          kullaniciAdi: '',
        }),
      toldBy(backToGroups),
    );
  };

  return (
    <View style={styles.screen}>
      <TabBar routes={TABS} active={selectedTab} onPress={select} style={styles.tabs} />
      {selectedTab === 0 ? (
        <Container key="groups" useScrollView>
          <View style={styles.filter}>
            <FilterButton set={groups.asked !== undefined} onPress={() => filterSheet.current?.present()} />
          </View>
          <ListState
            rows={rows}
            failure={groups.failure}
            onRetry={groups.retry}
            hint={!groups.data && filterHint(Side.pharmacy)}
          />
          {rows.length > 0 && (
            <GroupList groups={rows} side={Side.pharmacy} selection={selection} isDone={isOnItsWay} />
          )}
        </Container>
      ) : (
        <Container key="lines" useScrollView>
          {lines.failure !== undefined && <LoadFailure onRetry={lines.retry} above={lines.rows} />}
          {lines.rows && (
            <StockLineList rows={lines.rows} lines={lines} onPrepared={() => sheet.current?.present()} />
          )}
        </Container>
      )}
      {inSheet((edited) => (
        <DeliveryFilterSheet
          sheetRef={filterSheet}
          side={Side.pharmacy}
          filter={edited}
          edit={edit}
          onApply={() => onApplyFilter(edited)}
        />
      ))}
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Eczacı Hazırladı Yap"
        bottomSheetHeight="40%"
        renderContent={() => (
          <>
            <DayField
              label="Tarih"
              mode="datetime"
              value={preparedAt}
              onChange={(at) => setPicked({ at, of: selection.ids })}
            />
            <Label text={chosenNumber(selection.ids)} type="normalMedium" containerStyle={styles.number} />
          </>
        )}
        renderFooter={() => <Button type="primary" text="Uygula" onPress={onEczaci} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: defaultTheme.colors.White },
  tabs: { paddingHorizontal: sideMargin },
  filter: { flexDirection: 'row', marginBottom: 12 },
  number: { marginTop: 16 },
});
