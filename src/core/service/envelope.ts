import type { AxiosResponse } from 'axios';

export interface ServerMessage {
  messageType: string;
  message: string;
  messageId?: string | number;
}

/** The body of a successful answer. */
export interface ResponseEnvelope<T> {
  data: T;
  /** For a list: how many rows match; `data` may hold fewer. */
  count?: number;
  /** For a change: whether it went through. */
  success?: boolean;
  messages?: ServerMessage[];
  /** Some paths say here what they have done, or why not. */
  message?: string;
  exception?: { message?: string };
}

export type Answer<T> = AxiosResponse<ResponseEnvelope<T>>;

/** The body of a failed answer. */
interface ErrorBody {
  errorCode?: string;
  errorMessage?: string;
  errorTitle?: string;
  errorId?: string;
}

/** What the service said about a failure; empty when it said nothing readable. */
export function errorBody(failure: unknown): ErrorBody {
  const data = (failure as { response?: { data?: unknown } } | undefined)?.response?.data;
  if (typeof data !== 'object' || data === null) return {};
  const text = (key: keyof ErrorBody) => {
    const value = (data as Record<string, unknown>)[key];
    return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
  };
  return {
    errorCode: text('errorCode'),
    errorMessage: text('errorMessage'),
    errorTitle: text('errorTitle'),
    errorId: text('errorId'),
  };
}
