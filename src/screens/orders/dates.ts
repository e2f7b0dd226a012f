import { datePart, withDashes } from '@/core/records/dates';

/** "DD-MM-YYYY", as the date buttons of orders write a day. */
export const dashedDay = (moment: string) => withDashes(datePart(moment));
