import { datePart } from '@/core/records/dates';

/** "DD-MM-YYYY", as the date buttons of orders write a day. */
export const withDashes = (moment: string) => datePart(moment).replaceAll('.', '-');
