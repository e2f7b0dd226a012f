import type { Choice } from '@/components/engines/filters/RecordFilter';
import { today } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import {
  criterion,
  dayRange,
  type FilterItem,
  listBody,
  panel,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { allRowsOf, among, idsIn, numbered, rowsOf } from '../queries';

/** The two ends of a delivery: the store that prepares it, and the ward that receives it. */
export const Side = { pharmacy: 0, clinic: 1 } as const;
export type Side = (typeof Side)[keyof typeof Side];

/** The drugs that one store delivers to one ward as one order group, with the steps of their way. */
export interface OrderGroupDelivery {
  id: number;
  yatakBirimAdi?: string;
  orderGrupNoAdi?: string;
  orderGrupNoTarih?: string;
  depoId?: number;
  kasaHazir?: boolean | number;
  kasaHazirZamani?: string;
  kasaHazirYapan?: string;
  eczaciHazirladiZamani?: string;
  eczaciHazirladiYapan?: string;
  porterCagrilmaETar?: string;
  porterCagrilmaYapan?: string;
  porterAlmaETar?: string;
  porterAlmaYapan?: string;
  klinikAlmaZamani?: string;
  klinikAlmaYapan?: string;
  topluKlinikAlmaZamani?: string;
  topluKlinikAlmaYapan?: string;
}

/** One stock item of the chosen groups. */
export interface BulkDeliveryLine {
  id: number;
  stokAdi?: string;
  stokKodu?: string;
  barkodNo?: string;
  birimAdi?: string;
  miktar?: number;
  depoRaf?: string;
  depoYerRafSira?: string;
  /** The service's own name for the line when it is taken off its shelf or put back. */
  grupStokBilgisi?: string | number;
  raftanIndirilenMiktar?: number;
  torbayaGirmeyecek?: boolean;
  sogukZincir?: boolean;
}

export interface DeliveryFilter {
  /** "DD.MM.YYYY" */
  tarih: string;
  birim: Choice[];
  yatakBirim: Choice[];
  /** One at most; wards don't choose it. */
  depo: Choice[];
  grupNo: Choice[];
}

export const todaysGroups = (): DeliveryFilter => ({
  tarih: today(),
  birim: [],
  yatakBirim: [],
  depo: [],
  grupNo: [],
});

export const openedAt = (side: Side, extras: Partial<FilterItem> = {}) =>
  criterion('ekraninAcildigiYer', side, {
    type: `${ZUVIK_ENUM}OrderTeslimSurecleriEkraniAcildigiYer`,
    isEnum: true,
    ...extras,
  });

export const ofGroups = (ids: readonly number[]) =>
  criterion('idStr', ids, { index: 2, type: 'String', operator: 'IN', ...panel });

export async function loadGroups(side: Side, filter: DeliveryFilter): Promise<OrderGroupDelivery[]> {
  const rows = await allRowsOf<OrderGroupDelivery>(
    'stock/list/orderStockGroupNoDeliveries',
    listBody(
      numbered([
        criterion('tarih', `${filter.tarih} 00:00:00`, { type: 'date', ...panel }),
        among('birimId', idsIn(filter.birim)),
        among('yatakBirimId', idsIn(filter.yatakBirim)),
        side === Side.pharmacy && criterion('depoId', filter.depo[0]?.id ?? null, panel),
        among('orderGrupNumaralari', idsIn(filter.grupNo)),
        openedAt(side, panel),
      ]),
      sortBy('id'),
      100,
    ),
  );
  // The service may name a group more than once.
  return rows.filter((row, at) => rows.findIndex(({ id }) => id === row.id) === at);
}

interface OrderGroupNumber {
  id: number;
  aciklama?: string;
}

/** The order groups of a day, of one store or of all. */
export async function getGrupNoList(day: string, storeId?: number): Promise<Choice[]> {
  const extras = { isEnum: false, ...panel };
  const rows = await rowsOf<OrderGroupNumber>(
    'stock/list/orderStockGroupNo',
    listBody(
      numbered([
        ...dayRange('etar', day, day, extras),
        criterion('depoSecmedenDevamEdebilir', true, { type: 'Boolean', ...extras }),
        storeId !== undefined && criterion('depo.id', storeId, extras),
      ]),
      sortBy('etar', 'DESC'),
      1000,
    ),
  );
  return rows.map(({ id, aciklama }) => ({ id, adi: `${id} ${aciklama ?? ''}` }));
}

interface DeliveryStepUpdate {
  /** 1 prepared by the pharmacist, 4 received bag by bag, 5 received in bulk. */
  islemTuru: 1 | 4 | 5;
  /** "DD.MM.YYYY HH:mm:ss" */
  tarih: string;
  islemYapilacakKayitlarList: readonly number[];
  /** Who confirmed the step, where it has to be confirmed. */
  kullaniciAdi: string;
}

export const recordStep = (step: DeliveryStepUpdate) =>
  HttpClient.Post('stock/update/eOrderDeliveryDate', step);
