import { today } from '@/core/records/dates';
import { DateTimeField } from '../../DateTimeField';
import type { ControlProps } from '../inputs';
import type { PickerTexts } from './date';

/** Holds a time of day as "HH:mm"; without one it shows midnight. */
export function TimeControl({ field, title, value, write }: ControlProps<{ picker?: PickerTexts }>) {
  return (
    <DateTimeField
      label={title}
      title={title}
      mode="time"
      value={`${today()} ${value || '00:00'}:00`}
      onChange={(moment) => write(moment.slice(11, 16))}
      {...field.picker}
    />
  );
}
