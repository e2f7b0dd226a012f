import { isApplied, isApproved, type PlannedDose } from '@/core/records/plannedDose';
import { NoRecord, reading, Told } from '@/core/service/failures';
import { notice } from '@/core/state/dialogs';

export type NewestDose = Pick<
  PlannedDose,
  'id' | 'tarih' | 'uygulamaDurumu' | 'orderOnay' | 'ertelemeNotu' | 'planlananSaatNotu' | 'eorderPlan'
>;
export type ReadNewest = () => Promise<readonly NewestDose[] | undefined>;

type Titled = { id: number; title: string };
/** A dose as it stands on the screen. */
type Shown = Titled & Pick<PlannedDose, 'tarih' | 'orderOnay' | 'ertelemeNotu'>;

/** Ends the save, with a word on those that a colleague has changed meanwhile, and on what was entered. */
function refuseChanged<Dose extends Titled>(
  doses: readonly Dose[],
  newest: readonly NewestDose[],
  how: string,
  isChanged: (now: NewestDose, shown: Dose) => boolean,
): void {
  const changed = doses.filter((dose) => newest.some((now) => now.id === dose.id && isChanged(now, dose)));
  if (changed.length === 0) return;
  const titles = changed.map(({ title }) => title).join('\n');
  const rest = changed.length < doses.length ? 'Diğerleri de kaydedilmedi.' : 'Girişiniz kaydedilmedi.';
  notice('Uyarı', `Bu arada ${how}:\n${titles}\n\n${rest}`);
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
export async function refuseGiven(open: readonly Titled[], newest: ReadNewest): Promise<NewestDose[]> {
  if (open.length === 0) return [];
  const doses = await sureDoses(
    open.map(({ id }) => id),
    newest,
  );
  refuseChanged(open, doses, 'uygulanmış', isApplied);
  return doses;
}

/**
 * What a colleague has postponed since it was shown, or `told` of at an earlier press. Whoever plans a dose anew may write
 * this note, too.
 */
export const refusePostponed = (
  doses: readonly Shown[],
  newest: readonly NewestDose[],
  told: readonly NewestDose[],
) =>
  refuseChanged(
    doses,
    newest,
    'ertelenmiş',
    ({ id, tarih, ertelemeNotu }, shown) =>
      Boolean(ertelemeNotu) &&
      // Own medicines may be shown without it.
      'ertelemeNotu' in shown &&
      tarih === shown.tarih &&
      [shown, ...told].every((dose) => dose.id !== id || dose.ertelemeNotu !== ertelemeNotu),
  );

/**
 * The service has allowed the doses when their form opened. Since then a colleague may have given them, a physician have
 * stopped the order or taken back its approval. One that isn't found at its hour may stand at another one, for which the
 * whole day is asked; without `ofDays` it goes on.
 */
export async function refuseOverruled(
  doses: readonly Shown[],
  newest: ReadNewest,
  ofDays?: ReadNewest,
): Promise<readonly NewestDose[]> {
  const ids = doses.map(({ id }) => id);
  const atHour = (await reading(newest())) ?? [];
  const areThere = ids.every((id) => atHour.some((dose) => dose.id === id));
  const found = ofDays && !areThere ? await sureDoses(ids, ofDays) : atHour;
  refuseChanged(doses, found, 'uygulanmış', isApplied);
  refuseChanged(doses, found, 'durdurulmuş', ({ eorderPlan }) => eorderPlan?.eorder?.durum === 2);
  refuseChanged(doses, found, 'onayı kaldırılmış', (now, shown) => isApproved(shown) && !isApproved(now));
  return found;
}
