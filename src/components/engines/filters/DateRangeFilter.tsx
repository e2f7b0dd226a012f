import { t } from '@/core/texts';
import { MomentFilter } from './MomentFilter';
import { pickInPeriod } from './period';

/** Moments as the service writes them. */
export interface DateRange {
  start: string;
  end: string;
}

interface DateRangeFilterProps extends DateRange {
  onChange: (change: Partial<DateRange>) => void;
  /** The picker of the start opens on the present minute. */
  startsFromNow?: boolean;
  disabled?: boolean;
}

/** The two lines of a filter sheet that set from when to when. */
export function DateRangeFilter({ start, end, onChange, startsFromNow, disabled }: DateRangeFilterProps) {
  const pick = (name: keyof DateRange) => (text: string) =>
    onChange(pickInPeriod(['start', 'end'], { start, end }, name, text));
  return (
    <>
      <MomentFilter
        caption={t('StartDate')}
        value={start}
        fromNow={startsFromNow}
        disabled={disabled}
        onPick={pick('start')}
      />
      <MomentFilter
        caption={t('EndDate')}
        value={end}
        minimum={start}
        disabled={disabled}
        onPick={pick('end')}
      />
    </>
  );
}
