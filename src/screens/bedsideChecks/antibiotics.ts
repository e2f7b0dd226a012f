/*
 * Builds the two queries behind the approval of restricted antibiotics: one row per hit for the
 * patient list, then the order lines of one referral. Both take a period and a state, turn them
 * into numbered filter criteria and read the rows through the same list helper. The second also
 * narrows by antibiotic type and by the referral's id.
 */
import type { Inpatient, UnitReferral } from '@/core/records/patient';
import type { EnumItem, Identity } from '@/core/records/person';
import type { DoseOrder } from '@/core/records/plannedDose';
import { criterion, type FilterItem, panel, ZUVIK_ENUM } from '@/core/service/query';
import { wholeList } from '@/core/service/wholeList';

/** How far the approval of a restricted antibiotic is: `StokOrderDurum`. */
export const approvalStates = [
  { id: '0', adi: 'Onaylanmamış' },
  { id: '1', adi: 'Onaylı' },
  { id: '2', adi: 'Red' },
  { id: '3', adi: 'Onay İptal Edilmiş' },
  { id: '4', adi: 'İstemi yapılmamış hasta orderları' },
  { id: '5', adi: 'Revize Edilmiş' },
];

/**
 * Numbers, while the ids in `approvalStates` are strings: a strict comparison between the two
 * needs a conversion first.
 */
export const WAITING = 0;
export const APPROVED = 1;

/** `StokIlacAntibiyotikTuru` */
const RESTRICTED = [3, 4, 8];

type Referral = UnitReferral & { klinik?: Inpatient & { yatak?: { oda?: { birim?: EnumItem } } } };

/**
 * `durum` is left out of the base type so that it can be declared anew as an enum item.
 */
interface Order extends Omit<DoseOrder, 'durum'> {
  birimSevk?: Referral;
  stok?: { adi?: string; ilacAntibiyotikTuru?: number };
  durum?: EnumItem;
  bitisTarihi?: string;
}

export interface EhuPatientRow {
  eorderPlan?: { eorder?: Order };
  nutrisyonSonucuYetiskin?: string | number | null;
  nutrisyonSonucuCocuk?: string | number | null;
}

/** One order line that the infectious-disease specialist decides on. */
export interface EhuApprovalRecord {
  id: number;
  ehuOnay?: EnumItem;
  eorderPlan?: { tarih?: string; eorder?: Order };
  eorderTarih?: string;
  bitisTarihi?: string;
  onayTarihi?: string;
  onayKullanici?: { kimlik?: Identity };
  iptalAciklama?: string;
  redAciklama?: string;
  ehuAciklama?: string;
}

/** A period and the state that the lines have in it. */
export interface EhuListFilter {
  start: string;
  end: string;
  onay: string | number;
}

/** What the lines of one patient are opened with. */
export interface EhuDetailParams {
  birimSevkId: number;
  hastaGelisId: number;
  startDate: string;
  endDate: string;
  onay: string;
}

const list = <Row>(path: string, filter: FilterItem[]) => wholeList<Row>(path, { filter, limit: 100 });

/**
 * Both ends are inclusive. `extras` is spread last, so it can override the panel defaults as well
 * as add to them.
 */
const period = (start: string, end: string, extras: Partial<FilterItem> = {}) => [
  criterion('eorderPlan.tarih', start, { ...panel, index: 1, type: 'date', operator: '>=', ...extras }),
  criterion('eorderPlan.tarih', end, { ...panel, index: 2, type: 'date', operator: '<=', ...extras }),
];

/**
 * `index` stays 3 wherever the criterion stands in the array; the period holds 1 and 2, so a
 * further criterion needs a number of its own.
 */
const inState = (onay: string | number) =>
  criterion('ehuOnay', onay, {
    ...panel,
    index: 3,
    type: `${ZUVIK_ENUM}StokOrderDurum`,
    isEnum: true,
    active: true,
  });

export const getData = ({ start, end, onay }: EhuListFilter) =>
  list<EhuPatientRow>('stock/list/ehuPatients', [inState(onay), ...period(start, end, { active: true })]);

/**
 * Only lines whose antibiotic type is 3, 4 or 8 are asked for.
 */
export const getMedicineList = ({ birimSevkId, startDate, endDate, onay }: EhuDetailParams) =>
  list<EhuApprovalRecord>('stock/list/ehuPatientDetails', [
    ...period(startDate, endDate),
    inState(onay),
    criterion('eorderPlan.eorder.stok.ilacAntibiyotikTuru', RESTRICTED, {
      ...panel,
      index: 4,
      operator: 'IN',
      type: `${ZUVIK_ENUM}StokIlacAntibiyotikTuru`,
      isEnum: true,
    }),
    criterion('eorderPlan.eorder.birimSevk.id', birimSevkId, { ...panel, index: 5 }),
  ]);
