/*
 * Reads a patient's issued items in pages of 30, newest first. The referral is always a criterion,
 * and the filter adds its own behind it. A change of either starts the question anew.
 */
import { useMissingPatient } from '@/components/engines/records/usePatientLoad';
import { criterion, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { listPage, usePages } from '@/core/service/usePages';
import { numbered } from '../queries';

/** Something that a store has issued to a patient. */
export interface ExitRecord {
  id: number;
  stok?: { adi?: string; kodu?: string; turu?: number };
  miktar?: number | null;
  depo?: { adi?: string };
  tarih?: string;
  odemeTuru?: number | null;
  barkodNo?: string | null;
}

/**
 * A day is always there; an empty store name and an undefined kind ask for nothing.
 */
export interface ExitFilter {
  tarih: string;
  depoAdi: string;
  stokTuru?: number;
}

const PAGE_SIZE = 30;

/**
 * Leaves `false` in the place of a criterion that isn't wanted. The kind is tested against
 * undefined, so a kind numbered 0 still counts.
 */
const criteriaOf = ({ tarih, depoAdi, stokTuru }: ExitFilter) => [
  depoAdi !== '' && criterion('depo.adi', `%${depoAdi}`, { type: 'String', operator: 'LIKE', ...panel }),
  stokTuru !== undefined &&
    criterion('stok.turu', stokTuru, { isEnum: true, type: `${ZUVIK_ENUM}StokTuru`, ...panel }),
  criterion('tarih', `${tarih} 00:00:00`, { type: 'date', ...panel }),
];

/** What a unit has used for its patient, newest first. */
export function useExitRecords(referralId: number | undefined, filter: ExitFilter | undefined) {
  // Without a referral the paging isn't ready, so no request goes out with an undefined id.
  const records = usePages(
    (page) =>
      listPage<ExitRecord>(
        'stock/list/patientExitRecords',
        listBody(
          numbered([criterion('birimSevk.id', referralId, panel), ...(filter ? criteriaOf(filter) : [])]),
          sortBy('tarih', 'DESC'),
          PAGE_SIZE,
        ),
        page,
      ),
    [referralId, filter],
    { ready: referralId !== undefined, keepsRows: true },
  );
  // Spread last, so what it says about a missing patient wins over fields of the same name from
  // the paging.
  return { ...records, ...useMissingPatient(referralId === undefined) };
}
