import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetController, SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { t } from '@/core/texts';
import { FilterButton } from './FilterButton';
import { FilterSheet } from './FilterSheet';
import { countOf, type FilterLines, type FilterValues, lineChange } from './filterLines';
import type { useFilter } from './useFilter';

interface ListFilterProps {
  lines: FilterLines;
  filter: ReturnType<typeof useFilter<FilterValues>>;
  /** The list shows nothing before it is asked: its filter opens by itself. */
  asks?: boolean;
  /** The button looks set, whatever the filter holds. */
  looksSet?: boolean;
  /** For screens that open and close the filter themselves. It doesn't open by itself then. */
  sheetRef?: SheetRef;
}

/** The button that opens a list's filter, and the filter's sheet. */
export function ListFilter({ lines, filter, asks = false, looksSet, sheetRef }: ListFilterProps) {
  const own = useRef<SheetController>(null);
  const sheet = sheetRef ?? own;
  useEffect(() => {
    if (asks) own.current?.present();
  }, [asks]);
  const { applied, edit, apply, inSheet } = filter;
  return (
    <>
      <FilterButton
        count={asks ? 0 : countOf(lines, applied)}
        set={looksSet ?? (asks ? filter.narrowed : undefined)}
        onPress={() => sheet.current?.present()}
      />
      {inSheet((edited) => (
        <FilterSheet
          sheetRef={sheet}
          bottomSheetHeight={asks ? '90%' : '70%'}
          applyText={asks ? t('Inquire') : undefined}
          onApply={apply}
        >
          <View style={styles.lines}>
            {Object.entries(lines).map(([name, line]) => (
              <View key={name} style={line.half ? styles.half : styles.line}>
                {line.draw({
                  value: edited[name],
                  onChange: (value) => edit(lineChange(lines, name, value)),
                  values: edited,
                  edit,
                })}
              </View>
            ))}
          </View>
        </FilterSheet>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  line: { width: '100%' },
  half: { flex: 1 },
});
