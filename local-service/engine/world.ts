/*
 * Builds one hospital in memory and turns what the areas declare into routes that read and change
 * it. The constructor makes the clock, the hospital and the common code lists first, because the
 * area factories may use them at once; each factory's result then becomes collections and routes.
 * Answers look their collection up by name when a request comes, so the sequence of the areas
 * doesn't matter to them. Records refer to each other by id, and `expanded` puts the whole record
 * in place of such a reference. All chance runs through one shared source that `seeded` sets for
 * the time of a call.
 */
import { codeLists, toCodes } from '../codes';
import { type Account, buildHospital, type Code, type Hospital, type Staff, type Stay } from '../hospital';
import {
  type Answer,
  type Area,
  type AreaContext,
  type AreaFactory,
  type ChangePlan,
  type ListPlan,
  refuse,
  type ShowPlan,
  Whole,
} from './area';
import { type Clock, createClock, dateOf, momentText } from './clock';
import { Collection, type CollectionHost, type CollectionPlan } from './collection';
import { type ListQuery, runQuery, unknownCriteria } from './listQuery';
import { createRandom, type Random } from './random';
import { Routes } from './routes';
import { isRow, type Row } from './values';

export interface WorldOptions {
  areas: Map<string, AreaFactory>;
  patients?: number;
  now?: () => Date;
}

interface Route {
  answer: Answer;
  open: boolean;
  area: string;
}

/** Ids of an area's records: each collection has its own million. */
const FIRST_COLLECTION = 2_000_000;
/**
 * The first collection starts at 2,000,001, the second at 3,000,001. The range alone tells
 * `ofCollections` where an id belongs, so a collection must not outgrow its million.
 */
const COLLECTION_SIZE = 1_000_000;

const OPERATIONS = ['list', 'get', 'create', 'update', 'delete'] as const;

/** "medical/{list,get}/AgizBakim" -> [operation, path], with "/:id" where one record is meant. */
function regularPaths(paths: string): [(typeof OPERATIONS)[number], string][] {
  // The example splits into "medical/", "list,get" and "/AgizBakim", which gives
  // medical/list/AgizBakim and medical/get/AgizBakim/:id. Without braces nothing is named and no
  // path results; a name that isn't among the operations is passed over.
  const [, before = '', named = '', after = ''] = /^(.*)\{(.*)\}(.*)$/.exec(paths) ?? [];
  return OPERATIONS.filter((operation) => named.split(',').includes(operation)).map((operation) => {
    const one = operation === 'get' || operation === 'delete' ? '/:id' : '';
    return [operation, `${before}${operation}${after}${one}`];
  });
}

/** The hospital's data and answers as they stand after one start; a reset builds a new one. */
export class World {
  readonly routes = new Routes<Route>();
  private readonly clock: Clock;
  readonly hospital: Hospital;
  private readonly host: CollectionHost;
  private readonly collections = new Map<string, Collection<object>>();
  private readonly byNumber: Collection<object>[] = [];
  private readonly codes = new Map<string, Code[]>();
  private currentRandom: Random = createRandom('start');
  /** The day for which the data were made. */
  readonly day: string;

  constructor(
    options: WorldOptions,
    private readonly openSession: (staff: Staff) => string,
    private readonly note: (text: string) => void,
  ) {
    this.clock = createClock(options.now);
    this.day = this.clock.day();
    this.hospital = buildHospital(this.clock, options.patients);
    // `this.random` is declared further down but already set here, since field initializers run
    // before the constructor's body.
    this.host = {
      clock: this.clock,
      random: this.random,
      // Goes through the fields of a record and calls the private `expanded` for each, which comes
      // back here for nested records that it has to copy.
      expanded: (record) =>
        Object.fromEntries(Object.entries(record).map(([key, value]) => [key, this.expanded(value)])),
      // A code list comes before a collection of the same name; the collection is asked if the
      // list has no such id.
      entry: (source, id) => this.codeOf(source, id) ?? this.collections.get(source)?.find(id),
      accountFor: ({ personel, birimSevk }) => {
        const known = isRow(personel) ? (this.hospital.byId.get(Number(personel.id)) as Staff) : undefined;
        const referral = isRow(birimSevk) ? this.hospital.referral(birimSevk.id) : undefined;
        const nurses = referral ? this.hospital.nursesOf(referral) : this.hospital.staffOf('nurse');
        // The named member of staff if the id is known, else a nurse from the referral's own
        // nurses, or from all nurses without a referral. A draw is spent only in the second case.
        return this.account(known ?? this.random.pick(nurses));
      },
    };
    // The common lists go in before the areas, so a list that an area declares under the same name
    // replaces the common one.
    for (const [name, entries] of Object.entries(codeLists)) this.codes.set(name, toCodes(entries));
    for (const [name, factory] of options.areas) this.addArea(name, factory);
  }

  account = (staff: Staff): Account => this.hospital.accountOf(staff);

  /** Sets fields of the records that hold the given values. */
  change(collection: string, find: Row, set: Row) {
    // An unknown collection name throws, while a search that matches nothing changes nothing.
    for (const row of runQuery(this.collection(collection).rows, { json: find }).rows)
      Object.assign(row, set);
  }

  /**
   * The cast hides that an unknown id gives undefined; callers have to check, as the service does
   * before it asks for the account.
   */
  staff = (id: number) => this.hospital.byId.get(id) as Staff;

  /** One source of chance for all, set anew for each collection, so that no area changes another's data. */
  private readonly random: Random = {
    // Areas keep this one object. Each call looks `currentRandom` up afresh, so a new seed takes
    // effect without handing out anything new.
    int: (from, to) => this.currentRandom.int(from, to),
    decimal: (from, to, digits) => this.currentRandom.decimal(from, to, digits),
    chance: (probability) => this.currentRandom.chance(probability),
    pick: (list) => this.currentRandom.pick(list),
    some: (list, count) => this.currentRandom.some(list, count),
    times: (count, make) => this.currentRandom.times(count, make),
  };

  private seeded<T>(seed: string, make: () => T): T {
    // Calls can nest: a factory that reads a collection's rows may set off their making under
    // another seed. The former source therefore comes back afterwards, even after an error. `make`
    // must finish its draws before it returns; a promise would go on drawing from the former
    // source.
    const former = this.currentRandom;
    this.currentRandom = createRandom(seed);
    try {
      return make();
    } finally {
      this.currentRandom = former;
    }
  }

  private rowsOf<T extends object>(
    stays: readonly Stay[],
    count: number | [number, number],
    make: (stay: Stay, index: number) => T | undefined,
  ) {
    return stays.flatMap((stay) => {
      const { birimSevk, yatisTarihi, cikisTarihi } = stay.klinik;
      const from = dateOf(yatisTarihi).getTime();
      // A stay without an end lasts until now, so its records reach up to the present and not
      // beyond.
      const until = cikisTarihi ? dateOf(cikisTarihi).getTime() : this.clock.now().getTime();
      const size = typeof count === 'number' ? count : this.random.int(...count);
      // The draw for the time comes before `make` and is spent even on an entry that `make`
      // declines. Declined entries are dropped before the stay is divided, so they leave no gap.
      const made = this.random
        .times(size, (index) => ({ chance: this.random.decimal(0, 1, 6), fields: make(stay, index) }))
        .flatMap(({ chance, fields }) => (fields ? [{ chance, fields }] : []));
      // Each record lies about the middle of its share of the stay.
      const share = (until - from) / made.length;
      return made.map(({ chance, fields }, place) => {
        // With 5 records in 10 days a share is 2 days: the first record lies 0.7 to 1.3 days after
        // the start, the second 2.7 to 3.3. Records thus come out in order of time, at least 0.7
        // of a share apart.
        const tarih = momentText(new Date(from + (place + 0.35 + chance * 0.3) * share));
        // `fields` comes last, so `make` may set its own `tarih` or `birimSevk`.
        return { birimSevk, tarih, ...fields };
      });
    });
  }

  private readonly everyStay: AreaContext['everyStay'] = (count, make) =>
    this.rowsOf(this.hospital.stays, count, make);

  private readonly everyVisit: AreaContext['everyVisit'] = (count, make) => {
    const accepted = this.hospital.visits.filter(({ birimSevk }) => birimSevk.kabul);
    // A visit is given the shape of a stay that begins with the referral and has no end, so that
    // `rowsOf` spreads its records from then until now.
    const stays = accepted.map(({ birimSevk, ...visit }) => ({
      ...visit,
      klinik: { birimSevk, yatisTarihi: birimSevk.sevkTarihi, cikisTarihi: null } as Stay['klinik'],
    }));
    return this.rowsOf(stays, count, make);
  };

  private codeOf = (list: string, id: unknown) =>
    this.codes.get(list)?.find((entry) => String(entry.id) === String(id));

  /**
   * A record with a known id stands for the whole record of that id; what it carries beyond that record is kept.
   */
  private expanded(value: unknown): unknown {
    if (Array.isArray(value)) return value.map((entry) => this.expanded(entry));
    if (!isRow(value)) return value;
    const id = Number(value.id);
    // Smaller ids, such as those of many codes, aren't looked up. The hospital's own records come
    // before those of the collections.
    const known = id >= 1_000_000 ? (this.hospital.byId.get(id) ?? this.ofCollections(id)) : undefined;
    // The whole record already: going into it again would copy it and could run in circles where
    // records refer to each other.
    if (known === value) return value;
    // The shared record itself is returned, not a copy, so later changes to it show wherever it is
    // referred to. Only field names are compared: for fields the record has, its own values count.
    if (known && Object.keys(value).every((field) => field in known)) return known;
    return { ...known, ...this.host.expanded(value) };
  }

  private ofCollections(id: number) {
    // For 3,000,005 the quotient is 1.000005, so the second collection is asked. An id below
    // 2,000,000 gives a negative place, where nothing is found.
    return this.byNumber[Math.floor((id - FIRST_COLLECTION) / COLLECTION_SIZE)]?.find(id);
  }

  /**
   * An arrow function, because it is handed to the areas by itself and must keep its `this`.
   */
  private collection = <T extends object = Row>(name: string): Collection<T> => {
    const found = this.collections.get(name);
    if (!found) throw new Error(`No area has the collection "${name}"`);
    return found as unknown as Collection<T>;
  };

  private addArea(name: string, factory: AreaFactory) {
    const context: AreaContext = {
      ...this.clock,
      hospital: this.hospital,
      random: this.random,
      everyStay: this.everyStay,
      everyVisit: this.everyVisit,
      collection: this.collection,
      codes: (list) => this.codes.get(list) ?? [],
      code: this.codeOf,
      note: this.note,
      openSession: this.openSession,
    };
    // An area that fails is noted and the others still get their turn, unless `note` itself
    // throws. What `declare` had added before the error stays.
    try {
      this.declare(
        name,
        this.seeded(name, () => factory(context)),
      );
    } catch (error) {
      this.note(`areas/${name}.ts fails: ${error instanceof Error ? error.stack : String(error)}`);
    }
  }

  private declare(area: string, declared: Area) {
    const add = (standard: string, written: string, answer: Answer) => {
      // "PUT nurse/update/nurseObservation" gives PUT and the bare path; without a method the
      // standard one counts. `open` is compared with the bare path.
      const [, method = standard, path = written] = /^([A-Z]+) (.*)$/.exec(written) ?? [];
      const former = this.routes.add(method, path, {
        answer,
        area,
        open: declared.open?.includes(path) ?? false,
      });
      if (former) this.note(`${method} ${path} stands in areas/${former.area}.ts and areas/${area}.ts`);
    };
    for (const [name, entries] of Object.entries(declared.codeLists ?? {}))
      this.codes.set(name, toCodes(entries));
    // Copies, because the loop below adds the collections' regular paths to them. Where such a
    // path is also declared by hand, the collection's own takes its place.
    const all = {
      list: { ...declared.lists },
      get: { ...declared.gets },
      create: { ...declared.creates },
      update: { ...declared.updates },
      delete: { ...declared.deletes },
    };
    for (const [name, written] of Object.entries(declared.collections ?? {})) {
      const { paths = [], ...plan } = typeof written === 'function' ? { rows: written } : written;
      this.addCollection(area, name, plan);
      // `paths` may be one text or a list; wrapping and flattening makes both a list.
      for (const [operation, path] of [paths].flat().flatMap(regularPaths)) all[operation][path] = name;
    }
    for (const [path, plan] of Object.entries(all.list)) add('POST', path, this.listAnswer(plan));
    for (const [path, plan] of Object.entries(all.get)) add('GET', path, this.getAnswer(plan));
    for (const [path, plan] of Object.entries(all.create)) add('POST', path, this.createAnswer(plan));
    for (const [path, plan] of Object.entries(all.update)) add('POST', path, this.updateAnswer(plan));
    for (const [path, name] of Object.entries(all.delete)) add('POST', path, this.deleteAnswer(name));
    for (const [path, answer] of Object.entries(declared.answers ?? {})) add('POST', path, answer);
  }

  private addCollection(area: string, name: string, plan: CollectionPlan) {
    // The later collection takes over the name, but the former keeps its place in `byNumber`, so
    // its ids can still be found.
    if (this.collections.has(name))
      this.note(`areas/${area}.ts: another area has a collection "${name}", too`);
    // Rows are drawn under the collection's name as seed, whichever request or area causes them to
    // be made.
    const rows = () => this.seeded(name, plan.rows);
    // This must be reckoned before the push below, so that the place in `byNumber` and the range
    // of ids agree.
    const firstId = FIRST_COLLECTION + this.byNumber.length * COLLECTION_SIZE + 1;
    const collection = new Collection<object>(name, { ...plan, rows }, this.host, firstId);
    this.collections.set(name, collection);
    this.byNumber.push(collection);
  }

  private listAnswer(plan: string | ListPlan): Answer {
    const { from, aliases, where, map, beside }: ListPlan = typeof plan === 'string' ? { from: plan } : plan;
    return (request) => {
      const all = typeof from === 'string' ? this.collection(from).rows : (from(request) as Row[]);
      const rows = where ? all.filter((row) => where(row, request)) : all;
      const query = request.body as ListQuery;
      const found = runQuery(rows, query, aliases);
      // An empty result is suspicious only if there were rows to search; then criteria that name
      // nothing known to the records are noted.
      if (found.count === 0 && all.length > 0) {
        const unknown = unknownCriteria(all, query, aliases);
        if (unknown.length > 0) this.note(`${request.path}: no record has ${unknown.join(', ')}`);
      }
      return new Whole({
        ...beside?.(found.rows, request),
        data: map ? found.rows.map((row) => map(row, request)) : found.rows,
        count: found.count,
        success: true,
      });
    };
  }

  private getAnswer(plan: string | ShowPlan): Answer {
    const { from, map }: ShowPlan = typeof plan === 'string' ? { from: plan } : plan;
    return (request) => {
      const row = this.collection(from).find(request.params.id);
      // An unknown id isn't refused: undefined goes back, and the service sends it as null with
      // status 200.
      return row && map ? map(row, request) : row;
    };
  }

  private createAnswer(plan: string | ChangePlan): Answer {
    const { into, read }: ChangePlan = typeof plan === 'string' ? { into: plan } : plan;
    return (request) =>
      this.collection(into).create(read?.(request.body, request) ?? request.body, request.account);
  }

  private updateAnswer(plan: string | ChangePlan): Answer {
    const { into, read }: ChangePlan = typeof plan === 'string' ? { into: plan } : plan;
    return (request) => {
      // If `read` is missing or gives nothing, the body counts as sent. The id is taken from what
      // `read` gives, so it has to keep it.
      const sent = (read?.(request.body, request) ?? request.body) as Row;
      return (
        this.collection(into).update(sent.id, sent, request.account) ??
        refuse('Değiştirilecek kayıt bulunamadı.')
      );
    };
  }

  private deleteAnswer(name: string): Answer {
    return ({ params }) => {
      if (!this.collection(name).remove(params.id)) refuse('Silinecek kayıt bulunamadı.');
      // Reaches the client as `data: null` with `success: true`.
      return null;
    };
  }
}
