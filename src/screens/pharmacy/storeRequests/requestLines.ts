import type { Choice } from '@/components/engines/filters/RecordFilter';
import { readNumber } from '@/core/records/numbers';
import { HttpClient } from '@/core/service/client';
import { criterion, dayRange, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { idsIn, rowsOf } from '../queries';

/** Stock that another store sends, on request or as a transfer. */
export interface StokOrderServisKabul {
  id: number;
  khGrupNo?: number | null;
  stokAdi?: string | null;
  /** What has been approved, and what was asked for. */
  miktar?: number | string | null;
  istemMiktar?: number | string | null;
  tarih?: string;
  birim?: { birimDonusum?: { olcuBirimi?: { adi?: string } } } | null;
  gonderenDepo?: string;
  istemGecenGun?: number;
  onay?: number;
  [detail: string]: unknown;
}

export interface RequestFilter {
  depo: Choice[];
  startDate: string;
  endDate: string;
  /** 0 not approved, 1 approved. */
  onay: number;
  KHGrupNoDurumu?: number;
  KHGrupNo: Choice[];
}

const days = ({ startDate, endDate }: RequestFilter) => dayRange('tarih', startDate, endDate, panel);
const sender = criterion('gonderenDepo', undefined, { type: 'String', ...panel });
const flag = (property: string, value: number) => criterion(property, value, { type: 'int', ...panel });

export const getDepoList = (text: string) =>
  rowsOf<Choice>(
    'system/list/stockWarehouse',
    listBody(
      [criterion('adi', `%${text}`, { index: 1, type: 'string', operator: 'LIKE', ...panel })],
      sortBy('id'),
      20,
      { filterMap: { parameterType: 'OR', params: [1] } },
    ),
  );

const NO_STORE = -1;

/** The numbers under which paperless hospitals keep together what moves together. */
export async function getKHGrupNo(filter: RequestFilter): Promise<Choice[]> {
  const ids = idsIn(filter.depo);
  const store =
    ids.length > 1
      ? criterion('depoId', ids, { operator: 'IN', ...panel })
      : criterion('depoId', ids[0] ?? NO_STORE, panel);
  const rows = await rowsOf<{ id: number }>('stock/list/stokOrderServisKabulDepoDepoKhGrupNoKayitList2', {
    filter: [
      ...days(filter),
      store,
      sender,
      flag('onayDurumu', filter.onay),
      ...(filter.KHGrupNoDurumu === 1 ? [flag('khGrupNoDurumu', 1)] : []),
      flag('khSelectListSecimiIcin', 1),
    ],
    page: 1,
    start: 0,
    limit: 250,
  });
  return rows.map(({ id }) => ({ id, adi: String(id) }));
}

/** The lines by their group number; those of one group stay in the service's order. */
export async function getStokList(filter: RequestFilter): Promise<StokOrderServisKabul[]> {
  const rows = await dataOf(
    HttpClient.Post<StokOrderServisKabul[] | null>(
      'stock/list/stokOrderServisKabulStokOrderServisKabulList',
      {
        filter: [
          ...days(filter),
          criterion('depoId', idsIn(filter.depo), { operator: 'IN', ...panel }),
          sender,
          flag('onayDurumu', filter.onay),
        ],
      },
    ),
  );
  if (!rows) throw new Error('The service sent no list');
  const groups = idsIn(filter.KHGrupNo);
  const state = filter.KHGrupNoDurumu;
  return rows
    .filter(({ khGrupNo }) => state === undefined || Boolean(khGrupNo) === (state === 1))
    .filter(({ khGrupNo }) => groups.length === 0 || groups.includes(Number(khGrupNo)))
    .sort((one, other) => Number(one.khGrupNo ?? 0) - Number(other.khGrupNo ?? 0));
}

/** Something else was approved than was asked for. */
export const isAmountChanged = ({ miktar, istemMiktar }: StokOrderServisKabul) =>
  Boolean(readNumber(miktar)) && readNumber(miktar) !== readNumber(istemMiktar);

const LONGEST_WAIT = 9;

export const isOverdue = ({ onay, istemGecenGun }: StokOrderServisKabul) =>
  onay === 0 && Number(istemGecenGun) > LONGEST_WAIT;

export const isApproved = ({ onay }: StokOrderServisKabul) => onay === 1;

/**
 * Whether the hospital works without paper. The service is asked each time; a 0 or an empty text says no, any other
 * value yes.
 */
export async function getStok115(): Promise<boolean> {
  const [parameter] =
    (await dataOf(HttpClient.Post<{ deger?: unknown }[] | null>('system/list/organisationParams/STOK115'))) ??
    [];
  return parameter !== undefined && Number(parameter.deger) !== 0;
}
