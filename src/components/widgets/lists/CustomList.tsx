import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { TickBox } from '../basics/Tick';
import { ScrollArea } from '../layout/ScrollArea';
import { CustomRow, type Header } from './CustomRow';
import { VisibleRows } from './VisibleRows';

const { colors } = defaultTheme;

export interface CustomListProps<Row extends object> {
  data: readonly Row[] | null | undefined;
  /** Titles are text keys or finished texts. */
  header: Header;
  onItemPress?: (row: Row, index: number) => void;
  listLimit?: number;
  numberOfLines?: number;
  /** The rows grow with their text. */
  isDetail?: boolean;
  withIndicator?: boolean;
  cellFlexes?: Readonly<Record<string, number>>;
  /** Titles and texts stand in the middle of their cells. */
  centred?: boolean;
  isCheckBox?: boolean;
  /** Positions in `data`. Keep ticks by record id, or let `useTickedRows` do it: positions change on a reload. */
  checkedList?: readonly number[];
  isCheckboxDisabled?: (index: number) => boolean;
  onCheckboxValueChange?: (change: { index: number; newValue: boolean }) => void;
  /** The rows scroll inside the list; otherwise the list is as high as they are. */
  scrollEnabled?: boolean;
  customRowContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A row that is being pressed stays its record's when others come or go. Not every row has an id of its own. */
function keysOf(rows: readonly object[]): string[] {
  const taken = new Set<string>();
  return rows.map((row, index) => {
    const id = String((row as { id?: unknown }).id ?? '');
    const key = id && !taken.has(id) ? id : `at ${index}`;
    taken.add(key);
    return key;
  });
}

/** A table: a row of titles over a row for each record. */
export function CustomList<Row extends object>({
  data,
  header,
  onItemPress,
  listLimit,
  numberOfLines,
  isDetail,
  withIndicator = true,
  cellFlexes,
  centred,
  isCheckBox = false,
  checkedList = [],
  isCheckboxDisabled,
  onCheckboxValueChange,
  scrollEnabled = false,
  customRowContainerStyle,
  textStyle,
}: CustomListProps<Row>) {
  const titles = Object.fromEntries(Object.entries(header).map(([key, title]) => [key, t(title)]));
  const rows = Array.isArray(data) ? (data as readonly Row[]).slice(0, listLimit) : [];
  const keys = keysOf(rows);

  const drawRow = (index: number) => {
    const row = rows[index] as Row;
    const line = (
      <CustomRow
        key={keys[index]}
        data={row}
        headerData={header}
        cellFlexes={cellFlexes}
        numberOfLines={numberOfLines}
        isDetail={isDetail}
        withIndicator={withIndicator}
        onPress={onItemPress && (() => onItemPress(row, index))}
        containerStyle={[isCheckBox && styles.besideTick, customRowContainerStyle]}
        textStyle={[centred && styles.centred, textStyle]}
      />
    );
    if (!isCheckBox) return line;
    const checked = checkedList.includes(index);
    const disabled = isCheckboxDisabled?.(index) ?? false;
    return (
      <View key={keys[index]} style={styles.line}>
        <TickBox
          style={styles.tick}
          onPress={() => onCheckboxValueChange?.({ index, newValue: !checked })}
          label={`${index + 1}. satır`}
          checked={checked}
          disabled={disabled}
        />
        {line}
      </View>
    );
  };
  const body = <VisibleRows count={rows.length} renderRow={drawRow} />;

  return (
    <View style={scrollEnabled && styles.scrolling}>
      <CustomRow
        data={titles}
        headerData={titles}
        cellFlexes={cellFlexes}
        numberOfLines={2}
        withIndicator={withIndicator}
        rightIconProps={{ fill: colors.Transparent }}
        containerStyle={[styles.titles, isCheckBox && styles.beforeTick]}
        textStyle={[styles.title, centred && styles.centred]}
      />
      {scrollEnabled ? <ScrollArea style={styles.scrolling}>{body}</ScrollArea> : body}
    </View>
  );
}

const styles = StyleSheet.create({
  scrolling: { flexShrink: 1 },
  titles: {
    minHeight: 36,
    marginVertical: 0,
    borderWidth: 0,
    borderRadius: 0,
    backgroundColor: colors.Transparent,
  },
  title: { color: colors.Grey, fontWeight: '500', lineHeight: 18 },
  centred: { flexGrow: 1, textAlign: 'center' },
  beforeTick: { marginLeft: 44 },
  line: { flexDirection: 'row', alignItems: 'center' },
  tick: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  besideTick: { flex: 1 },
});
