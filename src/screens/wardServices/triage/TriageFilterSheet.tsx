/*
 * Edits the filter of the triage list: the period, one triage code, and whether only the user's
 * own records count. Each control passes just the part it changes to `filter.edit`, and the
 * sheet's apply action calls `filter.apply`. The component keeps no state of its own.
 */
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { PickFilter } from '@/components/engines/filters/PickFilter';
import type { useFilter } from '@/components/engines/filters/useFilter';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { t } from '@/core/texts';
import { TriageTypeEnum } from '@/core/theme';
import { TriageColor, TriageMark, triageName } from './TriageMark';
import type { TriageFilter } from './triage';

interface TriageFilterSheetProps {
  sheetRef: SheetRef;
  /**
   * The caller's own `useFilter` result, not a copy of its values: edits made here and the list's
   * query must go through the same object.
   */
  filter: ReturnType<typeof useFilter<TriageFilter>>;
}

export function TriageFilterSheet({ sheetRef, filter }: TriageFilterSheetProps) {
  return filter.inSheet(({ start, end, code, own }) => (
    <FilterSheet sheetRef={sheetRef} bottomSheetHeight="60%" onApply={filter.apply}>
      <DateRangeFilter start={start} end={end} onChange={filter.edit} />
      <PickFilter
        caption="Triaj"
        value={triageName(code)}
        mark={<TriageColor code={code} />}
        header={t('TriageType')}
        height="50%"
        renderPicks={(close) =>
          Object.values(TriageTypeEnum).map(({ key }) => (
            <ChoiceRow
              key={key}
              text={triageName(key)}
              chosen={key === code}
              onPress={() => {
                // A pick replaces the former code, so exactly one is set at a time. `close` ends
                // only the pick list; the filter still has to be applied.
                filter.edit({ code: key });
                close();
              }}
            >
              <TriageMark code={key} size={24} type="normalMedium" />
            </ChoiceRow>
          ))
        }
      />
      <SelectableCard
        type="row"
        hasCheckbox
        text={t('MyRecords')}
        selected={own}
        onPress={({ selected }) => filter.edit({ own: selected })}
      />
    </FilterSheet>
  ));
}
