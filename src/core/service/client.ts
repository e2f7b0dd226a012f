import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { isQuiet } from '@/core/state/quiet';
import { reportFailure, showMessages } from './answers';
import { errorBody, type ResponseEnvelope } from './envelope';
import { followsRecorded, noteFailure, noteRecorded } from './failures';
import { deletions, http, inFlight } from './http';
import { withNulls, withoutNulls } from './nulls';

let baseUrl = '';

export const setBaseUrl = (address: string) => {
  baseUrl = address;
};

const addressOf = (path: string) => `${baseUrl.replace(/\/$/, '')}/${path.replace(/^\/+/, '')}`;

/** What a network's sign-in page or a proxy sends in place of the service. */
const isWebPage = ({ data, headers }: AxiosResponse) =>
  typeof data === 'string' &&
  (/^\s*<(!doctype|html|head|body)\b/i.test(data) ||
    (/^\s*</.test(data) && String(headers['content-type']).includes('html')));

function mayHaveChanged(failure: unknown, { method, url = '' }: AxiosRequestConfig): boolean {
  const { errorCode, errorMessage } = errorBody(failure);
  // Some changes are asked for by GET, some checks by POST.
  const onlyReads = method === 'GET' ? !/\/(update|delete)\//.test(url) : url.endsWith('Check');
  return !onlyReads && !axios.isCancel(failure) && !errorCode && !errorMessage;
}

/** All that is asked of the service before somebody has signed in. */
const SIGN_IN =
  /\/(system\/(login|register)|administration\/list\/organizations\/.*|personnel\/list\/getVarsayilanDoktorList)$/;

/** A loop or a timer that outlives the sign-out ends here, quietly like all that was on its way. */
function needSession({ url = '' }: AxiosRequestConfig): void {
  if (!http.defaults.headers.common['AUTH-TOKEN'] && !SIGN_IN.test(url))
    throw new axios.CanceledError('Nobody is signed in');
}

/** Letters of an answer. */
const LONG = 200_000;

/** Reading hundreds of records takes as long as drawing a screen: presses are heard in between. */
const hearPresses = ({ request }: AxiosResponse) =>
  request?.responseText?.length > LONG && new Promise((resolve) => setTimeout(resolve));

async function ask<Body>(request: AxiosRequestConfig): Promise<AxiosResponse<Body>> {
  needSession(request);
  const answer = await http.request<Body>({ ...request, data: withNulls(request.data) });
  if (isWebPage(answer)) throw new Error('A web page came in place of the service');
  return answer;
}

async function send<Body>(
  request: AxiosRequestConfig,
  asked = ask<Body>(request),
): Promise<AxiosResponse<Body>> {
  const quiet = isQuiet();
  const follows = !quiet && followsRecorded();
  let answer: AxiosResponse<Body>;
  try {
    answer = await asked;
  } catch (failure) {
    const isTold = reportFailure(failure, request, { quiet, follows });
    noteFailure(failure, { isTold, isLost: mayHaveChanged(failure, request) });
    throw failure;
  } finally {
    if (follows) noteRecorded(false);
  }
  await hearPresses(answer);
  answer = { ...answer, data: (withoutNulls(answer.data) ?? undefined) as Body };
  await hearPresses(answer);
  if (!quiet) showMessages(answer.data, request);
  return answer;
}

const setHeader = (name: string) => (value: string | number) => {
  http.defaults.headers.common[name] = String(value);
};

const setToken = setHeader('AUTH-TOKEN');

/**
 * The one way to the hospital information service. Each request resolves with the answer, after the service's
 * messages have been passed on to the user, or rejects, after the user has been told why; the caller only
 * resets its own state. A member that comes as null reads as undefined, and goes back as null (`nulls.ts`).
 */
export const HttpClient = {
  Post: <T = unknown, Body = ResponseEnvelope<T>>(path: string, data: unknown = {}) =>
    send<Body>({ method: 'POST', url: addressOf(path), data, signal: inFlight.signal() }),

  Put: <T = unknown, Body = ResponseEnvelope<T>>(path: string, data: unknown = {}) =>
    send<Body>({ method: 'PUT', url: addressOf(path), data, signal: inFlight.signal() }),

  Get: <T = unknown, Body = ResponseEnvelope<T>>(path: string) =>
    send<Body>({ method: 'GET', url: addressOf(path), signal: inFlight.signal() }),

  /**
   * Asks at once for what is wanted later. The returned function brings the answer; only then is the user told what it says,
   * or why there is none.
   */
  GetAhead<T = unknown, Body = ResponseEnvelope<T>>(path: string) {
    const request = { method: 'GET', url: addressOf(path), signal: inFlight.signal() };
    const asked = ask<Body>(request);
    asked.catch(() => undefined);
    return () => send(request, asked);
  },

  Delete: <T = unknown, Body = ResponseEnvelope<T>>(path: string) =>
    send<Body>({ method: 'DELETE', url: addressOf(path), signal: deletions.signal() }),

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
