/*
 * Answers requests from a hospital held in memory. `handle` records a request and lets an order
 * from `control` silence, replace or alter the reply; otherwise `run` finds the route in the
 * current world, checks the session and wraps what the area answers. `colleague` goes straight to
 * `run`, past `control`. Sessions, notes and counters live outside the world, so they outlast a
 * world that is built anew by a new day or by `reset`.
 */
import type { Staff } from '../hospital';
import { Page, Refusal, refuse, type ServiceRequest, Whole } from './area';
import { createClock } from './clock';
import { Control, orderedReply, withNullMembers } from './control';
import { outgoing } from './unsent';
import { isRow, type Row } from './values';
import { World, type WorldOptions } from './world';

export interface ServiceOptions extends WorldOptions {
  /** Hears of what is missing or doubtful. */
  note?: (text: string) => void;
}

export interface Incoming {
  method: string;
  /** Without "/api/". */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
  baseUrl: string;
}

interface Answered {
  status: number;
  body: unknown;
  /** The body is a page, not data. */
  page?: boolean;
}

export type Reply = Answered | 'silence' | 'disconnect';

const MOST_NOTES = 1000;
const QUIET = 3_600_000;
const GATEWAY_PAGE = '<!doctype html><title>Gateway</title>';

export function createService(options: ServiceOptions) {
  const told = new Set<string>();
  const notes: string[] = [];
  const note = (text: string) => {
    // A text is told once, however often it comes up. After 1000 different texts new ones are
    // dropped, which bounds both the set and the list.
    if (told.has(text) || told.size >= MOST_NOTES) return;
    told.add(text);
    notes.push(text);
    options.note?.(text);
  };
  /** How many requests no area knew, or has failed at. */
  let unanswered = 0;
  const control = new Control();
  const sessions = new Map<string, number>();
  let lastToken = 0;
  const openSession = (staff: Staff) => {
    const token = `oturum-${++lastToken}-${Math.random().toString(36).slice(2, 12)}`;
    // The session holds the id and not the staff object, because a rebuilt world has its own
    // objects; `run` looks the id up in whichever world is current.
    sessions.set(token, staff.id);
    return token;
  };
  const build = () => new World(options, openSession, note);
  let world = build();
  const clock = createClock(options.now);
  let lastAsked = clock.now().getTime();
  /** Left running overnight, the hospital begins the new day; whoever works across midnight keeps what is there. */
  const beginDay = () => {
    const now = clock.now().getTime();
    // Both must hold: another date than the world's and more than an hour since the last request
    // that reached `run`. Asked at 23:50 and again at 00:10, the world stays; asked next at 07:00,
    // it is replaced, and all that was entered goes with it.
    if (clock.day() !== world.day && now - lastAsked > QUIET) world = build();
    lastAsked = now;
  };

  const run = async (incoming: Incoming): Promise<Answered> => {
    // This must come before the route and the user are looked up, since both belong to one world.
    beginDay();
    const { method, path } = incoming;
    const found = world.routes.find(method, path);
    const session = sessions.get(String(incoming.headers['auth-token'] ?? ''));
    try {
      if (!found) {
        const others = ['GET', 'POST', 'PUT', 'DELETE'].filter((other) => world.routes.find(other, path));
        unanswered++;
        note(`Unknown: ${method} ${path}${others.length > 0 ? ` (there is ${others.join(', ')})` : ''}`);
        return refuse(`Servis yolu bulunamadı: ${method} ${path}`, 'CORE-00404', 404);
      }
      if (session === undefined && !found.target.open) {
        return refuse('Kullanıcı süreniz doldu. Tekrar giriş yapınız.', 'CORE-00012', 401);
      }
      // An open path may be asked without a session; if nobody is found then, `user` and `account`
      // are both undefined, and the area has to cope with that.
      const user = world.staff(session ?? 0);
      const request: ServiceRequest = {
        ...incoming,
        params: found.params,
        body: (incoming.body ?? {}) as Row,
        user,
        account: user && world.account(user),
      };
      const answer = await found.target.answer(request);
      // A `Whole` decides its entire body; anything else goes under `data`, with undefined sent as
      // null. `outgoing` builds new lists and records, so what `handle` later does to the body
      // doesn't reach the stored ones.
      return {
        status: 200,
        body: outgoing(answer instanceof Whole ? answer.body : { data: answer ?? null, success: true }),
        page: answer instanceof Page,
      };
    } catch (error) {
      // A refusal is a regular reply, so unlike other errors it is neither noted nor counted here.
      if (error instanceof Refusal) return { status: error.status, body: error.body };
      unanswered++;
      note(`${method} ${path} fails: ${error instanceof Error ? error.stack : String(error)}`);
      const errorMessage = `Servis hatası: ${method} ${path}`;
      return { status: 500, body: { errorCode: 'CORE-00500', errorMessage, errorTitle: 'Hata' } };
    }
  };

  return {
    control,
    notes,
    // A getter, because a plain property would keep the 0 from the moment of creation; `hospital`
    // below needs the same to follow a rebuilt world.
    get unanswered() {
      return unanswered;
    },
    get hospital() {
      return world.hospital;
    },
    async handle(incoming: Incoming): Promise<Reply> {
      const { method, path, query, body } = incoming;
      const received = control.record({ method, path, query, body });
      // The order is taken before the first await, so requests are matched with orders as they
      // arrive, however long `turnOf` holds them.
      const order = control.take(path);
      await control.turnOf(path, order);
      if (order?.kind === 'silence' || order?.kind === 'disconnect') return order.kind;
      let reply: Answered = (order && orderedReply(order)) ?? (await run(incoming));
      // Only the reply is lost: whatever `run` changed stays changed.
      if (order?.kind === 'lost') reply = { status: order.status ?? 504, body: GATEWAY_PAGE, page: true };
      if (order?.kind === 'nulls') reply.body = withNullMembers(reply.body, order.members ?? []);
      if (order?.kind === 'messages' && isRow(reply.body))
        reply.body = { ...reply.body, messages: order.messages };
      received.status = reply.status;
      return reply;
    },
    /**
     * What another nurse does meanwhile; gives the answer's `data`. It isn't recorded, and no order or hold concerns it.
     * A method other than POST stands before the path: "PUT nurse/update/nurseObservation".
     */
    async colleague(request: string, body: object = {}): Promise<unknown> {
      // "GET a/b/5?x=1" gives the method GET, the path a/b/5 and the search x=1; leading slashes
      // are dropped.
      const [, method = 'POST', path = '', search] = /^(?:([A-Z]+) )?\/*([^?]*)\??(.*)$/.exec(request) ?? [];
      const token = openSession(world.hospital.staffByName('CANAN ŞİMŞEK'));
      const reply = await run({
        method,
        path,
        query: Object.fromEntries(new URLSearchParams(search)),
        headers: { 'auth-token': token },
        body: structuredClone(body),
        baseUrl: '',
      });
      sessions.delete(token);
      if (reply.status !== 200) throw new Error(`${request}: ${JSON.stringify(reply.body)}`);
      return isRow(reply.body) ? reply.body.data : reply.body;
    },
    /** The starting data again; who is signed in stays so. */
    reset() {
      control.clear();
      // Notes, texts already told and the count of unanswered requests also go on from before.
      world = build();
    },
    change: (collection: string, find: Row, set: Row) => world.change(collection, find, set),
    expireSessions: () => sessions.clear(),
  };
}

export type Service = ReturnType<typeof createService>;
