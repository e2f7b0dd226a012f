import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import type { useFilter } from '@/components/engines/filters/useFilter';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import type { EnumItem } from '@/core/records/person';
import { t } from '@/core/texts';
import { choiceKeys, choiceLines, type PracticeFilter } from './practiceFilter';

interface PracticeFilterSheetProps {
  sheetRef: SheetRef;
  filter: ReturnType<typeof useFilter<PracticeFilter>>;
  lists: Record<string, EnumItem[]>;
}

export function PracticeFilterSheet({ sheetRef, filter, lists }: PracticeFilterSheetProps) {
  const { edit, apply, narrow, inSheet } = filter;
  return inSheet((edited) => (
    <FilterSheet sheetRef={sheetRef} bottomSheetHeight="80%" applyText={t('Inquire')} onApply={apply}>
      <DateRangeFilter start={edited.start} end={edited.end} onChange={edit} />
      {choiceKeys.map((key) => {
        const { header, list } = choiceLines[key];
        const caption = t(header);
        return (
          <ChoiceFilter
            key={key}
            caption={caption}
            header={caption}
            height="60%"
            choices={lists[list]}
            picked={edited[key]}
            onPick={(id) => {
              edit({ [key]: id });
              // A pick that is taken back widens the list at once.
              if (id === undefined) narrow({ [key]: undefined });
            }}
          />
        );
      })}
    </FilterSheet>
  ));
}
