/*
 * Shows one of three lists, chosen by the cards on top: in-patients, the user's own patients or
 * empty beds. Mode, order and filter form the keys shared by two loads, one for the rows and one
 * for the counts on the cards. Typed or scanned text is applied to the loaded patients on the
 * device and asks for nothing new. The route's parameters give the starting mode and counts as
 * well as the units and the user behind the requests.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { listSorts } from '@/components/patient/listSorts';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { NoPatientFound } from '@/components/widgets/lists/NoResultSearch';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { wholeToday } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import type { SortOption } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { wholeList } from '@/core/service/wholeList';
import type { SignedInUser } from '@/core/session/user';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { type Counts, countPatients, noCounts } from './counts';
import { logClinicView } from './formViewLog';
import { openRecord } from './openRecord';
import { PatientCardList } from './PatientCardList';
import { PatientListFilter } from './PatientListFilter';
import { EmptyBedCard, PatientRow } from './PatientRow';
import {
  bedQuery,
  type ClinicRecordRow,
  countQuery,
  type EmptyBedRow,
  type ListFilter,
  type ListMode,
  type ListScope,
  patientQuery,
  searchPatients,
} from './patientList';
import type { ChosenUnit } from './units';
import { useOnceTrue } from './useOnceTrue';

/**
 * What the dashboard hands over. The mode and the counts are only starting values, copied into
 * state on the first render.
 */
interface PatientListParams {
  selectedCardParam: ListMode;
  valueArray: Counts;
  unit: ChosenUnit;
  /**
   * Gives `personelID` to the requests, and its `Host` decides whether patient rows get a picture.
   */
  user: SignedInUser;
  /** 1 when `unit` holds bed units. */
  isBed: 0 | 1;
}

/**
 * Starting point of the filter: the whole of today in the units handed over, with no doctor
 * chosen.
 */
const todayIn = (unit: ChosenUnit): ListFilter => ({
  ...wholeToday(),
  doctor: undefined,
  unit,
});

/**
 * The bed query takes nothing but the filter, so order and scope have no effect on empty beds.
 * Both patient modes share one address and differ only in the body that `patientQuery` builds.
 */
const loadRows = (mode: ListMode, filter: ListFilter, sort: SortOption, scope: ListScope) =>
  mode === 'EmptyBeds'
    ? wholeList<EmptyBedRow>('clinic/list/bedReport', bedQuery(filter))
    : dataOf(
        HttpClient.Post<ClinicRecordRow[]>(
          'clinic/list/clinicRecords',
          patientQuery(mode, filter, sort.value, scope),
        ),
      );

/** The ward's patients, the user's own ones, or the empty beds. */
export function PatientListScreen() {
  const {
    selectedCardParam = 'Inpatient',
    valueArray = noCounts,
    unit,
    user,
    isBed,
  } = useParams<PatientListParams>();
  const scope: ListScope = { unit, isBed: isBed === 1, personelID: user?.personelID };
  const [mode, setMode] = useState(selectedCardParam);
  const [sort, setSort] = useState<SortOption>(listSorts[0]);
  const [searchText, setSearchText] = useState('');
  const filter = useFilter(() => todayIn(unit));
  const filterSheet = useRef<SheetController>(null);
  const navigation = useNavigation();
  // Must keep its identity between renders: the rows are memoised, and a new function each time
  // would draw all of them again whenever a letter is typed.
  const open = useCallback(
    (row: ClinicRecordRow) => {
      // Of two patients pressed quickly one after the other, only the first one's record opens and is viewed.
      if (!navigation.isFocused()) return;
      logClinicView(row);
      openRecord(row);
    },
    [navigation],
  );

  // One array for both loads, so that rows and counts are asked again on the same changes. The
  // search text is left out on purpose of that, since it works on rows already here.
  const keys = [mode, sort.key, filter.turn];
  const counts = useCounts(
    mode,
    valueArray,
    () => countPatients(countQuery(mode, filter.applied, scope)),
    keys,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keys stand for the filter and the order
  const list = useLoad(() => loadRows(mode, filter.applied, sort, scope), keys, { overlay: true });
  // Rows and counts are asked together, so that a retry or a refresh brings the cards up to date
  // with the list as far as `useCounts` lets them change.
  const reload = () => {
    void list.reload();
    void counts.reload();
  };
  useFresh(reload, 'none');
  const answered = useOnceTrue(!list.loading);
  // All hooks stand above this return; one placed below it would be skipped on the first renders
  // and break React's hook order.
  if (!answered) return <Container />;

  const ofPatients = mode !== 'EmptyBeds';
  // The text is kept while the empty beds are shown without a search field, and narrows the
  // patients again when the user goes back to them.
  const rows = ofPatients
    ? searchPatients((list.data ?? []) as ClinicRecordRow[], searchText)
    : (list.data ?? []);
  const { start, end, doctor, unit: filteredUnit } = filter.applied;
  // Each entry that isn't undefined counts, the two dates separately: a start, an end and a unit
  // without a doctor make 3. An empty list of units counts as well.
  const filterCount = [start, end, doctor, filteredUnit].filter((entry) => entry !== undefined).length;

  // A failed load offers its retry in one place at a time: in the header while there are rows to
  // show, otherwise in place of the empty list.
  return (
    <Container style={styles.screen}>
      <FlatList<ClinicRecordRow | EmptyBedRow>
        data={rows}
        // A row that is being pressed stays its patient's when a discharged one leaves the list.
        keyExtractor={(row, index) => String(('klinik' in row && row.klinik?.id) || `at ${index}`)}
        renderItem={({ item }) =>
          ofPatients ? (
            <PatientRow row={item as ClinicRecordRow} withPicture={Boolean(user?.Host)} onPress={open} />
          ) : (
            <EmptyBedCard row={item as EmptyBedRow} />
          )
        }
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <>
            {list.failure !== undefined && rows.length > 0 && <LoadFailure onRetry={reload} above />}
            <PatientCardList pressable valueArray={counts.shown} selectedIndex={mode} onPress={setMode} />
            {ofPatients && (
              <>
                <TextField
                  placeholder={t('SearchWithNameOrId')}
                  value={searchText}
                  onChangeText={setSearchText}
                  leftIcon={Icons.Search}
                  rightIcon={Icons.Barcode}
                  codesFollow
                  righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: setSearchText })}
                />
                <View style={styles.buttons}>
                  {rows.length > 0 && <Sort sorts={listSorts} appliedSortItem={sort} onSort={setSort} />}
                  <FilterButton count={filterCount} onPress={() => filterSheet.current?.present()} />
                </View>
              </>
            )}
          </>
        }
        ListEmptyComponent={
          list.loading ? null : list.failure ? <LoadFailure onRetry={reload} /> : <NoPatientFound />
        }
      />
      <PatientListFilter sheetRef={filterSheet} filter={filter} mode={mode} />
    </Container>
  );
}

/** The cards start with the dashboard's counts; only a load of the in-patients refreshes them, its own and the beds'. */
function useCounts(mode: ListMode, initial: Counts, request: () => Promise<Counts>, keys: unknown[]) {
  // Read on the first render only; a later change of `initial` doesn't reach the cards.
  const [shown, setShown] = useState(initial);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names the keys
  const { data, reload } = useLoad(request, keys, { ready: mode !== 'EmptyBeds' });
  useEffect(() => {
    // In the user's own mode the counts are loaded too, but the cards stay as they are.
    if (!data || mode !== 'Inpatient') return;
    const [inpatients, , emptyBeds] = data;
    // The middle count is carried over from the cards: with [12, 3, 5] shown and [10, 10, 6]
    // loaded, they become [10, 3, 6]. The updater form reads the current cards without making
    // `shown` a dependency, which would run the effect after each of its own updates.
    setShown(([, own]) => [inpatients, own, emptyBeds]);
  }, [data, mode]);
  return { shown, reload };
}

const styles = StyleSheet.create({
  screen: { paddingVertical: 0 },
  buttons: { flexDirection: 'row', marginVertical: 8 },
});
