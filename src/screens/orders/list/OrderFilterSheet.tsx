import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { pickInPeriod } from '@/components/engines/filters/period';
import type { useFilter } from '@/components/engines/filters/useFilter';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import type { EnumItem } from '@/core/records/person';
import { EOrderDurum, EOrderTuru, EvetHayir, StokTuru } from '../codes';
import { dashedDay } from '../dates';
import { dateKinds, type OrderFilter } from './orderQuery';

type ChoiceKey = {
  [K in keyof OrderFilter]-?: OrderFilter[K] extends number | undefined ? K : never;
}[keyof OrderFilter];

const choices: readonly (readonly [key: ChoiceKey, caption: string, list: readonly EnumItem[]])[] = [
  ['orderTuru', 'Order Türü', EOrderTuru],
  ['stokTuru', 'Stok Türü', StokTuru],
  ['durum', 'Durum', EOrderDurum],
  ['luzumHalinde', 'Lüzum Halinde', EvetHayir],
  ['sozelOrder', 'Sözel Order', EvetHayir],
  ['karisimOrder', 'Karışım Order', EvetHayir],
];

interface OrderFilterSheetProps {
  sheetRef: SheetRef;
  filter: ReturnType<typeof useFilter<OrderFilter>>;
  onApply: () => void;
}

export function OrderFilterSheet({ sheetRef, filter: { edit, inSheet }, onApply }: OrderFilterSheetProps) {
  return inSheet((edited) => {
    const choice = (key: ChoiceKey, caption: string, list: readonly EnumItem[], always = false) => (
      <ChoiceFilter
        key={key}
        caption={caption}
        header={caption}
        height="60%"
        choices={list}
        picked={edited[key]}
        onPick={(id) => edit({ [key]: id })}
        always={always}
      />
    );
    const day = (key: 'tarih' | 'ilkTarih' | 'sonTarih', caption: string) => (
      <View key={key} style={styles.day}>
        <DateTimeField
          label={caption}
          mode="date"
          value={edited[key]}
          show={dashedDay}
          onChange={(picked) =>
            edit(
              key === 'tarih'
                ? { tarih: picked }
                : pickInPeriod(['ilkTarih', 'sonTarih'], edited, key, picked),
            )
          }
        />
      </View>
    );
    return (
      <FilterSheet sheetRef={sheetRef} onApply={onApply}>
        {choice('tarihTuru', 'Tarih Türü', dateKinds, true)}
        {edited.tarihTuru === 1
          ? day('tarih', 'Tarih')
          : [day('ilkTarih', 'İlk Tarih'), day('sonTarih', 'Son Tarih')]}
        {choices.map((line) => choice(...line))}
        <TextField
          placeholder="Karışım Numarası"
          keyboardType="number-pad"
          value={edited.karisimNumarasi}
          onChangeText={(karisimNumarasi) => edit({ karisimNumarasi })}
        />
        {choice('hastaninTumOrderlariListelensin', 'Tüm Orderlar', EvetHayir)}
      </FilterSheet>
    );
  });
}

const styles = StyleSheet.create({ day: { marginBottom: 12 } });
