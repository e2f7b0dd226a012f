/*
 * Lets the user pick the start and the end of a range, each on an entry that opens its own date
 * picker. The range isn't held here: a pick goes up through `onChange`, and new props from the
 * caller bring it back.
 */
import { useRef } from 'react';
import { t } from '@/core/texts';
import type { SheetController } from '../CustomBottomSheetNew';
import { DatePicker, type DatePickerProps } from '../DatePicker';
import { FilterEntry } from './FilterEntry';

/** Moments as the service writes them. */
export interface DateRange {
  start: string;
  end: string;
}

interface DateRangeFilterProps extends DateRange {
  /**
   * Gets only the end that was picked, so the caller has to merge it into the range it holds.
   */
  onChange: (change: Partial<DateRange>) => void;
}

/** The two lines of a filter sheet that set from when to when. */
export function DateRangeFilter({ start, end, onChange }: DateRangeFilterProps) {
  return (
    <>
      <MomentFilter caption={t('StartDate')} value={start} onPick={(text) => onChange({ start: text })} />
      <MomentFilter
        caption={t('EndDate')}
        value={end}
        minimum={start}
        onPick={(text) => onChange({ end: text })}
      />
    </>
  );
}

function MomentFilter({ caption, ...picker }: Omit<DatePickerProps, 'sheetRef'> & { caption: string }) {
  // One ref per entry, so that a press opens the picker belonging to it.
  const sheet = useRef<SheetController>(null);
  return (
    <>
      <FilterEntry
        caption={caption}
        value={picker.value ?? undefined}
        onPress={() => sheet.current?.present()}
      />
      <DatePicker sheetRef={sheet} {...picker} />
    </>
  );
}
