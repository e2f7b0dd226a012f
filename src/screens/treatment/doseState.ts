import { datePart, parseDate, timePart, today } from '@/core/records/dates';
import {
  doseName,
  isApplied,
  isApproved,
  type OwnMedicineDose,
  type PlannedDose,
} from '@/core/records/plannedDose';
import { ask } from '@/core/state/dialogs';

export type DoseState = 'applied' | 'stopped' | 'notApplied' | 'notApproved' | 'other';

/** The first that holds. Own medicines and directives need no approval to count as given or not. */
export function stateOf(dose: PlannedDose): DoseState {
  const order = dose.eorderPlan?.eorder;
  const approved = isApproved(dose);
  const needsNone = Boolean(order?.eorderKendiIlaclari?.id || order?.eorderTakipDirektif?.id);
  if (isApplied(dose) && (approved || needsNone)) return 'applied';
  if (approved && order?.durum === 2) return 'stopped';
  if (needsNone) return 'notApplied';
  if (!approved) return 'notApproved';
  return order?.durum === 1 && [2, null, undefined].includes(dose.uygulamaDurumu) ? 'notApplied' : 'other';
}

type Plan = Pick<PlannedDose, 'tarih' | 'planlananUygulamaSaati'>;

export const plannedTime = ({ tarih, planlananUygulamaSaati }: Plan) =>
  `${datePart(tarih)} ${timePart(planlananUygulamaSaati) || timePart(tarih)}`;

const nameOf = (dose: PlannedDose | OwnMedicineDose) => ('adi' in dose && dose.adi) || doseName(dose) || '-';

const HOUR = 3_600_000;

/**
 * Asks about doses that may be meant for another night: the list shows their hours without a day, and turns to the new one
 * at midnight. At a dose's usual hours there is nothing to ask.
 */
export function questionOfDay(doses: readonly (PlannedDose | OwnMedicineDose)[]): string | undefined {
  const lines = doses.flatMap((dose) => {
    const hours = (Number(parseDate(plannedTime(dose))) - Date.now()) / HOUR;
    const distance = `${Math.round(Math.abs(hours))} saat ${hours > 0 ? 'sonra' : 'önce'}`;
    // This evening's dose is due when tomorrow's first one is less than twelve hours away.
    const ahead = datePart(dose.tarih) === today() ? 12 : 2;
    return hours > ahead || hours < -20 ? `${nameOf(dose)}: ${plannedTime(dose)}, ${distance}.` : [];
  });
  return lines.length > 0 ? `${lines.join('\n')} Yine de devam edilsin mi?` : undefined;
}

export function askForDay(doses: readonly (PlannedDose | OwnMedicineDose)[], goOn: () => void) {
  const question = questionOfDay(doses);
  if (!question) return goOn();
  ask('Uyarı', question, [
    { text: 'Evet', onPress: goOn },
    { text: 'Hayır', type: 'Cancel' },
  ]);
}

/** What a dose is called beside its tick, and in the forms that are about it. */
export const titleOf = (dose: PlannedDose | OwnMedicineDose): string =>
  `${nameOf(dose)}, ${datePart(dose.tarih)} ${timePart(dose.planlananUygulamaSaati)}`;

/** Why a dose isn't given as planned: what somebody has written about it, each with its caption. */
export const notesOf = (dose: Pick<PlannedDose, 'id' | 'ertelemeNotu' | 'planlananSaatNotu'>) =>
  (
    [
      ['Erteleme:', dose.ertelemeNotu],
      ['Planlanan Saat Açıklama:', dose.planlananSaatNotu],
    ] as const
  ).filter(([, note]) => note);

export const needsCode = ({ stok }: Pick<PlannedDose, 'stok'>) => stok?.zorunluKarekod === 1;

/** Whether the buttons of the list can do anything with a dose. */
const isChoosable = (dose: PlannedDose) =>
  isApproved(dose) &&
  dose.eorderPlan?.eorder?.durum !== 2 &&
  ['applied', 'notApplied'].includes(stateOf(dose));

export interface Choice {
  ticked: PlannedDose[];
  /** Those of the ticked doses that haven't been given yet. */
  toApply: PlannedDose[];
}

/** The ticked doses, in the order of ticking, as the list shows them now: what has left it isn't chosen any more. */
export function choiceOf(ids: readonly number[], shown: readonly PlannedDose[]): Choice {
  const ticked = ids.flatMap((id) => shown.find((dose) => dose.id === id && isChoosable(dose)) ?? []);
  return { ticked, toApply: ticked.filter((dose) => stateOf(dose) !== 'applied') };
}

/** Doses that are given together agree in whether their packs' codes must be read. */
export function canTick(dose: PlannedDose, { toApply }: Choice): boolean {
  const [first] = toApply;
  if (!isChoosable(dose)) return false;
  return !first || (stateOf(dose) !== 'applied' && needsCode(dose) === needsCode(first));
}
