import { formatDateTime } from '@/core/records/dates';
import { DateTimeField } from '../../DateTimeField';
import type { ControlProps } from '../inputs';

const timeOf = (moment: string) => moment.slice(11);

interface DateOptions {
  mode?: 'date' | 'datetime';
  /** Between day, month and year. */
  separator?: '-' | '.';
  /** Stands in for a missing date. */
  placeholder?: string;
}

/** Holds a whole moment also where only the day is picked: the time of day then stays. */
export function DateControl({ field, title, value, write }: ControlProps<DateOptions>) {
  const { mode = 'date', separator = '-' } = field;
  const held = typeof value === 'string' ? value : '';
  const take = (picked: string) =>
    write(mode === 'date' ? `${picked} ${timeOf(held) || timeOf(formatDateTime())}` : picked);
  return (
    <DateTimeField
      label={title}
      title={title}
      mode={mode}
      value={held}
      placeholder={field.placeholder}
      onChange={take}
      show={(moment) => moment.replaceAll('.', separator)}
    />
  );
}
