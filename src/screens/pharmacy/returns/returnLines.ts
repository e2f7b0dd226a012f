import { parseDate } from '@/core/records/dates';
import type { Inpatient, UnitReferral } from '@/core/records/patient';
import type { Unit } from '@/core/records/person';
import { isApplied } from '@/core/records/plannedDose';
import { criterion, panel } from '@/core/service/query';
import { wholeList } from '@/core/service/wholeList';
import type { Bag } from '@/core/treatment/bagCode';

/** One planned dose of a bag, and how far its way back to the pharmacy is. */
export interface ReturnLine {
  id: number;
  stok?: { adi?: string; barkodNo?: string | number | null } | null;
  miktar?: number | string | null;
  planlananUygulamaSaati?: string | null;
  uygulamaDurumu?: number;
  eorderPlan?: {
    depo?: { adi?: string } | null;
    eorder?: {
      doz?: string | null;
      birimSevk?: UnitReferral & { klinik?: Inpatient & { yatak?: { oda?: { birim?: Unit } } } };
    } | null;
  } | null;
  /** Set once the drug has been scanned for its return. */
  eOrderIadeDogrulayanKullanici?: string | null;
  orderIadeDogrulamaEtar?: string | null;
  /** A state of the list `StokOrderIadeDurum`. */
  orderIade?: number | null;
  /** A reason of the list `StokOrderIadeNeden`; above 0 once the return is recorded. */
  orderIadeNeden?: number | null;
  orderIadeAciklama?: string | null;
  orderIadeTarih?: string | null;
  orderIadeRedNedeni?: { adi?: string } | null;
  eOrderIadeOnayKullanici?: string | null;
  orderIadeOnayTarih?: string | null;
}

export const isVerified = (line: ReturnLine) => Boolean(line.eOrderIadeDogrulayanKullanici);

/** Scanned, and not on its way back already. */
export const canBeReturned = (line: ReturnLine | undefined) =>
  line !== undefined && isVerified(line) && !(Number(line.orderIadeNeden) > 0);

/**
 * Of several doses of one drug the one that goes back: one whose hour is over, else the latest, for the patient still needs
 * the others first. One that was given stays, as long as another wasn't.
 */
export function leftOver(lines: readonly ReturnLine[]): ReturnLine | undefined {
  const momentOf = (line: ReturnLine) => parseDate(line.planlananUygulamaSaati)?.getTime() ?? Infinity;
  const byId = [...lines].sort((one, other) => one.id - other.id);
  const open = byId.filter((line) => !isApplied(line));
  return (
    open.find((line) => momentOf(line) < Date.now()) ??
    open.sort((one, other) => momentOf(other) - momentOf(one))[0] ??
    byId[0]
  );
}

export const loadReturnLines = ({ process, group }: Bag) =>
  wholeList<ReturnLine>('stock/list/eOrderHastaIade', {
    filter: [
      criterion('zuvikTedaviUygulamaEkranindan', true, {
        index: 1,
        type: 'boolean',
        ...panel,
      }),
      criterion('islemKodu', process, { index: 2 }),
      criterion('orderGrupNo', group),
    ],
    limit: 50,
  });
