import { isApplied, type PlannedDose } from '@/core/records/plannedDose';
import { NoRecord, reading, Told } from '@/core/service/failures';
import { notice } from '@/core/state/dialogs';

export type NewestDose = Pick<PlannedDose, 'id' | 'uygulamaDurumu' | 'ertelemeNotu' | 'planlananSaatNotu'>;
export type ReadNewest = () => Promise<readonly NewestDose[] | undefined>;

/** The doses as they are now, with what a colleague has noted meanwhile. None of them may be gone. */
export async function sureDoses(doseIds: readonly number[], newest: ReadNewest) {
  const found = await reading(newest());
  const doses = doseIds.flatMap((id) => found?.find((dose) => dose.id === id) ?? []);
  if (doses.length < doseIds.length) throw new NoRecord();
  return doses;
}

/**
 * What a colleague has given meanwhile is neither taken back nor planned anew: it would be given a second time, or its
 * entry be written over. One that was planned anew isn't found at its hour, and may have been given, too.
 */
export async function refuseGiven(
  open: readonly { id: number; title: string }[],
  newest: ReadNewest,
): Promise<void> {
  if (open.length === 0) return;
  const doses = await sureDoses(
    open.map(({ id }) => id),
    newest,
  );
  const given = open.filter(({ id }) => doses.some((now) => now.id === id && isApplied(now)));
  if (given.length === 0) return;
  notice('Uyarı', `Bu arada uygulanmış:\n${given.map(({ title }) => title).join('\n')}`);
  throw new Told('A colleague has given the dose');
}
