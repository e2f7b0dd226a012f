import { parseDate } from './dates';
import type { Inpatient, UnitReferral } from './patient';
import type { AuditFields, Identity } from './person';

/** Who gave or verified a dose. */
interface DoseUser {
  id?: number;
  kimlik?: Identity;
}

interface DoseDrug {
  id?: number;
  adi?: string;
  /** Printed on the pack. */
  barkodNo?: string | number;
  /** 1: the data-matrix code of each pack must be read before the dose is given. */
  zorunluKarekod?: number;
}

interface Named {
  id?: number;
  adi?: string;
}

/** The order that a dose belongs to. */
export interface DoseOrder {
  turu?: number;
  /** 1 planned, 2 stopped. */
  durum?: number;
  /** A count and an amount joined by "x". */
  doz?: string;
  miktar?: number | string;
  aciklama?: string;
  luzumHalinde?: number;
  ilacKullanimSekli?: number;
  baslangicTarihi?: string;
  eorderKendiIlaclari?: Named;
  eorderTakipDirektif?: Named;
  birimSevk?: UnitReferral;
}

/** One planned dose of an electronic order. */
export interface PlannedDose extends AuditFields {
  id: number;
  tarih?: string;
  planlananUygulamaSaati?: string;
  uygulamaSaati?: string;
  /** 1 given; 2 or nothing not given. */
  uygulamaDurumu?: number;
  /** 1 approved. */
  orderOnay?: number;
  orderNo?: string;
  muadilVerilmeNeden?: string;
  ertelemeNotu?: string;
  planlananSaatNotu?: string;
  stok?: DoseDrug;
  eorderPlan?: { eorder?: DoseOrder };
  uygulayanKullanici?: DoseUser;
  hemsireDogrulamaEkul?: DoseUser;
  hemsireDogrulamaEtar?: string;
}

/** A planned dose of a medicine that the patient has brought along. */
export interface OwnMedicineDose {
  id: number;
  adi?: string;
  ilacBarkodNo?: string | number;
  durum?: number;
  doz?: string;
  miktar?: number | string;
  /** Above 0: verified. */
  dogrulamaDurumu?: number;
  dogrulayanKullanici?: string;
  dogrulamaTarihi?: string;
  uygulamaDurumu?: number;
  uygulayanKullanici?: string;
  baslangicTarihi?: string;
  ilacKullanimSekli?: number;
  tarih?: string;
  planlananUygulamaSaati?: string;
  orderOnay?: number;
  stok?: DoseDrug;
  eorderPlan?: { eorder?: DoseOrder };
}

/** Whose treatment a process number opens. */
export interface TreatmentRecord {
  id?: number;
  hastaTani?: string;
  hastaBirimSevk?: UnitReferral & { klinik?: Inpatient };
}

/** What has been done with a dose: nothing, its drug was compared at the bedside, it was given. */
export type Progress = 'open' | 'verified' | 'applied';

export const isApproved = ({ orderOnay }: Pick<PlannedDose, 'orderOnay'>) => orderOnay === 1;
export const isApplied = ({ uygulamaDurumu }: Pick<PlannedDose, 'uygulamaDurumu'>) => uygulamaDurumu === 1;

export const isVerified = (dose: PlannedDose) => Number(dose.hemsireDogrulamaEkul?.id) > 0;

export function progressOf(dose: PlannedDose): Progress {
  const verified = isVerified(dose);
  if (isApplied(dose) || (verified && dose.uygulayanKullanici?.kimlik?.adiSoyadi)) return 'applied';
  return verified ? 'verified' : 'open';
}

export function ownProgressOf(dose: OwnMedicineDose): Progress {
  if (isApplied(dose)) return 'applied';
  return isOwnVerified(dose) ? 'verified' : 'open';
}

export const isOwnVerified = ({ dogrulamaDurumu }: OwnMedicineDose) => Number(dogrulamaDurumu) > 0;

export const doseName = ({ stok, eorderPlan }: Pick<PlannedDose, 'stok' | 'eorderPlan'>): string =>
  stok?.adi ||
  eorderPlan?.eorder?.eorderKendiIlaclari?.adi ||
  eorderPlan?.eorder?.eorderTakipDirektif?.adi ||
  '';

const SOON = 3_600_000;

/**
 * Of several doses of what was read, the one that is given now: that whose hour is nearest, up to an hour ahead. Nurses are
 * late more often than early, so the way to an hour that is still to come counts double. Where none is due, it is the first.
 */
export function dueDose<Dose>(
  doses: readonly Dose[],
  plannedTime: (dose: Dose) => string | null | undefined,
): Dose | undefined {
  const momentOf = (dose: Dose) => parseDate(plannedTime(dose))?.getTime() ?? Infinity;
  const now = Date.now();
  const due = doses.filter((dose) => momentOf(dose) <= now + SOON);
  const wayTo = (dose: Dose) => Math.max(now - momentOf(dose), 2 * (momentOf(dose) - now));
  return due.sort((one, other) => wayTo(one) - wayTo(other))[0] ?? doses[0];
}
