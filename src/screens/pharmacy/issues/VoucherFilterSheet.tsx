/*
 * Lets the user edit the query for vouchers: a period, a number and whether they have been sent.
 * It holds nothing itself: each field reports a partial change through `edit`, the owner hands
 * back the new `filter`, and `onApply` starts the query.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { pickInPeriod } from '@/components/engines/filters/period';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DayField } from '../DayField';
import type { VoucherFilter } from './vouchers';

/**
 * The ids are the values of `tahakkukDurumu` that `loadVouchers` sends. A choice that is taken
 * back arrives as undefined and is reported as 0, which means all.
 */
const accrualStates = [
  { id: 0, adi: 'Tümü Listelensin' },
  { id: 1, adi: 'Gönderilmemişler' },
  { id: 2, adi: 'Gönderilmişler' },
];

interface VoucherFilterSheetProps {
  sheetRef: SheetRef;
  /**
   * The store belongs to the query but has no field in this sheet.
   */
  filter: Omit<VoucherFilter, 'depoId'>;
  edit: (change: Partial<VoucherFilter>) => void;
  onApply: () => void;
}

export function VoucherFilterSheet({ sheetRef, filter, edit, onApply }: VoucherFilterSheetProps) {
  // The change goes through `pickInPeriod` with both names and the present filter, so that the
  // other day can be taken into account, too.
  const day = (name: 'tarih' | 'tarih2', label: string) => (
    <View style={styles.day}>
      <DayField
        label={label}
        value={filter[name]}
        onChange={(picked) => edit(pickInPeriod(['tarih', 'tarih2'], filter, name, picked))}
      />
    </View>
  );
  return (
    <FilterSheet sheetRef={sheetRef} applyText="Sorgula" onApply={onApply}>
      <View style={styles.days}>
        {day('tarih', 'İlk Tarih')}
        {day('tarih2', 'Son Tarih')}
      </View>
      <View style={styles.number}>
        <TextField
          placeholder="İşlem No"
          keyboardType="numeric"
          value={filter.islemNo}
          onChangeText={(islemNo) => edit({ islemNo })}
        />
      </View>
      <ChoiceFilter
        always
        caption="Tahakkuk Durumu"
        header="Tahakkuk Durumu"
        height="60%"
        choices={accrualStates}
        picked={filter.tahakkukDurumu}
        onPick={(tahakkukDurumu = 0) => edit({ tahakkukDurumu })}
      />
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', gap: 12 },
  day: { flex: 1 },
  number: { marginBottom: 16 },
});
