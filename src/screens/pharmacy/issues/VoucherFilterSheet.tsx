import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DayField } from '../DayField';
import type { VoucherFilter } from './vouchers';

const accrualStates = [
  { id: 0, adi: 'Tümü Listelensin' },
  { id: 1, adi: 'Gönderilmemişler' },
  { id: 2, adi: 'Gönderilmişler' },
];

interface VoucherFilterSheetProps {
  sheetRef: SheetRef;
  filter: Omit<VoucherFilter, 'depoId'>;
  edit: (change: Partial<VoucherFilter>) => void;
  onApply: () => void;
}

export const VoucherFilterSheet = ({ sheetRef, filter, edit, onApply }: VoucherFilterSheetProps) => (
  <FilterSheet sheetRef={sheetRef} applyText="Sorgula" onApply={onApply}>
    <View style={styles.days}>
      <View style={styles.day}>
        <DayField label="İlk Tarih" value={filter.tarih} onChange={(tarih) => edit({ tarih })} />
      </View>
      <View style={styles.day}>
        <DayField label="Son Tarih" value={filter.tarih2} onChange={(tarih2) => edit({ tarih2 })} />
      </View>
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

const styles = StyleSheet.create({
  days: { flexDirection: 'row', gap: 12 },
  day: { flex: 1 },
  number: { marginBottom: 16 },
});
