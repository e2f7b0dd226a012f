import type { Account } from '../hospital';
import { type Clock, dateOf, momentText } from './clock';
import type { Random } from './random';
import { withUnsent } from './unsent';
import { type Row, sortKey } from './values';

/** What a collection needs of the service it belongs to. */
export interface CollectionHost {
  clock: Clock;
  random: Random;
  /** Puts whole records in the place of short references such as { id }. */
  expanded(record: Row): Row;
  /** A whole entry of a code list or another collection. */
  entry(source: string, id: unknown): object | undefined;
  /** Who entered a starting record: its `personel`, else a nurse of the patient's unit. */
  accountFor(record: Row): Account;
}

export interface CollectionPlan {
  rows(): object[];
  /** Fields that come as ids and are kept whole: field -> code list or collection. */
  expand?: Record<string, string>;
  /** Members that filters and handlers can read, but that go out in no answer; dotted for one further in. */
  unsent?: string[];
}

const signed = (kullanici: Account) => ({ id: kullanici.id, kullanici });

/** One kind of record in memory. It is built when it is first asked for. */
export class Collection<T extends object = Row> {
  private held?: Map<number, T>;
  private nextId: number;

  constructor(
    readonly name: string,
    private readonly plan: CollectionPlan,
    private readonly host: CollectionHost,
    firstId: number,
  ) {
    this.nextId = firstId;
  }

  private get records(): Map<number, T> {
    return this.held ?? this.build();
  }

  get rows(): T[] {
    return [...this.records.values()];
  }

  find(id: unknown): T | undefined {
    return this.records.get(Number(id));
  }

  /** Keeps a new record; who entered it and when is the service's own knowledge. */
  create(record: object, account: Account): T {
    const { dtar: _, dkul: __, ...sent } = record as Row;
    return this.keep({
      ...this.whole(sent),
      id: this.newId(),
      etar: this.host.clock.at(),
      ekul: signed(account),
    });
  }

  /** Changes the fields that are sent; the others stay. Records that hold this one whole see the change, too. */
  update(id: unknown, changes: object, account: Account): T | undefined {
    const record = this.find(id) as Row | undefined;
    if (!record) return undefined;
    const { id: kept, etar, ekul } = record;
    const dtar = this.host.clock.at();
    const changed = { ...this.whole(changes as Row), id: kept, etar, ekul, dtar, dkul: signed(account) };
    return Object.assign(record, changed) as T;
  }

  remove(id: unknown): boolean {
    return this.records.delete(Number(id));
  }

  /** Starting records come first. */
  private newId() {
    if (!this.held) this.build();
    return this.nextId++;
  }

  private keep(record: Row): T {
    this.records.set(record.id as number, record as T);
    return record as T;
  }

  private whole(record: Row): Row {
    const whole = this.host.expanded(record);
    for (const [field, source] of Object.entries(this.plan.expand ?? {})) {
      const entry = (value: unknown) => {
        const id = typeof value === 'object' && value !== null ? (value as Row).id : value;
        return this.host.entry(source, id) ?? value;
      };
      const value = whole[field];
      if (value !== undefined && value !== null)
        whole[field] = Array.isArray(value) ? value.map(entry) : entry(value);
    }
    return this.plan.unsent ? withUnsent(whole, this.plan.unsent) : whole;
  }

  /** Starting records: in the order of their time, so that the newest has the highest id. */
  private build(): Map<number, T> {
    // Records that name others of their kind find them while the rest is being built.
    const held = new Map<number, T>();
    this.held = held;
    const rows = (this.plan.rows() as Row[]).map((row) => this.whole({ ...row }));
    const ofPatients = rows.some(({ birimSevk, hastaGelis, hasta }) => birimSevk ?? hastaGelis ?? hasta);
    if (ofPatients) {
      for (const row of rows) {
        row.etar ??= row.tarih ?? this.momentOf(row);
        row.ekul ??= signed(this.host.accountFor(row));
      }
      const keys = new Map(rows.map((row) => [row, sortKey(row.etar)]));
      rows.sort((a, b) => Number(keys.get(a)) - Number(keys.get(b)));
    }
    for (const row of rows) {
      row.id ??= this.nextId++;
      held.set(row.id as number, row as T);
    }
    return held;
  }

  private momentOf({ birimSevk }: Row): string {
    const { clock, random } = this.host;
    const since = (birimSevk as { sevkTarihi?: string } | undefined)?.sevkTarihi;
    const from = since ? dateOf(since).getTime() : clock.now().getTime() - 86_400_000;
    return momentText(new Date(from + random.decimal(0, 1, 6) * (clock.now().getTime() - from)));
  }
}
