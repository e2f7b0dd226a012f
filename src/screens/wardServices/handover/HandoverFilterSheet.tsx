import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { SearchFilter } from '@/components/engines/filters/SearchFilter';
import type { useFilter } from '@/components/engines/filters/useFilter';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { useCodeLists } from '@/core/codeLists';
import type { Unit } from '@/core/records/person';
import { t } from '@/core/texts';
import { type HandoverFilter, ignoresPeriod, stayStates } from './handover';

interface HandoverFilterSheetProps {
  sheetRef: SheetRef;
  filter: ReturnType<typeof useFilter<HandoverFilter>>;
  /** Hears of the unit before it is applied. */
  onUnit: (unit: Unit | undefined) => void;
}

export function HandoverFilterSheet({ sheetRef, filter, onUnit }: HandoverFilterSheetProps) {
  const { edit, inSheet } = filter;
  const lists = useCodeLists(['HemsireNobetDevirHastaTeslim'], { keep: 'never' });
  return inSheet((edited) => (
    <FilterSheet
      sheetRef={sheetRef}
      bottomSheetHeight="60%"
      applyText={t('Inquire')}
      // Without a unit nothing is asked for, and the patients on screen stay.
      onApply={() => edited.unit && filter.apply()}
    >
      <SearchFilter
        caption="Birim"
        value={edited.unit?.adi}
        header={t('SelectUnit')}
        placeholder={t('SearchUnit')}
        searchType="clinic"
        onPick={(unit) => {
          edit({ unit });
          onUnit(unit);
        }}
      />
      <SearchFilter
        caption="Yatak Birim"
        value={edited.bedUnit?.adi}
        header="Yatak Birim"
        placeholder="Yatak Birim"
        searchType="bed_unit"
        onPick={(bedUnit) => edit({ bedUnit })}
      />
      <ChoiceFilter
        caption="Yatış Durumu"
        header="Yatış Durumu"
        height="50%"
        choices={stayStates}
        picked={edited.stayState}
        always
        onPick={(stayState) => edit({ stayState })}
      />
      <ChoiceFilter
        caption="Hasta Teslim Durumu"
        header="Hasta Teslim Durumu"
        height="50%"
        choices={lists.HemsireNobetDevirHastaTeslim}
        picked={edited.handoverState}
        onPick={(handoverState) => edit({ handoverState })}
      />
      <DateRangeFilter
        start={edited.start}
        end={edited.end}
        onChange={edit}
        disabled={ignoresPeriod(edited)}
      />
      <TextField
        placeholder="İşlem No"
        value={edited.processNumber}
        onChangeText={(processNumber) => edit({ processNumber })}
      />
      <SelectableCard
        type="row"
        hasCheckbox
        text="Benim Hastalarım"
        selected={edited.myPatients}
        onPress={({ selected }) => edit({ myPatients: selected })}
      />
      <SelectableCard
        type="row"
        hasCheckbox
        text="Belirtilen Tarih Aralığında Yatmış Olanlar"
        selected={edited.inDateRange}
        onPress={({ selected }) => edit({ inDateRange: selected })}
      />
    </FilterSheet>
  ));
}
