import type { Account, Code, CodeLists, Hospital, Staff, Stay } from '../hospital';
import type { Clock } from './clock';
import type { Collection, CollectionPlan } from './collection';
import type { Aliases } from './listQuery';
import type { Random } from './random';
import type { Row } from './values';

/**
 * The data of one area of the hospital: one file in `areas/`, found by itself. The smallest one:
 *
 *   export const area = defineArea(({ everyStay, random }) => ({
 *     collections: {
 *       mouthCare: {
 *         paths: 'medical/{list,get,create,update,delete}/AgizBakim',
 *         rows: () => everyStay([0, 4], () => ({ dudak: random.int(1, 3), agizToplam: random.int(5, 15) })),
 *       },
 *     },
 *   }));
 *
 * That answers the list query, GET …/get/AgizBakim/<id>, create, update and delete …/<id>. The engine gives ids,
 * `etar`, `ekul`, `dtar`, `dkul`, and puts the whole record where a client sends `birimSevk: { id }`.
 * Paths that are named otherwise stand under `lists`, `gets`, `creates`, `updates`, `deletes`;
 * an answer of its own kind is a function under `answers`. Record shapes are written as `type`, not `interface`.
 *
 * What only filters and handlers need stays in the service: `unsent: ['birimSevk', 'stok.depo']` on a collection keeps
 * these members out of every answer, also where its record stands inside another or is spread into a new one.
 * For one path alone, or rows of no collection: `map: (row) => withUnsent(row, ['durum'])`; `unsent.ts` also has
 * `withOnly` and `showing`, which name what does go out.
 */
export const defineArea = (area: AreaFactory) => area;

export type AreaFactory = (context: AreaContext) => Area;

export interface AreaContext extends Clock {
  hospital: Hospital;
  /** The same at each start, whatever other areas do. */
  random: Random;
  /**
   * Records for the ward stays, earlier ones included: so many each (or between two numbers), with `birimSevk`
   * and a `tarih`, spread evenly over the stay. `make` returns the other fields, or nothing to leave the stay out.
   */
  everyStay<T extends object>(
    count: number | [number, number],
    make: (stay: Stay, index: number) => T | undefined,
  ): (T & { birimSevk: Stay['klinik']['birimSevk']; tarih: string })[];
  /** The same for today's accepted visits; of their `klinik` only the referral is there. */
  everyVisit: AreaContext['everyStay'];
  /** A collection of this area or of any other. */
  collection<T extends object = Row>(name: string): Collection<T>;
  /** A code list, and one entry of it by its id. */
  codes(list: string): Code[];
  code(list: string, id: unknown): Code | undefined;
  /** A line on the console for whoever writes the missing data. */
  note(text: string): void;
  /** Signs a staff member in and gives the token. */
  openSession(staff: Staff): string;
}

export interface Area {
  collections?: Record<string, (() => object[]) | (CollectionPlan & { paths?: string | string[] })>;
  /** List queries: path -> collection, or how its rows are picked, named and shown. */
  lists?: Record<string, string | ListPlan>;
  /** One record: the path ends in "/:id". */
  gets?: Record<string, string | ShowPlan>;
  creates?: Record<string, string | ChangePlan>;
  updates?: Record<string, string | ChangePlan>;
  deletes?: Record<string, string>;
  /** "GET clinic/get/clinicRecord/:birimSevkId": what is returned becomes `data`; see `bare`, `envelope`, `refuse`. */
  answers?: Record<string, Answer>;
  /** Code lists that only this area needs, or better ones: names numbered from 1, or names by id. */
  codeLists?: CodeLists;
  /** Paths that are answered without a session. */
  open?: string[];
}

export interface ListPlan {
  /** A collection, or rows that are drawn from the hospital at each request. */
  from: string | ((request: ServiceRequest) => object[]);
  /** What the path's own criterion names stand for. */
  aliases?: Aliases;
  /** Narrows the list by more than the query, for example by ids in the path. */
  where?(row: Row, request: ServiceRequest): boolean;
  map?(row: Row, request: ServiceRequest): unknown;
  /** Fields that stand beside `data`. */
  beside?(rows: Row[], request: ServiceRequest): Row;
}

export interface ShowPlan {
  from: string;
  map?(row: Row, request: ServiceRequest): unknown;
}

export interface ChangePlan {
  into: string;
  /** Takes the record out of the body where it isn't the body itself. */
  read?(body: Row, request: ServiceRequest): object;
}

export interface ServiceRequest<Body extends object = Row> {
  method: string;
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  headers: Record<string, string | string[] | undefined>;
  /** Who is signed in, and the account that signs records. */
  user: Staff;
  account: Account;
  /** The address under which the client reached this service, without a closing "/". */
  baseUrl: string;
}

export type Answer = { answer(request: ServiceRequest): unknown }['answer'];

/** An answer that is more, or something else, than `data` in the usual envelope. */
export class Whole {
  constructor(readonly body: unknown) {}
}

/** A page for a browser, in place of data. */
export class Page extends Whole {}

/** The body as it is, without envelope. */
export const bare = (body: unknown) => new Whole(body);

/** An envelope with further fields beside `data`. */
export const envelope = (fields: object) => new Whole({ success: true, ...fields });

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: { errorCode: string; errorMessage: string; errorTitle?: string; errorId?: string },
  ) {
    super(body.errorMessage);
  }
}

/** Ends the request with a refusal that the user reads. */
export const refuse = (errorMessage: string, errorCode = 'CORE-00010', status = 400): never => {
  throw new Refusal(status, { errorCode, errorMessage, errorTitle: 'Uyarı' });
};
