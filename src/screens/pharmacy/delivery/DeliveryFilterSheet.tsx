import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { RecordFilter } from '@/components/engines/filters/RecordFilter';
import { Label } from '@/components/widgets/basics/Label';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DayField } from '../DayField';
import type { useDeliveryFilter } from './useDeliveryFilter';

interface DeliveryFilterSheetProps extends ReturnType<typeof useDeliveryFilter> {
  /** The list on view is narrowed. */
  applied: boolean;
  onApply: () => void;
}

/** The button and the sheet in which the deliveries to look for are chosen. */
export function DeliveryFilterSheet({
  filter,
  edit,
  byStore,
  complete,
  hint,
  choices,
  applied,
  onApply,
}: DeliveryFilterSheetProps) {
  const sheet = useRef<SheetController>(null);
  const { tarih, birim, yatakBirim, depo, grupNo } = filter;
  return (
    <View style={styles.bar}>
      <FilterButton set={applied} onPress={() => sheet.current?.present()} />
      <FilterSheet
        sheetRef={sheet}
        applyText="Sorgula"
        disabled={!complete}
        onApply={onApply}
        // A store looks at other wards with each question.
        onClose={byStore ? () => edit({ birim: [], yatakBirim: [] }) : undefined}
      >
        <Label text={hint} type="small" containerStyle={styles.hint} />
        <View style={styles.day}>
          <DayField label="Tarih" value={tarih} onChange={(day) => edit({ tarih: day })} />
        </View>
        <RecordFilter
          dropdown
          several
          caption="Birim"
          choices={choices.units}
          picked={birim}
          onPick={(picked) => edit({ birim: picked })}
        />
        <RecordFilter
          dropdown
          several
          caption="Yatak Birim"
          choices={choices.bedUnits}
          picked={yatakBirim}
          onPick={(picked) => edit({ yatakBirim: picked })}
        />
        {byStore && (
          <RecordFilter
            dropdown
            caption="Depo"
            choices={choices.stores}
            picked={depo}
            onPick={(picked) => edit({ depo: picked })}
          />
        )}
        <RecordFilter
          dropdown
          several
          caption="Grup No"
          choices={choices.numbers}
          picked={grupNo}
          onPick={(picked) => edit({ grupNo: picked })}
        />
      </FilterSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginBottom: 12 },
  hint: { marginBottom: 8 },
  day: { marginBottom: 16 },
});
