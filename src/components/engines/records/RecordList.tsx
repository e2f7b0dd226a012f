import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { CustomList, type CustomListProps } from '@/components/widgets/lists/CustomList';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { type Keep, useCodeLists } from '@/core/codeLists';
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import type { EnumItem } from '@/core/records/person';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { asTable, type TableDef } from './columns';
import type { ScopeListProps } from './ScopeTabView';
import { type LoadedRows, type ScopeQuery, useScopeRecords } from './useScopeRecords';

/** One kind of record as a table. Texts are text keys or finished texts. */
export interface RecordTableDef<Row extends object> extends TableDef<Row> {
  /** How long the device keeps the code list; it is fetched each time unless told otherwise. */
  keep?: Keep;
  /** The captions show without records, too. */
  alwaysTable?: boolean;
  /** Said when there are no records, in place of the usual words. */
  empty?: string;
  /** What a press on a row opens. */
  onRow: (row: Row, opener: Opener, codes: readonly EnumItem[]) => Way;
  /** A button below the rows, or under the tabs where there are some. */
  add?: AddButton;
}

interface AddButton {
  text: string;
  opens: Way;
  /** Whether the user may add a record. It tells the user itself why not. */
  allowed?: () => boolean;
}

/** The screen that shows the records. */
type Opener = Pick<ScopeListProps, 'patientData'>;

export const openAdd = ({ allowed, opens }: AddButton) => {
  if (allowed?.() !== false) navigate(...opens);
};

export interface RecordListDef<Row extends object> extends RecordTableDef<Row>, ScopeQuery {}

/** The records of one scope. */
export const RecordList = <Row extends object>({
  list,
  ...scope
}: ScopeListProps & { list: RecordListDef<Row> }) => (
  <RecordTable list={list} scope={scope} records={useScopeRecords<Row>(list, scope.requestInfo)} />
);

interface RecordTableProps<Row extends object> {
  list: RecordTableDef<Row>;
  scope: Opener;
  records: LoadedRows<Row>;
  /** The `list` of `useTickedRows`: each row then has a box to tick. */
  ticks?: Pick<CustomListProps<Row>, 'checkedList' | 'onCheckboxValueChange'>;
  /** Further buttons, above the one for a new record. */
  children?: ReactNode;
}

/** For records that are asked for in a way of their own. */
export function RecordTable<Row extends object>({
  list,
  scope,
  records,
  ticks,
  children,
}: RecordTableProps<Row>) {
  const lists: Record<string, EnumItem[]> = useCodeLists(list.codes ? [list.codes] : [], {
    keep: list.keep ?? 'never',
  });
  return (
    <RecordArea records={records} add={list.add} foot={children}>
      {(rows) => (
        <>
          {(rows.length > 0 || list.alwaysTable) && (
            <CustomList
              {...asTable(list, rows, lists)}
              isDetail
              isCheckBox={ticks !== undefined}
              {...ticks}
              onItemPress={(_cells, index) =>
                navigate(...list.onRow(rows[index] as Row, scope, lists[list.codes ?? ''] ?? []))
              }
            />
          )}
          {rows.length > 0 && <MissingNames lists={Object.values(lists)} />}
          {rows.length === 0 && <NoRecords text={list.empty} />}
        </>
      )}
    </RecordArea>
  );
}

/** An empty table must not be taken for one that is still to come. */
export const NoRecords = ({ text = 'NoResult' }: { text?: string }) => <EmptyList text={text} />;

interface RecordAreaProps<Row> {
  records: LoadedRows<Row>;
  add?: AddButton;
  /** Stands below all rows, above the button for a new record. */
  foot?: ReactNode;
  children: (rows: readonly Row[]) => ReactNode;
}

/** What surrounds records, however they are drawn: the first waiting, a failure, the button for a new one. */
export function RecordArea<Row>({ records, add, foot, children }: RecordAreaProps<Row>) {
  const { data, loading, failure, retry, loadNext } = records;
  if (!data && loading) return <Spinner size="large" style={styles.wait} />;
  return (
    <>
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {(data || failure === undefined) && children(data ?? [])}
      <MoreButton loadNext={loadNext} />
      {foot}
      {add && (
        <Button
          type="primary"
          text={t(add.text)}
          leftIcon={Icons.Add}
          onPress={() => openAdd(add)}
          style={styles.add}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  wait: { marginTop: 48 },
  add: { marginTop: 24 },
});
