import type { DatePickerProps } from '@/components/widgets/pickers/DatePicker';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { datePart, formatDateTime, parseDate } from '@/core/records/dates';
import type { ControlProps, Inputs } from '../inputs';

const timeOf = (moment: string) => moment.slice(11);

/** A picked day with the time that was held; on the present day never with one that is still to come. */
function onDay(day: string, time: string): string {
  const now = formatDateTime();
  const moment = `${day} ${time || timeOf(now)}`;
  return day === datePart(now) && Number(parseDate(moment)) > Date.now() ? now : moment;
}

/** What the picker's sheet is called and how its button reads. */
export type PickerTexts = Pick<DatePickerProps, 'title' | 'applyText'>;

interface DateOptions {
  /** What can be picked: the day, the time of day on the held day, or both. */
  mode?: 'date' | 'time' | 'datetime';
  /** Between day, month and year. */
  separator?: '-' | '.';
  /** Stands in for a missing date; where it is the title, that moves to the border once there is one. */
  placeholder?: string;
  /** False shows hours and minutes only. */
  seconds?: boolean;
  /** Shows the day without the time that it keeps. */
  dayOnly?: boolean;
  /** Writes the moment in a way of its own. */
  show?: (moment: string) => string;
  picker?: PickerTexts;
  /** A picked day takes the present time along, whatever is held: for days that are counted from the pick on. */
  timeOfPick?: boolean;
  /** Unless this holds, the button is greyed and keeps its date. */
  enabled?: (inputs: Inputs) => boolean;
  /** The first and the last day that can be picked. */
  minimum?: string;
  maximum?: string;
}

/** Holds a whole moment also where only its day or its time of day is picked: the other then stays. */
export function DateControl({ field, title, value, write, inputs, readOnly }: ControlProps<DateOptions>) {
  const { mode = 'date', separator = '-', seconds = true, dayOnly, picker, timeOfPick } = field;
  const held = typeof value === 'string' ? value : '';
  const show = (moment: string) =>
    moment.replaceAll('.', separator).slice(0, dayOnly ? 10 : seconds ? undefined : 16);
  const take = (picked: string) =>
    write(mode === 'date' ? onDay(picked, timeOfPick ? '' : timeOf(held)) : picked);
  return (
    <DateTimeField
      label={held || field.placeholder !== title ? title : undefined}
      title={title}
      mode={mode}
      value={held}
      placeholder={field.placeholder}
      minimum={field.minimum}
      maximum={field.maximum}
      onChange={take}
      disabled={field.enabled?.(inputs) === false}
      readOnly={readOnly}
      show={field.show ?? show}
      {...picker}
    />
  );
}
