import type { AxiosInstance, AxiosResponse, InternalAxiosRequestConfig } from 'axios';

/** One request as the traffic inspector shows it. */
export interface TrafficEntry {
  id: number;
  method: string;
  url: string;
  startedAt: number;
  duration?: number;
  status?: number;
  failure?: string;
  headers?: unknown;
  body?: unknown;
  answer?: unknown;
}

const KEPT = 100;
const SHOWN_LENGTH = 50_000;
/** Passwords and tokens, and the queries of the service's own forms. */
const SECRETS =
  /^(sifre|pass|password|authtoken|auth-token|jsessionid|hazelcastsessionid|sorgu|listeSql|acilirKutuSql)$/i;

/** One check takes user name and password in its path. */
const SECRET_PATH = /(periodDeliveryUserLogin\/).*/;

let entries: TrafficEntry[] = [];
let nextId = 1;
const listeners = new Set<() => void>();

const change = (next: TrafficEntry[]) => {
  entries = next;
  for (const listener of listeners) listener();
};

const masked = (key: string, value: unknown) => (SECRETS.test(key) && value ? '•••' : value);

/** The text of a header record or a body, without its secrets. Made only when somebody looks at it. */
export function trafficText(value: unknown): string {
  if (value === undefined || value === null || value === '') return '';
  let record = value;
  if (typeof value === 'string') {
    try {
      record = JSON.parse(value);
    } catch {
      return value.slice(0, SHOWN_LENGTH);
    }
  }
  return JSON.stringify(record, masked, 2)?.slice(0, SHOWN_LENGTH) ?? '';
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
      headers: request.headers.toJSON(),
      body: request.data,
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
      finish(answer.config, { status: answer.status, answer: answer.data });
      return answer;
    },
    (failure) => {
      finish(failure?.config, {
        status: failure?.response?.status,
        failure: String(failure?.message ?? failure),
        answer: failure?.response?.data,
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
