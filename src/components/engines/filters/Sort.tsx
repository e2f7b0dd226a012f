/*
 * Lets the user choose one order for a list. A button opens a sheet of options; a press there only
 * marks an option, and the footer button closes the sheet and hands the marked one to `onSort`.
 * The order in force is not kept here: it comes in as `appliedSortItem`, so the caller has to
 * store what `onSort` gets and pass it back. The sheet can also be used without the button by
 * whoever supplies a ref.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import {
  CustomBottomSheetNew,
  type SheetController,
  type SheetRef,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import type { SortOption } from '@/core/service/query';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface SortProps {
  sorts: readonly SortOption[];
  /** The order of the list as it is now. */
  appliedSortItem?: SortOption;
  /** Marked in the sheet while no order is applied. */
  proposal?: SortOption;
  onSort: (sort: SortOption) => void;
  /** "Uygula" by default. */
  applyText?: string;
}

/** The button beside a result list's filter that changes the order of the list. */
export function Sort(props: SortProps) {
  const { appliedSortItem } = props;
  const sheetRef = useRef<SheetController>(null);
  // Text and icon share the tint: white on the blue of an applied order, black on the pale button
  // otherwise.
  const tint = appliedSortItem ? colors.White : colors.Black;

  return (
    <>
      <Label
        text={t('SortBy')}
        type="LabelLabel2"
        rightIcon={Icons.Sort}
        iconProps={{ fill: tint }}
        style={{ color: tint }}
        containerStyle={[styles.button, appliedSortItem ? styles.applied : styles.unsorted]}
        onPress={() => sheetRef.current?.present()}
      />
      <SortSheet {...props} sheetRef={sheetRef} />
    </>
  );
}

export function SortSheet({
  sheetRef,
  sorts,
  appliedSortItem,
  proposal,
  onSort,
  applyText = t('Apply'),
}: SortProps & { sheetRef: SheetRef }) {
  // Holds a press until the sheet closes. `onClose` empties it, so a sheet left without applying
  // shows the applied order again when it reopens.
  const [picked, setPicked] = useState<SortOption>();
  // With A applied and B pressed, B is marked. With nothing pressed or applied it is the proposal,
  // which the footer button then applies without a press on any row.
  const marked = picked ?? appliedSortItem ?? proposal;
  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={t('SortBy')}
      bottomSheetHeight="60%"
      onClose={() => setPicked(undefined)}
      renderContent={() =>
        sorts.map((sort) => (
          <ChoiceRow
            key={sort.key}
            text={t(sort.label)}
            type="mediumBold"
            chosen={sort.key === marked?.key}
            onPress={() => setPicked(sort)}
          />
        ))
      }
      renderFooter={() => (
        <Button
          type="primary"
          text={applyText}
          onPress={() => {
            sheetRef.current?.close();
            // `marked` is a constant of this render, so emptying `picked` on close cannot change
            // what is sent. With nothing marked the sheet just closes.
            if (marked) onSort(marked);
          }}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 44,
    marginRight: 12,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 22,
  },
  applied: { backgroundColor: colors.NeonBlue },
  unsorted: { borderWidth: 0.2, borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
});
