import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { PatientState } from '@/core/state/patientState';

/** A store as the user picks it (`id`, `adi`), or as the service names it for a unit (`depoId`, `depoAdi`). */
export interface Store {
  id?: number;
  adi?: string;
  depoId?: number;
  depoAdi?: string;
  /** Ids of the stores defined for the unit, separated by commas. */
  birimeTanimliDepoIdleri?: string;
}

export const storeName = (store: Store | null | undefined) => store?.depoAdi || store?.adi || '';

/** 0 is no store. */
export const storeId = (store: Store | null | undefined) => store?.depoId || store?.id || undefined;

export const NO_STORE = 'Depo bulunamadı.';

const SERVICE_STORE = 4;
const ACTIVE = 1;

/** The store that serves a unit; null where none does. */
export const getDepoInfo = async (unitId: number, whichStock: 'ServisDepo' | 'AnaDepo', eOrderYeri = 2) =>
  (await dataOf(
    HttpClient.Post<Store | undefined>(servicePath`stock/get/requestedOrderStockCounts/${unitId}`, {
      stokDepoTuru: SERVICE_STORE,
      depoHareketTuru: 1,
      durum: ACTIVE,
      eOrderYeri,
      whichStock,
    }),
  )) ?? null;

const code = (property: string, value: number, type: string, index: number) =>
  criterion(property, value, { index, ...panel, type: ZUVIK_ENUM + type, isEnum: true });

export const loadServiceStores = () =>
  dataOf(
    HttpClient.Post<Store[] | null>(
      'system/list/stockStorageUnauthorized',
      listBody(
        [
          code('depoTuru', SERVICE_STORE, 'StokDepoTuru', 1),
          code('depoHareketTuru', 1, 'StokDepoHareketTuru', 2),
        ],
        sortBy('id'),
        500,
        { filterMap: {} },
      ),
    ),
  );

/** The unit that the open patient lies in or is examined in. */
export const unitOf = ({ clinicRecord, polyclinicRecord: examination }: PatientState): number | undefined =>
  (
    clinicRecord.klinik?.birimSevk?.birim ??
    examination?.yatisInfo?.birim ??
    examination?.gunubirlikInfo?.birim ??
    examination?.birimSevk?.birim
  )?.id;
