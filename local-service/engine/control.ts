/** What a test orders for coming requests, and what it reads of those received. */

export interface Order {
  /** The beginning of a path, or a pattern with "*". */
  path: string;
  /**
   * With "silence" the request is never answered, with "disconnect" its connection drops. Chromium then sends it
   * again by itself, a POST, too, until it has no other open connection: order that with enough `times`.
   * With "lost" the request runs, and a gateway's page comes in place of its answer.
   */
  kind:
    | 'error'
    | 'question'
    | 'messages'
    | 'answer'
    | 'delay'
    | 'silence'
    | 'disconnect'
    | 'success-false'
    | 'lost'
    | 'nulls';
  /** How many requests it is for (1). */
  times?: number;
  /** error, answer */
  status?: number;
  errorCode?: string;
  errorMessage?: string;
  errorTitle?: string;
  errorId?: string;
  /** question: its text, or the guide's page or list; "QUESTION_YES_NO" unless told otherwise. */
  message?: string;
  messageType?: string;
  inputKey?: string;
  /** messages */
  messages?: { messageType: string; message: string; messageId?: string | number }[];
  /** answer: the whole body */
  body?: unknown;
  /** nulls: the members that come as null, however deep in the answer they stand */
  members?: string[];
  /** delay, in ms; also beside any other kind */
  ms?: number;
}

export interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  body: unknown;
  /** 0 while unanswered */
  status: number;
}

interface Hold {
  path: string;
  waiting: (() => void)[];
}

const KEPT = 5000;
/** In characters: of one request, and of all that are kept. */
const LARGEST = 2_000_000;
const ROOM = 20_000_000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const clean = (path: string) => path.replace(/^\/*(api\/)?\/*/, '');

const matches = (wanted: string, path: string) => {
  const parts = clean(wanted).split('*');
  if (parts.length === 1) return path.startsWith(parts[0] as string);
  const pattern = parts.map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&')).join('.*');
  return new RegExp(`^${pattern}$`).test(path);
};

export class Control {
  private orders: Order[] = [];
  private holds = new Set<Hold>();
  private sizes: number[] = [];
  private used = 0;
  received: Received[] = [];
  /** Every answer is late by chance, by up to so many ms: answers then overtake each other. */
  lateness = 0;
  /** How many requests are held, delayed or left in silence. */
  keptBack = 0;

  next(order: Order) {
    this.orders.push({ ...order });
  }

  /** No request of this path is answered until the returned function is called. */
  hold(path: string): () => void {
    const hold: Hold = { path, waiting: [] };
    this.holds.add(hold);
    return () => {
      this.holds.delete(hold);
      for (const release of hold.waiting.splice(0)) release();
    };
  }

  /** Ends when the request may be answered. */
  async turnOf(path: string, order: Order | undefined) {
    const ms = order?.ms ?? (order?.kind === 'delay' ? 3000 : 0);
    const hold = [...this.holds].find((held) => matches(held.path, clean(path)));
    this.keptBack++;
    if (hold) await new Promise<void>((release) => hold.waiting.push(release));
    if (ms > 0) await wait(ms);
    if (order?.kind !== 'silence') this.keptBack--;
    if (this.lateness > 0) await wait(Math.random() * this.lateness);
  }

  clear() {
    this.orders = [];
    this.sizes = [];
    this.used = 0;
    this.received = [];
  }

  record(request: Omit<Received, 'status'>): Received {
    const entry = { ...request, status: 0 };
    if (JSON.stringify(entry).length > LARGEST) entry.body = '(too large to keep)';
    const size = JSON.stringify(entry).length;
    this.received.push(entry);
    this.sizes.push(size);
    this.used += size;
    while (this.received.length > KEPT || this.used > ROOM) {
      this.received.shift();
      this.used -= this.sizes.shift() ?? 0;
    }
    return entry;
  }

  take(path: string): Order | undefined {
    const order = this.orders.find((candidate) => matches(candidate.path, clean(path)));
    if (!order) return undefined;
    order.times = (order.times ?? 1) - 1;
    if (order.times <= 0) this.orders = this.orders.filter((candidate) => candidate !== order);
    return order;
  }
}

export function withNullMembers(value: unknown, members: readonly string[]): unknown {
  return JSON.parse(JSON.stringify(value, (name, member) => (members.includes(name) ? null : member)));
}

/** The body and status of an ordered refusal, question or ready answer; nothing when the request is to run. */
export function orderedReply(order: Order): { status: number; body: unknown } | undefined {
  const {
    kind,
    status = 400,
    errorCode = 'CORE-00010',
    errorMessage = 'İşlem yapılamadı.',
    errorTitle = 'Uyarı',
  } = order;
  if (kind === 'answer') return { status: order.status ?? 200, body: order.body };
  if (kind === 'success-false') return { status: 200, body: { success: false, data: null } };
  if (kind === 'error')
    return { status, body: { errorCode, errorMessage, errorTitle, errorId: order.errorId } };
  if (kind === 'question') {
    const { messageType = 'QUESTION_YES_NO', message = 'Devam etmek istiyor musunuz?', inputKey } = order;
    const question = JSON.stringify({ messageType, message, inputKey });
    const text = `Soruya Cevap Veriniz => ${question}`;
    return { status, body: { errorCode: 'CORE-00115', errorMessage: text, errorTitle } };
  }
  return undefined;
}
