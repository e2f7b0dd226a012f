import type { PlannedDose } from '@/core/records/plannedDose';
import { CORE_ENUM, criterion, type FilterItem, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { listPage, type Page } from '@/core/service/usePages';

/** The doses of one order in the period. The fields beside them stand for the whole order. */
export interface PlannedDoseGroup extends Pick<PlannedDose, 'stok' | 'orderOnay' | 'eorderPlan'> {
  statu?: { alarm?: unknown } | null;
  childs?: PlannedDose[] | null;
}

interface ChoiceLine {
  header: string;
  list: 'EOrderTuru' | 'StokTuru' | 'EOrderDurum' | 'EOrderUygulamaDurumu' | 'StokOrderDurum' | 'EvetHayir';
  property: string;
  isEnum?: FilterItem['isEnum'];
}

/** What the list can be narrowed by beside its period, each by an entry of a code list. */
export const choiceLines = {
  eOrderTuru: { header: 'OrderType', list: 'EOrderTuru', property: 'eorderPlan.eorder.turu' },
  stokTuru: { header: 'StockType', list: 'StokTuru', property: 'eorderPlan.eorder.stok.turu' },
  eOrderDurum: { header: 'Status', list: 'EOrderDurum', property: 'eorderPlan.eorder.durum' },
  eOrderUygulamaDurumu: {
    header: 'ApplicationStatus',
    list: 'EOrderUygulamaDurumu',
    property: 'uygulamaDurumu',
    isEnum: 'true',
  },
  stokOrderDurum: { header: 'OrderAcceptType', list: 'StokOrderDurum', property: 'orderOnay' },
  evetHayir: { header: 'MandatoryQr', list: 'EvetHayir', property: 'stok.zorunluKarekod' },
  ertelemeNotu: { header: 'Erteleme Durumu', list: 'EvetHayir', property: 'ertelemeNotu' },
} satisfies Record<string, ChoiceLine>;

export type ChoiceKey = keyof typeof choiceLines;
export const choiceKeys = Object.keys(choiceLines) as ChoiceKey[];

export type PracticeFilter = { start: string; end: string } & { [key in ChoiceKey]?: number };

/** The service gets them in another order than the sheet shows. */
const sentKeys = new Set<ChoiceKey>(['eOrderTuru', 'eOrderDurum', ...choiceKeys]);

const PAGE = 200;

export async function getData(
  referralId: number | undefined,
  filter: PracticeFilter,
  page: number,
): Promise<Page<PlannedDoseGroup>> {
  const choices = [...sentKeys].flatMap((key) => {
    const { list, property, isEnum = true }: ChoiceLine = choiceLines[key];
    const type = `${list === 'EvetHayir' ? CORE_ENUM : ZUVIK_ENUM}${list}`;
    return filter[key] === undefined ? [] : criterion(property, filter[key], { ...panel, type, isEnum });
  });
  const found = await listPage<PlannedDoseGroup>(
    'stock/list/eorderPracticesSorted',
    {
      filter: [
        criterion('eorderPlan.eorder.birimSevk.id', referralId, panel),
        criterion('tarih', filter.start, { ...panel, type: 'date', operator: '>=' }),
        criterion('tarih', filter.end, { ...panel, type: 'date', operator: '<=' }),
        ...choices,
      ],
      sort: [...sortBy('planlananUygulamaSaati'), ...sortBy('eorderPlan.eorder.turu')],
      limit: PAGE,
    },
    page,
  );
  // A page can be full of orders or of their single doses.
  const doses = found.rows.flatMap(({ childs }) => childs ?? []);
  return { ...found, next: found.next ?? (doses.length < PAGE ? undefined : page + 1) };
}

/**
 * The doses as they are now, whatever the list on view is narrowed to. They are asked for by their whole minutes: the
 * service may keep fractions of a second that it doesn't send. With `wholeDays` come all others of their days, too.
 */
export async function newestDoses(
  referralId: number | undefined,
  doses: readonly Pick<PlannedDose, 'tarih'>[],
  wholeDays = false,
): Promise<PlannedDose[]> {
  const { length } = wholeDays ? 'DD.MM.YYYY' : 'DD.MM.YYYY HH:mm';
  const [first, last] = wholeDays ? [' 00:00:00', ' 23:59:59'] : [':00', ':59'];
  const periods = [...new Set(doses.map(({ tarih = '' }) => tarih.slice(0, length)))];
  const pages = await Promise.all(
    periods.map((period) => getData(referralId, { start: period + first, end: period + last }, 1)),
  );
  return pages.flatMap(({ rows }) => rows.flatMap(({ childs }) => childs ?? []));
}
