import { DateTimeField, type DateTimeFieldProps } from '@/components/widgets/pickers/DateTimeField';
import { datePart, withDashes } from '@/core/records/dates';

const dayOnly = (value: string) => withDashes(datePart(value));

/** A day, written with dashes as these lists do; a moment with the mode "datetime". */
export const DayField = ({ mode = 'date', ...field }: DateTimeFieldProps) => (
  <DateTimeField {...field} mode={mode} show={mode === 'date' ? dayOnly : withDashes} />
);
