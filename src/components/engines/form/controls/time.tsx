import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { timePart, today } from '@/core/records/dates';
import type { ControlProps } from '../inputs';
import type { PickerTexts } from './date';

interface TimeOptions {
  /** Stands in for a missing time; midnight does without it. */
  placeholder?: string;
  picker?: PickerTexts;
}

/** Holds a time of day as "HH:mm". */
export function TimeControl({ field, title, value, write, readOnly }: ControlProps<TimeOptions>) {
  const { placeholder, picker } = field;
  const time = value || (placeholder ? undefined : '00:00');
  return (
    <DateTimeField
      label={title}
      title={title}
      mode="time"
      value={time && `${today()} ${time}:00`}
      placeholder={placeholder}
      onChange={(moment) => write(timePart(moment))}
      readOnly={readOnly}
      {...picker}
    />
  );
}
