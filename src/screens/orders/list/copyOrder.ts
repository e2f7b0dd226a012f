import { formatDateTime, parseDate, today, withoutSeconds } from '@/core/records/dates';
import type { Order, Related } from '@/core/records/order';
import { orderName } from '@/core/records/order';
import { HttpClient } from '@/core/service/client';
import { filterMembers } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { STOPPED } from '../codes';
import { hasDose } from '../entry/orderDetail';
import { NO_STORE, type Store, storeId } from '../stores';
import { substanceChecks } from '../substanceChecks';
import { type Check, refuse } from '../useChecks';
import type { Asking } from '../useQuestion';
import { orderInWords } from './orderLines';

const DRUG = 1;
const DIRECTIVE = 2;
const OWN_MEDICINE = 4;

/** Fields that go empty where nothing is set. */
const BLANK_WHEN_UNSET = [
  'tedaviTuru',
  'uygulamaSaatAraligi',
  'uygulamaSuresi',
  'raporTakipNo',
  'birimCarpani',
  'damlaMiktari',
  'etkenMaddeAlerjiAciklama',
  'geciciKarisimId',
  'ilacKullanimSekli',
  'karisimOrder',
];
const LEFT_OUT = ['ekul', 'etar', 'doktorIstekNo', 'durumGunluk'];
/** The copy of a refused order begins without it. */
const REFUSAL = ['orderOnayDurum', 'ehuOnay', 'redAciklama'];

/** "Red" and "Onay İptal Edilmiş": nobody gives such an order. */
const isRefused = ({ orderOnayDurum = 0 }: Order) => [2, 3].includes(orderOnayDurum);

const without = (record: object, fields: readonly string[]) =>
  filterMembers(record, (field) => !fields.includes(field));

/** The relation without what the service adds when it lists it; nothing where the order has none. */
const related = (field: string, relation: Related | null | undefined, added: readonly string[] = []) =>
  relation?.id === undefined ? {} : { [field]: without(relation, added) };

interface OpenStay {
  referralId: number;
  unitId: number;
  findStore(): Promise<Store | null>;
}

/** An order of another stay belongs to the ward of then. For the open one it is served as a new order is. */
export async function inOpenStay(order: Order, { referralId, unitId, findStore }: OpenStay): Promise<Order> {
  const isDrug = order.turu === DRUG;
  const depotId = isDrug ? storeId(await findStore()) : undefined;
  if (isDrug && depotId === undefined) refuse(NO_STORE);
  return { ...order, birimSevk: { id: referralId }, birim: { id: unitId }, depo: { id: depotId } };
}

/** The order once more, from now until the end of today, and running. */
export function copyForToday(order: Order): object {
  const listed: Record<string, unknown> = { ...order };
  const isDirective = order.turu === DIRECTIVE;
  const { eorderKendiIlaclari, hizmetMakro, depo, stok, eorderTakipDirektif, birim, ...rest } = order;
  return {
    ...without(rest, isRefused(order) ? [...LEFT_OUT, ...REFUSAL] : LEFT_OUT),
    ...Object.fromEntries(BLANK_WHEN_UNSET.map((field) => [field, listed[field] || ''])),
    // 0 is a unit: "Cc".
    dozBirim: listed.dozBirim ?? '',
    id: '',
    // As new orders begin: a directive planned, all else entered.
    ...(order.durum === STOPPED && { durum: isDirective ? 1 : 0 }),
    baslangicTarihi: formatDateTime(),
    bitisTarihi: `${today()} 23:59:59`,
    eimzaReferans: null,
    eImzaTarihi: null,
    ...related('eorderKendiIlaclari', eorderKendiIlaclari),
    ...related('hizmetMakro', hizmetMakro),
    ...related('depo', depo, isDirective ? [] : ['adi']),
    ...related('stok', stok, isDirective ? [] : ['ilacSkRapor', 'adi', 'turu']),
    ...(isDirective
      ? related('eorderTakipDirektif', eorderTakipDirektif, ['adi', 'takipDirektifForm'])
      : related('birim', birim, ['birimDonusum'])),
  };
}

/** What is ordered, within its kind. */
const subjectOf = ({ turu, stok, eorderKendiIlaclari, eorderTakipDirektif }: Order) => {
  if (turu === DIRECTIVE) return eorderTakipDirektif?.id;
  return (turu === OWN_MEDICINE ? eorderKendiIlaclari?.id : undefined) ?? stok?.id;
};

const runs = (order: Order) =>
  order.durum !== STOPPED && !isRefused(order) && !(Number(parseDate(order.bitisTarihi)) < Date.now());

const withEnd = (order: Order, state: string) =>
  `${orderInWords(order)}: ${state}, bitiş ${withoutSeconds(order.bitisTarihi ?? '-')}`;

/** Where the same drug, own medicine or directive runs today already, in words. */
export const runningTwice = (order: Order, ordersOfToday: readonly Order[]): string[] =>
  ordersOfToday
    .filter(
      (other) =>
        runs(other) &&
        other.turu === order.turu &&
        subjectOf(order) !== undefined &&
        subjectOf(other) === subjectOf(order),
    )
    .map((other) => withEnd(other, 'bugün sürüyor'));

/** What the user has to know before the order is copied; a colleague may have stopped it meanwhile. */
export function copyWarnings(order: Order, ordersOfToday: readonly Order[]): string[] {
  const newest = ordersOfToday.find(({ id }) => id === order.id) ?? order;
  return [
    ...(newest.durum === STOPPED ? [withEnd(newest, 'tedavi durduruldu')] : []),
    ...runningTwice(order, ordersOfToday),
    ...(hasDose(copyForToday(order)) ? [] : [`${orderInWords(order)}: saati geçti, bugün dozu yok`]),
  ];
}

interface StockDetail {
  hastaOrderGizle?: number;
  ilacSkRapor?: number;
  raporTakipNo?: string;
}

/** What has to pass before an order is copied. */
export function copyChecks(order: Order, referralId: () => Promise<number>, asking: Asking): Check[] {
  const stokId = order.stok?.id;
  switch (order.turu) {
    case DIRECTIVE:
      return [];
    case DRUG:
      return [
        async () => {
          const path = servicePath`stock/get/stockAvailable/${stokId ?? 1}/${order.depo?.id ?? 0}`;
          return (await HttpClient.Get(path)).data.success === true;
        },
        async () => {
          const detail = await dataOf(
            HttpClient.Get<StockDetail | null>(servicePath`stock/get/stockDetail/${stokId ?? 0}`),
          );
          if (!detail) return false;
          if (detail.hastaOrderGizle === 1)
            refuse(`${orderName(order)} ilacı hasta order listesinde gizle olduğu için kopyalanmadı.`);
          if (detail.ilacSkRapor === 1 && !detail.raporTakipNo)
            refuse('İlaç raporu seçim zorunludur, order kopyalama yapılamaz.');
          return true;
        },
        ...substanceChecks({ referralId, stokId }, asking),
      ];
    case OWN_MEDICINE:
      return substanceChecks({ referralId, ownMedicineId: order.eorderKendiIlaclari?.id ?? stokId }, asking);
    default:
      return [async () => false];
  }
}
