import { NoRecord } from './failures';
import { dataOf } from './useLoad';

/** The member of an answer's `data` that is the record, or another way to it. */
export type RecordPart<T> = keyof T | ((data: T) => object | undefined);

export const hasId = (record: unknown) => ((record as { id?: unknown } | undefined)?.id ?? '') !== '';

/**
 * Every read before an update or an edit form: the answer's `data`, if it is the record with its id, or holds that as
 * its `part`. Without it a load fails and a save ends with a word to the user, so that a record which somebody has
 * deleted meanwhile is neither written over nor made anew.
 */
export async function recordOf<T>(
  answer: Promise<{ data: { data: T } }>,
  part: RecordPart<NonNullable<T>> = (data) => data,
): Promise<NonNullable<T>> {
  const data = await dataOf(answer);
  if (!data || !hasId(typeof part === 'function' ? part(data) : data[part])) throw new NoRecord();
  return data;
}
