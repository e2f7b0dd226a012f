/*
 * Turns the filter of an order list into the criteria that the service is asked with.
 * `startFilter` gives the state that the list opens with, `orderQuery` builds the request body
 * from a filter, and `getList` hands that body to `wholeList`. `isFiltered` compares whole bodies
 * instead of fields, so a criterion added to `orderQuery` counts there without further work.
 */
import { today } from '@/core/records/dates';
import { readNumber } from '@/core/records/numbers';
import type { Order } from '@/core/records/order';
import {
  CORE_ENUM,
  criterion,
  dayRange,
  type FilterItem,
  listBody,
  panel,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { wholeList } from '@/core/service/wholeList';

/** How the chosen days narrow the list. */
export const dateKinds = [
  { id: 1, adi: 'Seçilen Tarihi İçeren' },
  { id: 2, adi: 'Başlangıç Tarih Aralığında' },
  { id: 3, adi: 'Bitiş Tarih Aralığında' },
];

/** Days are "DD.MM.YYYY"; what is not set narrows nothing. */
export interface OrderFilter {
  /**
   * An `id` of `dateKinds`. Kind 1 reads `tarih` alone, the others read `ilkTarih` and `sonTarih`.
   */
  tarihTuru: number;
  tarih: string;
  ilkTarih: string;
  sonTarih: string;
  orderTuru?: number;
  stokTuru?: number;
  durum?: number;
  luzumHalinde?: number;
  sozelOrder?: number;
  karisimOrder?: number;
  /**
   * Text as typed: empty adds no criterion, and text that gives no number is sent as null.
   */
  karisimNumarasi: string;
  /** 1 lists the orders of all the patient's referrals. */
  hastaninTumOrderlariListelensin?: number;
}

export const startFilter = (): OrderFilter => ({
  tarihTuru: 1,
  tarih: today(),
  ilkTarih: today(),
  sonTarih: today(),
  karisimNumarasi: '',
  hastaninTumOrderlariListelensin: 0,
});

/**
 * Only undefined leaves the criterion out. 0 is a code like the others, so a test for truthiness
 * would lose `durum` 0.
 */
const code = (property: string, value: number | undefined, type: string) =>
  value === undefined ? [] : [criterion(property, value, { type, isEnum: true })];

/** The service takes all three dates for every kind, and today where the kind uses no chosen day. */
function dateCriteria({ tarihTuru, tarih, ilkTarih, sonTarih }: OrderFilter): FilterItem[] {
  const day = (text: string) => criterion('tarih', `${text} 00:00:00`, { type: 'date' });
  if (tarihTuru === 1) {
    // The chosen day goes out as `tarih` only, while both bounds stay on today: the lower one for
    // the start, the upper one for the end.
    const [start] = dayRange('e.baslangicTarihi', today(), today());
    const [, end] = dayRange('e.bitisTarihi', today(), today());
    return [day(tarih), start!, end!];
  }
  const property = tarihTuru === 2 ? 'e.baslangicTarihi' : 'e.bitisTarihi';
  return [day(today()), ...dayRange(property, ilkTarih, sonTarih)];
}

export function orderQuery(referralId: number, step: number, filter: OrderFilter) {
  const criteria = [
    criterion('birimSevk.id', referralId),
    criterion('tarihTuru', filter.tarihTuru, { type: 'String', isEnum: false }),
    criterion('yeri', step === 1 ? 2 : 1, { type: `${ZUVIK_ENUM}EOrderYeri`, isEnum: true }),
    ...dateCriteria(filter),
    ...code('turu', filter.orderTuru, `${ZUVIK_ENUM}EOrderTuru`),
    ...code('st.turu', filter.stokTuru, `${ZUVIK_ENUM}StokTuru`),
    ...code('durum', filter.durum, `${ZUVIK_ENUM}EOrderDurum`),
    ...code('luzumHalinde', filter.luzumHalinde, `${CORE_ENUM}EvetHayir`),
    ...code('sozelOrder', filter.sozelOrder, `${CORE_ENUM}EvetHayir`),
    ...code('karisimOrder', filter.karisimOrder, `${CORE_ENUM}EvetHayir`),
    ...(filter.karisimNumarasi
      ? [criterion('karisimNo', readNumber(filter.karisimNumarasi) ?? null, { type: 'int' })]
      : []),
    ...code(
      'hastaninTumOrderlariListelensin',
      filter.hastaninTumOrderlariListelensin,
      `${CORE_ENUM}EvetHayir`,
    ),
  ];
  // Numbered after the unset criteria have dropped out, so the indexes run from 1 without a gap.
  // `index` comes last to win over one from the spreads.
  const numbered = criteria.map((entry, index) => ({
    ...entry,
    ...panel,
    index: index + 1,
  }));
  return listBody(numbered, sortBy('id'), 250);
}

/** Whether the list asks for anything else than it opens with. */
export const isFiltered = (filter: OrderFilter) =>
  JSON.stringify(orderQuery(0, 1, filter)) !== JSON.stringify(orderQuery(0, 1, startFilter()));

export const getList = (referralId: number, step: number, filter: OrderFilter) =>
  wholeList<Order>('stock/list/eorderRecords', orderQuery(referralId, step, filter));

/** What the list opens with, whatever it has been narrowed to. */
export const ordersOfToday = async (referralId: number, step: number) =>
  (await getList(referralId, step, startFilter())) ?? [];
