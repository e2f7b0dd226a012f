import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  criteriaAsSet,
  criteriaOf,
  type FilterLines,
  type FilterValues,
} from '@/components/engines/filters/filterLines';
import { ListFilter } from '@/components/engines/filters/ListFilter';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { tellFailure } from '@/core/service/failures';
import { ALL, type ListOptions, type SortOption } from '@/core/service/query';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { asTable, type Columns } from './columns';
import { NoRecords } from './RecordList';
import { usePatientLoad } from './usePatientLoad';

/** What the records are tied to. While it is unknown nothing is asked. */
type Reach<Key> = (open: OpenPatientIds) => Key | undefined;

interface Opener {
  ids: OpenPatientIds;
  patientData?: PatientPanel;
}

/** A patient's results of one kind. Texts are text keys or finished texts. */
export interface ResultListDef<Row extends object, Key> {
  /** The list's number among the shortcuts, which show when the list was opened from there. */
  shortcut?: number;
  /** One list; or one for each tab, by the tabs' titles. */
  of: Reach<Key> | Readonly<Record<string, Reach<Key>>>;
  load: {
    load(key: Key, options: Required<ListOptions>): Promise<readonly Row[] | null | undefined>;
  }['load'];
  /** The list opens with the first that begins with the newest. */
  sorts: readonly SortOption[];
  filters: FilterLines;
  /** Every "Uygula" asks anew, with the criteria in the order of the lines; otherwise they go as they were set. */
  rebuildsFilter?: boolean;
  /** As `looksSet` of `ListFilter`. */
  filterLooksSet?: boolean;
  /** What the filter holds from the start. */
  narrowed?: () => FilterValues;
  /** Whose results these are; the usual patient header unless told otherwise. */
  header?: ComponentType<{ data?: PatientPanel }>;
  columns: Columns<Row>;
  widths?: readonly number[];
  /** What a press on a row opens; it may have to be asked for first. */
  onRow: { open(row: Row, from: Opener): Way | Promise<Way | undefined> }['open'];
  /** A button below the rows. */
  add?: { text: string; opens: RouteName };
}

interface ResultListParams {
  patientData: PatientPanel;
  /** 1 when it was opened from the shortcuts. */
  shortcut: number;
  activeTab: number;
}

/** The screen of such a list: whose it is, its order and filter, its rows. */
export function ResultList<Row extends object, Key>({ list }: { list: ResultListDef<Row, Key> }) {
  const { patientData, shortcut, activeTab } = useParams<ResultListParams>();
  const [sort, setSort] = useState(() => list.sorts.find(({ value }) => value.direction === 'DESC'));
  const filter = useFilter<FilterValues>(list.narrowed ?? (() => ({})));

  const tools = (
    <View style={styles.tools}>
      <Sort sorts={list.sorts} appliedSortItem={sort} onSort={setSort} />
      <ListFilter lines={list.filters} filter={filter} looksSet={list.filterLooksSet} />
    </View>
  );
  const criteria = (list.rebuildsFilter ? criteriaOf : criteriaAsSet)(list.filters, filter.applied);
  const rows = (of: Reach<Key>) => (
    <ResultRows
      list={list}
      of={of}
      options={{ listLimit: ALL, sort: sort as SortOption, filter: criteria }}
      turn={`${sort?.key} ${list.rebuildsFilter ? filter.turn : filter.changes}`}
      patientData={patientData}
    />
  );
  const title = <ListHeader text={t('ResultList')} />;
  const { of, add, header: Header = PatientInfo } = list;

  return (
    <Container useScrollView>
      {shortcut === 1 && list.shortcut !== undefined && (
        <ShortcutButtons params={2} selected={list.shortcut} patientData={patientData} />
      )}
      <Header data={patientData} />
      {typeof of === 'function' ? (
        <>
          {title}
          {tools}
          {rows(of)}
        </>
      ) : (
        <>
          {tools}
          <TabsView
            tabRoutes={Object.keys(of).map((name) => ({ key: name, title: name }))}
            tabIndex={activeTab}
            renderScene={({ route }) => (
              <>
                {title}
                {rows(of[route.key] as Reach<Key>)}
              </>
            )}
          />
        </>
      )}
      {add && (
        <Button
          type="primary"
          text={t(add.text)}
          leftIcon={Icons.Add}
          onPress={() => navigate(add.opens)}
          style={styles.add}
        />
      )}
    </Container>
  );
}

interface ResultRowsProps<Row extends object, Key> {
  list: ResultListDef<Row, Key>;
  of: Reach<Key>;
  options: Required<ListOptions>;
  /** Changes when the rows are to be asked for anew. */
  turn: string;
  patientData?: PatientPanel;
}

function ResultRows<Row extends object, Key>({
  list,
  of,
  options,
  turn,
  patientData,
}: ResultRowsProps<Row, Key>) {
  const ids = usePatientIds();
  const key = of(ids);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for the options
  const { data, loading, failure, reload, retry } = usePatientLoad(
    () => list.load(key as Key, options),
    [key, turn],
    key !== undefined,
  );
  useFresh(reload);

  const navigation = useNavigation();
  const newestPress = useRef<Row>(undefined);
  const open = async (row: Row) => {
    newestPress.current = row;
    try {
      const way = await list.onRow(row, { ids, patientData });
      // The answer may come when the user has turned to something else.
      if (way && newestPress.current === row && navigation.isFocused()) navigate(...way);
    } catch (failed) {
      tellFailure(failed);
    }
  };

  if (failure && !data) return <LoadFailure onRetry={retry} />;
  if (!data && loading) return <Spinner size="large" style={styles.wait} />;
  const rows = data ?? [];
  return (
    <>
      {failure !== undefined && <LoadFailure onRetry={retry} above />}
      <CustomList
        {...asTable(list, rows)}
        isDetail
        onItemPress={(_cells, index) => void open(rows[index] as Row)}
      />
      {rows.length === 0 && <NoRecords />}
    </>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', marginBottom: 8 },
  wait: { marginTop: 48 },
  add: { marginTop: 24 },
});
