import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { NoResultSearch } from '@/components/widgets/lists/NoResultSearch';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { asTable, type Columns } from './columns';

interface RecordPanelsProps<Row extends { id: number }> {
  rows: readonly Row[];
  /** What a closed panel shows of its record. */
  columns: Columns<Row>;
  /** Shares of the width, in the order of the columns. */
  widths?: readonly number[];
  /** What an open one shows besides. */
  children?: (row: Row) => ReactNode;
  actions?: readonly { text: string; look: string; onPress: (row: Row) => void }[];
  /** Opening a panel closes the one before. */
  oneAtATime?: boolean;
  /** Closed panels have the colours of an open one. */
  alwaysLit?: boolean;
}

/** Records as panels that open to show what can be done with them. The `round` of their load as `key` closes them. */
export function RecordPanels<Row extends { id: number }>({
  rows,
  columns,
  widths = [],
  children,
  actions = [],
  oneAtATime = false,
  alwaysLit = false,
}: RecordPanelsProps<Row>) {
  const [open, setOpen] = useState<readonly number[]>([]);

  if (rows.length === 0) return <NoResultSearch />;
  const { data } = asTable({ columns }, rows);
  return rows.map((row, index) => {
    const expanded = open.includes(row.id);
    const toggled = expanded ? open.filter((id) => id !== row.id) : [...(oneAtATime ? [] : open), row.id];
    const lit = expanded || alwaysLit;
    const Arrow = expanded ? Icons.IndicatorUp : Icons.IndicatorDown;
    return (
      <View key={row.id} style={styles.panel}>
        <Pressable
          onPress={() => {
            // The panels above it close, and it moves up from under the finger.
            if (oneAtATime && !expanded && open.length > 0) holdSecondPress();
            setOpen(toggled);
          }}
          accessibilityRole="button"
          aria-expanded={expanded}
          style={[styles.head, lit && styles.openHead]}
        >
          {Object.entries(data[index] ?? {}).map(([caption, value], column) => (
            <View key={caption} style={[styles.cell, { flex: widths[column] ?? 1 }]}>
              <Label text={t(caption)} type="small" style={lit ? styles.openCaption : styles.caption} />
              <Label
                text={String(value ?? '')}
                type={Object.keys(columns).length > 2 ? 'smallBold' : 'normalBold'}
                numberOfLines={2}
                style={lit ? styles.openValue : styles.value}
              />
            </View>
          ))}
          <Arrow width={20} height={20} fill={lit ? colors.White : colors.NeonBlue} />
        </Pressable>
        {expanded && (
          <View style={styles.body}>
            {children?.(row)}
            {actions.length > 0 && (
              <View style={styles.actions}>
                {actions.map(({ text, look, onPress }) => (
                  <Button
                    key={text}
                    type={look}
                    text={t(text)}
                    onPress={() => onPress(row)}
                    style={styles.action}
                  />
                ))}
              </View>
            )}
          </View>
        )}
      </View>
    );
  });
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  panel: { marginTop: 8, borderRadius: 14, backgroundColor: colors.AliceBlue, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 10,
    paddingHorizontal: 14,
    backgroundColor: colors.LightBlue,
  },
  openHead: { backgroundColor: colors.NeonBlue },
  cell: { gap: 2 },
  caption: { color: colors.DimGray },
  openCaption: { color: colors.PaleSkyBlue },
  value: { color: colors.NeonBlue },
  openValue: { color: colors.White },
  body: { gap: 12, padding: 12 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  /** Two stand side by side. */
  action: { flexGrow: 1, flexBasis: '40%' },
});
