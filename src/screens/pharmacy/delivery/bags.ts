import { criterion, panel, sortBy } from '@/core/service/query';
import { allRowsOf, idsIn } from '../queries';
import { type BulkDeliveryLine, type OrderGroupDelivery, ofGroups, openedAt, Side } from './orderGroups';

/** One drug of one patient, with the bag that it comes in. */
export interface OrderDeliveryDetailLine {
  posetBarkodu?: string;
  /** Names the bag: group, ward and crate. */
  gurupBilgisi?: string;
  hastaAdiSoyadi?: string;
  stokAdi?: string;
  stokKodu?: string;
  miktar?: number | string;
  doz?: string;
  islemNo?: number | string;
  ilacOzellik?: number;
  orderIstemTarih?: string;
  depoAdi?: string;
  seoOnayAdiSoyadi?: string;
  seoOnayTarihi?: string;
}

export interface DeliveredBag {
  /** Without one it can't be scanned, and so not be received bag by bag. */
  barcode: string;
  lines: OrderDeliveryDetailLine[];
}

/** What to mind about a drug. */
export const drugFeatures: Readonly<Record<number, string>> = {
  1: 'Uyuşturucu',
  2: 'Yüksek Riskli',
  3: 'Trombolitik',
  4: 'Aşı',
  5: 'Penisilin',
  6: 'Diğer Antibiyotikler',
  7: 'Human Albumin',
  8: 'Epidermolozis',
  9: 'Antitrombotik',
  11: 'Dar Terepotik Aralıklı',
  12: 'Işıktan Korunmalı',
  13: 'Psikotrop',
  14: 'Narkotik',
  16: 'Soğuk Zincir',
  17: 'Gebelik Kategorisi A',
  18: 'Gebelik Kategorisi B',
  19: 'Gebelik Kategorisi C',
  20: 'Gebelik Kategorisi D',
  21: 'Gebelik Kategorisi X',
  22: 'Antidot',
  23: 'Kemoterapi',
  24: 'Ek İzlemeye Tabi İlaç',
  25: 'Kontrastlı Madde',
  26: 'İnsülin',
};

/** The bags of the chosen groups, in the order in which the service first names them. */
export async function loadBags(groups: readonly OrderGroupDelivery[]): Promise<DeliveredBag[]> {
  const lines = await allRowsOf<OrderDeliveryDetailLine>('stock/list/orderStockGroupNoDeliveryDetails', {
    filter: [ofGroups(idsIn(groups)), criterion('depoId', null, panel), openedAt(Side.clinic)],
    group: sortBy('gurupBilgisi'),
    page: 1,
    start: 0,
    limit: 1000,
  });
  const bags = new Map<string, OrderDeliveryDetailLine[]>();
  for (const line of lines) {
    const barcode = String(line.posetBarkodu ?? '');
    bags.set(barcode, [...(bags.get(barcode) ?? []), line]);
  }
  return [...bags].map(([barcode, ofBag]) => ({ barcode, lines: ofBag }));
}

/** The service takes one store at a time. */
export async function loadBulkLines(groups: readonly OrderGroupDelivery[]): Promise<BulkDeliveryLine[]> {
  const stores = new Set(groups.map(({ depoId }) => depoId ?? 0));
  const found = await Promise.all([...stores].map((storeId) => loadOfStore(groups, storeId)));
  return [...new Map(found.flat().map((line) => [line.id, line])).values()];
}

const loadOfStore = (groups: readonly OrderGroupDelivery[], storeId: number) =>
  allRowsOf<BulkDeliveryLine>('stock/list/orderStockGroupNoBulkDeliveryDetails', {
    filter: [ofGroups(idsIn(groups)), openedAt(Side.clinic), criterion('depoId', storeId, panel)],
    sort: sortBy('stokAdi'),
    page: 1,
    start: 0,
    limit: 2000,
  });
