import type { AxiosInstance, AxiosResponse, InternalAxiosRequestConfig } from 'axios';

/** One request as the traffic inspector shows it: headers and bodies as texts, cut short and without their secrets. */
export interface TrafficEntry {
  id: number;
  method: string;
  url: string;
  startedAt: number;
  duration?: number;
  status?: number;
  failure?: string;
  headers: string;
  body: string;
  answer?: string;
}

const KEPT = 100;
const SHOWN_LENGTH = 50_000;
/** Passwords, tokens and staff cards, and the queries of the service's own forms. */
const SECRETS =
  /^(sifre|pass|password|authtoken|auth-token|jsessionid|hazelcastsessionid|personelPdksKartNo|sorgu|listeSql|acilirKutuSql)$/i;

/** One check takes user name and password in its path. */
const SECRET_PATH = /(periodDeliveryUserLogin\/).*/;

let entries: TrafficEntry[] = [];
let nextId = 1;
const listeners = new Set<() => void>();

const change = (next: TrafficEntry[]) => {
  entries = next;
  for (const listener of listeners) listener();
};

/** A slice would keep the whole text alive. */
const beginning = (text: string) =>
  text.length > SHOWN_LENGTH ? text.slice(0, SHOWN_LENGTH).split('').join('') : text;

/** Goes no further into a record than is shown, so that a document or a whole ward costs neither time nor memory. */
function trafficText(value: unknown): string {
  if (value === undefined || value === null || value === '') return '';
  let record = value;
  if (typeof value === 'string') {
    try {
      record = JSON.parse(value);
    } catch {
      return beginning(value);
    }
  }
  let room = SHOWN_LENGTH;
  const shown = (key: string, member: unknown) => {
    if (room <= 0) return undefined;
    room -= key.length + 1;
    if (member && SECRETS.test(key)) return '•••';
    if (typeof member !== 'string') return member;
    room -= member.length;
    return member.slice(0, SHOWN_LENGTH);
  };
  return beginning(JSON.stringify(record, shown, 2) ?? '');
}

/** Keeps the newest requests of this run in memory, for the built-in traffic inspector. */
export function watchTraffic(http: AxiosInstance): void {
  const ids = new WeakMap<object, number>();

  http.interceptors.request.use((request: InternalAxiosRequestConfig) => {
    const id = nextId++;
    ids.set(request, id);
    const entry: TrafficEntry = {
      id,
      method: (request.method ?? 'get').toUpperCase(),
      url: (request.url ?? '').replace(SECRET_PATH, '$1•••'),
      startedAt: Date.now(),
      headers: trafficText(request.headers.toJSON()),
      body: trafficText(request.data),
    };
    change([entry, ...entries].slice(0, KEPT));
    return request;
  });

  const finish = (request: object | undefined, answer: Partial<TrafficEntry>) => {
    const id = request && ids.get(request);
    change(
      entries.map((entry) =>
        entry.id === id ? { ...entry, ...answer, duration: Date.now() - entry.startedAt } : entry,
      ),
    );
  };

  http.interceptors.response.use(
    (answer: AxiosResponse) => {
      finish(answer.config, { status: answer.status, answer: trafficText(answer.data) });
      return answer;
    },
    (failure) => {
      finish(failure?.config, {
        status: failure?.response?.status,
        failure: String(failure?.message ?? failure),
        answer: trafficText(failure?.response?.data),
      });
      return Promise.reject(failure);
    },
  );
}

export const clearTraffic = () => change([]);

export const traffic = {
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  entries: () => entries,
};
