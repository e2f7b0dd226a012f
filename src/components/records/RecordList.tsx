import { ActivityIndicator, StyleSheet } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import type { EnumItem } from '@/core/records/person';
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
export interface RecordListDef<Row extends object> extends ScopeQuery {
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

/** The records of one scope. */
export function RecordList<Row extends object>({
  list,
  ...scope
}: ScopeListProps & { list: RecordListDef<Row> }) {
  const { data, loading, failure, reload } = useScopeRecords<Row>(list, scope.requestInfo);
  const names: Record<string, EnumItem[]> = useCodeLists(list.codes ? [list.codes] : []);
  const { columns, widths, codes = '', alwaysTable, onRow, add } = list;

  if (!data && loading) return <ActivityIndicator size="large" style={styles.wait} />;
  if (!data && failure) return <LoadFailure onRetry={reload} />;
  const rows = data ?? [];
  return (
    <>
      {(rows.length > 0 || alwaysTable) && (
        <CustomList
          {...asTable(columns, rows, { widths, codes: names[codes] })}
          onItemPress={(_cells, index) => navigate(...onRow(rows[index] as Row, scope))}
        />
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
