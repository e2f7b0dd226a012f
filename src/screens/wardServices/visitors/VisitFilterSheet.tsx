/*
 * Edits the filter for visits: kind of visitor, the visitor's details, a period, the patient and a
 * member of staff. Every input shows the value from `edited` and sends its change through `edit`;
 * `apply` is called by the sheet's button. Two local helpers build the repeated text and date
 * fields.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { pickInPeriod } from '@/components/engines/filters/period';
import { SearchFilter } from '@/components/engines/filters/SearchFilter';
import type { useFilter } from '@/components/engines/filters/useFilter';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { withDashes } from '@/core/records/dates';
import { type EnumItem, staffName } from '@/core/records/person';
import { t } from '@/core/texts';
import type { VisitFilter } from './visitors';

interface VisitFilterSheetProps {
  sheetRef: SheetRef;
  filter: ReturnType<typeof useFilter<VisitFilter>>;
  visitorKinds: readonly EnumItem[];
}

/**
 * Each name is used both to read `edited` and as the key of the change, so it must be a field of
 * `VisitFilter`.
 */
type TextName = 'tcNo' | 'adi' | 'soyadi' | 'telNo' | 'adiSoyadi';

export function VisitFilterSheet({ sheetRef, filter, visitorKinds }: VisitFilterSheetProps) {
  const { edit, apply, inSheet } = filter;
  return inSheet((edited) => {
    // Called as a function, not used as a component: being created anew on each render, it would
    // otherwise remount the field and drop the focus while typing. The number pad only chooses the
    // keyboard; pasted letters aren't stopped by it.
    const text = (name: TextName, placeholder: string, maxLength: number, isNumber = false) => (
      <TextField
        placeholder={placeholder}
        maxLength={maxLength}
        keyboardType={isNumber ? 'number-pad' : undefined}
        value={edited[name]}
        onChangeText={(typed) => edit({ [name]: typed })}
      />
    );
    // The pick isn't stored directly. `pickInPeriod` gets both field names, start first, with the
    // current values, and its result is what is edited, so one pick can settle both ends of the
    // period.
    const day = (name: 'ziyaretTarihi1' | 'ziyaretTarihi2', label: string) => (
      <View style={styles.day}>
        <DateTimeField
          mode="date"
          label={label}
          value={edited[name]}
          show={withDashes}
          onChange={(picked) =>
            edit(pickInPeriod(['ziyaretTarihi1', 'ziyaretTarihi2'], edited, name, picked))
          }
        />
      </View>
    );
    // With nobody picked the staff value stays undefined. Someone picked whose name comes out
    // empty shows as "-", so the choice remains visible.
    return (
      <FilterSheet sheetRef={sheetRef} bottomSheetHeight="80%" applyText="Sorgula" onApply={apply}>
        <ChoiceFilter
          caption="Tipi"
          header="Tipi"
          height="60%"
          choices={visitorKinds}
          picked={edited.ziyaretciTipi}
          onPick={(ziyaretciTipi) => edit({ ziyaretciTipi })}
        />
        {text('tcNo', 'Tc Kimlik No', 11, true)}
        {text('adi', 'Adı', 40)}
        {text('soyadi', 'Soyadı', 40)}
        {text('telNo', 'Ziyarteçi Tel No', 10, true)}
        <View style={styles.days}>
          {day('ziyaretTarihi1', 'Başlangıç Tarihi')}
          {day('ziyaretTarihi2', 'Bitiş Tarihi')}
        </View>
        {text('adiSoyadi', 'Hasta', 40)}
        <View style={styles.staff}>
          <SearchFilter
            caption="Personel"
            value={edited.personel && (staffName(edited.personel) || '-')}
            header={t('Search')}
            placeholder="Personel"
            searchType="ameliyat_yardimci"
            onPick={(personel) => edit({ personel })}
          />
        </View>
      </FilterSheet>
    );
  });
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', gap: 12 },
  day: { flex: 1 },
  staff: { marginTop: 12 },
});
