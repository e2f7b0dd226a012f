import { DateTimeField, type DateTimeFieldProps } from '@/components/DateTimeField';

const dashed = (value: string) => value.replaceAll('.', '-');
const dayOnly = (value: string) => dashed(value.slice(0, 10));

/** A day, written with dashes as these lists do; a moment with the mode "datetime". */
export const DayField = ({ mode = 'date', ...field }: DateTimeFieldProps) => (
  <DateTimeField {...field} mode={mode} show={mode === 'date' ? dayOnly : dashed} />
);
