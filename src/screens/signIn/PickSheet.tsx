/*
 * Shows a list of rows in a bottom sheet and hands the pressed one to the caller. It keeps no
 * selection of its own: the caller opens it through `sheetRef`, supplies the texts through
 * functions and learns of a pick through `onPick`.
 */
import type { ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { defaultTheme } from '@/core/theme';

interface Props<Row> {
  sheetRef: SheetRef;
  header: string;
  rows: Row[];
  titleOf: (row: Row) => string | undefined;
  subtitleOf?: (row: Row) => string;
  onPick: (row: Row) => void;
  /** Stands above the rows. */
  search?: ReactNode;
}

/** One choice from a list; a pick closes the sheet. */
export function PickSheet<Row>({ sheetRef, header, rows, titleOf, subtitleOf, onPick, search }: Props<Row>) {
  const renderRow = ({ item }: { item: Row }) => (
    <Pressable
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={() => {
        // The caller gets the row before the closing starts, so an `onPick` that throws leaves the
        // sheet open.
        onPick(item);
        sheetRef.current?.close();
      }}
    >
      <Label text={titleOf(item)} type="mediumBold" />
      {subtitleOf && <Label text={subtitleOf(item)} type="small" />}
    </Pressable>
  );
  // The `FlatList` scrolls for itself, so the sheet's own scroll view is switched off: nested in
  // one, a list can't limit itself to the visible rows. Keys are indexes, since nothing is known
  // of `Row` that could identify it.
  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={header}
      bottomSheetHeight="70%"
      useScrollView={false}
      renderContent={() => (
        <View style={styles.fill}>
          {search}
          <FlatList
            data={rows}
            renderItem={renderRow}
            keyExtractor={(_, index) => String(index)}
            keyboardShouldPersistTaps="handled"
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: defaultTheme.colors.LilyWhite,
  },
  pressed: { backgroundColor: defaultTheme.colors.LightBlue },
});
