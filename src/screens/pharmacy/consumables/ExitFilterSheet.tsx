/*
 * Holds a draft of the filter in a bottom sheet and passes it on when the user applies it. Each
 * field changes its own part of the draft through `edit`, and the list is touched only by
 * onApplyFilter.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { useFilter } from '@/components/engines/filters/useFilter';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { today } from '@/core/records/dates';
import type { EnumItem } from '@/core/records/person';
import { DayField } from '../DayField';
import type { ExitFilter } from './useExitRecords';

interface ExitFilterSheetProps {
  /**
   * The kinds to choose from; the screen loads them, as it needs them for its cards too.
   */
  kinds: readonly EnumItem[];
  /** The list on view is narrowed. */
  applied: boolean;
  /**
   * Gets the whole draft, also when nothing in it has changed. The owner must cope with the same
   * filter twice.
   */
  onApplyFilter: (filter: ExitFilter) => void;
}

/** The button and the sheet that narrow a patient's issued items to a day, a store and a kind. */
export function ExitFilterSheet({ kinds, applied, onApplyFilter }: ExitFilterSheetProps) {
  // Empty until the sheet is mounted, hence the `?.` at the button.
  const sheet = useRef<SheetController>(null);
  // The draft begins with today, any store and no kind. Since a day is always part of it, applying
  // the untouched sheet narrows the list to today's date; an unnarrowed list needs a filter of
  // undefined.
  const { edit, inSheet } = useFilter<ExitFilter>(() => ({ tarih: today(), depoAdi: '' }));
  return (
    <View style={styles.bar}>
      <FilterButton set={applied} onPress={() => sheet.current?.present()} />
      {inSheet((filter) => (
        <FilterSheet sheetRef={sheet} onApply={() => onApplyFilter(filter)}>
          <DayField label="Tarih" value={filter.tarih} onChange={(tarih) => edit({ tarih })} />
          <View style={styles.store}>
            <TextField
              placeholder="Depo Adı"
              value={filter.depoAdi}
              onChangeText={(depoAdi) => edit({ depoAdi })}
            />
          </View>
          <ChoiceFilter
            caption="Stok Türü"
            header="Stok Türü"
            height="60%"
            choices={kinds}
            picked={filter.stokTuru}
            onPick={(stokTuru) => edit({ stokTuru })}
          />
        </FilterSheet>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginVertical: 10 },
  store: { marginBottom: 16 },
});
