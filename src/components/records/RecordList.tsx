import { ActivityIndicator, StyleSheet } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import type { EnumItem } from '@/core/records/person';
import type { Loaded } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../Button';
import { CustomList } from '../CustomList';
import { LoadFailure } from '../LoadFailure';
import type { ScopeListProps } from '../ScopeTabView';
import { asTable, type Columns } from './columns';
import { type ScopeQuery, useScopeRecords } from './useScopeRecords';

/** A route with its parameters. */
export type Way = readonly [route: string, params?: Record<string, unknown>];

/** One kind of record as a table. Texts are text keys or finished texts. */
export interface RecordTableDef<Row extends object> {
  columns: Columns<Row>;
  widths?: readonly number[];
  /** The code list that the columns read names from. */
  codes?: string;
  /** The captions show without records, too. */
  alwaysTable?: boolean;
  /** What a press on a row opens. */
  onRow: (row: Row, scope: ScopeListProps) => Way;
  /** A button below the rows. */
  add?: { text: string; opens: Way };
}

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
  scope: ScopeListProps;
  records: Loaded<Row[]>;
}

/** For records that are asked for in a way of their own. */
export function RecordTable<Row extends object>({ list, scope, records }: RecordTableProps<Row>) {
  const { data, loading, failure, reload } = records;
  const names: Record<string, EnumItem[]> = useCodeLists(list.codes ? [list.codes] : []);
  const { columns, widths, codes = '', alwaysTable, onRow, add } = list;

  if (!data && loading) return <ActivityIndicator size="large" style={styles.wait} />;
  const rows = data ?? [];
  return (
    <>
      {!data && failure ? (
        <LoadFailure onRetry={reload} />
      ) : (
        (rows.length > 0 || alwaysTable) && (
          <CustomList
            {...asTable(columns, rows, { widths, codes: names[codes] })}
            onItemPress={(_cells, index) => navigate(...onRow(rows[index] as Row, scope))}
          />
        )
      )}
      {add && (
        <Button
          type="primary"
          rounded
          text={t(add.text)}
          leftIcon={Icons.Add}
          onPress={() => navigate(...add.opens)}
          style={styles.add}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  wait: { marginTop: 48 },
  add: { marginTop: 16 },
});
