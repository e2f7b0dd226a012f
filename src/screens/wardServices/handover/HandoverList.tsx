/*
 * Joins the nurse's watch and three tabs of patients on one screen, and holds the state that both
 * parts share. The watch loads for the signed-in user alone, while the list waits until a unit has
 * been applied in the filter sheet. One load of rows serves all three tabs, since rowsOf picks the
 * rows of each tab out of the same data. HandoverRows also gets two ways to read afresh, and both
 * use the filter and sort of the list on view.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { listSorts } from '@/components/patient/listSorts';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { kanGrubuApi } from '@/core/codeLists';
import { useFresh, useParams } from '@/core/navigation/screen';
import { wholeToday } from '@/core/records/dates';
import type { Unit } from '@/core/records/person';
import type { SortOption } from '@/core/service/query';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { HandoverFilterSheet } from './HandoverFilterSheet';
import { HandoverRows } from './HandoverRows';
import {
  type HandoverFilter,
  type HandoverTab,
  loadHandovers,
  loadWatch,
  newestHandover,
  ownName,
  rowsOf,
} from './handover';
import { WatchBanner } from './WatchBanner';

/**
 * The route's `activeTab` is a position in this array, so a new order changes which tab a caller
 * opens. The keys go on to rowsOf and HandoverRows, which choose by them.
 */
const tabs = [
  { key: 'teslimAlinacak', title: 'Hasta Liste' },
  { key: 'teslimEdilecek', title: 'Teslim Alınan' },
  { key: 'tamamlananlar', title: 'Teslim Edilen' },
] satisfies { key: HandoverTab; title: string }[];

/** A nurse's watch, and the patients who pass from one nurse to the next. */
export function HandoverList() {
  const { activeTab } = useParams<{ activeTab: number }>();
  const user = useAppSelector((state) => state.appState.user);
  const filterSheet = useRef<SheetController>(null);
  const [sort, setSort] = useState<SortOption>(listSorts[0]);
  // No unit is named here, and the list load below stays back until one is applied.
  const filter = useFilter<HandoverFilter>(() => ({
    ...wholeToday(),
    stayState: 2,
    processNumber: '',
    myPatients: false,
    inDateRange: false,
  }));
  const { applied } = filter;
  // Used only while no unit is applied. With unit A applied and B picked in the sheet, `unit`
  // stays A; with none applied it is B.
  const [picked, setPicked] = useState<Unit>();
  /** Of the list on view. A watch can begin, and notes be written, before any list has been asked for. */
  const unit = applied.unit ?? picked;

  const watch = useLoad(() => loadWatch(user.personelID), [user.personelID], { overlay: true });
  useFresh(watch.reload);
  // The `void` matters: useFocusEffect takes a returned value for a cleanup function, and would
  // otherwise get a promise.
  useFocusEffect(useCallback(() => void kanGrubuApi(), []));

  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const { data, round, failure, reload } = useLoad(() => loadHandovers(applied, sort), [sort, filter.turn], {
    ready: applied.unit !== undefined,
    overlay: true,
  });
  useFresh(reload, 'none');

  const openFilter = () => {
    filter.reset('start', 'end');
    filterSheet.current?.present();
  };

  // While data is missing, the rows passed down are an empty array but `loaded` is false. This
  // lets HandoverRows tell a list that hasn't been read from one that is really empty.
  return (
    <Container useScrollView>
      <WatchBanner watch={watch} unit={unit} />
      <View style={styles.buttons}>
        <Sort sorts={listSorts} appliedSortItem={sort} onSort={setSort} applyText={t('Inquire')} />
        <FilterButton set={filter.narrowed} onPress={openFilter} />
      </View>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <TabsView
        tabRoutes={tabs}
        tabIndex={activeTab}
        renderScene={({ route }) =>
          !applied.unit ? (
            <EmptyList text="Hastaları listelemek için filtrede birim seçip sorgulayınız." />
          ) : (
            <HandoverRows
              tab={route.key as HandoverTab}
              loaded={data !== undefined}
              round={round}
              rows={rowsOf(route.key as HandoverTab, data ?? [], ownName(user))}
              watch={watch.data}
              unitId={applied.unit.id ?? 0}
              reload={reload}
              read={() => loadHandovers(applied, sort)}
              newest={(row) => newestHandover(row, applied, sort)}
            />
          )
        }
      />
      <HandoverFilterSheet sheetRef={filterSheet} filter={filter} onUnit={setPicked} />
    </Container>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', marginVertical: 12 } });
