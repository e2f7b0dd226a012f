import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { nativeAlert } from '@/core/device/alert';
import { reportFailure, showMessages } from './answers';
import type { ResponseEnvelope } from './envelope';
import { http } from './http';

let baseUrl = '';
let cancellation = new AbortController();

export const setBaseUrl = (address: string) => {
  baseUrl = address;
};

const addressOf = (path: string) => `${baseUrl.replace(/\/$/, '')}/${path.replace(/^\/+/, '')}`;

async function send<Body>(request: AxiosRequestConfig): Promise<AxiosResponse<Body>> {
  let answer: AxiosResponse<Body>;
  try {
    answer = await http.request<Body>(request);
  } catch (failure) {
    reportFailure(failure, request);
    throw failure;
  }
  showMessages(answer.data, request);
  return answer;
}

http.interceptors.request.use(undefined, (failure) => {
  nativeAlert('Something went wrong');
  return Promise.reject(failure);
});

const setHeader = (name: string) => (value: string | number) => {
  http.defaults.headers.common[name] = String(value);
};

const setToken = setHeader('AUTH-TOKEN');
const setWebSocketDisable = setHeader('WebSocketDisable');

/**
 * The one way to the hospital information service. Each request resolves with the answer, after the service's
 * messages have been passed on to the user, or rejects, after the user has been told why; the caller only
 * resets its own state.
 */
export const HttpClient = {
  Post: <T = unknown, Body = ResponseEnvelope<T>>(
    path: string,
    body: unknown = {},
    options: AxiosRequestConfig = { signal: cancellation.signal },
  ) => send<Body>({ ...options, method: 'POST', url: addressOf(path), data: body }),

  Put: <T = unknown, Body = ResponseEnvelope<T>>(
    path: string,
    body: unknown = {},
    options: AxiosRequestConfig = { signal: cancellation.signal },
  ) => send<Body>({ ...options, method: 'PUT', url: addressOf(path), data: body }),

  Get: <T = unknown, Body = ResponseEnvelope<T>>(path: string, options: AxiosRequestConfig = {}) =>
    send<Body>({ ...options, signal: cancellation.signal, method: 'GET', url: addressOf(path) }),

  Delete: <T = unknown, Body = ResponseEnvelope<T>>(path: string, params?: Record<string, unknown>) =>
    send<Body>({ method: 'DELETE', url: addressOf(path), params }),

  /** Ends every request in flight, quietly; later requests go out normally. */
  CancelRequest: () => {
    cancellation.abort();
    cancellation = new AbortController();
  },

  setTokenIntoClient: setToken,
  removeTokenFromClient: () => setToken(''),
  setWebSocketDisableClient: setWebSocketDisable,
  removeWebSocketDisableFromClient: () => setWebSocketDisable(''),
  setAnswerVademecumEtkilesimWarningClient: setHeader('answer-vademecumetkilesimwarning'),
  removeAnswerVademecumEtkilesimWarningClient: () => {
    delete http.defaults.headers.common['answer-vademecumetkilesimwarning'];
  },
  getBaseUrl: () => baseUrl,
};
