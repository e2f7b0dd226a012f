import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { reportFailure, showMessages } from './answers';
import type { ResponseEnvelope } from './envelope';
import { http, inFlight } from './http';

let baseUrl = '';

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

const setHeader = (name: string) => (value: string | number) => {
  http.defaults.headers.common[name] = String(value);
};

const setToken = setHeader('AUTH-TOKEN');

/**
 * The one way to the hospital information service. Each request resolves with the answer, after the service's
 * messages have been passed on to the user, or rejects, after the user has been told why; the caller only
 * resets its own state.
 */
export const HttpClient = {
  Post: <T = unknown, Body = ResponseEnvelope<T>>(path: string, data: unknown = {}) =>
    send<Body>({ method: 'POST', url: addressOf(path), data, signal: inFlight.signal() }),

  Put: <T = unknown, Body = ResponseEnvelope<T>>(path: string, data: unknown = {}) =>
    send<Body>({ method: 'PUT', url: addressOf(path), data, signal: inFlight.signal() }),

  Get: <T = unknown, Body = ResponseEnvelope<T>>(path: string) =>
    send<Body>({ method: 'GET', url: addressOf(path), signal: inFlight.signal() }),

  Delete: <T = unknown, Body = ResponseEnvelope<T>>(path: string) =>
    send<Body>({ method: 'DELETE', url: addressOf(path) }),

  /** Ends every request in flight but deletions, quietly; later requests go out normally. */
  CancelRequest: inFlight.cancel,

  setTokenIntoClient: setToken,
  removeTokenFromClient: () => setToken(''),
  setWebSocketDisableClient: setHeader('WebSocketDisable'),
  setAnswerVademecumEtkilesimWarningClient: setHeader('answer-vademecumetkilesimwarning'),
  removeAnswerVademecumEtkilesimWarningClient: () => {
    delete http.defaults.headers.common['answer-vademecumetkilesimwarning'];
  },
  getBaseUrl: () => baseUrl,
};
