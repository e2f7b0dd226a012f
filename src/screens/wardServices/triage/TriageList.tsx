/*
 * Lists triage records page by page, narrowed by filter, sort order and search. The search field
 * works in two ways: a whole identity number becomes part of the query, while a name only sifts
 * the rows already loaded. A change of number, user, order or applied filter loads the list anew.
 * From here the user opens a record, starts a new one or edits the filter in the sheet, which
 * shares this component's `filter`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { arrivals } from '@/components/engines/filters/period';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { asTable } from '@/components/engines/records/columns';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { NoResultSearch } from '@/components/widgets/lists/NoResultSearch';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import type { SortOption } from '@/core/service/query';
import { listPage, usePages } from '@/core/service/usePages';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { triageTable, triageText } from './columns';
import { TriageFilterSheet } from './TriageFilterSheet';
import { TriageMark } from './TriageMark';
import {
  identityNumberOf,
  searchTriages,
  type Triage,
  type TriageFilter,
  triageQuery,
  triageSorts,
} from './triage';

/** The people who have been assessed on arrival, of one triage code at a time. */
export function TriageList() {
  const userId = useAppSelector((state) => state.appState.user.kullanici?.id);
  // Starts with the user's own records of code 1, in the period that `arrivals` gives.
  const filter = useFilter<TriageFilter>((opened) => ({ ...arrivals(opened), own: true, code: 1 }));
  const filterSheet = useRef<SheetController>(null);
  const [sort, setSort] = useState<SortOption>(triageSorts[0]);
  // `text` is what the field shows, `identityNumber` what the service is asked for. They are set
  // together but often differ.
  const [search, setSearch] = useState({ text: '', identityNumber: '' });

  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const { data, loading, failure, reload, retry, loadNext } = usePages(
    (page) =>
      listPage<Triage>(
        'patientAssent/list/patientTriageList',
        triageQuery(filter.applied, search.identityNumber, userId, sort),
        page,
      ),
    [search.identityNumber, userId, sort, filter.turn],
    { overlay: true },
  );
  useFresh(reload, 'changed');
  // Sees loaded pages only: someone on a later page turns up under a typed name once `loadNext`
  // has fetched that page.
  const rows = searchTriages(data?.rows ?? [], search.text);

  // Needs the former number, hence the updater function. After 11 digits, deleting one leaves 10
  // in the field but keeps the old number, so nothing is reloaded; clearing the field or typing a
  // letter drops it. Scanned codes take the same path.
  const searchFor = (text: string) =>
    setSearch((now) => ({ text, identityNumber: identityNumberOf(text, now.identityNumber) }));
  // The reset comes first, so the sheet opens on the values it leaves.
  const openFilter = () => {
    filter.reset();
    filterSheet.current?.present();
  };

  // The pressed index counts within `rows`, the same array that fills the table. Looking it up in
  // `data.rows` would open the wrong person while a name is being searched. The notice of an empty
  // result waits until data is there and no load is running.
  return (
    <Container useScrollView>
      <TextField
        placeholder={t('SearchWithNameOrId')}
        value={search.text}
        onChangeText={searchFor}
        leftIcon={Icons.Search}
        rightIcon={Icons.Barcode}
        codesFollow
        righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: searchFor })}
        outlineColor={defaultTheme.colors.Transparent}
      />
      <View style={styles.buttons}>
        <Sort sorts={triageSorts} appliedSortItem={sort} onSort={setSort} />
        <FilterButton set={filter.narrowed} onPress={openFilter} />
      </View>
      <TriageMark code={filter.applied.code} size={20} type="descriptionBold" />
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {rows.length > 0 ? (
        <CustomList
          {...asTable(triageTable, rows)}
          isDetail
          textStyle={triageText}
          onItemPress={(_cells, index) => navigate('TriageDetail', { id: rows[index]?.id })}
        />
      ) : (
        data && !loading && <NoResultSearch />
      )}
      <MoreButton loadNext={loadNext} />
      <Button
        type="primary"
        text={t('AddNewRecord')}
        leftIcon={Icons.Add}
        onPress={() => navigate('TriageAddOrEdit')}
        style={styles.add}
      />
      <TriageFilterSheet sheetRef={filterSheet} filter={filter} />
    </Container>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', marginVertical: 12 },
  add: { marginTop: 24 },
});
