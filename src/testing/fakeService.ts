import type { InternalAxiosRequestConfig } from 'axios';
import { HttpClient, setBaseUrl } from '@/core/service/client';
import { http } from '@/core/service/http';

export interface SentRequest {
  method: string;
  path: string;
  body: unknown;
  headers: Record<string, unknown>;
}

type Reply = unknown | ((request: SentRequest) => unknown);

/** A refusal of the service: status and error body. */
export class Refusal {
  constructor(
    readonly body: unknown,
    readonly status = 400,
  ) {}
}

const PARAMETERS = 'system/get/parametreValueList';

/**
 * Answers the requests of a signed-in user without a server. `answers` maps a path to its answer body, to a function
 * of the request, or to a promise that the test settles itself. No switch of the organisation is on unless it says so.
 */
export function fakeService(answers: Record<string, Reply>) {
  const sent: SentRequest[] = [];
  setBaseUrl('http://service.test/api/');
  HttpClient.setTokenIntoClient('token');
  http.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const path = (config.url ?? '').replace('http://service.test/api/', '');
    const request: SentRequest = {
      method: (config.method ?? 'get').toUpperCase(),
      path,
      body: typeof config.data === 'string' ? JSON.parse(config.data) : config.data,
      headers: { ...config.headers },
    };
    const reply = answers[path];
    if (path === PARAMETERS && !reply)
      return { data: { data: [] }, status: 200, statusText: '', headers: {}, config };
    sent.push(request);
    const settled = await (typeof reply === 'function' ? reply(request) : reply);
    const cancelled = config.signal?.aborted;
    if (cancelled) throw Object.assign(new Error('canceled'), { __CANCEL__: true, config });
    const answer = { data: settled, status: 200, statusText: '', headers: {}, config };
    if (settled instanceof Refusal) {
      throw Object.assign(new Error('refused'), {
        config,
        response: { ...answer, data: settled.body, status: settled.status },
      });
    }
    if (settled === undefined) throw Object.assign(new Error('timeout'), { config });
    return answer;
  };
  return { sent, answers };
}

/** A promise that the test settles, for answers that come late. */
export function later<T>() {
  let settle: (value: T) => void = () => undefined;
  const promise = new Promise<T>((resolve) => {
    settle = resolve;
  });
  return { promise, settle };
}
