import { NoRecord } from './failures';
import { criterion, type FilterItem, listBody, sortBy } from './query';
import { wholeList } from './wholeList';

/** How the list wants to be asked, as it is for its own screen. */
interface Asking {
  criterion?: Partial<FilterItem>;
  beside?: Record<string, unknown>;
}

/** Among which records it is looked for: those of its stay, or all of its patient's. */
type Scope = readonly [property: 'birimSevk.id' | 'birimSevk.hastaGelis.hasta.id', id: number];

/** A record as it is by now, of a kind that only lists bring; throws `NoRecord` when it is gone. */
export async function recordInList<Row extends { id?: unknown }>(
  path: string,
  id: unknown,
  scope: Scope,
  { criterion: extras, beside }: Asking = {},
): Promise<Row> {
  const filter = [criterion(...scope, extras)];
  const rows = await wholeList<Row>(path, listBody(filter, sortBy('id', 'DESC'), 1000, beside));
  const found = rows?.find((row) => String(row.id) === String(id));
  if (!found) throw new NoRecord();
  return found;
}
