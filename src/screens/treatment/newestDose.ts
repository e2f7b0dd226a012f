import { isApplied, isApproved, type PlannedDose } from '@/core/records/plannedDose';
import { NoRecord, reading, Told } from '@/core/service/failures';
import { notice } from '@/core/state/dialogs';

export type NewestDose = Pick<
  PlannedDose,
  'id' | 'uygulamaDurumu' | 'orderOnay' | 'ertelemeNotu' | 'planlananSaatNotu' | 'eorderPlan'
>;
export type ReadNewest = () => Promise<readonly NewestDose[] | undefined>;

type Titled = { id: number; title: string };

/** Ends the save, with a word on those that a colleague has changed meanwhile. */
function refuseChanged(doses: readonly Titled[], changed: readonly NewestDose[], how: string): void {
  const found = doses.filter(({ id }) => changed.some((now) => now.id === id));
  if (found.length === 0) return;
  notice('Uyarı', `Bu arada ${how}:\n${found.map(({ title }) => title).join('\n')}`);
  throw new Told('A colleague has changed the dose');
}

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
export async function refuseGiven(open: readonly Titled[], newest: ReadNewest): Promise<void> {
  if (open.length === 0) return;
  const doses = await sureDoses(
    open.map(({ id }) => id),
    newest,
  );
  refuseChanged(open, doses.filter(isApplied), 'uygulanmış');
}

/**
 * The service has allowed the doses when their form opened. Since then a colleague may have given them, a physician have
 * stopped the order or taken back its approval. One that isn't found at its hour may stand at another one, for which the
 * whole day is asked; without `ofDays` it goes on.
 */
export async function refuseOverruled(
  doses: readonly (Titled & Pick<PlannedDose, 'orderOnay'>)[],
  newest: ReadNewest,
  ofDays?: ReadNewest,
): Promise<void> {
  const ids = doses.map(({ id }) => id);
  const atHour = (await reading(newest())) ?? [];
  const areThere = ids.every((id) => atHour.some((dose) => dose.id === id));
  const found = ofDays && !areThere ? await sureDoses(ids, ofDays) : atHour;
  refuseChanged(doses, found.filter(isApplied), 'uygulanmış');
  refuseChanged(
    doses,
    found.filter(({ eorderPlan }) => eorderPlan?.eorder?.durum === 2),
    'durdurulmuş',
  );
  refuseChanged(
    doses.filter(isApproved),
    found.filter((dose) => !isApproved(dose)),
    'onayı kaldırılmış',
  );
}
