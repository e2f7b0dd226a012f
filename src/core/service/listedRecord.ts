import { NoRecord } from './failures';
import { criterion, type FilterItem, listBody, sortBy } from './query';
import { wholeList } from './wholeList';

/** How the list wants to be asked, as it is for its own screen. */
interface Asking {
  criterion?: Partial<FilterItem>;
  beside?: Record<string, unknown>;
}

/** A record as it is by now, of a kind that only the list of its stay brings; throws `NoRecord` when it is gone. */
export async function recordInList<Row extends { id?: unknown }>(
  path: string,
  id: unknown,
  referralId: number,
  { criterion: extras, beside }: Asking = {},
): Promise<Row> {
  const filter = [criterion('birimSevk.id', referralId, extras)];
  const rows = await wholeList<Row>(path, listBody(filter, sortBy('id', 'DESC'), 1000, beside));
  const found = rows?.find((row) => String(row.id) === String(id));
  if (!found) throw new NoRecord();
  return found;
}
