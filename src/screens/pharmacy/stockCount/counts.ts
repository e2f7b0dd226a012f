import type { Choice } from '@/components/engines/filters/RecordFilter';
import { datePart } from '@/core/records/dates';
import { readNumber } from '@/core/records/numbers';
import type { Staff } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { sentBack } from '@/core/service/nulls';
import { sameBy } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { CORE_ENUM, criterion, dayRange, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { sentAmount } from '../amounts';
import { allRowsOf, among, idsIn, namesOf, numbered, rowsOf } from '../queries';

/** A store's stock, counted at a change of shift and handed over from one member of staff to the next. */
export interface StokDevirTeslim {
  id: number;
  depo?: Choice;
  sayimTuru?: Choice;
  raporTarihi?: string;
  teslimEdenPersonel?: Staff | null;
  teslimEdilenTarih?: string | null;
  teslimAlanPersonel?: Staff | null;
  teslimAlinanTarih?: string | null;
}

/** One stock item of a count. */
export interface StokDevirTeslimDetay {
  id?: number | null;
  stok?: { id?: number; barkodNo?: string; adi?: string; kodu?: string };
  jenerikKalan?: number | null;
  kalan?: number | null;
  /** As the service sent it, or as it has been typed since. */
  sayimMiktari?: number | string | null;
  sonKullanmaTarihi?: string | null;
  nobetteCikilanMiktar?: number | null;
  jenerikAdi?: string;
}

export interface HandOverFilter {
  raporTarihi: string;
  raporTarihi2: string;
  depo: Choice[];
  sayimTuru: Choice[];
  teslimEdenPersonel: Choice[];
  teslimAlanPersonel: Choice[];
}

const ofPerson = (property: string, [person]: readonly Choice[]) =>
  person && criterion(property, person.id, panel);

/** The service takes one kind of count at a time. */
export async function loadHandOvers(filter: HandOverFilter) {
  const kinds = filter.sayimTuru.length > 0 ? idsIn(filter.sayimTuru) : [undefined];
  const found = await Promise.all(kinds.map((kind) => loadOfKind(filter, kind)));
  return found.flat().sort((one, other) => one.id - other.id);
}

function loadOfKind(filter: HandOverFilter, kind: number | undefined) {
  const { raporTarihi, raporTarihi2, depo, teslimEdenPersonel, teslimAlanPersonel } = filter;
  const set = [
    ...dayRange('raporTarihi', raporTarihi, raporTarihi2, panel),
    among('depo.id', idsIn(depo)),
    kind !== undefined && criterion('sayimTuru.id', kind, panel),
  ].filter(Boolean);
  // The two persons keep their numbers, whether they are asked for or not.
  const persons = [
    ofPerson('teslimEdenPersonel.id', teslimEdenPersonel),
    ofPerson('teslimAlanPersonel.id', teslimAlanPersonel),
  ];
  return allRowsOf<StokDevirTeslim>(
    'stock/list/post/StokDevirTeslim',
    listBody(numbered([...set, ...persons], true), sortBy('id'), 100),
  );
}

/** Who has handed the count over, and who has taken it over. */
export const isSameHandOver = sameBy((count: StokDevirTeslim) => ({
  giver: count.teslimEdenPersonel?.id,
  teslimEdilenTarih: count.teslimEdilenTarih,
  taker: count.teslimAlanPersonel?.id,
  teslimAlinanTarih: count.teslimAlinanTarih,
}));

/** 1 handed over, 2 taken over, 3 hand-over taken back. */
export type HandOverAction = 1 | 2 | 3;

export const onTeslimIslemi = (action: HandOverAction, id: number, userName: string | undefined) =>
  HttpClient.Post(servicePath`stock/setTeslimIslemi/StokDevirTeslim/${userName}/${id}/${action}`);

export const itemDelete = (id: number) => HttpClient.Delete(servicePath`stock/delete/StokDevirTeslim/${id}`);

export interface CountFilter {
  depo: Choice[];
  sayimTuru?: number;
  /** Whether the store has any of the item. */
  stokDurumu?: number;
  ilacOzellik: Choice[];
  devirEdilecek?: number;
}

const code = (property: string, value: number | undefined, type: string) =>
  value === undefined ? [] : [criterion(property, value, { type, isEnum: true, ...panel })];

/** The items of a store that a new count is made of. */
export const loadStockLines = ({ depo, devirEdilecek, ilacOzellik, stokDurumu }: CountFilter) =>
  allRowsOf<StokDevirTeslimDetay>(
    'stock/list/post/stock/StokDevirTeslim',
    listBody(
      [
        criterion('depoId', depo[0]?.id, panel),
        ...code('devirTeslimEdilecek', devirEdilecek, `${CORE_ENUM}EvetHayir`),
        ...[
          among('ilacOzellikId', idsIn(ilacOzellik), {
            type: `${ZUVIK_ENUM}StokIlacOzellik`,
            isEnum: true,
            ...panel,
          }),
        ].filter((entry) => entry !== false),
        ...code('stokDurumu', stokDurumu, `${CORE_ENUM}VarYok`),
      ],
      sortBy('id'),
      100,
    ),
  );

/** The count as the list shows it by now. */
export async function loadHandOver({ id, depo, raporTarihi }: StokDevirTeslim) {
  const day = datePart(raporTarihi);
  if (!day) return undefined;
  const ofDay = await loadHandOvers({
    raporTarihi: day,
    raporTarihi2: day,
    depo: depo ? [depo] : [],
    sayimTuru: [],
    teslimEdenPersonel: [],
    teslimAlanPersonel: [],
  });
  return ofDay.find((count) => count.id === id);
}

export const loadRecordLines = (id: number) =>
  rowsOf<StokDevirTeslimDetay>(servicePath`stock/get/kayitListByStokDevirTeslimID/${id}`, {});

/** What has been typed, by item and batch: a narrower filter hides some of it. */
export type Amounts = Readonly<Record<string, string>>;

/** Names the lines in `Amounts`. Those of a new count have no ids. */
export const batchesOf = (lines: readonly StokDevirTeslimDetay[]) =>
  namesOf(lines, ({ stok, sonKullanmaTarihi }) => `${stok?.id}/${sonKullanmaTarihi}`);

const isSameLine = (one: StokDevirTeslimDetay, other: StokDevirTeslimDetay) =>
  one.id === other.id && one.stok?.id === other.stok?.id;

/** The counted amounts as numbers, by the places of the lines. */
export const countsOf = (lines: readonly StokDevirTeslimDetay[]) =>
  Object.fromEntries(lines.map(({ sayimMiktari }, at) => [at, readNumber(sayimMiktari)]));

/** The lines of a record as they are by now, with those that have been `counted` here. */
export async function newestLines(id: number, counted: readonly StokDevirTeslimDetay[]) {
  const newest = await loadRecordLines(id);
  const isThere = (line: StokDevirTeslimDetay) => newest.some((other) => isSameLine(line, other));
  if (newest.length === 0 || !counted.every(isThere)) throw new NoRecord();
  return newest.map((line) => {
    const { sayimMiktari } = counted.find((other) => isSameLine(line, other)) ?? line;
    return { ...line, sayimMiktari };
  });
}

/** Whether a line has been counted: anything but nothing, 0 and what is no number. */
export const isCounted = ({ sayimMiktari }: StokDevirTeslimDetay) => Boolean(readNumber(sayimMiktari));

interface Count {
  /** The record that is changed; a new one without it. */
  id?: number;
  storeId: number | undefined;
  kindId: number | undefined;
  lines: readonly StokDevirTeslimDetay[];
}

export const saveCount = ({ id, storeId, kindId, lines }: Count) =>
  HttpClient.Post('stock/save/stock/StokDevirTeslim', {
    depo: { id: storeId },
    sayimTuru: { id: kindId },
    stokDevirTeslimDetayList: lines.map((line) => ({
      id: line.id ?? null,
      stok: { id: line.stok?.id },
      ...sentBack(line, 'jenerikKalan', 'kalan', 'sayimMiktari', 'sonKullanmaTarihi', 'nobetteCikilanMiktar'),
      ...(typeof line.sayimMiktari === 'string' && { sayimMiktari: sentAmount(line.sayimMiktari) }),
      depoRaf: '',
      stokDevirTeslim: { id: id ?? null },
    })),
  });
