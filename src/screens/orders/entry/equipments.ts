/*
 * Builds the store's requests for drugs and consumables and turns a row into the lines shown for
 * it. `depotOf` comes first: the `Depot` it makes gives each request the store id for its path and
 * the unit's stores for its filter. The helpers at the end compare rows, tell whether one has run
 * out, and look up registered equivalents.
 */
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type FilterItem, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { Line } from '../OrderCard';
import { type Store, storeId } from '../stores';
import type { EquipmentRow } from './drugChecks';

/** What the lists of a store are asked with. */
interface Depot {
  id: number | undefined;
  /** Ids of the stores that serve the unit, separated by commas. */
  unitStores: string;
}

/**
 * The store's own text wins; if it is missing or empty, the ids of the picked stores are joined, 4
 * and 7 giving "4,7". The default covers only an omitted `picked`, hence the extra `??` for null.
 */
export const depotOf = (store: Store | null | undefined, picked: readonly Store[] | null = []): Depot => ({
  id: storeId(store),
  unitStores: store?.birimeTanimliDepoIdleri || (picked ?? []).map(({ id }) => id).join(','),
});

const ofUnit = ({ unitStores }: Depot, index?: number) =>
  criterion('birimeTanimliDepoIdleri', unitStores, { type: 'String', ...panel, index });

/**
 * May resolve to null. The initial list and the equivalents turn that into an empty array, while
 * `searchEquipments` leaves it to its caller.
 */
const list = (path: string, filter: FilterItem[], limit: number, sort = 'adi') =>
  dataOf(HttpClient.Post<EquipmentRow[] | null>(path, listBody(filter, sortBy(sort), limit)));

/**
 * Leaves the unit criterion out when no stores are known, instead of sending an empty one.
 */
export const getInitialEquipmentList = async (depot: Depot) =>
  (await list(
    servicePath`stock/list/equipments/${depot.id}`,
    depot.unitStores ? [ofUnit(depot, 10)] : [],
    5,
  )) ?? [];

/**
 * The order matters: positions become the indexes 1 to 5, and the unit criterion follows with 6.
 */
const SEARCHED = ['stokKodu', 'stokAdi', 'resmiKod', 'barkodNo', 'detay'];

export const searchEquipments = (depot: Depot, text: string) =>
  list(
    servicePath`stock/list/equipments/${depot.id}`,
    [
      ...SEARCHED.map((property, index) =>
        criterion(property, `%${text}`, {
          index: index + 1,
          type: 'String',
          operator: 'LIKE',
          filterType: 'kriterPanel2',
        }),
      ),
      ofUnit(depot, SEARCHED.length + 1),
    ],
    10,
  );

/** Some have no code. */
export const isSameDrug = (one: EquipmentRow, other: EquipmentRow) =>
  one.stokKodu && other.stokKodu ? one.stokKodu === other.stokKodu : one.stokId === other.stokId;

/** A total that came as null is none; a row without the member doesn't tell. */
export const hasRunOut = (drug: EquipmentRow) => 'toplamKalan' in drug && (drug.toplamKalan ?? 0) <= 0;

export const findEquivalents = async (depot: Depot, { stokId }: EquipmentRow) =>
  (await list(
    servicePath`stock/list/registeredMaterialEquivalencies/8/${depot.id}`,
    [criterion('id', stokId, panel), ofUnit(depot)],
    10,
    'id',
  )) ?? [];

/**
 * A caller's labels replace both defaults, so they have to come as a pair. `||` drops a reserve of
 * 0, whereas `??` keeps a remaining amount of 0 visible as a value.
 */
export const equipmentLines = (drug: EquipmentRow, [code, store] = ['Kod: ', 'Depo: ']): Line[] => [
  ['Rezerv Miktar: ', drug.rezervMiktar || undefined],
  ['Kalan: ', drug.kalan ?? ''],
  ['Toplam K.: ', drug.toplamKalan],
  ['Barkod: ', drug.barkodNo ?? ''],
  [code, drug.stokKodu ?? ''],
  [store, drug.depoAdi ?? ''],
  ['EHU: ', drug.ehuDurumu?.trim() ? 'Zorunlu' : undefined],
];
